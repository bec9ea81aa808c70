/*
 * Keeps the lower height from exceeding the upper one and turns a range into text in either unit.
 */
import {DisplayFormat, findClosestImperialHeight} from '@/core/utilities/heights';
import {strings} from '@/resources/strings';
import {MAX_HEIGHT, MIN_HEIGHT} from '@/stores/filters/limits';

/** In centimetres. */
export type HeightRange = {min: number; max: number};

export const ANY_HEIGHT: HeightRange = {min: MIN_HEIGHT, max: MAX_HEIGHT};

/** A bound that passes the other one takes it along. */
export const withBound = (range: HeightRange, bound: keyof HeightRange, height: number) =>
  bound === 'min'
    ? {min: height, max: Math.max(range.max, height)}
    : {min: Math.min(range.min, height), max: height};

export const heightRangeText = (range: Partial<HeightRange> | undefined, unit: DisplayFormat) => {
  // Only undefined bounds take the defaults, so a missing range reads as any height while a 0
  // stays 0.
  const {min = MIN_HEIGHT, max = MAX_HEIGHT} = range ?? {};
  if (min === MIN_HEIGHT && max === MAX_HEIGHT) {
    return strings['filters-screen-any'];
  }
  if (!min && !max) {
    return '';
  }
  // Heights remain centimetres up to here; for the imperial unit the closest label is looked up,
  // so 152 reads 5'0".
  return [min ?? MIN_HEIGHT, max ?? MAX_HEIGHT]
    .map(height => (unit === DisplayFormat.Cm ? height : findClosestImperialHeight(height).label))
    .join(' - ');
};
