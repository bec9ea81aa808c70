import {Platform} from 'react-native';
import type {OperatingSystem} from './types';

/** Which phone the application runs on; whatever is not Android takes the iOS branch. */
export const operatingSystem = (): OperatingSystem =>
  Platform.OS === 'android' ? 'android' : 'ios';

export const isAndroid = operatingSystem() === 'android';
export const isIOS = !isAndroid;
