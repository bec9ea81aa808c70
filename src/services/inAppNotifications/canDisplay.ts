import {NavigationService} from '@/navigation/NavigationService';
import {HomeRoutes, HomeTabsRoutes} from '@/navigation/routes';
import {type InAppNotification, NotificationType} from './inAppNotification';

const inAppNotificationsAllowedScreens: string[] = [
  HomeTabsRoutes.FeedTab,
  HomeRoutes.Feed,
  HomeTabsRoutes.LikesTab,
  HomeRoutes.Likes,
  HomeTabsRoutes.ProfileVisitorsTab,
  HomeRoutes.ProfileVisitors,
  HomeTabsRoutes.ContactsTab,
  HomeRoutes.Contacts,
  HomeTabsRoutes.AccountTab,
  HomeRoutes.Account,
];

/** News of other members covers only a home tab that is on top; "Copied!" shows anywhere. */
export const canDisplay = ({type}: InAppNotification) =>
  type === NotificationType.Copy ||
  inAppNotificationsAllowedScreens.includes(NavigationService.getLastRoute());
