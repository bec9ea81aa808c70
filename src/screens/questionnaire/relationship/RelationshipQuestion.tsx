import {useState} from 'react';
import {relationshipField} from '@/components/answers/relationshipField';
import {useStopWordCheck} from '@/hooks/useStopWordCheck';
import {Resources} from '@/resources';
import {context} from '@/stores/context';
import {QuizFillingHelper} from '../QuizFillingHelper';
import type {QuestionScreenProps} from '../questionScreen';
import {TypedAnswerScreen} from '../typedAnswer/TypedAnswerScreen';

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
      field={{...relationshipField, value: text, error: hasError, onChangeText: write}}
      isReady={answer !== '' && !hasError}
      onNext={goOn}
    />
  );
};
