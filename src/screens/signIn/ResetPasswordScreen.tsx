import {useState} from 'react';
import type {ApiError} from '@/api';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Button} from '@/components/buttons/Button';
import {TextInput} from '@/components/inputs/TextInput';
import {LabelText, TitleText} from '@/components/texts';
import {finished} from '@/core/flux';
import {createStyles, scaleSize} from '@/core/theme';
import {isPasswordValid} from '@/core/utilities/credentials';
import {useNavigation, useRouteParams} from '@/hooks/navigation';
import {NavigationService} from '@/navigation/NavigationService';
import {AuthRoutes, RootRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {FormScreen} from './FormScreen';
import {useCheckedField} from './useCheckedField';

const isExpired = ({status}: ApiError) => status === 401 || status === 404;

/** Where the link of a mail leads: it signs the member in and changes the password. */
export const ResetPasswordScreen = () => {
  const navigation = useNavigation();
  const {token} = useRouteParams<'ResetPassword'>();
  const password = useCheckedField(isPasswordValid);
  const [isRunning, setRunning] = useState(false);
  const [isLinkExpired, setLinkExpired] = useState(false);

  const changePassword = async () => {
    if (isRunning || !password.check()) {
      return;
    }
    const {auth, patch} = context.identity.actions;
    setRunning(true);
    try {
      await finished(done => auth(token, done));
    } catch (error) {
      // Without the link's member the change would go to whoever the device is signed in as.
      setRunning(false);
      if (isExpired(error as ApiError)) {
        setLinkExpired(true);
      } else {
        showSomethingWentWrongAlert();
      }
      return;
    }
    try {
      await finished(done => patch({password: password.value}, done));
      NavigationService.navigate(RootRoutes.App);
    } catch {
      showSomethingWentWrongAlert();
    }
    setRunning(false);
  };

  const title = isLinkExpired
    ? strings['password-recovery-screen-title']
    : strings['reset-password-screen-button-title'];
  return (
    <FormScreen
      footer={
        <Button
          title={isRunning ? undefined : title}
          accessibilityLabel={title}
          loading={isRunning}
          disabled={isRunning || password.value === '' || password.hasError}
          onPress={
            isLinkExpired
              ? () => navigation.replace(AuthRoutes.PasswordRecover, {})
              : changePassword
          }
        />
      }
    >
      <TitleText text={strings['reset-password-screen-title']} style={styles.title} />
      <TextInput
        {...password.input}
        error={password.hasError || isLinkExpired}
        autoFocus
        secureTextEntry
        placeholder={strings['sign-up-screen-password-input-placeholder']}
        onSubmitEditing={changePassword}
      />
      {isLinkExpired && (
        <LabelText
          size="small"
          type="error"
          text={strings['reset-password-screen-token-error']}
          style={styles.error}
        />
      )}
    </FormScreen>
  );
};

const styles = createStyles({
  title: {marginBottom: scaleSize(24)},
  error: {marginTop: scaleSize(8)},
});
