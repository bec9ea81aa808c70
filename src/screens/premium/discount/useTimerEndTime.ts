import {useState} from 'react';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {timeInterval} from '@/core/timeInterval';
import {useOnFocus} from '@/hooks/useOnFocus';
import {context} from '@/stores/context';

const KEY = PersistenceKeys.PremiumDiscountEndTime;

/** With the second, the countdown begins on the full hour. */
const OFFER_TIME = timeInterval.hour + timeInterval.second;

const freshDeadline = () => Date.now() + OFFER_TIME;

/** A deadline that cannot be read is not overwritten. */
const loadDeadline = () => {
  const offers = Persistence.shared(PersistenceScopes.Offers, context.identity.selectors.userId);
  return offers.loadAsync(KEY).then(stored => {
    if (typeof stored === 'number') {
      return stored;
    }
    const deadline = freshDeadline();
    offers.storeAsync(KEY, deadline).catch(logFailure("Storing the offer's deadline"));
    return deadline;
  }, freshDeadline);
};

/** Each member has one hour, from their first look at the offer. */
export const useTimerEndTime = () => {
  const [endTime, setEndTime] = useState<number>();
  const [timerFinished, setFinished] = useState(false);
  useOnFocus(() => {
    loadDeadline().then(deadline =>
      deadline > Date.now() ? setEndTime(deadline) : setFinished(true),
    );
  });
  return {endTime, timerFinished};
};
