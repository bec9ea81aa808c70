import {useEffect} from 'react';
import {debounceTime} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {safeSubscribe} from '@/core/streams';
import {useCurrentUserId} from '@/hooks/member';
import {trackFirstOpen} from '@/services/tracking/trackFirstOpen';
import {context} from '@/stores/context';
import {getUserRealm} from '@/stores/feed/realms';

/** A card counts as seen when it has filled most of the screen for so long. */
const SEEN_AFTER = 50;

// For as long as the application runs, whoever is signed in.
const shownCards = new Set<string>();

const trackCardInView = () => {
  const {users, usersIds, currIndex} = context.feed.store.getState();
  const id = usersIds[currIndex];
  if (id === undefined) {
    return;
  }
  // The action knows whom this member has seen; the set may hold those of an earlier one.
  context.users.actions.searchExamine(id);
  if (!shownCards.has(id)) {
    shownCards.add(id);
    Redevu.trackEventLazy(RedevuEvents.SerpCardShow, {
      Holder_id: id,
      step: currIndex,
      realm: getUserRealm(id),
      attractiveness: users[id]?.attractiveness,
    });
  }
};

export const useListAnalytics = ({
  isFocused,
  couldShowFeed,
}: {
  isFocused: boolean;
  couldShowFeed: boolean;
}) => {
  const memberId = useCurrentUserId();
  const isShown = isFocused && couldShowFeed;

  useEffect(() => {
    if (isShown && memberId) {
      Redevu.trackEvent(RedevuEvents.SerpShowPage, {
        realm: context.filters.selectors.locationFilter,
      });
      trackFirstOpen('Serp', memberId, {realm: context.filters.selectors.locationFilter});
    }
  }, [isShown, memberId]);

  useEffect(() => {
    if (!isShown) {
      return;
    }
    const cards$ = context.feed.selectors.currentUserId$.pipe(debounceTime(SEEN_AFTER));
    const watching = safeSubscribe(cards$, trackCardInView);
    return () => watching.unsubscribe();
  }, [isShown]);
};
