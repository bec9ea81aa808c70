import {Redevu, RedevuEvents} from '@/analytics';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Button} from '@/components/buttons';
import {FormScreen} from '@/components/inputs/FormScreen';
import {TextInput} from '@/components/inputs/TextInput';
import {LabelText, TitleText} from '@/components/texts';
import {finished} from '@/core/flux';
import {bottomInset, createStyles, scaleSize} from '@/core/theme';
import {isValidStudentEmail} from '@/core/utilities/credentials';
import {useAction} from '@/hooks/useAction';
import {useCheckedField} from '@/hooks/useCheckedField';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {useFocusEvents} from '../useFocusEvents';

/** Gives the account a student's address, to which prizes can be sent. */
export const DailyDropUpdateEmailScreen = () => {
  const {actions, selectors} = context.identity;
  const email = useCheckedField(isValidStudentEmail, selectors.email ?? '');
  const {close} = useScreenEnd();
  const {leave} = useFocusEvents({
    shown: RedevuEvents.LotteryUpdateEmailShowpage,
    closed: RedevuEvents.LotteryUpdateEmailClose,
  });

  const {run, isRunning} = useAction(
    async () => {
      if (email.value !== selectors.email) {
        await finished(done => actions.patch({email: email.value}, done));
      }
      leave();
      close(() => Redevu.trackEvent(RedevuEvents.LotteryUpdateEmailClickSave));
    },
    () => showSomethingWentWrongAlert(),
  );
  const save = () => email.check() && run();

  return (
    <FormScreen
      bottomGap={scaleSize(16) + bottomInset}
      footer={
        <Button title={strings.save} loading={isRunning} disabled={email.hasError} onPress={save} />
      }
    >
      <TitleText text={strings['daily-drop-update-email-title']} />
      <LabelText text={strings['daily-drop-update-email-subtitle']} style={styles.spaced} />
      <TextInput
        {...email.input}
        autoFocus
        placeholder={strings['sign-up-screen-email-input-placeholder']}
        keyboardType="email-address"
        style={styles.field}
        onSubmitEditing={save}
      />
    </FormScreen>
  );
};

const styles = createStyles({
  spaced: {marginTop: scaleSize(16)},
  field: {marginVertical: scaleSize(24)},
});
