import {useEffect, useRef} from 'react';

/** The value of the render before this one; nothing at the first. */
export const usePrevious = <T>(value: T): T | undefined => {
  // It is read anew at every render, equal values or not.
  'use no memo';
  const previous = useRef<T>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  // oxlint-disable-next-line react/refs -- what the last render left there is the point.
  return previous.current;
};
