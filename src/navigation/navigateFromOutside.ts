import {guard} from '@/core/guard';
import {memberIdFrom} from './links/address';
import {NavigationService} from './NavigationService';
import {
  AppRoutes,
  HomeRoutes,
  HomeTabsRoutes,
  isRouteOf,
  RootRoutes,
  type RouteName,
} from './routes';

/** These screens are about one member, and nothing without that member's id. */
const MEMBER_PARAMETER: Partial<Record<RouteName, string>> = {
  Chat: 'id',
  ViewProfileModal: 'userId',
};

/** Of the root's own routes these open over the application; the others take its place. */
const {CameraRequestModal, DailyDropRules} = RootRoutes;
const overApplication = {CameraRequestModal, DailyDropRules};

const isForMembers = (name: string) =>
  isRouteOf(AppRoutes, name) ||
  isRouteOf(HomeTabsRoutes, name) ||
  isRouteOf(HomeRoutes, name) ||
  isRouteOf(overApplication, name);

/**
 * The one way to a route that a link or the server names; its parameters stay texts. Tells whether
 * it was taken: any other name is logged, and waits for nothing.
 */
export const navigateFromOutside = (name: string, params: Record<string, string> = {}) =>
  guard('navigateFromOutside', () => {
    if (!isForMembers(name)) {
      throw new Error(`No route is called "${name}"`);
    }
    const member = MEMBER_PARAMETER[name];
    if (member && !memberIdFrom(params[member])) {
      throw new Error(`"${name}" needs a member as "${member}"`);
    }
    NavigationService.navigate(name, params as never);
    return true;
  }) ?? false;
