import {interpolate, type SharedValue, useAnimatedStyle} from 'react-native-reanimated';

/** For a backdrop: unseen while its sheet is below the screen, whole from the first snap point on. */
export const useFadeWithSheet = (animatedIndex: SharedValue<number>) =>
  useAnimatedStyle(() => ({opacity: interpolate(animatedIndex.get(), [-1, 0], [0, 1], 'clamp')}));
