import {lastValueFrom} from 'rxjs';
import {createStyles} from '@/core/theme';
import {images} from '@/resources/images';
import {type AuthButtonProps, ProviderButton, runSignIn, trackSignInWith} from './authButton';

const loadService = () => import('@/services/signIn/AppleAuth');

export const AppleAuthButton = ({
  title,
  style,
  showConsentWithCallback,
  ...flow
}: AuthButtonProps) => {
  const start = () => {
    runSignIn(flow, loadService, ({AppleAuth}) => lastValueFrom(AppleAuth.shared().auth()));
    trackSignInWith('apple');
  };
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
