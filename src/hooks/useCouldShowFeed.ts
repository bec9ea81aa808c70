/*
 * Decides when the feed may start, from the screen's focus, the member's tags, the waiting list,
 * the filters and the verification block. The focus enters through a subject that is created once,
 * so a changed prop reaches the running stream without a new subscription. The first combination
 * that passes sets the flag and ends the stream.
 */
import {useEffect, useState} from 'react';
import {BehaviorSubject, combineLatest, first, map} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {safeSubscribe} from '@/core/streams';
import {UserVerificationCheckerService} from '@/services/verification/UserVerificationCheckerService';
import {NotificationState} from '@/services/waitingList/notificationState';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {context} from '@/stores/context';
import {getIsAiBotFlow} from './tags';

/**
 * A member whom the waiting list blocks gets in only with `WLMalShown` on top of
 * `OnboardingComplete`.
 */
const isLetIn = (state: NotificationState, tags: string[]) =>
  tags.includes(UserTagType.OnboardingComplete) &&
  (state === NotificationState.NoNeedToNotify ||
    (state === NotificationState.WaitingListBlocked && tags.includes(UserTagType.WLMalShown)));

/** Who came for an AI companion has the tabs, and the demo's cards, before the questionnaire's end. */
const cameForCompanion = (tags: string[]) =>
  tags.includes(UserTagType.OnboardingFirstPartComplete) && getIsAiBotFlow();

/** False until everything that the feed's first search needs is there; from then on true. */
export const useCouldShowFeed = ({isFocused}: {isFocused: boolean}) => {
  const [focus] = useState(() => new BehaviorSubject(isFocused));
  const [couldShow, setCouldShow] = useState(false);

  useEffect(() => focus.next(isFocused), [focus, isFocused]);

  useEffect(() => {
    // Nothing comes out before each source has given a value. The advertising tag is not taken
    // from the tuple: it is listed so that its arrival repeats the check, in which
    // `getIsAiBotFlow` reads it directly.
    const ready$ = combineLatest([
      focus,
      context.user.tags.selectors.tags$,
      WaitingListHandlerService.shared().shouldNotifyUser$,
      context.filters.selectors.filters$,
      UserVerificationCheckerService.shared().verificationBlocked$,
      context.user.tags.selectors.advertisingTag$,
    ]).pipe(
      map(
        ([isShown, tags, state, filters, isVerificationBlocked]) =>
          isShown &&
          ((isLetIn(state, tags) && !isVerificationBlocked) || cameForCompanion(tags)) &&
          Boolean(filters.virtualLocation),
      ),
      first(Boolean),
    );
    const subscription = safeSubscribe(ready$, () => setCouldShow(true));
    return () => subscription.unsubscribe();
  }, [focus]);

  return couldShow;
};
