import {useEffect, useState} from 'react';
import {StyleSheet} from 'react-native';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {TransitionView} from '@/components/motion/TransitionView';
import {createStyles} from '@/core/theme';

const WAIT_FOR_PHOTO = 400;
const FADE = 200;

/** The first cards stay covered until the first photo is there, but not for long. */
export const useCover = (hasCards: boolean) => {
  const [isLifted, setLifted] = useState(false);
  if (isLifted && !hasCards) {
    setLifted(false);
  }
  useEffect(() => {
    const timer = hasCards ? setTimeout(() => setLifted(true), WAIT_FOR_PHOTO) : undefined;
    return () => clearTimeout(timer);
  }, [hasCards]);
  return {isLifted, lift: () => setLifted(true)};
};

/** Black with the loading animation. It fades away over the first cards, and returns when they go. */
export const LoadingCover = ({isLifted}: {isLifted: boolean}) => {
  const [isGone, setGone] = useState(false);
  if (isGone && !isLifted) {
    setGone(false);
  }
  useEffect(() => {
    const timer = isLifted ? setTimeout(() => setGone(true), FADE) : undefined;
    return () => clearTimeout(timer);
  }, [isLifted]);

  return isGone ? null : (
    <TransitionView
      testID="feed-loading"
      style={[StyleSheet.absoluteFill, styles.cover, isLifted && lifted]}
    >
      <ActivityIndicatorLottie size="extraLarge" isWhite />
    </TransitionView>
  );
};

const lifted = {
  opacity: 0,
  transitionProperty: 'opacity',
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
