import {useState} from 'react';
import type {LayoutChangeEvent} from 'react-native';
import {useAnimatedStyle, withDelay, withTiming} from 'react-native-reanimated';
import {useSavedKeyboardHeight} from '@/hooks/keyboard';

const FADE_DELAY = 200;

/**
 * Fades the summary in once it is measured. While the keyboard is down it is lifted, so that its
 * avatar stands about where the keyboard's upper edge would be.
 */
export const useSummaryMotion = (inputFocused: boolean, messageHeight: number) => {
  const [detailsHeight, setDetailsHeight] = useState(0);
  const keyboardHeight = useSavedKeyboardHeight();
  const isMeasured = detailsHeight > 0;
  const lift = inputFocused ? 0 : Math.max(0, keyboardHeight - detailsHeight - messageHeight);
  const duration = inputFocused ? 150 : 125;

  const style = useAnimatedStyle(() => ({
    opacity: isMeasured ? withDelay(FADE_DELAY, withTiming(1)) : 0,
    // Not a shift: on a small phone what is lifted out of view must be scrolled to.
    paddingBottom: withTiming(lift, {duration}),
  }));
  const onDetailsLayout = ({nativeEvent: {layout}}: LayoutChangeEvent) =>
    // A covered screen is laid out without a size in the browser.
    layout.height > 0 && setDetailsHeight(layout.height);
  return {style, onDetailsLayout};
};
