import {logFailure} from '@/core/guard';
import {
  initialPersistence,
  Persistence,
  PersistenceKeys,
  PersistenceScopes,
} from '@/core/persistence';

const SCOPE = PersistenceScopes.Campus;
const KEY = PersistenceKeys.DailyDropCardScratchedTime;

export const saveCardScratchedTime = (time: Date | null) => {
  Persistence.shared(SCOPE).storeAsync(KEY, time).catch(logFailure('Storing the scratch time'));
};

/** A text after a restart. */
export const getCardScratchedTime = () => initialPersistence.read(SCOPE, KEY);

/** A card of an earlier day counts too: only a claim or a sign-out forgets it. */
export const isCardScratched = (claimEnd: Date) => {
  const time = getCardScratchedTime();
  return time ? new Date(time) < claimEnd : false;
};
