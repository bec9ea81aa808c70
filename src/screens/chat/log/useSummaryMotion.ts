import {useAnimatedStyle, withDelay, withTiming} from 'react-native-reanimated';
import {deviceHeight, scaleSize} from '@/core/theme';
import {useSavedKeyboardHeight} from '@/hooks/keyboard';
import {chatHeaderHeight, chatInputHeight} from '../chatLayout';
import {useHeight} from './useHeight';

const FADE_DELAY = 200;
const LOG_HEIGHT = deviceHeight - chatHeaderHeight - chatInputHeight - scaleSize(16);
/** The two lines that stand in an empty chat in place of a message. */
const NOTICE_HEIGHT = scaleSize(42);

/**
 * Fades the summary in once it is measured. While the keyboard is down it is lifted, so that its
 * avatar stands about where the keyboard's upper edge would be, but never out of a small screen.
 */
export const useSummaryMotion = (inputFocused: boolean, messageHeight: number) => {
  const [headHeight, onHeadLayout] = useHeight();
  const [detailsHeight, onDetailsLayout] = useHeight();
  const isMeasured = detailsHeight > 0;
  const wanted = useSavedKeyboardHeight() - detailsHeight - messageHeight;
  const room = LOG_HEIGHT - headHeight - detailsHeight - (messageHeight || NOTICE_HEIGHT);
  const lift = inputFocused ? 0 : Math.max(0, Math.min(wanted, room));
  const duration = inputFocused ? 150 : 125;

  const style = useAnimatedStyle(() => ({
    opacity: isMeasured ? withDelay(FADE_DELAY, withTiming(1)) : 0,
    // Not a shift: on Android what is moved out of its parent takes no taps.
    paddingBottom: withTiming(lift, {duration}),
  }));
  return {style, onHeadLayout, onDetailsLayout};
};
