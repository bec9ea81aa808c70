import {lastValueFrom} from 'rxjs';
import {createStyles} from '@/core/theme';
import {images} from '@/resources/images';
import {
  type AuthButtonProps,
  loadProvider,
  ProviderButton,
  trackSignInWith,
  useProviderPress,
} from './authButton';

const loadService = () => import('@/services/signIn/AppleAuth');

export const AppleAuthButton = ({
  title,
  style,
  showConsentWithCallback,
  ...flow
}: AuthButtonProps) => {
  const start = useProviderPress(flow, async () => {
    trackSignInWith('apple');
    const {AppleAuth} = await loadProvider(loadService());
    await lastValueFrom(AppleAuth.shared().auth());
  });
  return (
    <ProviderButton
      title={title}
      icon={images.appleIcon()}
      iconStyle={styles.icon}
      style={[styles.button, style]}
      onPress={showConsentWithCallback?.(start) ?? start}
    />
  );
};

const styles = createStyles({
  button: {backgroundColor: '#000000'},
  icon: {tintColor: '$white'},
});
