import {useState} from 'react';
import {Image} from 'react-native';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Button} from '@/components/buttons/Button';
import {FormScreen} from '@/components/inputs/FormScreen';
import {TextInput} from '@/components/inputs/TextInput';
import {LabelText, TitleText} from '@/components/texts';
import {finished} from '@/core/flux';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {isEmailValid} from '@/core/utilities/credentials';
import {useNavigation} from '@/hooks/navigation';
import {useAction} from '@/hooks/useAction';
import {useCheckedField} from '@/hooks/useCheckedField';
import {openMailInbox} from '@/platform/mailInbox';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';

const sendLink = async (email: string) => {
  const {emailAddresses, identity} = context;
  await finished(done => emailAddresses.actions.validate(email, done));
  if (!emailAddresses.selectors.validatedEmails[email]) {
    throw new Error('There is no such address');
  }
  await finished(done => identity.actions.recover(email, done));
};

/** Sends a mail with a link that resets the password, then leads to the inbox. */
export const PasswordRecoveryScreen = () => {
  const navigation = useNavigation<'PasswordRecover'>();
  const email = useCheckedField(isEmailValid);
  const [isSent, setSent] = useState(false);

  const {run, isRunning} = useAction(
    async () => {
      await sendLink(email.value);
      setSent(true);
      navigation.setParams({email: email.value});
    },
    () => email.setError(true),
  );
  const submit = () => email.check() && run();

  return isSent ? (
    <SentLink email={email.value} />
  ) : (
    <FormScreen
      footer={
        <Button
          title={isRunning ? undefined : strings['password-recover-screen-reset-button']}
          accessibilityLabel={strings['password-recover-screen-reset-button']}
          loading={isRunning}
          disabled={isRunning || email.value === '' || email.hasError}
          onPress={email.value === '' ? undefined : submit}
        />
      }
    >
      <TitleText text={strings['password-recovery-screen-title']} style={styles.title} />
      <LabelText text={strings['password-recovery-screen-subtitle']} style={styles.subtitle} />
      <TextInput
        {...email.input}
        autoFocus
        placeholder={strings['sign-up-screen-email-input-placeholder']}
        keyboardType="email-address"
        onSubmitEditing={submit}
      />
    </FormScreen>
  );
};

const SentLink = ({email}: {email: string}) => (
  <FormScreen
    footer={
      <Button
        title={strings['password-recovery-screen-go-to-inbox-button']}
        onPress={() => openMailInbox().catch(() => showSomethingWentWrongAlert())}
      />
    }
  >
    <TitleText text={strings['password-recovery-screen-check-inbox-title']} style={styles.title} />
    <LabelText
      text={strings.formatString(strings['password-recovery-screen-check-inbox-subtitle'], email)}
    />
    <Image source={images.passwordRecoveryImage()} style={styles.picture} />
  </FormScreen>
);

const styles = createStyles({
  title: {marginBottom: scaleSize(12)},
  subtitle: {marginBottom: scaleSize(24)},
  picture: {
    alignSelf: 'center',
    width: scaleSizeByHeight(292),
    height: scaleSizeByHeight(253),
    marginTop: scaleSizeByHeight(36),
    resizeMode: 'contain',
  },
});
