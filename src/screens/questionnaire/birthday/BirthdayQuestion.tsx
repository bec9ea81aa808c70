import {useRef, useState} from 'react';
import {View} from 'react-native';
import {NextButtonWithContainer} from '@/components/answers';
import {LabelText, TitleText} from '@/components/texts';
import {DateWheel} from '@/components/wheel';
import {logFailure} from '@/core/guard';
import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {
  dateMinusYears,
  formatApiDateToLocal,
  formatLocalDateToApi,
} from '@/core/utilities/apiDates';
import {useDisabledBackButton} from '@/hooks/focus';
import {strings} from '@/resources/strings';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import {QuizFillingHelper} from '../QuizFillingHelper';
import type {QuestionScreenProps} from '../questionScreen';

const yearsAgo = (years: number) => dateMinusYears(years).toISOString().slice(0, 10);

const storedBirthday = () =>
  formatApiDateToLocal(
    initialPersistence.read<string>(
      PersistenceScopes.RegistrationQuiz,
      PersistenceKeys.UserBirthday,
    ),
  );

export const BirthdayQuestion = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  // Today's limits, also when the application was started yesterday.
  const [{earliest, latest}] = useState(() => ({earliest: yearsAgo(100), latest: yearsAgo(18)}));
  const [birthday, setBirthday] = useState(() => storedBirthday() ?? yearsAgo(19));
  // A press counts a moment later; until then the wheels may still come to rest.
  const shown = useRef(birthday);

  const choose = (date: string) => {
    shown.current = date;
    setBirthday(date);
  };
  const goOn = () => {
    const date = shown.current;
    QuizFillingHelper.persistence
      .storeAsync(PersistenceKeys.UserBirthday, formatLocalDateToApi(date))
      .catch(logFailure('Storing the birthday'));
    route.params?.onComplete?.(navigation, route.name, `${date}T00:00:00.000Z`);
  };
  return (
    <QuestionScreenContainer>
      <View style={styles.content}>
        <TitleText text={strings['registration-quiz-birthday-question']} />
        <LabelText
          text={strings['registration-quiz-birthday-question-subtitle']}
          style={styles.subtitle}
        />
        <DateWheel
          date={birthday}
          earliest={earliest}
          latest={latest}
          onChange={choose}
          style={styles.wheels}
        />
      </View>
      <NextButtonWithContainer onPress={goOn} />
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  content: {paddingTop: scaleSize(16), paddingHorizontal: scaleSize(24)},
  subtitle: {marginTop: scaleSizeByHeight(12)},
  wheels: {marginTop: scaleSizeByHeight(44)},
});
