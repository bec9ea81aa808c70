import {StackActions} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {Flux} from '@/core/flux/Flux';
import {useNavigation, useRoute} from './navigation';
import {useEffectEvent} from './useEffectEvent';

type Report = () => void;

const GOING_BACK = ['GO_BACK', 'POP'];

/**
 * For a screen whose opener waits for its answer: the opener hears one, whatever ends the screen.
 * `onDismiss` is the answer to going back: `dismiss`, the back button, a gesture, the ways out of a
 * `ModalScreenContainer`. A screen that is replaced, or swept away by a link, says nothing, unless it
 * `alwaysAnswers`, because what its opener waits for is done already.
 */
export const useScreenEnd = (onDismiss?: Report, {alwaysAnswers = false} = {}) => {
  const navigation = useNavigation();
  const {key} = useRoute();
  const isGone = useRef(false);
  const hasAnswered = useRef(false);

  /** Also for a screen that has gone without an answer; false when it has given one before. */
  const answerLate = (report?: Report) => {
    if (hasAnswered.current) {
      return false;
    }
    hasAnswered.current = true;
    report?.();
    return true;
  };

  /** Answers and stays open; false when the screen has gone or has answered before. */
  const answer = (report?: Report) => !isGone.current && answerLate(report);

  /** Closes this screen, also from beneath another one, and answers unless it has already. */
  const close = (report?: Report) => {
    if (isGone.current) {
      return;
    }
    const isFirstAnswer = answer();
    isGone.current = true;
    navigation.dispatch({...StackActions.pop(), source: key, target: navigation.getState().key});
    if (isFirstAnswer) {
      report?.();
    }
  };

  const noteRemoval = useEffectEvent((isGoingBack: boolean) => {
    if ((isGoingBack || alwaysAnswers) && answer() && onDismiss) {
      // The stack changes after this event, and would undo what the opener opens now.
      queueMicrotask(onDismiss);
    }
    isGone.current = true;
  });
  useEffect(() => {
    isGone.current = false;
    const isSameMember = Flux.shared().followMember();
    const stop = navigation.addListener('beforeRemove', ({data}) =>
      noteRemoval(GOING_BACK.includes(data.action.type)),
    );
    return () => {
      stop();
      // A link that leads into another navigator removes what lies above it without an event.
      if (isSameMember()) {
        noteRemoval(false);
      }
      isGone.current = true;
    };
  }, [navigation]);

  return {
    answer,
    answerLate,
    close,
    dismiss: () => close(onDismiss),
    /** Ask before a late result or a delayed press navigates. */
    isOpen: () => !isGone.current,
  };
};
