import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

const APART = 60;
const BELOW = 40;
const LEAD = 200;

const toRest = (delay: number, duration: number) =>
  withDelay(delay, withTiming(0, {duration, reduceMotion: ReduceMotion.Never}), ReduceMotion.Never);

/**
 * The entrance of two members: the avatars slide together, then rise with the texts. With
 * `isOtherFirst` the other member's avatar arrives a little before the own.
 */
export const useItemAnimations = (isOtherFirst = false) => {
  const otherApart = useSharedValue(APART);
  const apart = useSharedValue(APART);
  const below = useSharedValue(BELOW);

  const userAvatarAnimatedStyle = useAnimatedStyle(() => ({
    transform: [{translateX: -otherApart.get()}, {translateY: below.get()}],
  }));
  const currentUserAvatarAnimatedStyle = useAnimatedStyle(() => ({
    transform: [{translateX: apart.get()}, {translateY: below.get()}],
  }));
  const itemsAnimatedStyle = useAnimatedStyle(() => ({
    opacity: 1 - below.get() / BELOW,
    transform: [{translateY: below.get()}],
  }));

  const animateItems = () => {
    otherApart.set(toRest(isOtherFirst ? 500 - LEAD : 500, 500));
    apart.set(toRest(500, 500));
    below.set(toRest(1000, 300));
  };
  return {
    userAvatarAnimatedStyle,
    currentUserAvatarAnimatedStyle,
    itemsAnimatedStyle,
    animateItems,
  };
};
