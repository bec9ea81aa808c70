import {
  type ReactElement,
  type RefObject,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  ActivityIndicator,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
  ScrollView,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {followScrolls} from './followScrolls';
import {snapToPages} from './snapToPages';
import type {ScrollerProps} from './types';

export const upsideDown: ViewStyle = {transform: [{scaleY: -1}]};

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

const nodeOf = (view: RefObject<ScrollView | null>): HTMLElement =>
  view.current?.getScrollableNode();

/** As phones report it: from the start of the content, wherever that stands. */
const scrollEventOf = (node: HTMLElement) =>
  ({
    nativeEvent: {
      contentOffset: {x: 0, y: Math.abs(node.scrollTop)},
      contentSize: {width: node.scrollWidth, height: node.scrollHeight},
      layoutMeasurement: {width: node.offsetWidth, height: node.offsetHeight},
    },
  }) as ScrollEvent;

/**
 * A browser's scrolling with what phones add to it: the begin and end of a scroll, pull to refresh,
 * pages. An inverted one is not mirrored itself, only its content is, so that wheel and keys keep
 * their directions; the browser then counts its offset down from zero.
 */
export const Scroller = ({
  ref,
  isInverted,
  refreshControl,
  pagingEnabled,
  style,
  contentContainerStyle,
  onScroll,
  ...props
}: ScrollerProps & {isInverted?: boolean}) => {
  const view = useRef<ScrollView>(null);
  const pages = useRef<ReturnType<typeof snapToPages>>(undefined);
  const [isPulled, setIsPulled] = useState(false);
  const refresh = (refreshControl as ReactElement<RefreshControlProps> | undefined)?.props;

  useImperativeHandle(ref, () => {
    const scrollTo = ({y = 0, animated = true}) => {
      pages.current?.pause();
      nodeOf(view)?.scroll({top: isInverted ? -y : y, behavior: animated ? 'smooth' : 'instant'});
    };
    return {
      scrollTo,
      scrollToEnd: ({animated = true} = {}) => scrollTo({y: nodeOf(view).scrollHeight, animated}),
      getScrollableNode: () => nodeOf(view),
    } as unknown as ScrollView;
  }, [isInverted]);

  const onBegin = useEffectEvent(() => {
    props.onScrollBeginDrag?.(scrollEventOf(nodeOf(view)));
    props.onMomentumScrollBegin?.(scrollEventOf(nodeOf(view)));
  });
  const onEnd = useEffectEvent(() => {
    props.onScrollEndDrag?.(scrollEventOf(nodeOf(view)));
    props.onMomentumScrollEnd?.(scrollEventOf(nodeOf(view)));
  });
  const onRelease = useEffectEvent(() => !refresh?.refreshing && refresh?.onRefresh?.());
  useEffect(
    () =>
      followScrolls(nodeOf(view), {
        onBegin: () => onBegin(),
        onEnd: () => onEnd(),
        onPull: setIsPulled,
        onRelease: () => onRelease(),
      }),
    [],
  );

  useEffect(() => {
    pages.current = pagingEnabled ? snapToPages(nodeOf(view)) : undefined;
    return pages.current?.stop;
  }, [pagingEnabled]);

  return (
    <>
      <ScrollView
        {...props}
        ref={view}
        tabIndex={0}
        style={[styles.scroller, isInverted && styles.inverted, style]}
        contentContainerStyle={[contentContainerStyle, isInverted && upsideDown]}
        onScroll={() => nodeOf(view) && onScroll?.(scrollEventOf(nodeOf(view)))}
      />
      {refresh && (refresh.refreshing || isPulled) && (
        <View style={[styles.refreshing, {marginTop: refresh.progressViewOffset}]}>
          <ActivityIndicator color={refresh.tintColor ?? 'gray'} size={28} />
        </View>
      )}
    </>
  );
};

export const InvertedScroller = (props: ScrollerProps) => <Scroller {...props} isInverted />;

const styles = StyleSheet.create({
  // The list keeps its place itself, and the page neither scrolls nor reloads in its stead. Shrunk
  // from the height of its content, a long one would miss the height of a page by a hair.
  scroller: {
    flexBasis: 0,
    overflowAnchor: 'none',
    overscrollBehaviorY: 'contain',
    outlineStyle: 'none',
  } as object,
  inverted: {flexDirection: 'column-reverse'},
  refreshing: {position: 'absolute', top: 16, alignSelf: 'center', pointerEvents: 'none'},
});
