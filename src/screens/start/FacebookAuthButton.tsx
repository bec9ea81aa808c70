import type {ImageStyle, StyleProp, TextStyle} from 'react-native';
import {withConfigValue} from '@/components/withConfigValue';
import {createStyles} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {type AuthButtonProps, loadProvider, ProviderButton, useProviderPress} from './authButton';

type FacebookAuthButtonProps = Omit<AuthButtonProps, 'showConsentWithCallback'> & {
  titleStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  /** What the member is asked to let the application read. */
  scopes?: string[];
  /** Makes an account for somebody who has none; otherwise it only signs in. */
  signUpEnabled?: boolean;
};

const loadService = () => import('@/services/signIn/FacebookAuth');

const FacebookButton = ({
  title = strings['facebook-oauth-button-title'],
  style,
  titleStyle,
  iconStyle,
  scopes = [],
  signUpEnabled = false,
  ...flow
}: FacebookAuthButtonProps) => {
  const signIn = useProviderPress(flow, async () => {
    const {FacebookAuth} = await loadProvider(loadService());
    await FacebookAuth.auth(scopes, signUpEnabled);
  });
  const start = () => {
    if (scopes.length === 0) {
      // oxlint-disable-next-line no-console -- for whoever writes the configuration.
      console.warn('Facebook scopes are not defined');
      return;
    }
    signIn();
  };
  return (
    <ProviderButton
      title={title}
      accessibilityLabel="Facebook auth button"
      icon={images.facebookIcon()}
      iconStyle={[styles.icon, iconStyle]}
      style={[styles.button, style]}
      titleStyle={[styles.title, titleStyle]}
      onPress={start}
    />
  );
};
FacebookButton.displayName = 'facebook.oauth.button';

export const FacebookAuthButton = withConfigValue({
  scopes: 'facebook.scopes',
  signUpEnabled: 'features.facebook-signup-enabled',
})(FacebookButton);

const styles = createStyles({
  button: {backgroundColor: '#4267b2'},
  title: {color: '$brandColor'},
  icon: {width: 20, height: 20},
});
