import type {LocationPermission} from './types';

export const locationPermission: LocationPermission = {
  isGranted: async () =>
    (await navigator.permissions.query({name: 'geolocation'})).state === 'granted',
};
