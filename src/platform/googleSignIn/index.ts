import {requireOptionalNativeModule} from 'expo';
import {buildSettings} from '@/core/config/buildSettings';
import {logFailure} from '@/core/guard';
import {hasService} from '../hasService';
import {
  type ClassicGoogleSignIn,
  type CredentialGoogleSignIn,
  type CredentialOptions,
  ErrorStatusCodes,
  type GoogleAccount,
} from './types';

export {ErrorStatusCodes} from './types';

const canceled = () =>
  Object.assign(new Error('The sign-in was given up'), {code: ErrorStatusCodes.USER_CANCELED});

const load = async () => {
  if (!hasService.googleSignIn) {
    throw new Error('This build has no Google client id');
  }
  return import('@react-native-google-signin/google-signin');
};

export const classicGoogleSignIn: ClassicGoogleSignIn = {
  configure: options => {
    const iosClientId = buildSettings.googleIosClientId || undefined;
    load()
      .then(({GoogleSignin}) => GoogleSignin.configure({...options, iosClientId}))
      .catch(logFailure('Configuring the Google sign-in'));
  },
  hasPlayServices: async () => {
    await (await load()).GoogleSignin.hasPlayServices();
  },
  signOut: async () => {
    await (await load()).GoogleSignin.signOut();
  },
  signIn: async () => {
    const {GoogleSignin, isErrorWithCode, statusCodes} = await load();
    const answer = await GoogleSignin.signIn().catch(error => {
      throw isErrorWithCode(error) && error.code === statusCodes.SIGN_IN_CANCELLED
        ? canceled()
        : error;
    });
    if (answer.type !== 'success') {
      throw canceled();
    }
    const {idToken} = await GoogleSignin.getTokens();
    return {idToken, givenName: answer.data.user.givenName};
  },
};

// modules/sign-in-with-google
type NativeSignIn = {
  configure(options: CredentialOptions): Promise<void>;
  hasPlayServices(): Promise<void>;
  signOut(): Promise<void>;
  signIn(): Promise<GoogleAccount>;
};

const native = () => {
  const module = requireOptionalNativeModule<NativeSignIn>('SignInWithGoogle');
  if (!module) {
    throw Object.assign(new Error('There is no credential manager'), {
      code: ErrorStatusCodes.NO_CREDENTIAL,
    });
  }
  return module;
};

/** Its failures name one of `ErrorStatusCodes` where that fits. */
export const SignInWithGoogle: CredentialGoogleSignIn = {
  configure: async options => native().configure(options),
  hasPlayServices: async () => native().hasPlayServices(),
  signOut: async () => native().signOut(),
  signIn: async () => native().signIn(),
};
