import {useInsertionEffect, useRef, useState} from 'react';

/**
 * For an effect that reads the newest props without following them. React 19.2's hook of this name
 * keeps the first drawing's function for good inside `memo()` and `forwardRef()`, also when a hook
 * calls it there. This one can go when React's passes its test.
 */
export const useEffectEvent = <Args extends unknown[], Result>(
  handler: (...args: Args) => Result,
) => {
  const latest = useRef(handler);
  // Earlier than every other effect, those of children included.
  useInsertionEffect(() => {
    latest.current = handler;
  });
  const [event] = useState(
    () =>
      (...args: Args) =>
        latest.current(...args),
  );
  return event;
};
