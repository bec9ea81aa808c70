/*
 * Builds a long press out of pointer events and a timer: a finger that stays down for `HOLD`
 * milliseconds calls `onLongPress`, and the click that follows is then swallowed.
 */
import {useRef} from 'react';
import type {UseTextPress} from './types';

const HOLD = 500;

/** A browser's text knows only the click. */
export const useTextPress: UseTextPress = ({onPress, onPressIn, onPressOut, onLongPress}) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const wasHeld = useRef(false);
  const release = () => {
    clearTimeout(timer.current);
    onPressOut();
  };
  return {
    onPointerDown: () => {
      // Cleared at the next press and not at the release, because the click comes after the
      // pointer is up.
      wasHeld.current = false;
      timer.current = setTimeout(() => {
        wasHeld.current = true;
        onLongPress();
      }, HOLD);
      onPressIn();
    },
    onPointerUp: release,
    onPointerCancel: release,
    onPointerLeave: release,
    onPress: () => wasHeld.current || onPress(),
  };
};
