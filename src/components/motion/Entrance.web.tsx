import {StyleSheet, View, type ViewStyle} from 'react-native';
import {type EntranceProps, USUAL_DURATION} from './Entrance.types';

const startingAt = (start: object) =>
  ({animationKeyframes: {from: start}, animationTimingFunction: 'ease-out'}) as ViewStyle;

/** The browser moves it by itself: the animation library is too large for the first screen. */
export const Entrance = ({from, duration = USUAL_DURATION, style, ...props}: EntranceProps) => (
  <View
    style={[style, entering[from ?? 'nowhere'], {animationDuration: `${duration}ms`} as ViewStyle]}
    {...props}
  />
);

// Only a style sheet can hold keyframes.
const entering = StyleSheet.create({
  bottom: startingAt({transform: 'translateY(100vh)'}),
  right: startingAt({transform: 'translateX(100vw)'}),
  below: startingAt({opacity: 0, transform: 'translateY(25px)'}),
  nowhere: startingAt({opacity: 0}),
});
