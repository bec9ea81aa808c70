import {useEffect} from 'react';
import {Redevu, type RedevuEvents} from '@/analytics';

/** Sent when the screen mounts and when the event changes, not when it comes back on top. */
export const useShowEvent = (event: RedevuEvents) =>
  useEffect(() => {
    Redevu.trackEvent(event);
  }, [event]);
