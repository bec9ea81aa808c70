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

/** Lines above and below a list that ends at a button, wherever more of the list lies behind them. */
export const useScrollHandler = (onScroll?: (event: ScrollEvent) => void) => {
  const offset = useSharedValue(0);
  const contentHeight = useSharedValue(0);
  const listHeight = useSharedValue(0);

  const scrollHandler = useAnimatedScrollHandler(event => {
    offset.set(event.contentOffset.y);
    if (onScroll) {
      runOnJS(onScroll)(event);
    }
  });
  // Always with a width: what an animated style has set stays when it is left out later.
  const listAnimatedStyle = useAnimatedStyle(() => ({
    borderTopWidth:
      contentHeight.get() > listHeight.get() && offset.get() > minOffsetToShowTopBorder ? 1 : 0,
  }));
  const buttonContainerAnimatedStyle = useAnimatedStyle(() => {
    const behind = contentHeight.get() - listHeight.get() - Math.max(offset.get(), 0);
    // Heights are rounded, so a list ends up to a point short.
    return {borderTopWidth: listHeight.get() > 0 && behind >= 1 ? 1 : 0};
  });
  return {
    listProps: {
      onScroll: scrollHandler,
      onLayout: ({nativeEvent}: LayoutChangeEvent) => listHeight.set(nativeEvent.layout.height),
      onContentSizeChange: (_width: number, height: number) => contentHeight.set(height),
    },
    listAnimatedStyle,
    buttonContainerAnimatedStyle,
  };
};
