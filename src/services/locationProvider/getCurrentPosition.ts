/*
 * Wraps one position read in a stream: each subscription starts a new read, by default with a
 * maximum age of an hour and a two-second timeout.
 */
import {defer} from 'rxjs';
import {timeInterval} from '@/core/timeInterval';
import {isIOS} from '@/platform/device';
import {readPosition} from '@/platform/position';
import type {PositionOptions} from '@/platform/position/types';

const USUAL_OPTIONS: PositionOptions = {
  maximumAge: timeInterval.hour,
  timeout: 2 * timeInterval.second,
  enableHighAccuracy: isIOS,
};

/** Emits where the device is, once, or fails. */
export const getCurrentPosition = (options = USUAL_OPTIONS) =>
  defer(async () => ({coords: await readPosition(options)}));
