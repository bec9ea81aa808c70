import {useLayoutEffect, useRef} from 'react';

/** What was drawn last, for a handler that runs later than the drawing that made it. */
export const useLatest = <T>(value: T) => {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
};
