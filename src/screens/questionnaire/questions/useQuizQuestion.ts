import {useCallback, useState} from 'react';
import {useIsWhiteListing} from '@/hooks/member';
import {useFocusEffect} from '@/hooks/navigation';
import {context} from '@/stores/context';
import {useQuestionParams} from '../flow/questions';
import type {QuestionScreenProps} from '../questionScreen';
import {answerOf, initialSelection, optionsOf, toggled} from './selection';

/** The question of a route, what is selected and what a press does. */
export const useQuizQuestion = (
  {navigation, route}: QuestionScreenProps,
  /** Scrolls the options to the one at that place. */
  scrollToOption?: (index: number) => void,
) => {
  const isWhiteListing = useIsWhiteListing();
  const question = useQuestionParams(route.name);
  const {questionId, isMultipleAnswers = false, canAddCustom = false} = question;
  const answers = optionsOf(question, isWhiteListing);
  const [selected, setSelected] = useState(() =>
    initialSelection(question, answers, context.quiz.selectors.temporaryAnswers),
  );

  const lastPlace = answers.length - 1;
  const hasCustomAnswer = canAddCustom && Boolean(answers.at(-1)?.id.endsWith('-custom'));
  // Back from the screen where it was written, the member sees the new option.
  useFocusEffect(
    useCallback(() => {
      if (hasCustomAnswer) {
        scrollToOption?.(lastPlace);
      }
    }, [hasCustomAnswer, lastPlace, scrollToOption]),
  );

  return {
    questionId,
    question: question.question,
    answers,
    selected,
    isMultipleAnswers,
    canAddCustom,
    handleToggle: (id: string) => setSelected(current => toggled(question, answers, current, id)),
    onNextPress: () =>
      questionId &&
      route.params?.onComplete?.(navigation, route.name, {
        questionId,
        answer: answerOf(question, selected),
      }),
  };
};
