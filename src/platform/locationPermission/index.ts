import type {LocationPermission} from './types';

export const locationPermission: LocationPermission = {
  isGranted: async () => {
    const {getForegroundPermissionsAsync} = await import('expo-location');
    return (await getForegroundPermissionsAsync()).granted;
  },
};
