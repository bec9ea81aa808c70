import {lastValueFrom} from 'rxjs';
import {createStyles} from '@/core/theme';
import {useConfigValues} from '@/hooks/configValues';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import type {GoogleOptions} from '@/services/signIn/GoogleAuth';
import {
  type AuthButtonProps,
  loadProvider,
  ProviderButton,
  trackSignInWith,
  useProviderPress,
} from './authButton';

const loadService = () => import('@/services/signIn/GoogleAuth');

export const GoogleAuthButton = ({
  title = strings['google-sign-in-button-title'],
  style,
  showConsentWithCallback,
  ...flow
}: AuthButtonProps) => {
  const {options} = useConfigValues<{options: GoogleOptions}>({options: 'signInWithGoogleOptions'});
  const start = useProviderPress(flow, async () => {
    trackSignInWith('google');
    const {GoogleAuth} = await loadProvider(loadService());
    await lastValueFrom(GoogleAuth.shared().auth(options));
  });
  return (
    <ProviderButton
      title={title}
      icon={images.googleIcon()}
      style={[styles.button, style]}
      titleStyle={styles.title}
      onPress={showConsentWithCallback?.(start) ?? start}
    />
  );
};

const styles = createStyles({
  // The hairline shows the white button on a bright film.
  button: {backgroundColor: '$white', borderWidth: 1, borderColor: '$frenchLilacLight'},
  title: {color: '$woodSmoke'},
});
