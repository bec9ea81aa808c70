import {type DependencyList, useEffect, useRef} from 'react';

/**
 * An effect that ends for good when it calls `done`. That holds for the whole component: one whose
 * subject may change needs a key.
 */
export const useEffectOnce = (
  effect: (done: () => void) => void,
  dependencies?: DependencyList,
) => {
  const isDone = useRef(false);
  useEffect(() => {
    if (!isDone.current) {
      effect(() => {
        isDone.current = true;
      });
    }
    // oxlint-disable-next-line react/exhaustive-deps -- the list is the caller's.
  }, dependencies);
};
