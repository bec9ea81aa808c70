/*
 * Decides what the feed tab shows: the cards, the placeholder for an empty search, or the loading
 * cover. The store's members, loading flag and error are combined with the rows from
 * `useListHandlers`, which also count a suggested member, and the flags derived from them choose
 * the branches below. `listRef` is shared by the handlers, the demo animation and the background
 * tasks, so all three steer the same list.
 */
import {useIsFocused} from '@react-navigation/native';
import {useRef} from 'react';
import {type LayoutChangeEvent, View} from 'react-native';
import {createStyles} from '@/core/theme';
import {useIsWaitingListBlocked} from '@/hooks/access';
import {useIsAiBotFlow} from '@/hooks/tags';
import {useCouldShowFeed} from '@/hooks/useCouldShowFeed';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {FeedError} from '@/stores/feed/feedState';
import {BannersWithContainer} from './banners/BannersWithContainer';
import {cardSize} from './cardGeometry';
import {ListOverlay} from './demo/ListOverlay';
import {useDemoAnimation} from './demo/useDemoAnimation';
import {EmptyListPlaceholder} from './EmptyListPlaceholder';
import {FeedScreenHeader} from './header/FeedScreenHeader';
import {ActivityIndicatorWithContainer, useCover} from './list/ActivityIndicatorWithContainer';
import {FeedList} from './list/FeedList';
import type {FeedListHandle} from './list/feedRows';
import {useListHandlers} from './list/useListHandlers';
import {useBackgroundTasks} from './useBackgroundTasks';
import {useListAnalytics} from './useListAnalytics';

const measureCards = ({nativeEvent: {layout}}: LayoutChangeEvent) => {
  // A tab that is out of sight has no height.
  if (layout.height > 0) {
    cardSize.setHeight(layout.height);
  }
};

/** The feed tab. Its first members are searched for by `FeedFiltersListenerService`. */
export const FeedListScreen = () => {
  // Null while `FeedList` is not mounted, that is, whenever `showsCards` is false.
  const listRef = useRef<FeedListHandle>(null);
  const isFocused = useIsFocused();
  const couldShowFeed = useCouldShowFeed({isFocused});
  const isBlocked = useIsWaitingListBlocked();
  const isAiBotFlow = useIsAiBotFlow();
  // Either reason is enough for the demo, which changes the handlers and also when a search counts
  // as over.
  const isDemoMode = Boolean(isBlocked || isAiBotFlow);
  const {hasMembers, isLoading, error} = useStore(context.feed.store, state => ({
    hasMembers: state.usersIds.length > 0,
    isLoading: state.isLoading,
    error: state.error,
  }));

  const handlers = useListHandlers({isDemoMode, listRef});
  const {rows, isLoadingMore, showOverlay, onRefresh} = handlers;
  // `NoUsers` does not hold the animation back, but an unknown error does. A touch on the list
  // cancels it.
  const {cancelDemoAnimation} = useDemoAnimation({
    couldStartAnimation: couldShowFeed && !isLoading && error !== FeedError.Unknown,
    listRef,
  });
  useBackgroundTasks({isFocused, listRef, onRefresh});
  useListAnalytics({isFocused, couldShowFeed});

  // A search that has failed is repeated, and one follows the last card's leaving, unless in the demo.
  const isOver = error === FeedError.NoUsers || (isDemoMode && !isLoading && !error);
  // Loading more counts too, so that a suggested card does not vanish when a further search
  // begins.
  const isSearched = isOver || isLoadingMore;
  // A suggested member has a card also when nobody is found, but none before the others are.
  const showsCards = couldShowFeed && (hasMembers || (isSearched && rows.length > 0));
  // With `NoUsers` and no rows this is true; with one suggested row `showsCards` is true and the
  // placeholder stays away. After an unknown error without cards it is false outside the demo, so
  // the loading indicator remains.
  const isEmpty = couldShowFeed && !showsCards && !isLoadingMore && isOver;
  // The list reports its first photo through `lift`, and is treated as covered until the stage is
  // `gone`.
  const cover = useCover(showsCards);
  // Fetching further cards also sets `isLoading`, but must not look like a fresh search to the
  // list, the header and the banners.
  const isReloading = isLoading && !isLoadingMore;

  // Later siblings are painted over earlier ones: the cover over the cards, then the demo overlay,
  // the header and the banners.
  return (
    <View testID="feed-screen" style={styles.screen} onLayout={measureCards}>
      {showsCards && (
        <FeedList
          ref={listRef}
          handlers={handlers}
          isReloading={isReloading}
          isCovered={cover.stage !== 'gone'}
          onTouchStart={cancelDemoAnimation}
          onFirstPhoto={cover.lift}
        />
      )}
      {isEmpty ? <EmptyListPlaceholder /> : <ActivityIndicatorWithContainer stage={cover.stage} />}
      {showsCards && showOverlay && <ListOverlay />}
      <FeedScreenHeader isLoading={showsCards && isReloading} isTitleBlack={isEmpty} />
      {couldShowFeed && !isEmpty && <BannersWithContainer isReloading={isReloading} />}
    </View>
  );
};

/**
 * The clipping also hides a banner that waits above the upper edge.
 */
const styles = createStyles({screen: {flex: 1, overflow: 'hidden', backgroundColor: '$black'}});
