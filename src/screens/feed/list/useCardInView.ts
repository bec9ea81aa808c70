import {useLayoutEffect, useRef, useState} from 'react';
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import {SearchArea} from '@/api/enumerations';
import {listPause} from '@/components/pressPause/createPressPause';
import {
  FeedActiveCardType,
  feedActiveCardType,
  feedBannerDifferentLocations,
  feedBannerShouldHideTrigger,
} from '@/core/state';
import {useNavigation} from '@/hooks/navigation';
import {useStore} from '@/hooks/useStore';
import {NonBinaryDisclaimerPopupService} from '@/services/nonBinaryDisclaimer/NonBinaryDisclaimerPopupService';
import {context} from '@/stores/context';
import {MAX_DISTANCE} from '@/stores/filters/limits';
import {cardSize} from '../cardGeometry';
import {feedScrolls$} from '../feedScrolls';
import {feedIndexOf, feedRows, pageAfterChange} from './feedRows';
import {useHasSuggestion} from './useHasSuggestion';

const leavesNearby = (from: number, to: number) => {
  const {users, usersIds} = context.feed.store.getState();
  const isNearby = (index: number) =>
    users[usersIds[index] ?? '']?.userSearchArea === SearchArea.Local;
  return (
    isNearby(from) &&
    // The end card is not a member who lives farther away.
    to < usersIds.length &&
    !isNearby(to) &&
    context.filters.selectors.filters.maxDistance !== MAX_DISTANCE
  );
};

const moveTo = (index: number) => {
  const {actions, selectors} = context.feed;
  if (index > selectors.currIndex) {
    actions.swipeNext({index});
  } else if (index < selectors.currIndex) {
    actions.swipePrev({index});
  }
};

/** Follows the page in view through scrolls and changes of the rows, and tells the feed's model. */
export const useCardInView = () => {
  const navigation = useNavigation();
  const {usersIds, reloadCount} = useStore(context.feed.store, state => ({
    usersIds: state.usersIds,
    reloadCount: state.reloadCount,
  }));
  const hasSuggestion = useHasSuggestion();
  const rows = feedRows({usersIds, hasSuggestion});

  // Other members begin at the top. A list that stood elsewhere is made anew, for a scroll would
  // pass cards that nobody means to show.
  const [list, setList] = useState({reloadCount, key: 0});
  if (list.reloadCount !== reloadCount) {
    setList({reloadCount, key: list.key + (context.feed.selectors.currIndex > 0 ? 1 : 0)});
  }
  const listKey = list.key;

  const inView = useRef({page: 0, rows, listKey, userId: context.feed.selectors.currentUserId});
  useLayoutEffect(() => {
    const before = inView.current;
    const page = before.listKey === listKey ? pageAfterChange(before.page, before.rows, rows) : 0;
    moveTo(feedIndexOf(page, rows));
    const userId = context.feed.selectors.currentUserId;
    inView.current = {page, rows, listKey, userId};
    if (userId !== before.userId) {
      if (navigation.isFocused()) {
        listPause.begin();
      }
      feedActiveCardType.setType(FeedActiveCardType.Photo);
    }
  }, [rows, listKey, navigation]);

  const onScroll = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    // A browser tells of a list that was put out of sight as of one that stands at its top.
    if (nativeEvent.layoutMeasurement.height === 0) {
      return;
    }
    feedScrolls$.next();
    const {y} = nativeEvent.contentOffset;
    const page = Math.max(0, Math.round(y / cardSize.height));
    if (page !== inView.current.page) {
      const from = context.feed.selectors.currIndex;
      const to = feedIndexOf(page, inView.current.rows);
      moveTo(to);
      inView.current = {...inView.current, page, userId: context.feed.selectors.currentUserId};
      if (to > from && leavesNearby(from, to)) {
        feedBannerDifferentLocations.setDisplayType('fartherAway');
      }
      feedActiveCardType.setType(FeedActiveCardType.Photo);
      feedBannerShouldHideTrigger.setShouldHide(true);
    }
    // Offsets are rounded to the screen's pixels.
    if (y >= cardSize.height - 1) {
      NonBinaryDisclaimerPopupService.shared().setShouldDisplay(true);
    }
  };

  return {rows, listKey, onScroll};
};
