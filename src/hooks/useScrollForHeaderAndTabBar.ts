import {useCallback} from 'react';
import {useAnimatedScrollHandler, useSharedValue} from 'react-native-reanimated';
import {HEADER_HEIGHT_WITH_INSET} from '@/core/theme';
import {useBottomTabBarAnimation} from './bottomTabBarAnimation';
import {useFocusEffect} from './navigation';

const clamped = (offset: number) => {
  'worklet';
  return Math.min(Math.max(offset, 0), HEADER_HEIGHT_WITH_INSET);
};

/**
 * For the root list of a tab: its header moves with `animatedScrollOffsetY`, which pulling down makes
 * negative, and the tab bar fades while the tab shows. Both come back when the list has gone.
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
      tabBar.set(hasList ? clamped(animatedScrollOffsetY.get()) : 0);
      return () => {
        isShown.set(false);
        tabBar.set(0);
      };
    }, [hasList, isShown, tabBar, animatedScrollOffsetY]),
  );

  const scrollHandler = useAnimatedScrollHandler(({contentOffset}) => {
    animatedScrollOffsetY.set(contentOffset.y);
    // A list may still roll on when another tab already shows.
    if (isShown.get()) {
      tabBar.set(clamped(contentOffset.y));
    }
  });
  return {animatedScrollOffsetY, scrollHandler};
};
