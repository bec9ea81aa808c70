import {NavigationService} from '@/navigation/NavigationService';
import {HomeRoutes, HomeTabsRoutes} from '@/navigation/routes';

/** Closes every screen that covers it. */
export const goToFeed = () =>
  NavigationService.navigate(HomeTabsRoutes.FeedTab, {screen: HomeRoutes.Feed});
