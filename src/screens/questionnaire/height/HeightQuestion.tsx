import {useState} from 'react';
import {View} from 'react-native';
import {NextButtonWithContainer} from '@/components/answers';
import {TitleText} from '@/components/texts';
import {HeightWheels} from '@/components/wheel';
import {logFailure} from '@/core/guard';
import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {DefaultHeight, preferredUnit, storePreferredUnit} from '@/core/utilities/heights';
import {useDisabledBackButton} from '@/hooks/focus';
import {useLatest} from '@/hooks/useLatest';
import {strings} from '@/resources/strings';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import {QuizFillingHelper} from '../QuizFillingHelper';
import type {QuestionScreenProps} from '../questionScreen';
import {useSavedAnswer} from '../useSavedAnswer';

const storedHeight = () =>
  initialPersistence.read(PersistenceScopes.RegistrationQuiz, PersistenceKeys.UserHeight);

export const HeightQuestion = (props: QuestionScreenProps) => {
  useDisabledBackButton();
  const [height, setHeight] = useState(() => storedHeight() || DefaultHeight);
  const [unit, setUnit] = useState(preferredUnit);
  // A press counts a moment later; until then the wheels may still come to rest.
  const shown = useLatest({height, unit});

  const {goOn, isSaving} = useSavedAnswer(props);
  const confirm = () => {
    const {height, unit} = shown.current;
    QuizFillingHelper.persistence
      .storeAsync(PersistenceKeys.UserHeight, height)
      .catch(logFailure('Storing the height'));
    storePreferredUnit(unit);
    goOn(height);
  };
  return (
    <QuestionScreenContainer>
      <View style={styles.content}>
        <TitleText text={strings['registration-quiz-height-question']} />
        <HeightWheels
          height={height}
          unit={unit}
          onHeightChange={setHeight}
          onUnitChange={setUnit}
          style={styles.wheels}
        />
      </View>
      <NextButtonWithContainer loading={isSaving} onPress={confirm} />
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  content: {paddingTop: scaleSize(16), paddingHorizontal: scaleSize(24)},
  wheels: {marginTop: scaleSizeByHeight(44)},
});
