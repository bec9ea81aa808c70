import {within} from '@/core/within';
import {isGrantedByBrowser} from '../locationPermission/pageLocation.web';
import type {ReadPosition} from './types';

/** Where the played phone is when only its own settings allow it: near the stand-in's members. */
const PLAYED_POSITION = {latitude: 37.7793, longitude: -122.4193};

/** Always fresh: a page's own last position, unlike a phone's, does not move with the device. */
export const readPosition: ReadPosition = async ({timeout, enableHighAccuracy}) => {
  if (!(await isGrantedByBrowser())) {
    return PLAYED_POSITION;
  }
  const read = new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, {timeout, enableHighAccuracy}),
  );
  const {latitude, longitude} = (await within(timeout, read)).coords;
  return {latitude, longitude};
};
