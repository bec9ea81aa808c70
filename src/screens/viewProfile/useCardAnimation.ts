import {useEffect, useState} from 'react';
import {ReduceMotion, useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {MatchAnimation, profileCardMatchAnimationState} from '@/core/state';

const TURN = {duration: 800, reduceMotion: ReduceMotion.Never};
const PERSPECTIVE = 5000;

/** Turns a card from its front to its back. Each member has a popup of their own, so it starts unturned. */
export const useCardAnimation = (userId: string) => {
  const rotationY = useSharedValue(0);
  const [animationProgress, setProgress] = useState<MatchAnimation>(MatchAnimation.NotStarted);

  useEffect(() => {
    profileCardMatchAnimationState.setAnimationStateForId(userId, animationProgress);
  }, [userId, animationProgress]);

  const cardFrontAnimationStyle = useAnimatedStyle(() => ({
    transform: [{perspective: PERSPECTIVE}, {rotateY: `${rotationY.get()}deg`}],
  }));
  const cardBackAnimationStyle = useAnimatedStyle(() => ({
    transform: [{perspective: PERSPECTIVE}, {rotateY: `${rotationY.get()}deg`}, {scaleX: -1}],
  }));

  const finish = () => setProgress(MatchAnimation.Finished);
  const animateCard = () => {
    setProgress(MatchAnimation.Running);
    rotationY.set(
      withTiming(180, TURN, () => {
        'worklet';
        scheduleOnRN(finish);
      }),
    );
  };
  /** Shows the front again, at once. */
  const resetCard = () => rotationY.set(0);

  return {
    cardFrontAnimationStyle,
    cardBackAnimationStyle,
    animationProgress,
    animateCard,
    resetCard,
  };
};
