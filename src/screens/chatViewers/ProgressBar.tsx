import {useEffect} from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import {galleryHeaderHeight} from '@/components/gallery/galleryLayout';
import {createStyles} from '@/core/theme';

type ProgressBarProps = {
  /** In seconds; none until the video has loaded. */
  duration?: number;
  isLooping: boolean;
};

/** Runs by the clock on the interface's thread: the player is not asked where it stands. */
export const ProgressBar = ({duration, isLooping}: ProgressBarProps) => {
  const progress = useSharedValue(0);

  useEffect(() => {
    if (!duration || !Number.isFinite(duration)) {
      return;
    }
    // It tells the time, so it also moves for those who want less motion.
    const reduceMotion = ReduceMotion.Never;
    const pass = withTiming(1, {duration: duration * 1000, easing: Easing.linear, reduceMotion});
    progress.set(isLooping ? withRepeat(pass, -1, false, undefined, reduceMotion) : pass);
    return () => cancelAnimation(progress);
  }, [duration, isLooping, progress]);

  const length = useAnimatedStyle(() => ({transform: [{scaleX: progress.get()}]}));
  return <Animated.View testID="video-progress" style={[styles.bar, length]} />;
};

const styles = createStyles({
  bar: {
    marginTop: galleryHeaderHeight,
    height: 3,
    transformOrigin: 'left',
    backgroundColor: '$white',
  },
});
