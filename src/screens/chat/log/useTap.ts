import {useRef} from 'react';
import type {ViewProps} from 'react-native';

const LONGEST_TAP = 400;
const FARTHEST_TAP = 10;

type Touch = {nativeEvent: {pageX: number; pageY: number}};

/**
 * Props for a view that hears of the taps which no button inside it takes. It only listens: a
 * touchable around a list would hinder its scrolling, and a gesture would cancel its buttons.
 */
export const useTap = (onTap: () => void): ViewProps => {
  const down = useRef<{x: number; y: number; time: number}>(undefined);

  const onUp = ({nativeEvent: {pageX, pageY}}: Touch) => {
    const start = down.current;
    down.current = undefined;
    if (
      start &&
      Date.now() - start.time <= LONGEST_TAP &&
      Math.hypot(pageX - start.x, pageY - start.y) <= FARTHEST_TAP
    ) {
      onTap();
    }
  };

  return {
    onStartShouldSetResponder: ({nativeEvent: {pageX, pageY}}) => {
      down.current = {x: pageX, y: pageY, time: Date.now()};
      return false;
    },
    onTouchEnd: onUp,
    // A mouse ends no touch.
    onPointerUp: onUp,
  };
};
