import {PixelRatio} from 'react-native';
import {scaleSize} from '@/core/theme';

/** In whole pixels, as Android snaps to nothing else. */
export const pickerItemHeight = PixelRatio.roundToNearestPixel(scaleSize(35));
/** An odd number: the selected row is the middle one. */
export const pickerItemsCount = 7;
export const pickerWrapperHeight = pickerItemHeight * pickerItemsCount;
