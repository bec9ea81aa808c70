import {useEffect, useRef} from 'react';
import {useEffectEvent} from '@/hooks/useEffectEvent';

/** Calls `onReady` once, the first time that `isReady` holds. */
export const useWhenReady = (isReady: boolean, onReady: () => void) => {
  const wasReady = useRef(false);
  const report = useEffectEvent(onReady);
  useEffect(() => {
    if (isReady && !wasReady.current) {
      wasReady.current = true;
      report();
    }
  }, [isReady]);
};
