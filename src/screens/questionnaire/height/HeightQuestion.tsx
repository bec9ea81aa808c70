import {useRef, useState} from 'react';
import {View} from 'react-native';
import {NextButtonWithContainer} from '@/components/answers';
import {TitleText} from '@/components/texts';
import {Wheel, Wheels} from '@/components/wheel';
import {logFailure} from '@/core/guard';
import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {
  DefaultHeight,
  DisplayFormat,
  DisplayFormats,
  findHeightIndex,
  heightWheels,
  preferredUnit,
  storePreferredUnit,
  unitRows,
} from '@/core/utilities/heights';
import {useDisabledBackButton} from '@/hooks/focus';
import {strings} from '@/resources/strings';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import {QuizFillingHelper} from '../QuizFillingHelper';
import type {QuestionScreenProps} from '../questionScreen';

const storedHeight = () =>
  initialPersistence.read<number>(PersistenceScopes.RegistrationQuiz, PersistenceKeys.UserHeight);

/** The height is always in centimetres; the unit only says how it is shown. */
export const HeightQuestion = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  const [height, setHeight] = useState(() => storedHeight() || DefaultHeight);
  const [unit, setUnit] = useState(preferredUnit);
  // A press counts a moment later; until then the wheels may still come to rest.
  const shown = useRef({height, unit});

  const {items, rows} = heightWheels[unit];

  const chooseHeight = (index: number) => {
    const chosen = items[index]?.value ?? height;
    shown.current.height = chosen;
    setHeight(chosen);
  };
  const chooseUnit = (index: number) => {
    const chosen = DisplayFormats[index]?.value ?? unit;
    shown.current.unit = chosen;
    setUnit(chosen);
  };
  const goOn = () => {
    const {height, unit} = shown.current;
    QuizFillingHelper.persistence
      .storeAsync(PersistenceKeys.UserHeight, height)
      .catch(logFailure('Storing the height'));
    storePreferredUnit(unit);
    route.params?.onComplete?.(navigation, route.name, height);
  };
  return (
    <QuestionScreenContainer>
      <View style={styles.content}>
        <TitleText text={strings['registration-quiz-height-question']} />
        <Wheels style={styles.wheels}>
          <Wheel
            key={unit}
            label="Height"
            rows={rows}
            index={findHeightIndex(height, unit === DisplayFormat.Cm)}
            onChange={chooseHeight}
            style={styles.wheel}
            rowStyle={styles.height}
          />
          <Wheel
            label="Unit"
            rows={unitRows}
            index={unitRows.indexOf(unit)}
            onChange={chooseUnit}
            style={styles.wheel}
            rowStyle={styles.unit}
          />
        </Wheels>
      </View>
      <NextButtonWithContainer onPress={goOn} />
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  content: {paddingTop: scaleSize(16), paddingHorizontal: scaleSize(24)},
  wheels: {marginTop: scaleSizeByHeight(44)},
  wheel: {flex: 1},
  height: {textAlign: 'right', paddingRight: scaleSize(13)},
  unit: {textAlign: 'left', paddingLeft: scaleSize(13)},
});
