import {useState} from 'react';
import type {ApiError} from '@/api';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Button} from '@/components/buttons/Button';
import {FormScreen} from '@/components/inputs/FormScreen';
import {TextInput} from '@/components/inputs/TextInput';
import {LabelText, TitleText} from '@/components/texts';
import {finished} from '@/core/flux';
import {createStyles, scaleSize} from '@/core/theme';
import {isPasswordValid} from '@/core/utilities/credentials';
import {useNavigation, useRouteParams} from '@/hooks/navigation';
import {useCheckedField} from '@/hooks/useCheckedField';
import {useSignIn} from '@/hooks/useSignIn';
import {NavigationService} from '@/navigation/NavigationService';
import {AuthRoutes, RootRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';

/** False for a link that has expired. */
const signInByLink = (token: string) =>
  finished(done => context.identity.actions.auth(token, done)).then(
    () => true,
    (error: ApiError) =>
      error.status === 401 || error.status === 404 ? false : Promise.reject(error),
  );

/** Where the link of a mail leads: it signs the member in and changes the password. */
export const ResetPasswordScreen = () => {
  const navigation = useNavigation();
  const {token} = useRouteParams<'ResetPassword'>();
  const password = useCheckedField(isPasswordValid);
  const [isLinkExpired, setLinkExpired] = useState(false);

  const {run, isRunning} = useSignIn(
    async () => {
      // Without the link's member the change would go to whoever the device is signed in as.
      if (!(await signInByLink(token))) {
        setLinkExpired(true);
        return undefined;
      }
      await finished(done => context.identity.actions.patch({password: password.value}, done));
      NavigationService.navigate(RootRoutes.App);
      return 'knownMember';
    },
    () => showSomethingWentWrongAlert(),
  );
  const changePassword = () => password.check() && run();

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
