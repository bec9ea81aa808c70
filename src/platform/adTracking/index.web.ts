/*
 * Keeps the tracking answer in the page's storage and asks with an alert while none is stored. The
 * call meant for the Facebook library is only noted.
 */
import {noteCall} from '../browserCalls';
import {showAlert} from '../dialogs';
import {pageTracking} from './pageTracking.web';
import type {AdTracking, TrackingPermission} from './types';

const ask = () =>
  new Promise<TrackingPermission>(resolve => {
    const answer = (text: string, isAllowed: boolean) => ({
      text,
      onPress: () => {
        // The answer is stored before the promise resolves, so that a caller who reads the
        // permission next sees it.
        pageTracking.set(isAllowed);
        resolve(pageTracking.permission());
      },
    });
    showAlert(
      'Allow “Orvel” to track your activity across other companies’ apps and websites?',
      undefined,
      [answer('Ask App Not to Track', false), answer('Allow', true)],
    );
  });

/** Plays an iPhone whose owner is asked once, and can switch the answer in the settings. */
export const adTracking: AdTracking = {
  systemVersion: '17.0',
  permission: async () => pageTracking.permission(),
  request: async () => {
    const permission = pageTracking.permission();
    // Once "granted" or "refused" is stored, a request returns it without showing the alert.
    return permission === 'undecided' ? ask() : permission;
  },
  setAdvertiserTracking: isAllowed => noteCall('facebook', 'setAdvertiserTracking', isAllowed),
};
