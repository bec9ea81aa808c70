export {RedevuRouteParam, routeToRedevuParam} from './analyticsNames';
export {LayoutReadyState} from './LayoutReadyState';
export {NavigationAvailability} from './NavigationAvailability';
export {NavigationService, Navigator} from './NavigationService';
export {
  AppRoutes,
  AuthRoutes,
  HomeRoutes,
  HomeTabsRoutes,
  RegistrationQuizRoutes,
  RootRoutes,
} from './routes';
