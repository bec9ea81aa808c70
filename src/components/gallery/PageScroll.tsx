import {use, useState} from 'react';
import {ScrollView, type ScrollViewProps, type ViewStyle} from 'react-native';
import {isBrowser} from '@/platform/isBrowser';
import {ReportTop} from './SwipeDownToClose';

/** A browser would keep a downward finger for itself even where nothing is left to scroll. */
const ONLY_ONWARDS = {touchAction: 'pan-down'} as ViewStyle;

/** A slide that scrolls up and down, and at its ends leaves the finger to what lies around it. */
export const PageScroll = ({style, ...props}: Omit<ScrollViewProps, 'onScroll'>) => {
  const reportTop = use(ReportTop);
  const [isAtTop, setAtTop] = useState(true);
  return (
    <ScrollView
      {...props}
      style={[style, isBrowser && reportTop && isAtTop && ONLY_ONWARDS]}
      nestedScrollEnabled
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={
        reportTop &&
        (({nativeEvent: {contentOffset}}) => {
          setAtTop(contentOffset.y < 1);
          reportTop(contentOffset.y < 1);
        })
      }
    />
  );
};
