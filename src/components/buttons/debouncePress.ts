import type {GestureResponderEvent} from 'react-native';

export type PressHandler = (event: GestureResponderEvent) => void;

const REST = 300;

/**
 * A burst of presses counts once, with the event of the last one, when it has been over for a
 * moment. What has been pressed happens, even if the button has gone by then.
 */
export const debouncePress = (onPress: PressHandler): PressHandler => {
  let timer: ReturnType<typeof setTimeout>;
  return event => {
    clearTimeout(timer);
    timer = setTimeout(() => onPress(event), REST);
  };
};
