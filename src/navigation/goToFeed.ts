import {NavigationService} from './NavigationService';
import {HomeRoutes, HomeTabsRoutes} from './routes';

/** Closes every screen that covers it. */
export const goToFeed = () =>
  NavigationService.navigate(HomeTabsRoutes.FeedTab, {screen: HomeRoutes.Feed});
