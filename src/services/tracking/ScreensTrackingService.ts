import {filter, type Subscription} from 'rxjs';
import {AppsFlyerEvent} from '@/analytics/AppsFlyerEvent';
import {AppsFlyerTracker} from '@/analytics/AppsFlyerTracker';
import {FirebaseEvent} from '@/analytics/FirebaseEvent';
import {FirebaseTracker} from '@/analytics/FirebaseTracker';
import {Redevu} from '@/analytics/Redevu';
import {RedevuEvents} from '@/analytics/RedevuEvents';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {NavigationService} from '@/navigation/NavigationService';
import {PaymentReason, PaymentReasonToRedevuReason} from '../purchases/paymentReasons';
import {
  BuyPremiumAppearance,
  BuyPremiumWithDiscountAppearance,
  BuyVozizAppearance,
} from './appearances';

/** Reports each opening of a purchase screen with the reason for it. */
export class ScreensTrackingService {
  static readonly shared = singleton(() => new ScreensTrackingService());

  start(subscription: Subscription) {
    const screens = [BuyPremiumAppearance, BuyPremiumWithDiscountAppearance, BuyVozizAppearance];
    for (const {route, active} of screens.map(screen => screen.shared())) {
      subscription.add(
        safeSubscribe(active.pipe(filter(Boolean)), () => {
          const params = NavigationService.routeInStackWithName(route)?.params;
          const reason = params?.reason ?? PaymentReason.Manual;
          this.trackBeginCheckout({reason: PaymentReasonToRedevuReason[reason]});
        }),
      );
    }
  }

  trackBeginCheckout(parameters: {reason: string}) {
    const timestamp = Date.now();
    const values = () => ({timestamp, ...parameters});
    FirebaseTracker.shared().trackEvent(FirebaseEvent.BeginCheckout, values());
    AppsFlyerTracker.shared().trackEvent(AppsFlyerEvent.BeginCheckout, values());
    Redevu.trackEvent(RedevuEvents.BeginCheckout, values());
  }
}
