/*
 * Plays the phone's permission questions with alerts and keeps the answers in `pagePermissions`.
 * `check` reads what is stored and counts a missing answer as denied; `request` asks only where
 * nothing is stored, one alert at a time within a call.
 */
import {isIOS} from '../device';
import {showAlert} from '../dialogs';
import {eachInTurn} from './inTurn';
import {pagePermissions} from './pagePermissions.web';
import type {Permission, PermissionStatus, Permissions} from './types';

export type {Permission, PermissionStatus, PermissionStatuses} from './types';

/**
 * Unless an answer is stored, a permission without a text here is denied on request with no alert,
 * such as 'storage-read' on either system or 'photo-library' on Android.
 */
const QUESTIONS: Partial<Record<Permission, string>> = isIOS
  ? {
      camera: '“Orvel” Would Like to Access the Camera',
      microphone: '“Orvel” Would Like to Access the Microphone',
      'photo-library': '“Orvel” Would Like to Access Your Photos',
    }
  : {
      camera: 'Allow Orvel to take pictures and record video?',
      microphone: 'Allow Orvel to record audio?',
    };

const [REFUSE, ALLOW] = isIOS ? ['Don’t Allow', 'OK'] : ['Don’t allow', 'Allow'];

const ask = (permission: Permission, question: string) =>
  new Promise<PermissionStatus>(resolve => {
    const answer = (text: string, isAllowed: boolean) => ({
      text,
      onPress: () => {
        // Stored before the promise settles, so a check made right afterwards agrees with the
        // result.
        pagePermissions.set(permission, isAllowed);
        resolve(isAllowed ? 'granted' : 'denied');
      },
    });
    showAlert(question, undefined, [
      answer(REFUSE as string, false),
      answer(ALLOW as string, true),
    ]);
  });

/** Plays a phone that asks once and keeps the answer; its settings can change it. */
export const permissions: Permissions = {
  check: eachInTurn(async name => pagePermissions.all()[name] ?? 'denied'),
  request: eachInTurn(async name => {
    const question = QUESTIONS[name];
    return pagePermissions.all()[name] ?? (question ? ask(name, question) : 'denied');
  }),
};
