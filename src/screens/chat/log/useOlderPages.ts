import {useRef} from 'react';
import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {context} from '@/stores/context';

/** A fling earns one older page, which is fetched once the list's end is near. */
export const useOlderPages = (userId: string, count: number, allMessagesLoaded: boolean) => {
  const seen = useRef({hasFlung: false, isNearEnd: false});

  // The list tells of its end only once, and may do so while the finger is still down.
  const note = (what: 'hasFlung' | 'isNearEnd') => {
    seen.current[what] = true;
    if (!seen.current.hasFlung || !seen.current.isNearEnd || allMessagesLoaded) {
      return undefined;
    }
    seen.current = {hasFlung: false, isNearEnd: false};
    const {fetchMessages} = context.messages.actions;
    return finished(done => fetchMessages({userId, omit: count}, done)).catch(ignoreFailure);
  };

  return {onMomentumScrollBegin: () => note('hasFlung'), onEndReached: () => note('isNearEnd')};
};
