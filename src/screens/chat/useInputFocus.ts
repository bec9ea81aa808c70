import {useState} from 'react';
import {Directions, Gesture} from 'react-native-gesture-handler';
import {isAndroid} from '@/platform/device';

const CLOSING_DRAG = 5;

/** Whether the input has the member's attention, and the ways to close it from outside. */
export const useInputFocus = () => {
  const [inputFocused, setInputFocused] = useState(false);
  const [triggerTap, setTriggerTap] = useState(0);
  const triggerKeyboardClose = () => setTriggerTap(count => count + 1);

  const pull = isAndroid
    ? Gesture.Fling().direction(Directions.DOWN)
    : Gesture.Pan().enabled(inputFocused).activeOffsetY(CLOSING_DRAG);

  return {
    inputFocused,
    triggerTap,
    triggerKeyboardClose,
    /** For the input's bar. */
    pullDown: pull.runOnJS(true).onStart(triggerKeyboardClose),
    onFocus: () => setInputFocused(true),
    onBlur: () => setInputFocused(false),
  };
};
