import Animated, {FadeIn, FadeInDown, SlideInDown, SlideInRight} from 'react-native-reanimated';
import {type EntranceProps, USUAL_DURATION} from './Entrance.types';

const ENTRANCES = {bottom: SlideInDown, right: SlideInRight, below: FadeInDown};

/** Comes in with a movement when it is first drawn. */
export const Entrance = ({from, duration = USUAL_DURATION, ...props}: EntranceProps) => (
  <Animated.View entering={(from ? ENTRANCES[from] : FadeIn).duration(duration)} {...props} />
);
