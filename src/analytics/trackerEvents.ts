import {first, skip, takeUntil} from 'rxjs';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';

export type EventValues = Record<string, unknown>;

/** A copy, because several trackers get the same values. */
export const withTimestamp = (values?: EventValues): EventValues => ({
  ...values,
  timestamp: values?.timestamp || Date.now(),
});

const GENDERS: Record<string, string> = {mal: 'male', fem: 'female'};

/**
 * Some events are counted by gender too, under a name of their own. The profile may come later than
 * the event; the wait for it ends with the member.
 */
export const trackGenderTwin = (event: string, track: (name: string) => void) => {
  const gender$ = context.user.profile.selectors.gender$.pipe(
    first(Boolean),
    takeUntil(context.identity.selectors.userId$.pipe(skip(1))),
  );
  safeSubscribe(gender$, gender => {
    const word = GENDERS[gender];
    if (word) {
      track(`${event}_${word}`);
    }
  });
};
