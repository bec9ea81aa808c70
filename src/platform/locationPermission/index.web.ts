import {catchError, defer, EMPTY, fromEvent, merge, switchMap} from 'rxjs';
import {browserPermission, pageLocation} from './pageLocation.web';
import type {LocationPermission} from './types';

/** A browser's question can be left standing; a later answer comes as a change. */
const ANSWER_TIME = 3000;

export const locationPermission: LocationPermission = {
  isGranted: pageLocation.isOn,
  request: () =>
    new Promise(answered => {
      navigator.geolocation.getCurrentPosition(answered, answered);
      setTimeout(answered, ANSWER_TIME);
    }).then(pageLocation.isOn),
  changes$: merge(
    pageLocation.switches$,
    defer(browserPermission).pipe(
      switchMap(permission => fromEvent(permission, 'change')),
      catchError(() => EMPTY),
    ),
  ),
};
