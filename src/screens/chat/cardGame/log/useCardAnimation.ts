import {useAnimatedStyle, useSharedValue, withSequence, withTiming} from 'react-native-reanimated';

const FACE_UP = 180;

/** The card tilts back, swings over and settles; in degrees. */
const turning = (tilted: number, swung: number, settled: number) =>
  withSequence(
    withTiming(tilted, {duration: 150}),
    withTiming(swung, {duration: 960}),
    withTiming(settled, {duration: 100}),
  );

const turnedBy = (x: number, y: number, z: number) => {
  'worklet';
  return [{perspective: 600}, {rotateX: `${x}deg`}, {rotateY: `${y}deg`}, {rotateZ: `${z}deg`}];
};

/** Turns a question card over. */
export const useCardAnimation = () => {
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const z = useSharedValue(0);
  return {
    cardBackAnimationStyle: useAnimatedStyle(() => ({
      transform: turnedBy(x.get(), y.get(), z.get()),
    })),
    // Mirrored, to read the right way round after half a turn.
    cardFrontAnimationStyle: useAnimatedStyle(() => ({
      transform: [...turnedBy(x.get(), y.get(), z.get()), {scaleX: -1}],
    })),
    animateCard: () => {
      x.set(turning(-4, 0, 0));
      y.set(turning(-29, 200, FACE_UP));
      z.set(turning(-10, 0, 0));
    },
  };
};
