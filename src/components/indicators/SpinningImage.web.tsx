import {Image, type ImageStyle, StyleSheet} from 'react-native';
import type {SpinningImageProps} from './SpinningImage.types';

/** The browser turns it by itself, without the animation library: spinners come first. */
export const SpinningImage = ({source, isSpinning, style}: SpinningImageProps) => (
  <Image
    accessibilityRole="progressbar"
    source={source}
    style={[style, isSpinning && styles.turning]}
  />
);

// Only a style sheet can hold keyframes.
const styles = StyleSheet.create({
  turning: {
    animationKeyframes: {from: {transform: 'rotate(0deg)'}, to: {transform: 'rotate(360deg)'}},
    animationDuration: '1s',
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  } as ImageStyle,
});
