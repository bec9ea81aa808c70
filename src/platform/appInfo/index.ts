/*
 * Collects the facts about the installed application and its phone once, when the module loads. A
 * value the system does not know becomes an empty string, so readers need no null checks.
 */
import {applicationId, nativeApplicationVersion, nativeBuildVersion} from 'expo-application';
import {deviceName, isDevice, modelName, osBuildFingerprint, osName, osVersion} from 'expo-device';
import type {AppInfo} from './types';

export const appInfo: AppInfo = {
  productName: 'Orvel',
  appVersion: nativeApplicationVersion ?? '',
  appVersionCode: nativeBuildVersion ?? '',
  appId: applicationId ?? '',
  currentDevice: `${modelName ?? ''}; ${osName ?? ''} ${osVersion ?? ''}`,
  deviceName: deviceName ?? '',
  systemVersion: osVersion ?? '',
  httpEngine: 'axios',
  isSimulator: !isDevice,
  fingerprint: osBuildFingerprint ?? '',
};
