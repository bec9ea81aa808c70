import Animated, {FadeOut} from 'react-native-reanimated';
import type {SpinningImageProps} from './SpinningImage.types';

/** Turns on the interface thread, so that it goes on while scripts are busy. */
export const SpinningImage = ({source, isSpinning, style}: SpinningImageProps) => (
  <Animated.Image
    accessibilityRole="progressbar"
    source={source}
    style={[style, isSpinning && turning]}
    exiting={FadeOut}
  />
);

const turning = {
  animationName: {from: {transform: [{rotateZ: '0deg'}]}, to: {transform: [{rotateZ: '360deg'}]}},
  animationDuration: '1s',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;
