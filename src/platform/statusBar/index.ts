import {StatusBar} from 'react-native';
import type {BarStyle} from './types';

export const setBarStyle = (style: BarStyle) => StatusBar.setBarStyle(style);
