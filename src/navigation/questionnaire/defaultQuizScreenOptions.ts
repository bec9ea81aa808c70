import {CardStyleInterpolators, type StackNavigationOptions} from '@react-navigation/stack';

const fading = {animation: 'timing', config: {duration: 150}} as const;

/** One question gives way to the next; only the header's buttons lead back. */
export const defaultQuizScreenOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  cardStyleInterpolator: CardStyleInterpolators.forFadeFromCenter,
  transitionSpec: {open: fading, close: fading},
};
