import {useConfigValues} from '@/hooks/configValues';
import {isAppleSignInSupported} from '@/platform/appleSignIn/isAppleSignInSupported';

const SWITCHES = {
  apple: 'features.apple-auth-enabled',
  google: 'features.google-auth-enabled',
  facebook: 'features.facebook-auth-enabled',
  facebookSignUp: 'features.facebook-signup-enabled',
};

type Switches = Record<keyof typeof SWITCHES, boolean>;

/** Which outside accounts may be used, kept up to date. */
export const useAuthButtonsStatus = () => {
  const {apple, google, facebook, facebookSignUp} = useConfigValues<Switches>(SWITCHES);
  return {
    appleAuthEnabled: isAppleSignInSupported && Boolean(apple),
    googleAuthEnabled: Boolean(google),
    facebookAuthEnabled: Boolean(facebook),
    facebookSignUpAuthEnabled: Boolean(facebook && facebookSignUp),
  };
};
