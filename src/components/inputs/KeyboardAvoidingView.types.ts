import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type KeyboardAvoidingViewProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** What lies above it on the screen: a header, for instance. */
  keyboardVerticalOffset?: number;
};
