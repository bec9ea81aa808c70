import {useCallback} from 'react';
import {
  useAnimatedScrollHandler,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import {HEADER_HEIGHT_WITH_INSET} from '@/core/theme';
import {useBottomTabBarAnimation} from './bottomTabBarAnimation';
import {useFocusEffect} from './navigation';

const FADING = {duration: 150};
/** Longer than between two events of a moving list. */
const REST = 200;

/**
 * For the root list of a tab: its header moves with `animatedScrollOffsetY`, which pulling down makes
 * negative. The tab bar fades only while the list moves down: names and photos lie behind it.
 */
export const useScrollForHeaderAndTabBar = (hasList = true) => {
  const animatedScrollOffsetY = useSharedValue(0);
  const tabBar = useBottomTabBarAnimation();
  const isShown = useSharedValue(false);

  useFocusEffect(
    useCallback(() => {
      if (!hasList) {
        animatedScrollOffsetY.set(0);
      }
      isShown.set(true);
      tabBar.set(0);
      return () => {
        isShown.set(false);
        tabBar.set(0);
      };
    }, [hasList, isShown, tabBar, animatedScrollOffsetY]),
  );

  const scrollHandler = useAnimatedScrollHandler(({contentOffset: {y}}) => {
    const isMovingDown = y > Math.max(animatedScrollOffsetY.get(), 0);
    animatedScrollOffsetY.set(y);
    // A list may still roll on when another tab already shows.
    if (isShown.get()) {
      const back = withTiming(0, FADING);
      const faded = withTiming(Math.min(y, HEADER_HEIGHT_WITH_INSET), FADING);
      tabBar.set(isMovingDown ? withSequence(faded, withDelay(REST, back)) : back);
    }
  });
  return {animatedScrollOffsetY, scrollHandler};
};
