import {useEffect, useRef, useState} from 'react';
import {filter, first, Subscription} from 'rxjs';
import {loadPatiently} from '@/core/loadPatiently';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {isAuthorized} from '@/stores/identity/authorized';
import {useIsWhiteListing} from './member';
import {useNavigation} from './navigation';

/** The questionnaire is much to load, and members who sign in do not need it. */
const loadQuestionnaire = () =>
  loadPatiently(() => import('@/screens/questionnaire/QuizFillingHelper'));

/**
 * What follows a way of signing in, however it ends. `finish` without an error leads a new member
 * to the questionnaire. After "Authorized" the wait goes on until the member's tags are there: by
 * them the root stack chooses the next screen.
 */
export const useSignInEnd = () => {
  const [isRunning, setRunning] = useState(false);
  const navigation = useNavigation();
  const isWhiteListing = useIsWhiteListing();
  const waiting = useRef(new Subscription());
  useEffect(() => () => waiting.current.unsubscribe(), []);

  const finish = (error?: unknown) => {
    if (isAuthorized(error)) {
      const firstTags$ = context.user.tags.selectors.tags$.pipe(
        filter(tags => tags.length > 0),
        first(),
      );
      waiting.current.add(safeSubscribe(firstTags$, () => setRunning(false)));
      return;
    }
    setRunning(false);
    if (!error) {
      loadQuestionnaire().then(({QuizFillingHelper}) =>
        QuizFillingHelper.goToQuiz(navigation, isWhiteListing),
      );
    }
  };
  return {isRunning, start: () => setRunning(true), finish};
};
