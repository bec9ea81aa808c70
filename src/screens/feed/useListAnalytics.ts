import {useEffect} from 'react';
import {debounceTime} from 'rxjs';
import {AppsFlyerEvent, FirebaseEvent, Redevu, RedevuEvents} from '@/analytics';
import {AppsFlyerTracker} from '@/analytics/AppsFlyerTracker';
import {FirebaseTracker} from '@/analytics/FirebaseTracker';
import {UserGender} from '@/api/enumerations';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {safeSubscribe} from '@/core/streams';
import {useCurrentUserId} from '@/hooks/member';
import {context} from '@/stores/context';
import {getUserRealm} from '@/stores/feed/realms';

/** A card counts as seen when it has filled most of the screen for so long. */
const SEEN_AFTER = 50;

// Both for as long as the application runs, whoever is signed in.
const shownCards = new Set<string>();
const firstOpenLookedUp = new Set<string>();

const trackFirstOpen = async (memberId: string) => {
  if (firstOpenLookedUp.has(memberId)) {
    return;
  }
  firstOpenLookedUp.add(memberId);
  const stored = Persistence.shared(PersistenceScopes.Feed, memberId);
  if (await stored.loadAsync(PersistenceKeys.FeedFirstOpenTracked)) {
    return;
  }
  const values = {realm: context.filters.selectors.locationFilter};
  Redevu.trackEvent(RedevuEvents.SerpFirstOpen, values);
  FirebaseTracker.shared().trackEvent(FirebaseEvent.SerpFirstOpen, values);
  AppsFlyerTracker.shared().trackEvent(AppsFlyerEvent.SerpFirstOpen, values);
  const {gender} = context.user.profile.selectors;
  if (gender === UserGender.Male) {
    Redevu.trackEvent(RedevuEvents.SerpFirstOpenMale, values);
  } else if (gender === UserGender.Female) {
    Redevu.trackEvent(RedevuEvents.SerpFirstOpenFemale, values);
  }
  await stored.storeAsync(PersistenceKeys.FeedFirstOpenTracked, true);
};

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
      trackFirstOpen(memberId).catch(logFailure('Tracking the first feed'));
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
