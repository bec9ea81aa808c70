import type {Subscription} from 'rxjs';
import {safeSubscribe} from '@/core/streams';
import {AppRoutes, NavigationService} from '@/navigation';
import {setBarStyle} from '@/platform/statusBar';

/** Screens that are dark up to the top edge. */
const DARK_SCREENS: readonly string[] = [
  AppRoutes.ViewProfileModal,
  AppRoutes.ViewPhoto,
  AppRoutes.ViewVideo,
  AppRoutes.MediaGallery,
  AppRoutes.AccountMediaGallery,
  AppRoutes.BuyPremium,
  AppRoutes.PremiumDescription,
  AppRoutes.SelfieCamera,
  AppRoutes.FreePremiumAfterReg,
];

/** Keeps the status bar legible over the screen in front. */
export const StatusBarService = {
  start(subscription: Subscription) {
    subscription.add(
      safeSubscribe(NavigationService.navigationState$, state => {
        const top = NavigationService.getStackFromState(state).at(-1) ?? '';
        setBarStyle(DARK_SCREENS.includes(top) ? 'light-content' : 'dark-content');
      }),
    );
  },
};
