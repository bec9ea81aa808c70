import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

type AboutButtonProps = {
  name?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  children: ReactNode;
};

/** Makes a name line lead to the member's details. */
export const AboutButton = ({name = '', style, onPress, children}: AboutButtonProps) => (
  <Pressable accessible={false} style={style} onPress={onPress}>
    {/* The badge is a button too, so this one lies beside the line, not around it. */}
    <Pressable
      role="button"
      aria-label={`About ${name}`}
      style={StyleSheet.absoluteFill}
      onPress={onPress}
    />
    {children}
  </Pressable>
);
