/*
 * Gives each listed screen a shared object with its route and a stream that says whether the route
 * is in the navigation stack. The stream says false until the stack speaks, and drops repeats, so
 * a screen opened above Chat emits nothing for Chat. shareReplay(1) gives late subscribers the
 * latest value and stays subscribed when they leave.
 */
import {distinctUntilChanged, map, shareReplay, startWith} from 'rxjs';
import {singleton} from '@/core/singleton';
import {Navigator} from '@/navigation/NavigationService';
import {AppRoutes, HomeTabsRoutes, type RouteName} from '@/navigation/routes';

/** Whether a screen is open, be it under others. */
const appearanceOf = <Name extends RouteName>(route: Name) =>
  singleton(() => ({
    route,
    active: Navigator.shared().stack.pipe(
      map(stack => stack.includes(route)),
      startWith(false),
      distinctUntilChanged(),
      shareReplay(1),
    ),
  }));

export const BuyPremiumAppearance = {shared: appearanceOf(AppRoutes.BuyPremium)};
export const BuyPremiumWithDiscountAppearance = {
  shared: appearanceOf(AppRoutes.BuyPremiumWithDiscount),
};
export const BuyVozizAppearance = {shared: appearanceOf(AppRoutes.BuyVoziz)};
export const ChatScreenAppearance = {shared: appearanceOf(AppRoutes.Chat)};
export const LikesScreenAppearance = {shared: appearanceOf(HomeTabsRoutes.LikesTab)};
export const ProfileVisitorsScreenAppearance = {
  shared: appearanceOf(HomeTabsRoutes.ProfileVisitorsTab),
};
