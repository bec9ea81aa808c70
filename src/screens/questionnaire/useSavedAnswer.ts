import {useState} from 'react';
import type {StepAnswer} from './flow/answers';
import type {QuestionScreenProps} from './questionScreen';

/** Most answers are saved sooner, and a spinner would only flash. */
const PATIENCE = 400;

/**
 * For a step that the member leaves once the server has the answer. Another press counts meanwhile:
 * the answer may have changed.
 */
export const useSavedAnswer = ({navigation, route}: QuestionScreenProps) => {
  const [lateSaves, setLateSaves] = useState(0);
  const goOn = async (answer: StepAnswer) => {
    let isLate = false;
    const timer = setTimeout(() => {
      isLate = true;
      setLateSaves(count => count + 1);
    }, PATIENCE);
    try {
      await route.params?.onComplete?.(navigation, route.name, answer);
    } finally {
      clearTimeout(timer);
      if (isLate) {
        setLateSaves(count => count - 1);
      }
    }
  };
  return {goOn, isSaving: lateSaves > 0};
};
