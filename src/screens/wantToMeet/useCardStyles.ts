import {interpolate, useAnimatedStyle} from 'react-native-reanimated';
import {tiltAt} from './swipeRules';
import type {PileMotion} from './usePileMotion';

/** The poses of the cards, from the front one to those that lie straight under the pile. */
const POSES = {
  depth: [0, 1, 2, 3, 4],
  rotate: [0, 4.85, -5.69, 0, 0],
  x: [0, 15, -15, 0, 0],
  y: [0, -5, -5, -5, 0],
  scale: [1, 0.97, 0.97, 0.97, 1],
};

/** How the card at `index` follows the pile's motion. */
export const useCardStyles = (motion: PileMotion, index: number) => {
  const {top, front, position, stamp, overlayOpacity, coverOpacity, fourthScale} = motion;

  const card = useAnimatedStyle(() => {
    const depth = front.get() - index;
    const at = (values: number[]) => interpolate(depth, POSES.depth, values, 'clamp');
    const offset = top.get() === index ? position.get() : 0;
    return {
      transform: [
        {translateX: offset},
        {rotate: `${tiltAt(offset) + at(POSES.rotate)}deg`},
        {translateX: at(POSES.x)},
        {translateY: at(POSES.y)},
        {scale: at(POSES.scale) * (top.get() - index === 3 ? fourthScale.get() : 1)},
      ],
    };
  });
  const overlay = useAnimatedStyle(() => ({
    opacity: top.get() === index ? overlayOpacity.get() : 0,
  }));
  const like = useAnimatedStyle(() => ({
    opacity: top.get() === index ? Math.max(stamp.get(), 0) : 0,
  }));
  const dislike = useAnimatedStyle(() => ({
    opacity: top.get() === index ? Math.max(-stamp.get(), 0) : 0,
  }));
  const cover = useAnimatedStyle(() => ({
    opacity: top.get() - index === 1 ? coverOpacity.get() : 1,
  }));

  return {card, overlay, like, dislike, cover};
};
