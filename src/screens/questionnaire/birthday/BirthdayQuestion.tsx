import {useState} from 'react';
import {View} from 'react-native';
import {NextButtonWithContainer} from '@/components/answers';
import {LabelText, TitleText} from '@/components/texts';
import {BirthdayWheel, birthdayText, defaultBirthday} from '@/components/wheel';
import {logFailure} from '@/core/guard';
import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {formatApiDateToLocal, formatLocalDateToApi} from '@/core/utilities/apiDates';
import {useDisabledBackButton} from '@/hooks/focus';
import {useLatest} from '@/hooks/useLatest';
import {strings} from '@/resources/strings';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import {QuizFillingHelper} from '../QuizFillingHelper';
import type {QuestionScreenProps} from '../questionScreen';
import {useSavedAnswer} from '../useSavedAnswer';

const storedBirthday = () =>
  formatApiDateToLocal(
    initialPersistence.read(PersistenceScopes.RegistrationQuiz, PersistenceKeys.UserBirthday),
  );

export const BirthdayQuestion = (props: QuestionScreenProps) => {
  useDisabledBackButton();
  const [birthday, setBirthday] = useState(() => storedBirthday() ?? defaultBirthday());
  // A press counts a moment later; until then the wheels may still come to rest.
  const shown = useLatest(birthday);

  const {goOn, isSaving} = useSavedAnswer(props);
  const confirm = () => {
    const date = shown.current;
    QuizFillingHelper.persistence
      .storeAsync(PersistenceKeys.UserBirthday, formatLocalDateToApi(date))
      .catch(logFailure('Storing the birthday'));
    goOn(birthdayText(date));
  };
  return (
    <QuestionScreenContainer>
      <View style={styles.content}>
        <TitleText text={strings['registration-quiz-birthday-question']} />
        <LabelText
          text={strings['registration-quiz-birthday-question-subtitle']}
          style={styles.subtitle}
        />
        <BirthdayWheel date={birthday} onChange={setBirthday} style={styles.wheels} />
      </View>
      <NextButtonWithContainer loading={isSaving} onPress={confirm} />
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  content: {paddingTop: scaleSize(16), paddingHorizontal: scaleSize(24)},
  subtitle: {marginTop: scaleSizeByHeight(12)},
  wheels: {marginTop: scaleSizeByHeight(44)},
});
