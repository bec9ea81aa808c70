import {initialWindowMetrics} from 'react-native-safe-area-context';
import {recallInsets} from './rememberedInsets';
import type {SystemInsets} from './types';

/** In the background a phone starts the script without a window; a tap gives the same run its screens. */
export const hasStartedWithoutWindow = !initialWindowMetrics;

/** As they were before the first screen was drawn, or at the last start that had a window. */
export const systemInsets: SystemInsets = initialWindowMetrics?.insets ??
  recallInsets() ?? {top: 0, bottom: 0};
