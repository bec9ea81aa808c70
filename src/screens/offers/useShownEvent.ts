import {useEffect} from 'react';
import {Redevu, type RedevuEvents} from '@/analytics';

/** Sent once, when the offer opens; not when it comes back from beneath another screen. */
export const useShownEvent = (event: RedevuEvents) => {
  useEffect(() => {
    Redevu.trackEventLazy(event);
  }, [event]);
};
