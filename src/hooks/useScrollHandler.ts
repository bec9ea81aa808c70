import type {LayoutChangeEvent} from 'react-native';
import {
  runOnJS,
  type ScrollEvent,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import {scaleSize} from '@/core/theme';

const minOffsetToShowTopBorder = scaleSize(25);

/**
 * Draws a line above a list that has been scrolled, and one above the button below it while the
 * list's end is out of sight.
 */
export const useScrollHandler = (onScroll?: (event: ScrollEvent) => void) => {
  const offset = useSharedValue(0);
  const contentHeight = useSharedValue(0);
  const layoutHeight = useSharedValue(0);

  const scrollHandler = useAnimatedScrollHandler(event => {
    offset.set(event.contentOffset.y);
    if (onScroll) {
      runOnJS(onScroll)(event);
    }
  });
  const listAnimatedStyle = useAnimatedStyle(() =>
    contentHeight.get() > layoutHeight.get()
      ? {borderTopWidth: offset.get() > minOffsetToShowTopBorder ? 1 : 0}
      : {},
  );
  const buttonContainerAnimatedStyle = useAnimatedStyle(() =>
    contentHeight.get() > layoutHeight.get()
      ? {borderTopWidth: offset.get() + layoutHeight.get() >= contentHeight.get() ? 0 : 1}
      : {},
  );
  return {
    onListLayout: ({nativeEvent}: LayoutChangeEvent) => layoutHeight.set(nativeEvent.layout.height),
    onContentSizeChange: (_width: number, height: number) => contentHeight.set(height),
    scrollHandler,
    listAnimatedStyle,
    buttonContainerAnimatedStyle,
  };
};
