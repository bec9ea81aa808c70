import {useNavigationState} from '@react-navigation/native';
import {HomeTabsRoutes} from '@/navigation/routes';

/** The feed, which is dark, is the active tab. */
export const useIsFirstTabActive = () =>
  useNavigationState(({routes, index}) => routes[index]?.name === HomeTabsRoutes.FeedTab);
