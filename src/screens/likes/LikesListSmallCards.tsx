/*
 * Draws the likes as a list under the collapsing header and places the banner by the count of
 * unread likes. The ids pass through `useRowByRow`, and each row gets just its id and index, as
 * `LikeRow` reads the like itself. The banner has three possible places: the list's header, a
 * separator between two rows, or the footer. Refresh, retry and paging go back to the functions
 * that came in with `likes`.
 */
import {useRef} from 'react';
import {View} from 'react-native';
import Animated, {useAnimatedStyle} from 'react-native-reanimated';
import {RedevuEvents} from '@/analytics';
import {List, ListFooter, type ListHandle, LoadFailure, useRowByRow} from '@/components/list';
import {listPause} from '@/components/pressPause/createPressPause';
import {Pausable} from '@/components/pressPause/Pausable';
import {createStyles, headerHeight, scaleSize} from '@/core/theme';
import {useIsWaitingListBlocked} from '@/hooks/access';
import {useListScrollToTopOnTabPress} from '@/hooks/focus';
import type {useScrollForHeaderAndTabBar} from '@/hooks/useScrollForHeaderAndTabBar';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import {createCardShowTracker} from '@/screens/memberRows/createCardShowTracker';
import {headerProgress} from '@/screens/memberRows/headerProgress';
import {usePauseOnRowMoves} from '@/screens/memberRows/usePauseOnRowMoves';
import {BannerGetMoreLikesSmall} from './BannerGetMoreLikesSmall';
import {LIKES_LIST_TOP} from './header/LikesScreenHeader';
import {LikeRow} from './row/LikeRow';
import type {LikesList} from './useLikesList';

type LikesListProps = {likes: LikesList; scroll: ReturnType<typeof useScrollForHeaderAndTabBar>};

const keyOf = (userId: string) => userId;
/**
 * Made outside the component, so the list keeps one and the same handler through all renders.
 */
const handleItemAppeared = createCardShowTracker(RedevuEvents.LikedYouCardShow);

/**
 * The gap between two rows. It is drawn inside the item of the lower row, so the first row has
 * none above it.
 */
const LikesListSeparator = ({hasBanner}: {hasBanner: boolean}) =>
  hasBanner ? (
    <Pausable pause={listPause}>
      <BannerGetMoreLikesSmall style={styles.bannerBelowRow} />
    </Pausable>
  ) : (
    <View style={styles.gap} />
  );

/** The rows of the likes, with one banner between the new ones and those that were seen. */
export const LikesListSmallCards = ({likes, scroll}: LikesListProps) => {
  const {likesIds, parkedId, unreadCount, isLoading, hasFailed, nextPage, reload, loadMore} = likes;
  const {animatedScrollOffsetY, scrollHandler} = scroll;
  const list = useRef<ListHandle<string>>(null);
  useListScrollToTopOnTabPress(list);
  // `isWhole` also guards the paging: until it holds, `onEndReached` is left undefined, and
  // reaching the end of the rows drawn so far asks for no further page.
  const {rows, isWhole} = useRowByRow(likesIds);
  usePauseOnRowMoves(rows, parkedId);

  // With 3 unread likes out of 8 the banner comes before index 3, between the third and the fourth
  // row. For a blocked member the value is undefined, which equals no index and no length, so none
  // of the three places shows the banner.
  const rowsAboveBanner = useIsWaitingListBlocked() ? undefined : unreadCount;
  // Covers the case that all loaded likes are unread, say 5 of 5, where no row has index 5 to
  // carry the banner. It waits for running loads, since new rows could give it a place between
  // rows instead.
  const isBannerLast =
    likesIds.length > 0 &&
    rowsAboveBanner === likesIds.length &&
    !isLoading &&
    nextPage !== 'loading';

  // The spinner of the very first rows stands in its place.
  const isBannerFirst = rowsAboveBanner === 0 && (likesIds.length > 0 || !isLoading);

  // At progress 0 the list starts right below the tabs; at 1 it has moved up by `headerHeight`,
  // keeping pace with the header, which rises by nearly the same distance.
  const belowHeader = useAnimatedStyle(() => ({
    transform: [
      {translateY: LIKES_LIST_TOP - headerHeight * headerProgress(animatedScrollOffsetY.get())},
    ],
  }));

  return (
    <Animated.View style={[styles.frame, belowHeader]}>
      <List
        ref={list}
        testID="likes-list"
        data={rows}
        keyExtractor={keyOf}
        renderItem={({item, index}) => (
          <>
            {index > 0 && <LikesListSeparator hasBanner={index === rowsAboveBanner} />}
            <LikeRow userId={item} rowIndex={index} />
          </>
        )}
        ListHeaderComponent={
          <>
            {hasFailed && <LoadFailure onRetry={reload} />}
            {isBannerFirst && <BannerGetMoreLikesSmall style={styles.bannerOnTop} />}
          </>
        }
        ListFooterComponent={
          <>
            {isBannerLast && <BannerGetMoreLikesSmall style={styles.bannerBelowRow} />}
            <ListFooter nextPage={nextPage} onRetry={loadMore} />
          </>
        }
        contentContainerStyle={styles.content}
        refreshing={isLoading}
        onRefresh={reload}
        onEndReached={isWhole ? loadMore : undefined}
        onEndReachedThreshold={0.7}
        onScroll={scrollHandler}
        onViewableItemsChanged={handleItemAppeared}
      />
    </Animated.View>
  );
};

/**
 * The bottom padding includes `LIKES_LIST_TOP` because the frame is pushed down by that much at
 * rest. Without it the last row could not be scrolled fully into view.
 */
const styles = createStyles({
  frame: {flex: 1},
  // The list is as high as the screen and moved down, so its lower end hangs over the edge.
  content: {
    paddingTop: scaleSize(10),
    paddingBottom: tabBarHeightWithOffset + LIKES_LIST_TOP + scaleSize(20),
  },
  gap: {height: scaleSize(24)},
  bannerOnTop: {marginBottom: scaleSize(20)},
  bannerBelowRow: {marginVertical: scaleSize(20)},
});
