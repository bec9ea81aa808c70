import Animated from 'react-native-reanimated';

/** A view whose style may hold `transitionProperty`, `transitionDuration` and `transitionDelay`. */
export const TransitionView = Animated.View;
