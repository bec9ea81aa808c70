import {type StyleProp, View, type ViewStyle} from 'react-native';
import {Button} from '@/components/buttons/Button';
import {createStyles, scaleSize} from '@/core/theme';
import {AppleAuthButton} from './AppleAuthButton';
import type {WithConsent} from './authButton';
import {FacebookAuthButton} from './FacebookAuthButton';
import {GoogleAuthButton} from './GoogleAuthButton';
import {TermsAndPrivacyText} from './TermsAndPrivacyText';

export type AuthMethodsViewProps = {
  emailAuthButtonTitle: string;
  emailAuthButtonDisabled: boolean;
  onEmailAuthButtonPress: () => void;
  emailAuthButtonStyle?: StyleProp<ViewStyle>;
  /** Names the e-mail button in the sentence about the terms. */
  showTermsForEmailAuth: boolean;
  appleAuthEnabled: boolean;
  appleAuthButtonTitle: string;
  facebookAuthEnabled: boolean;
  facebookAuthButtonTitle: string;
  googleAuthEnabled: boolean;
  googleAuthButtonTitle: string;
  /** Meanwhile no outside system starts another sign-in. */
  isAuthRunning?: boolean;
  onAuthStart?: () => void;
  /** Without an error a new account was made; "Authorized" signed somebody in. */
  onAuthFinish?: (error?: unknown) => void;
  showConsentWithCallback?: WithConsent;
};

export const AuthMethodsView = ({
  emailAuthButtonTitle,
  emailAuthButtonDisabled,
  onEmailAuthButtonPress,
  emailAuthButtonStyle,
  showTermsForEmailAuth,
  isAuthRunning,
  onAuthStart,
  onAuthFinish,
  showConsentWithCallback,
  ...outside
}: AuthMethodsViewProps) => {
  const flow = {isAuthRunning, onAuthStarted: onAuthStart, onAuthFinished: onAuthFinish};
  const titles = [
    showTermsForEmailAuth && emailAuthButtonTitle,
    outside.appleAuthEnabled && outside.appleAuthButtonTitle,
    outside.facebookAuthEnabled && outside.facebookAuthButtonTitle,
    outside.googleAuthEnabled && outside.googleAuthButtonTitle,
  ].filter((title): title is string => Boolean(title));
  return (
    <View style={styles.methods}>
      <Button
        title={emailAuthButtonTitle}
        disabled={emailAuthButtonDisabled}
        style={[styles.email, emailAuthButtonStyle]}
        titleStyle={styles.emailTitle}
        onPress={onEmailAuthButtonPress}
      />
      {outside.appleAuthEnabled && (
        <AppleAuthButton
          title={outside.appleAuthButtonTitle}
          style={styles.outside}
          showConsentWithCallback={showConsentWithCallback}
          {...flow}
        />
      )}
      {outside.facebookAuthEnabled && (
        <FacebookAuthButton
          title={outside.facebookAuthButtonTitle}
          style={styles.outside}
          {...flow}
        />
      )}
      {outside.googleAuthEnabled && (
        <GoogleAuthButton
          title={outside.googleAuthButtonTitle}
          style={styles.outside}
          showConsentWithCallback={showConsentWithCallback}
          {...flow}
        />
      )}
      <TermsAndPrivacyText targetButtonsTitles={titles} />
    </View>
  );
};

const styles = createStyles({
  methods: {width: '100%'},
  email: {backgroundColor: '$frenchLilacLight'},
  emailTitle: {color: '$woodSmoke'},
  outside: {marginTop: scaleSize(16)},
});
