/*
 * Reads and requests the tracking permission through the system's library, translating its status
 * into the application's three words. The library is imported at the first call, not at the start.
 */
import {osVersion} from 'expo-device';
import {buildSettings} from '@/core/config/buildSettings';
import {logFailure} from '@/core/guard';
import {isIOS} from '../device';
import type {AdTracking, TrackingPermission} from './types';

const load = () => import('expo-tracking-transparency');

/**
 * A status other than "undetermined" and "granted" counts as refused, "restricted" included.
 */
const toPermission = ({status}: {status: string}): TrackingPermission =>
  status === 'undetermined' ? 'undecided' : status === 'granted' ? 'granted' : 'refused';

export const adTracking: AdTracking = {
  systemVersion: osVersion ?? '',
  permission: async () => toPermission(await (await load()).getTrackingPermissionsAsync()),
  request: async () => toPermission(await (await load()).requestTrackingPermissionsAsync()),
  setAdvertiserTracking(isAllowed) {
    if (isIOS && buildSettings.facebookAppId) {
      // Nobody waits for this call, so a failure to load or to set is logged here.
      import('react-native-fbsdk-next')
        .then(({Settings}) => Settings.setAdvertiserTrackingEnabled(isAllowed))
        .catch(logFailure('Passing on the tracking consent'));
    }
  },
};
