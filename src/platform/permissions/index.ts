/*
 * Checks and requests permissions through different libraries and brings their answers to one
 * form. Each permission name leads to a loader in `QUESTIONS`, the loader gives a pair of `check`
 * and `request`, and `toStatus` turns the answer into a status. `eachInTurn` runs this for a list,
 * one name after the other.
 */
import {PermissionsAndroid} from 'react-native';
import {eachInTurn} from './inTurn';
import type {Permission, PermissionStatus, Permissions} from './types';

export type {Permission, PermissionStatus, PermissionStatuses} from './types';

type Answer = {granted: boolean; accessPrivileges?: 'all' | 'limited' | 'none'};
type Questions = {check: () => Promise<Answer>; request: () => Promise<Answer>};

const {READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE} = PermissionsAndroid.PERMISSIONS;

const ofAndroid = (name: typeof READ_EXTERNAL_STORAGE): Questions => ({
  check: async () => ({granted: await PermissionsAndroid.check(name)}),
  // Android may also answer 'denied' or 'never_ask_again'; both become false here.
  request: async () => ({granted: (await PermissionsAndroid.request(name)) === 'granted'}),
});

/**
 * Functions, so that a library is imported only when its permission comes up.
 */
const QUESTIONS: Record<Permission, () => Promise<Questions>> = {
  camera: async () => {
    const {Camera} = await import('expo-camera');
    return {check: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync};
  },
  microphone: async () => {
    const {Camera} = await import('expo-camera');
    return {
      check: Camera.getMicrophonePermissionsAsync,
      request: Camera.requestMicrophonePermissionsAsync,
    };
  },
  'photo-library': async () => {
    const picker = await import('expo-image-picker');
    return {
      check: () => picker.getMediaLibraryPermissionsAsync(),
      request: () => picker.requestMediaLibraryPermissionsAsync(),
    };
  },
  'storage-read': async () => ofAndroid(READ_EXTERNAL_STORAGE),
  'storage-write': async () => ofAndroid(WRITE_EXTERNAL_STORAGE),
};

const toStatus = ({granted, accessPrivileges}: Answer): PermissionStatus => {
  // Tested before `granted`, which may be true as well: {granted: true, accessPrivileges:
  // 'limited'} gives 'limited', not 'granted'.
  if (accessPrivileges === 'limited') {
    return 'limited';
  }
  return granted ? 'granted' : 'denied';
};

export const permissions: Permissions = {
  check: eachInTurn(async name => toStatus(await (await QUESTIONS[name]()).check())),
  request: eachInTurn(async name => toStatus(await (await QUESTIONS[name]()).request())),
};
