import {ScrollView} from 'react-native';
import {BubbleCheckboxesList, NextButtonWithContainer} from '@/components/answers';
import {TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import type {QuestionScreenProps} from '../questionScreen';
import {useQuizQuestion} from './useQuizQuestion';

/** Too many options for a list with rows. */
export const InterestsQuestion = (props: QuestionScreenProps) => {
  useDisabledBackButton();
  const {question, answers, selected, handleToggle, onNextPress} = useQuizQuestion(props);
  return (
    <QuestionScreenContainer>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <TitleText text={question} style={styles.title} />
        <BubbleCheckboxesList options={answers} selected={selected} handleToggle={handleToggle} />
      </ScrollView>
      <NextButtonWithContainer
        disabled={selected.length === 0}
        onPress={onNextPress}
        containerStyle={styles.button}
      />
    </QuestionScreenContainer>
  );
};

const styles = createStyles({
  content: {
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSize(150),
  },
  title: {marginBottom: scaleSizeByHeight(44)},
  button: {borderTopWidth: 1},
});
