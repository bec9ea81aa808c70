import {useEffect, useState} from 'react';
import {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import {afterInteractions} from '@/core/afterInteractions';
import {scaleSize} from '@/core/theme';
import {animateNextLayout} from '@/platform/layoutAnimation';

export const invitationWidth = scaleSize(260);

const MARGIN = scaleSize(24);
const OUTSIDE = -(invitationWidth + MARGIN);
const LEG = {duration: 300};

const fanned = (spread: number, degrees: [from: number, to: number], shift: number) => {
  'worklet';
  return {
    transform: [
      {rotate: `${interpolate(spread, [0, 1], degrees)}deg`},
      {translateX: spread * shift},
    ],
  };
};

/** An invitation that is new slides in from the left and fans its cards out; folded, it leaves again. */
export const useCardsAnimation = (isNew: boolean, isFolded: boolean) => {
  const offset = useSharedValue(isNew || isFolded ? OUTSIDE : 0);
  const spread = useSharedValue(0);
  const [hasLeft, setHasLeft] = useState(isFolded);
  // The move that folded it was lost.
  if (hasLeft && !isFolded) {
    setHasLeft(false);
  }

  useEffect(() => {
    if (hasLeft) {
      return undefined;
    }
    if (isFolded) {
      offset.set(withTiming(OUTSIDE, LEG));
      const timer = setTimeout(() => {
        animateNextLayout();
        setHasLeft(true);
      }, LEG.duration);
      return () => clearTimeout(timer);
    }
    afterInteractions(() => {
      if (offset.get() !== 0) {
        offset.set(withSequence(withTiming(MARGIN / 2, LEG), withTiming(0, LEG)));
      }
      spread.set(withDelay(LEG.duration, withTiming(1, LEG)));
    });
    return undefined;
  }, [isFolded, hasLeft, offset, spread]);

  return {
    hasLeft,
    containerAnimatedStyle: useAnimatedStyle(() => ({transform: [{translateX: offset.get()}]})),
    cardShirt1AnimatedStyle: useAnimatedStyle(() => fanned(spread.get(), [-11.36, -27], -32)),
    cardShirt3AnimatedStyle: useAnimatedStyle(() => fanned(spread.get(), [6.78, 31], 42)),
  };
};
