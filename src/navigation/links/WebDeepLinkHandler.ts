import {first, map, type Subscription, switchMap} from 'rxjs';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {isLetIn$} from '@/services/verification/letIn';
import {NavigationService} from '../NavigationService';
import {AppRoutes, HomeTabsRoutes} from '../routes';
import {memberIdFrom, parseAddress} from './address';
import {openOffer} from './openOffer';
import {openDialogs} from './openWhenDecided';
import {UrlWatcher} from './UrlWatcher';

export const WebDeepLinkTarget = {
  Boost: 'boost',
  BuyVoziz: 'buy-voziz',
  BuyPremium: 'buy-premium',
  Feed: 'feed',
  Dialogs: 'dialogs',
  Chats: 'chats',
  Likes: 'likes',
  ProfileVisitors: 'profile-visitors',
} as const;
export type WebDeepLinkTarget = (typeof WebDeepLinkTarget)[keyof typeof WebDeepLinkTarget];

const {navigate} = NavigationService;
const openChat = (id?: string) => openDialogs(memberIdFrom(id));

const TARGETS = new Map<string, (id?: string) => void>([
  [WebDeepLinkTarget.Boost, () => openOffer(AppRoutes.BoostProfileModal)],
  [WebDeepLinkTarget.BuyPremium, () => openOffer(AppRoutes.BuyPremium)],
  [WebDeepLinkTarget.BuyVoziz, () => openOffer(AppRoutes.BuyVoziz)],
  [WebDeepLinkTarget.Feed, () => navigate(HomeTabsRoutes.FeedTab)],
  [WebDeepLinkTarget.Dialogs, openChat],
  [WebDeepLinkTarget.Chats, openChat],
  [WebDeepLinkTarget.Likes, () => navigate(HomeTabsRoutes.LikesTab)],
  [WebDeepLinkTarget.ProfileVisitors, () => navigate(HomeTabsRoutes.ProfileVisitorsTab)],
]);

const ROOT = '/app';

/** "/app/chats/42", or "/app?chats&42". */
const targetAndId = (address: string) => {
  const {path, query} = parseAddress(address);
  if (path === ROOT) {
    return query.split('&');
  }
  return path.startsWith(ROOT) ? path.split('/').slice(2) : [];
};

const openWebLink = (address: string) => {
  const [target = '', id] = targetAndId(address);
  TARGETS.get(target.toLowerCase())?.(id);
};

/** Opens what addresses of the web site name, once the member is let in; only the newest waits. */
export class WebDeepLinkHandler {
  static readonly shared = singleton(() => new WebDeepLinkHandler());

  start(subscription: Subscription) {
    const released$ = UrlWatcher.shared().url.pipe(
      switchMap(address =>
        isLetIn$.pipe(
          first(Boolean),
          map(() => address),
        ),
      ),
    );
    subscription.add(safeSubscribe(released$, openWebLink));
  }
}
