import {BackHandler} from 'react-native';
import type {BackButton} from './types';

export const backButton: BackButton = {
  onPress(handler) {
    const listener = BackHandler.addEventListener('hardwareBackPress', handler);
    return () => listener.remove();
  },
};
