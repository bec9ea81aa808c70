import type {TextProps} from 'react-native';

export type TextPress = {
  onPress: () => void;
  onPressIn: () => void;
  onPressOut: () => void;
  /** In place of `onPress`. */
  onLongPress: () => void;
};

/** The props by which a run inside a text hears of a finger. */
export type UseTextPress = (press: TextPress) => TextProps;
