import {HomeRoutes, HomeTabsRoutes} from './routes';

/** What analytics call a screen or another place that a profile was opened from. */
export const RedevuRouteParam = {
  Feed: 'feed',
  ProfileVisitors: 'profile-visitors',
  Likes: 'want-to-chat',
  Contacts: 'chats',
  Account: 'profile',
  Chat: 'chat',
  Push: 'push',
  Link: 'link',
  EditAccount: 'edit-profile',
  Invites: 'invites',
} as const;
export type RedevuRouteParam = (typeof RedevuRouteParam)[keyof typeof RedevuRouteParam];

/** By the name of a home tab or of its first screen; other routes have none. */
export const routeToRedevuParam: Partial<Record<string, RedevuRouteParam>> = {
  [HomeTabsRoutes.FeedTab]: RedevuRouteParam.Feed,
  [HomeRoutes.Feed]: RedevuRouteParam.Feed,
  [HomeTabsRoutes.ProfileVisitorsTab]: RedevuRouteParam.ProfileVisitors,
  [HomeRoutes.ProfileVisitors]: RedevuRouteParam.ProfileVisitors,
  [HomeTabsRoutes.LikesTab]: RedevuRouteParam.Likes,
  [HomeRoutes.Likes]: RedevuRouteParam.Likes,
  [HomeTabsRoutes.ContactsTab]: RedevuRouteParam.Contacts,
  [HomeRoutes.Contacts]: RedevuRouteParam.Contacts,
  [HomeTabsRoutes.AccountTab]: RedevuRouteParam.Account,
  [HomeRoutes.Account]: RedevuRouteParam.Account,
};
