/*
 * Asks `expo-location`, imported only when a method is called, and passes its answer through
 * `isEnough`. A granted permission with the accuracy `coarse` gives false; where the answer has no
 * `android` part, the grant alone decides. `NEVER` neither emits nor completes, so no changes are
 * told here.
 */
import type {LocationPermissionResponse} from 'expo-location';
import {NEVER} from 'rxjs';
import type {LocationPermission} from './types';

/** Android's approximate position does not count. */
const isEnough = ({granted, android}: LocationPermissionResponse) =>
  granted && android?.accuracy !== 'coarse';

export const locationPermission: LocationPermission = {
  isGranted: async () => {
    const {getForegroundPermissionsAsync} = await import('expo-location');
    return isEnough(await getForegroundPermissionsAsync());
  },
  request: async () => {
    const {requestForegroundPermissionsAsync} = await import('expo-location');
    return isEnough(await requestForegroundPermissionsAsync());
  },
  changes$: NEVER,
};
