import {View, type ViewStyle} from 'react-native';
import {type EntranceProps, USUAL_DURATION} from './Entrance.types';

const STARTS = {
  bottom: {transform: 'translateY(100vh)'},
  right: {transform: 'translateX(100vw)'},
  nowhere: {opacity: 0},
};

/** The browser moves it by itself: the animation library is too large for the first screen. */
export const Entrance = ({from, duration = USUAL_DURATION, style, ...props}: EntranceProps) => {
  const entering = {
    animationKeyframes: {from: STARTS[from ?? 'nowhere']},
    animationDuration: `${duration}ms`,
    animationTimingFunction: 'ease-out',
  } as ViewStyle;
  return <View style={[style, entering]} {...props} />;
};
