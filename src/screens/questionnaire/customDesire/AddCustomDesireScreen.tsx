import {useState} from 'react';
import {Keyboard, Pressable} from 'react-native';
import {Button} from '@/components/buttons';
import {KeyboardAvoidingView, TextInput} from '@/components/inputs';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, HEADER_HEIGHT_WITH_INSET, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useNavigation, useRouteParams} from '@/hooks/navigation';
import {useStopWordCheck} from '@/hooks/useStopWordCheck';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {QuizQuestionIds} from '@/stores/quiz/quizState';
import {QuizFillingHelper} from '../QuizFillingHelper';

const LONGEST_DESIRE = 20;

const knownDesires = () =>
  QuizFillingHelper.getQuestionsById(QuizQuestionIds.DesiresQuestion)?.answers.map(({id}) => id) ??
  [];

/** The member adds an entry of their own to the desires. */
export const AddCustomDesireScreen = () => {
  const navigation = useNavigation();
  const {toggleDesire} = useRouteParams<'AddCustomDesire'>();
  const [known] = useState(knownDesires);
  const [text, setText] = useState('');
  const {hasError, clearError, refuse, check} = useStopWordCheck();

  const add = () => {
    const desire = text.trim();
    const id = `${desire}-custom`;
    if (!check(text) || desire === '') {
      return;
    }
    // The loaded entries are named in lower case.
    if (known.includes(id) || known.includes(desire.toLowerCase())) {
      refuse();
      return;
    }
    context.quiz.actions.addCustomDesire(desire, () => {
      toggleDesire?.(id);
      navigation.goBack();
    });
  };
  return (
    <KeyboardAvoidingView style={styles.screen} keyboardVerticalOffset={HEADER_HEIGHT_WITH_INSET}>
      <Pressable
        accessible={false}
        focusable={false}
        style={styles.page}
        onPress={() => Keyboard.dismiss()}
      >
        <TitleText text={strings['add-custom-desire-screen-title']} />
        <LabelText text={strings['add-custom-desire-screen-subtitle']} style={styles.subtitle} />
        <TextInput
          autoFocus
          accessibilityLabel={strings['add-custom-desire-screen-input-placeholder']}
          placeholder={strings['add-custom-desire-screen-input-placeholder']}
          maxLength={LONGEST_DESIRE}
          value={text}
          error={hasError}
          onChangeText={next => {
            setText(next);
            clearError();
          }}
        />
        <Button
          title={strings['add-custom-desire-screen-button-title']}
          disabled={text === '' || hasError}
          style={styles.button}
          onPress={add}
        />
      </Pressable>
    </KeyboardAvoidingView>
  );
};

const styles = createStyles({
  screen: {backgroundColor: '$white'},
  page: {
    flex: 1,
    paddingTop: scaleSize(24),
    paddingBottom: scaleSize(24),
    paddingHorizontal: scaleSize(24),
    cursor: 'auto',
  },
  subtitle: {marginTop: scaleSizeByHeight(12), marginBottom: scaleSizeByHeight(24)},
  button: {marginTop: 'auto'},
});
