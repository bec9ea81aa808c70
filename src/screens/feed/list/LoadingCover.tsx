import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {TransitionView} from '@/components/motion/TransitionView';
import {createStyles} from '@/core/theme';

/** Time for the first photo to arrive. */
const DELAY = 400;
const FADE = 200;

/** Black with the loading animation. It fades away over the first cards, and returns when they go. */
export const LoadingCover = ({isLifted}: {isLifted: boolean}) => {
  const [isGone, setGone] = useState(false);
  if (isGone && !isLifted) {
    setGone(false);
  }
  useEffect(() => {
    const timer = isLifted ? setTimeout(() => setGone(true), DELAY + FADE) : undefined;
    return () => clearTimeout(timer);
  }, [isLifted]);

  return isGone ? null : (
    <TransitionView
      testID="feed-loading"
      style={[StyleSheet.absoluteFill, styles.cover, isLifted && lifted]}
    >
      <ActivityIndicatorLottie size="extraLarge" />
    </TransitionView>
  );
};

const lifted = {
  opacity: 0,
  transitionProperty: 'opacity',
  transitionDelay: `${DELAY}ms`,
  transitionDuration: `${FADE}ms`,
} as const;

const styles = createStyles({
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$black',
    pointerEvents: 'none',
  },
});
