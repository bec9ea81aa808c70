import {scaleSize} from '@/core/theme';

export const pickerItemHeight = scaleSize(35);
/** An odd number: the selected row is the middle one. */
export const pickerItemsCount = 7;
export const pickerWrapperHeight = pickerItemHeight * pickerItemsCount;
