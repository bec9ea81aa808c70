import {askForAccount} from '../accountSheet/askForAccount.web';
import {noteCall} from '../browserCalls';
import {
  type ClassicGoogleSignIn,
  type CredentialGoogleSignIn,
  ErrorStatusCodes,
  type GoogleSignInFlow,
} from './types';

export {ErrorStatusCodes} from './types';

/** The page asks who signs in; the address is the account's token. */
const flow = (service: string, refusals: Record<string, string> = {}): GoogleSignInFlow => ({
  hasPlayServices: async () => {},
  signOut: async () => noteCall(service, 'signOut'),
  signIn: async () => {
    const {email, name} = await askForAccount({
      title: 'Choose a Google account',
      canceled: ErrorStatusCodes.USER_CANCELED,
      refusals: {...refusals, 'Let it fail': 'DEVELOPER_ERROR'},
    });
    return {idToken: email, givenName: name};
  },
});

export const classicGoogleSignIn: ClassicGoogleSignIn = {
  ...flow('google'),
  configure: options => noteCall('google', 'configure', options),
};

export const SignInWithGoogle: CredentialGoogleSignIn = {
  ...flow('google-credentials', {'No account on this phone': ErrorStatusCodes.NO_CREDENTIAL}),
  configure: async options => noteCall('google-credentials', 'configure', options),
};
