/*
 * Lets a declined member write what relationship he looks for, stores it and opens the interests
 * question. useAnswer owns the text, the refusal and the save, and the screen draws what it
 * returns. A press goes through submit, which trims and checks the answer before save patches the
 * preferences and moves on. When the keyboard opens, the content scrolls to its end, where the
 * button is.
 */
import {useEffect, useRef, useState} from 'react';
import {Keyboard, ScrollView, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {relationshipField} from '@/components/answers/relationshipField';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {KeyboardAvoidingView, TextInput} from '@/components/inputs';
import {LabelText, TitleText} from '@/components/texts';
import {finished} from '@/core/flux';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useKeyboard} from '@/hooks/keyboard';
import {useArePreferencesLoaded} from '@/hooks/loaded';
import {useAction} from '@/hooks/useAction';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useSelector} from '@/hooks/useSelector';
import {useStopWordCheck} from '@/hooks/useStopWordCheck';
import {AppRoutes} from '@/navigation/routes';
import {isIOS} from '@/platform/device';
import {strings} from '@/resources/strings';
import {forgetReplacedAnswers} from '@/screens/questionnaire/flow/unsavedAnswers';
import {context} from '@/stores/context';
import {ButtonsWithContainer} from '../kit/ButtonsWithContainer';
import {textStyles} from '../kit/textStyles';
import {useMoveOn} from '../kit/useMoveOn';
import {WaitingListFrame} from '../kit/WaitingListFrame';

/** The content has made room for the keyboard by then. */
const SCROLL_DELAY = 100;

const useAnswer = () => {
  const moveOn = useMoveOn();
  const {selectors, actions} = context.user.preferences;
  // After a restart the stored answer may come later than the screen, and must not be written over.
  const isLoaded = useArePreferencesLoaded();
  const stored = useSelector(selectors, 'preferences')['desired-relationship'];
  // Undefined means that nothing was typed yet. An erased field is '' and not undefined, so with a
  // stored 'friends' the text stays empty after erasing instead of jumping back to 'friends'.
  const [typed, setTyped] = useState<string>();
  const {hasError, clearError, refuse, check} = useStopWordCheck();
  const text = typed ?? stored ?? '';

  const {run: save, isRunning} = useAction(
    async (answer: string) => {
      Redevu.trackEvent(RedevuEvents.RegistrationWLDeclinedAimWhatClickNext);
      const change = {'desired-relationship': answer};
      // If the patch rejects, the lines below do not run: the replaced answers are not forgotten
      // and the member does not leave the step.
      await finished(done => actions.patch(change, done));
      forgetReplacedAnswers('preferences', change);
      Keyboard.dismiss();
      moveOn(AppRoutes.InterestsQuestionAfterWL);
    },
    () => showSomethingWentWrongAlert(),
  );
  // Each edit drops the error as well, and with it the button's disabled state; otherwise a
  // refused answer could not be sent again after a correction.
  const write = (next: string) => {
    setTyped(next);
    clearError();
  };
  const submit = () => {
    // Only the sent answer is trimmed, the field keeps what was typed. ' a wife ' is checked and
    // saved as 'a wife', while three spaces become '' and are refused before check runs.
    const answer = text.trim();
    if (answer === '') {
      refuse();
    } else if (check(answer)) {
      save(answer);
    }
  };
  return {isLoaded, text, hasError, isSaving: isRunning, write, submit};
};

/** The fourth step after a decline: what the member hopes to find, in his own words. */
export const RelationshipQuestionAfterWLScreen = () => {
  const {isLoaded, text, hasError, isSaving, write, submit} = useAnswer();
  useOnFocus(() => {
    Redevu.trackEvent(RedevuEvents.RegistrationWLDeclinedAimWhatShowPage);
  });

  const content = useRef<ScrollView>(null);
  const isWriting = useKeyboard() > 0;
  useEffect(() => {
    if (isWriting) {
      // The cleanup cancels the timer if the keyboard closes or the screen unmounts within those
      // 100 ms.
      const timer = setTimeout(() => content.current?.scrollToEnd(), SCROLL_DELAY);
      return () => clearTimeout(timer);
    }
  }, [isWriting]);

  return (
    <WaitingListFrame>
      <KeyboardAvoidingView>
        <ScrollView
          ref={content}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <View style={textStyles.block}>
            <TitleText text={strings['registration-quiz-desired-relationship-title']} />
            <LabelText
              text={strings['registration-quiz-desired-relationship-subtitle']}
              style={[textStyles.paragraph, styles.subtitle]}
            />
            {isLoaded ? (
              <TextInput
                {...relationshipField}
                accessibilityLabel={relationshipField.placeholder}
                value={text}
                error={hasError}
                onChangeText={write}
              />
            ) : (
              <ActivityIndicatorLottie size="large" />
            )}
          </View>
          <ButtonsWithContainer
            disabled={hasError || isSaving || !isLoaded}
            containerStyle={isIOS && isWriting ? styles.underField : styles.atBottom}
            premiumPressRedevuEvent={RedevuEvents.RegistrationWLDeclinedAimWhatClickPay}
            onButtonPress={submit}
          />
        </ScrollView>
      </KeyboardAvoidingView>
    </WaitingListFrame>
  );
};

/**
 * flexGrow lets short content fill the scroll view, which gives the auto margin of atBottom free
 * space to push the buttons down. On iOS underField replaces it while the keyboard is open, so the
 * button follows the field at a fixed distance.
 */
const styles = createStyles({
  content: {flexGrow: 1},
  subtitle: {marginBottom: scaleSizeByHeight(24)},
  atBottom: {marginTop: 'auto'},
  underField: {paddingTop: scaleSize(36), paddingBottom: scaleSize(16)},
});
