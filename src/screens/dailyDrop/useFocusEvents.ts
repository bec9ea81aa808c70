import {useEffect, useRef} from 'react';
import {Redevu, type RedevuEvents} from '@/analytics';
import {useIsFocused} from '@/hooks/navigation';
import {useLatest} from '@/hooks/useLatest';

type FocusEvents = {shown: RedevuEvents; closed: RedevuEvents};

/**
 * Reports a screen as shown when it gains the focus or `shown` changes, and as closed when it loses
 * the focus, also to another application. After `leave()` the next loss and the return are silent.
 */
export const useFocusEvents = ({shown, closed}: FocusEvents) => {
  const isFocused = useIsFocused();
  const isLeaving = useRef(false);
  const latestClosed = useLatest(closed);

  useEffect(() => {
    if (isFocused) {
      if (!isLeaving.current) {
        Redevu.trackEvent(shown);
      }
      isLeaving.current = false;
    }
  }, [isFocused, shown]);

  useEffect(() => {
    const trackClose = () => {
      if (!isLeaving.current) {
        Redevu.trackEvent(latestClosed.current);
      }
    };
    return isFocused ? trackClose : undefined;
  }, [isFocused, latestClosed]);

  return {
    leave: () => {
      isLeaving.current = true;
    },
  };
};
