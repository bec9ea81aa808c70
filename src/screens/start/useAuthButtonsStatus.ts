import {useConfigValues} from '@/hooks/configValues';
import {hasService} from '@/platform/hasService';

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
    appleAuthEnabled: hasService.appleSignIn && Boolean(apple),
    googleAuthEnabled: hasService.googleSignIn && Boolean(google),
    facebookAuthEnabled: hasService.facebookSignIn && Boolean(facebook),
    facebookSignUpAuthEnabled: hasService.facebookSignIn && Boolean(facebook && facebookSignUp),
  };
};
