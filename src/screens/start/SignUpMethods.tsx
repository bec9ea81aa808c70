import {strings} from '@/resources/strings';
import {AuthMethodsView, type AuthMethodsViewProps} from './AuthMethodsView';
import {useAuthButtonsStatus} from './useAuthButtonsStatus';

type Known =
  | `${'apple' | 'facebook' | 'google'}AuthEnabled`
  | `${'apple' | 'facebook' | 'google'}AuthButtonTitle`;

type SignUpMethodsProps = Omit<AuthMethodsViewProps, Known> & Partial<AuthMethodsViewProps>;

/** The ways to join that the configuration allows. */
export const SignUpMethods = (props: SignUpMethodsProps) => {
  const {appleAuthEnabled, googleAuthEnabled, facebookSignUpAuthEnabled} = useAuthButtonsStatus();
  return (
    <AuthMethodsView
      appleAuthEnabled={appleAuthEnabled}
      appleAuthButtonTitle={strings['apple-sign-in-button-title']}
      googleAuthEnabled={googleAuthEnabled}
      googleAuthButtonTitle={strings['google-sign-in-button-title']}
      facebookAuthEnabled={facebookSignUpAuthEnabled}
      facebookAuthButtonTitle={strings['facebook-sign-up-button-title']}
      {...props}
    />
  );
};
