import {use, useState} from 'react';
import {ScrollView, type ScrollViewProps, type ViewStyle} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {isBrowser} from '@/platform/isBrowser';
import {ClosingDragContext} from './closingDragContext';

type InnerScrollViewProps = Pick<ScrollViewProps, 'style' | 'contentContainerStyle' | 'children'>;

/**
 * A browser keeps every drag in a direction that it is allowed to scroll, also at an edge. The names
 * say where the view goes, not the finger.
 */
const allowing = (canGoUp: boolean, canGoDown: boolean) => {
  const oneWay = canGoUp ? 'pan-up' : 'pan-down';
  const touchAction = canGoUp === canGoDown ? (canGoUp ? 'pan-y' : 'none') : oneWay;
  return {touchAction} as ViewStyle;
};

/** A page that scrolls until its edge. A drag that begins there is for the pager or `ClosingDrag` around it. */
export const InnerScrollView = ({style, ...props}: InnerScrollViewProps) => {
  const drag = use(ClosingDragContext);
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const [isAtTop, setAtTop] = useState(true);
  const [isAtEnd, setAtEnd] = useState(false);
  const range = contentHeight - height;

  const page = (
    <ScrollView
      {...props}
      style={[style, isBrowser && drag && allowing(!isAtTop, range >= 1 && !isAtEnd)]}
      showsVerticalScrollIndicator={false}
      bounces={false}
      overScrollMode="never"
      nestedScrollEnabled
      scrollEventThrottle={16}
      onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
      onContentSizeChange={(_, value) => setContentHeight(value)}
      onScroll={({nativeEvent: {contentOffset}}) => {
        drag?.onInnerScroll();
        setAtTop(contentOffset.y < 1);
        setAtEnd(contentOffset.y > range - 1);
      }}
    />
  );
  return drag && !isBrowser ? (
    <GestureDetector gesture={Gesture.Native().simultaneousWithExternalGesture(drag.gesture)}>
      {page}
    </GestureDetector>
  ) : (
    page
  );
};
