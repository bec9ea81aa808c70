import {initialWindowMetrics} from 'react-native-safe-area-context';
import type {SystemInsets} from './types';

/** As they were before the first screen was drawn. */
export const systemInsets: SystemInsets = initialWindowMetrics?.insets ?? {top: 0, bottom: 0};
