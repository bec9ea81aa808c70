import {type RefObject, useEffect, useRef, useState} from 'react';
import {filter, type Subscription, skip, takeUntil} from 'rxjs';
import {listPause} from '@/components/pressPause/createPressPause';
import {safeSubscribe} from '@/core/streams';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {useObservable} from '@/hooks/useObservable';
import {useStore} from '@/hooks/useStore';
import {NonBinaryDisclaimerPopupService} from '@/services/nonBinaryDisclaimer/NonBinaryDisclaimerPopupService';
import {context} from '@/stores/context';
import {searchUntilAnswered} from '@/stores/feed/searchUntilAnswered';
import {cardSize} from '../cardGeometry';
import {createLoadMore} from './createLoadMore';
import {type FeedListHandle, feedIndexOf} from './feedRows';
import {useCardInView} from './useCardInView';

/** The demo's way out shows from the eighth card on. */
const FIRST_PAGE_WITH_OVERLAY = 7;

/** About as long as a phone scrolls by itself. */
const SCROLL = 400;

const pagerOf = (list: RefObject<FeedListHandle | null>) => {
  const offsetOf = (index: number) =>
    (index - feedIndexOf(0, list.current?.props.data ?? [])) * cardSize.height;
  return {
    scrollToMember: (index: number) => {
      listPause.begin(SCROLL);
      list.current?.scrollToOffset({offset: offsetOf(index), animated: true});
    },
    showsFooter: () =>
      (list.current?.getAbsoluteLastScrollOffset() ?? 0) >
      offsetOf(context.feed.selectors.currIndex) + 1,
  };
};

type Options = {isDemoMode: boolean; listRef: RefObject<FeedListHandle | null>};

/** What the feed's list does: it follows the card in view, loads more and refreshes. */
export const useListHandlers = ({isDemoMode, listRef}: Options) => {
  const {rows, listKey, onScroll} = useCardInView();
  const showOverlay = useStore(
    context.feed.store,
    ({currIndex}) => isDemoMode && currIndex >= feedIndexOf(FIRST_PAGE_WITH_OVERLAY, rows),
  );

  const [more] = useState(() => createLoadMore(pagerOf(listRef)));
  const isLoadingMore = useObservable(() => more.isLoadingMore$, [more], false);
  // The demo is one batch.
  useEffect(() => (isDemoMode ? undefined : more.start()), [more, isDemoMode]);
  const onEndReached = isDemoMode ? undefined : more.load;

  const refreshing = useRef<Subscription>(undefined);
  useEffect(() => () => refreshing.current?.unsubscribe(), []);
  const onRefresh = () => {
    const {actions, selectors} = context.feed;
    if (selectors.isLoading) {
      return;
    }
    triggerHapticFeedback();
    more.onRefresh();
    refreshing.current?.unsubscribe();
    refreshing.current = safeSubscribe(
      searchUntilAnswered({
        reload: true,
        isDemo: isDemoMode,
        isNonBinaryWithBinary: isDemoMode,
      }).pipe(
        // One that has failed is not repeated under somebody who has gone on browsing.
        takeUntil(
          selectors.currIndex$.pipe(
            skip(1),
            filter(index => index > 0),
          ),
        ),
      ),
    );
    actions.setSuggestedUserId(undefined);
    NonBinaryDisclaimerPopupService.shared().setShouldDisplay(false);
  };

  return {rows, listKey, showOverlay, isLoadingMore, onScroll, onEndReached, onRefresh};
};

export type ListHandlers = ReturnType<typeof useListHandlers>;
