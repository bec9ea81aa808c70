import {type EventParameters, Redevu, type RedevuEvents} from '@/analytics';
import {timeInterval} from '@/core/timeInterval';

/** For one kind of banner, wherever it stands: it is reported at most once in a second. */
export const createShownTracker = () => {
  let lastSent = -Infinity;
  return (event: RedevuEvents, parameters?: EventParameters) => {
    if (Date.now() - lastSent > timeInterval.second) {
      lastSent = Date.now();
      Redevu.trackEvent(event, parameters);
    }
  };
};
