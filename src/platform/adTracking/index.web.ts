import {noteCall} from '../browserCalls';
import {showAlert} from '../dialogs';
import {isAskedAtStart} from '../isAskedAtStart.web';
import type {AdTracking, TrackingPermission} from './types';

const KEY = 'ad-tracking.permission';

const stored = () =>
  (localStorage.getItem(KEY) ?? (isAskedAtStart() ? 'undecided' : 'refused')) as TrackingPermission;

const ask = () =>
  new Promise<TrackingPermission>(resolve => {
    const answer = (text: string, permission: TrackingPermission) => ({
      text,
      onPress: () => {
        localStorage.setItem(KEY, permission);
        resolve(permission);
      },
    });
    showAlert(
      'Allow “Orvel” to track your activity across other companies’ apps and websites?',
      undefined,
      [answer('Ask App Not to Track', 'refused'), answer('Allow', 'granted')],
    );
  });

/** Plays an iPhone whose owner can allow and refuse, once. */
export const adTracking: AdTracking = {
  systemVersion: '17.0',
  permission: async () => stored(),
  request: async () => (stored() === 'undecided' ? ask() : stored()),
  setAdvertiserTracking: isAllowed => noteCall('facebook', 'setAdvertiserTracking', isAllowed),
};
