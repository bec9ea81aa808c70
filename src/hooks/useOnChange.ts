import {useEffect, useRef} from 'react';
import {useEffectEvent} from './useEffectEvent';

/** Calls `listener` after each change of `value`, but not for the value it starts with. */
export const useOnChange = <T>(value: T, listener: (before: T) => void) => {
  const last = useRef(value);
  const onChange = useEffectEvent(listener);
  useEffect(() => {
    const before = last.current;
    last.current = value;
    if (before !== value) {
      onChange(before);
    }
  }, [value]);
};
