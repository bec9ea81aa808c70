import {isAskedAtStart} from '../isAskedAtStart.web';
import type {TrackingPermission} from './types';

const KEY = 'ad-tracking.permission';

/** What the owner of the played iPhone has answered, or has switched in its settings. */
export const pageTracking = {
  permission: () =>
    (localStorage.getItem(KEY) ??
      (isAskedAtStart() ? 'undecided' : 'refused')) as TrackingPermission,
  isOn: async () => pageTracking.permission() === 'granted',
  set: (isOn: boolean) => localStorage.setItem(KEY, isOn ? 'granted' : 'refused'),
};
