import {useState} from 'react';
import {growsWithText} from '@/components/inputs/growsWithText';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {Resources} from '@/resources';
import {context} from '@/stores/context';
import {QuizFillingHelper} from '../QuizFillingHelper';
import type {QuestionScreenProps} from '../questionScreen';
import {TypedAnswerScreen} from '../typedAnswer/TypedAnswerScreen';
import {useStopWordCheck} from '../typedAnswer/useStopWordCheck';

const LONGEST_ANSWER = 300;

const savedAnswer = (questionId = '') =>
  String(context.quiz.selectors.temporaryAnswers[questionId] ?? '');

/** What the member hopes to find, in their own words. */
export const RelationshipQuestion = ({navigation, route}: QuestionScreenProps) => {
  const {strings, images} = Resources;
  const {questionId, question} = QuizFillingHelper.getQuestionParamsForRoute(route.name);
  const [text, setText] = useState(() => savedAnswer(questionId));
  const {hasError, clearError, check} = useStopWordCheck();
  const answer = text.trim();

  const write = (next: string) => {
    setText(next);
    clearError();
  };
  const goOn = () => {
    if (check(answer)) {
      // Without the question there is nowhere to keep an answer.
      route.params?.onComplete?.(navigation, route.name, questionId && {questionId, answer});
    }
  };
  return (
    <TypedAnswerScreen
      title={question}
      subtitle={strings['registration-quiz-desired-relationship-subtitle']}
      illustration={images.desiredRelationshipQuestionImage()}
      field={{
        placeholder: strings['registration-quiz-relationship-input-placeholder'],
        value: text,
        maxLength: LONGEST_ANSWER,
        multiline: true,
        error: hasError,
        style: [styles.field, growsWithText],
        onChangeText: write,
      }}
      isReady={answer !== '' && !hasError}
      onNext={goOn}
    />
  );
};

const styles = createStyles({
  field: {
    height: 'auto',
    minHeight: scaleSize(50),
    maxHeight: scaleSizeByHeight(128),
    paddingVertical: scaleSize(12),
  },
});
