import {
  GoogleSignin,
  isErrorWithCode,
  statusCodes,
} from '@react-native-google-signin/google-signin';
import {requireOptionalNativeModule} from 'expo';
import {buildSettings} from '@/core/config/buildSettings';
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

export const classicGoogleSignIn: ClassicGoogleSignIn = {
  configure: options =>
    GoogleSignin.configure({...options, iosClientId: buildSettings.googleIosClientId || undefined}),
  hasPlayServices: async () => {
    await GoogleSignin.hasPlayServices();
  },
  signOut: async () => {
    await GoogleSignin.signOut();
  },
  signIn: async () => {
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
