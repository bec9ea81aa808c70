import {combineLatest, filter, first, of, type Subscription, switchMap} from 'rxjs';
import {AppsFlyerEvent} from '@/analytics/AppsFlyerEvent';
import {AppsFlyerTracker} from '@/analytics/AppsFlyerTracker';
import {Redevu} from '@/analytics/Redevu';
import {RedevuEvents} from '@/analytics/RedevuEvents';
import {Config} from '@/core/config';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {SessionService} from '@/services/session/SessionService';
import {AdTrackingOffering, isTrackingAsked} from './AdTrackingOffering';

const EVENTS = {
  accepted: {
    own: RedevuEvents.AdTrackingSystemRequestAccept,
    attribution: AppsFlyerEvent.AdTrackingAccept,
  },
  declined: {
    own: RedevuEvents.AdTrackingSystemRequestDecline,
    attribution: AppsFlyerEvent.AdTrackingDecline,
  },
};

/** Reports the first answer of a run, once it is known whose it is. */
export class AdTrackingService {
  static readonly shared = singleton(() => new AdTrackingService());

  private isReported = false;

  start(subscription: Subscription) {
    const answered$ = AdTrackingOffering.shared().systemOfferInteracted.pipe(
      switchMap(answer =>
        combineLatest([
          of(answer),
          SessionService.shared().userId,
          Config.shared().userTrackingRequestEnabled,
        ]),
      ),
      filter(([, userId, isEnabled]) => !!userId && !!isEnabled && isTrackingAsked()),
      first(),
    );
    subscription.add(
      safeSubscribe(answered$, ([answer, userId]) => {
        if (!this.isReported) {
          this.isReported = true;
          const {own, attribution} = EVENTS[answer];
          Redevu.trackEvent(own, {'user-id': userId, time: new Date()});
          AppsFlyerTracker.shared().trackEvent(attribution);
        }
      }),
    );
  }
}
