import {FlashList, type FlashListProps, type FlashListRef} from '@shopify/flash-list';
import {type Ref, useImperativeHandle, useInsertionEffect, useRef} from 'react';
import {
  type ColorValue,
  RefreshControl,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import {InvertedScroller, Scroller, upsideDown} from '@/platform/scroller';
import {useEndReached} from './useEndReached';

export type ListHandle<Row> = FlashListRef<Row> & {
  /** Scrolls to the first row, also to one that comes on the way. */
  goToStart: () => void;
};

type OwnProps<Row> = {
  ref?: Ref<ListHandle<Row>>;
  data: readonly Row[];
  /** Stays with its row wherever that moves: the list keeps its place by it. */
  keyExtractor: (row: Row, index: number) => string;
  /** The first row stands at the bottom, the header below it; the list ends at the top. */
  inverted?: boolean;
  /**
   * Once for each page. If no rows follow, the member's next scroll near the end asks again, but not
   * before the returned promise has settled.
   */
  onEndReached?: () => unknown;
  refreshTint?: ColorValue;
  style?: StyleProp<ViewStyle>;
};

export type ListProps<Row> = OwnProps<Row> &
  Omit<
    FlashListProps<Row>,
    | keyof OwnProps<Row>
    | 'horizontal'
    | 'refreshControl'
    | 'renderScrollComponent'
    | 'CellRendererComponent'
  >;

/** So that `onScroll` may be a handler of the interface thread. */
const RecyclingList = Animated.createAnimatedComponent(FlashList) as unknown as typeof FlashList;

/** Who is no farther than this from the first row wants to see a new first row. */
const NEAR_START = 8;

const isNearStart = <Row,>(list: FlashListRef<Row>) =>
  list.getAbsoluteLastScrollOffset() - list.getFirstItemOffset() <= NEAR_START;

/**
 * A row that has just come would make the list keep its place, and so end a plain scroll. On its way
 * to a row the list does not; from there it is a short way to the very start.
 */
const goToStart = async <Row,>(list: FlashListRef<Row> | null) => {
  if (list && !isNearStart(list)) {
    await list.scrollToIndex({index: 0, animated: true});
  }
  list?.scrollToOffset({offset: 0, animated: true});
};

/** Turned back, with its separator still on the side of the next row. */
const InvertedCell = ({style, ...props}: ViewProps) => (
  <View {...props} style={[style, upsideDown, styles.invertedCell]} />
);

/** The library has no style for this part, as it has for the header and the footer. */
const turnBack = (Empty: FlashListProps<unknown>['ListEmptyComponent']) =>
  Empty && (
    <View style={[upsideDown, styles.invertedEmpty]}>
      {typeof Empty === 'function' ? <Empty /> : Empty}
    </View>
  );

/**
 * The list of every screen. A row that scrolls out is handed to another item, so it may keep no
 * state that belongs to its item. Rows that come and go elsewhere do not move what is being read.
 */
export const List = <Row,>({
  ref,
  inverted,
  onEndReached,
  onEndReachedThreshold,
  onScrollBeginDrag,
  onRefresh,
  refreshing,
  refreshTint,
  progressViewOffset,
  ListHeaderComponentStyle,
  ListFooterComponentStyle,
  ListEmptyComponent,
  style,
  ...props
}: ListProps<Row>) => {
  const {data, keyExtractor} = props;
  const list = useRef<ListHandle<Row>>(null);
  useImperativeHandle(
    ref,
    () =>
      Object.assign(list.current as ListHandle<Row>, {goToStart: () => goToStart(list.current)}),
    [],
  );

  const threshold = onEndReachedThreshold ?? 0.5;
  const lastRow = data.at(-1);
  const end = useEndReached({
    list,
    lastKey: lastRow === undefined ? undefined : keyExtractor(lastRow, data.length - 1),
    threshold,
    onEndReached,
  });

  // Of all effects only this kind runs before the library moves the list to keep its place.
  useInsertionEffect(() => {
    const {current} = list;
    if (data.length > 0 && current && isNearStart(current)) {
      current.prepareForLayoutAnimationRender();
    }
  }, [data]);

  const turnedBack = inverted && upsideDown;
  return (
    <View style={[styles.frame, style]}>
      <RecyclingList
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        {...props}
        ref={list}
        renderScrollComponent={inverted ? InvertedScroller : Scroller}
        CellRendererComponent={inverted ? InvertedCell : undefined}
        ListHeaderComponentStyle={[ListHeaderComponentStyle, turnedBack]}
        ListFooterComponentStyle={[ListFooterComponentStyle, turnedBack]}
        ListEmptyComponent={inverted ? turnBack(ListEmptyComponent) : ListEmptyComponent}
        onEndReachedThreshold={threshold}
        onEndReached={end.onReached}
        onScrollBeginDrag={event => {
          onScrollBeginDrag?.(event);
          end.onNewScroll();
        }}
        refreshControl={
          onRefresh ? (
            <RefreshControl
              refreshing={Boolean(refreshing)}
              onRefresh={onRefresh}
              tintColor={refreshTint}
              progressViewOffset={progressViewOffset}
            />
          ) : undefined
        }
      />
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {flex: 1},
  invertedEmpty: {flexGrow: 1},
  invertedCell: {flexDirection: 'column-reverse'},
});
