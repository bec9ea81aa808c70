/*
 * Signs in through Apple's own sheet and checks an account's state; whatever is not AUTHORIZED,
 * such as a revoked account, gives false.
 */
import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import type {AppleSignIn} from './types';

export const appleSignIn: AppleSignIn = {
  signIn: () =>
    signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
    }),
  isAuthorized: async user =>
    (await getCredentialStateAsync(user)) === AppleAuthenticationCredentialState.AUTHORIZED,
};
