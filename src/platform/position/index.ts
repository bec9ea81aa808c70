/*
 * Reads the position once, taking the last known one if it is no older than `maximumAge` and
 * otherwise asking the device for a new one.
 */
import {within} from '@/core/within';
import type {ReadPosition} from './types';

export const readPosition: ReadPosition = async ({maximumAge, timeout, enableHighAccuracy}) => {
  const {Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync} = await import(
    'expo-location'
  );
  // Both steps make one promise, so that `timeout` covers them together.
  const read = async () =>
    (await getLastKnownPositionAsync({maxAge: maximumAge})) ??
    getCurrentPositionAsync({
      accuracy: enableHighAccuracy ? Accuracy.High : Accuracy.Balanced,
      // Android would otherwise ask at every visit to turn its location services on.
      mayShowUserSettingsDialog: false,
    });
  const {latitude, longitude} = (await within(timeout, read())).coords;
  return {latitude, longitude};
};
