import {isAndroid} from '@/platform/device';

/**
 * For `snapToInterval`, from a length of whole pixels. Android cuts it to those after a rounding of
 * its own that can take a pixel, and each row would rest one farther from its place.
 */
export const snapIntervalOf = (length: number) => (isAndroid ? length + 0.01 : length);
