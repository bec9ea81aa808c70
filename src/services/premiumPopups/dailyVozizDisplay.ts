import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {getUserId} from '@/stores/identity/getUserId';

const KEY = PersistenceKeys.DailyFreeVozizPopupDisplayTime;

const stored = () => Persistence.shared(PersistenceScopes.DailyFreeVozizPopup, getUserId());

export const storeDisplayTime = () =>
  stored().storeAsync(KEY, new Date().toUTCString()).catch(logFailure('Storing the daily notice'));

export const loadDisplayTime = () =>
  stored().loadAsync(KEY).catch(logFailure('Reading the daily notice'));

/** By the device's calendar. A time in the future comes from a wrong clock and counts for nothing. */
export const isEarlierToday = (time: string | null | undefined, now = new Date()) => {
  const date = new Date(time ?? Number.NaN);
  return date <= now && date.toDateString() === now.toDateString();
};
