import {type ReactNode, useRef} from 'react';
import {
  type AccessibilityProps,
  type StyleProp,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';

type TouchableWrapperProps = AccessibilityProps & {
  onPressIn?: () => void;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** 1 gives no feedback. */
  activeOpacity?: number;
  accessibilityRole?: 'button';
  children?: ReactNode;
};

const REST = 300;

/** A touch area around other controls: it acts at once and ignores the second of two quick taps. */
export const TouchableWrapper = ({onPress, ...props}: TouchableWrapperProps) => {
  const lastPress = useRef(-REST);
  const press = () => {
    const now = performance.now();
    if (now - lastPress.current >= REST) {
      lastPress.current = now;
      onPress?.();
    }
  };
  return <TouchableOpacity {...props} onPress={onPress && press} />;
};
