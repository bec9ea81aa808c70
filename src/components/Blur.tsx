import {BlurView} from 'expo-blur';
import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

type BlurProps = {
  type: 'dark' | 'light';
  /** The radius in points, up to 20. */
  amount: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Blurs what lies behind it. A system that reduces transparency puts a plain colour there. */
export const Blur = ({type, amount, style, children}: BlurProps) => (
  <BlurView tint={type} intensity={amount * 5} style={style}>
    {children}
  </BlurView>
);
