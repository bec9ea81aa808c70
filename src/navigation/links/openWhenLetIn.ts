import {AppState as PlatformState} from 'react-native';
import {filter, first} from 'rxjs';
import {api} from '@/api';
import {UserTagType} from '@/api/enumerations';
import {untilMemberLeaves} from '@/core/flux';
import {ignoreFailure, logFailure} from '@/core/guard';
import {likesReloadTrigger} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {feedTopRequest} from '@/core/utilities/tabBarTabPressHandler';
import {isAndroid} from '@/platform/device';
import {liveActivities} from '@/platform/liveActivities';
import {handleDailyDropDeepLink} from '@/services/dailyDrop/routing';
import {context} from '@/stores/context';
import {LikesListTabs} from '@/stores/likes/likesState';
import {RedevuRouteParam} from '../analyticsNames';
import {NavigationService} from '../NavigationService';
import {AppRoutes, HomeRoutes, HomeTabsRoutes} from '../routes';
import {memberIdFrom} from './address';
import {DeepLinkSegment} from './deepLinkSegments';
import {afterFetch, preloadUsers} from './members';
import {openOffer} from './openOffer';

const {navigate} = NavigationService;

const LIVE_ACTIVITY = 'live-activity';

/** The lists may be older than the push that the member came through. */
const isReloadDue = () => isAndroid || PlatformState.currentState === 'background';

const openPerson = (id: string, basename?: string) => {
  const ownId = context.identity.selectors.userId ?? '';
  // The push about this member needs no reminder any more.
  api.notifications.skip(ownId, id).post().catch(ignoreFailure);
  afterFetch(id, () =>
    navigate(AppRoutes.ViewProfileModal, {
      userId: id,
      sourceFrom: RedevuRouteParam.Push,
      isFromPush: true,
      basename,
    }),
  );
};

const suggest = (id: string) => {
  const {actions, selectors} = context.feed;
  if (selectors.suggestedUserId === id) {
    // To a new card the feed goes by itself.
    feedTopRequest.setShouldScrollToTop(true);
  }
  context.users.actions.fetchUser(id);
  actions.setSuggestedUserId(id);
};

const openLikes = () => {
  const {selectors, actions} = context.likes;
  if (selectors.activeTab === LikesListTabs.NearbyFirst) {
    actions.setActiveTab(LikesListTabs.NewFirst);
  }
  navigate(HomeTabsRoutes.LikesTab);
  if (isReloadDue()) {
    likesReloadTrigger.setReloadTrigger(Date.now());
  }
};

const openDailyFreeVoziz = () => {
  const subscribed$ = context.user.tags.selectors.tags$.pipe(
    filter(tags => tags.includes(UserTagType.Subscription)),
    first(),
    untilMemberLeaves(),
  );
  safeSubscribe(subscribed$, () => navigate(AppRoutes.DailyFreeVoziz));
};

const openWantToMeet = async (ids: string[]) => {
  const usersIds = await preloadUsers(ids);
  if (usersIds.length > 0) {
    if (NavigationService.getLastRoute() === AppRoutes.WantToMeet) {
      NavigationService.pop();
    }
    navigate(AppRoutes.WantToMeet, {usersIds});
  }
};

const endLiveActivities = (argument?: string) => {
  if (argument === LIVE_ACTIVITY) {
    liveActivities.trackOpenAndEndAllActivities();
  }
};

type Open = (first?: string, second?: string) => void;

/** Links that work only for members whom the waiting list has let in. */
export const openWhenLetIn: Partial<Record<string, Open>> = {
  [DeepLinkSegment.People]: (first, basename) => {
    const id = memberIdFrom(first);
    if (id) {
      openPerson(id, basename);
    } else {
      navigate(HomeTabsRoutes.FeedTab);
    }
  },
  [DeepLinkSegment.Suggestion]: first => {
    const id = memberIdFrom(first);
    if (id) {
      suggest(id);
    }
    navigate(HomeTabsRoutes.FeedTab);
  },
  [DeepLinkSegment.BuyVoziz]: () => openOffer(AppRoutes.BuyVoziz),
  [DeepLinkSegment.Favorites]: () => navigate(HomeTabsRoutes.ContactsTab),
  [DeepLinkSegment.Invitations]: () => navigate(HomeTabsRoutes.ContactsTab),
  [DeepLinkSegment.Likes]: openLikes,
  [DeepLinkSegment.VerificationWithLikes]: () => navigate(AppRoutes.VerifyPhotoWithLikes),
  [DeepLinkSegment.Boost]: () => openOffer(AppRoutes.BoostProfileModal),
  [DeepLinkSegment.ProfileVisitors]: () =>
    navigate(HomeTabsRoutes.ProfileVisitorsTab, {
      screen: HomeRoutes.ProfileVisitors,
      params: {triggerRefresh: isReloadDue()},
    }),
  [DeepLinkSegment.AddPhoto]: () => {
    context.user.profile.actions.get();
    context.user.media.actions.get();
  },
  [DeepLinkSegment.DailyFreeVoziz]: openDailyFreeVoziz,
  [DeepLinkSegment.Partner]: first => {
    const id = memberIdFrom(first);
    if (id) {
      afterFetch(id, () => navigate(AppRoutes.PartnerAcceptedModal, {userId: id}));
    }
  },
  [DeepLinkSegment.WantToMeet]: (first, second) => {
    if (first) {
      endLiveActivities(second);
      openWantToMeet(first.split('&').flatMap(id => memberIdFrom(id) ?? [])).catch(
        logFailure('Opening suggested members'),
      );
    }
  },
  [DeepLinkSegment.DailyDrop]: first => {
    handleDailyDropDeepLink();
    endLiveActivities(first);
  },
};
