import {catchError, defer, EMPTY, fromEvent, switchMap} from 'rxjs';
import type {LocationPermission} from './types';

/** A browser's question can be left standing; a later answer comes as a change. */
const ANSWER_TIME = 3000;

const status = () => navigator.permissions.query({name: 'geolocation'});
const isGranted = async () => (await status()).state === 'granted';

export const locationPermission: LocationPermission = {
  isGranted,
  request: () =>
    new Promise(answered => {
      navigator.geolocation.getCurrentPosition(answered, answered);
      setTimeout(answered, ANSWER_TIME);
    }).then(isGranted),
  changes$: defer(status).pipe(
    switchMap(permission => fromEvent(permission, 'change')),
    catchError(() => EMPTY),
  ),
};
