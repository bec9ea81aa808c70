import {defer, filter, type Observable, type Subscription, switchMap, take} from 'rxjs';
import {singleton} from '@/core/singleton';
import {catchErrorJustLog, safeSubscribe, unwrap} from '@/core/streams';
import {NavigationAvailability} from '@/navigation/NavigationAvailability';
import {AdTrackingOffering} from './AdTrackingOffering';

/** The questions that come before this one. */
export type EarlierQuestions = {
  /** Whether the location may be used; undefined while that is open. */
  location$: Observable<boolean | undefined>;
  /** Whether the member has been asked for push notifications. */
  pushRequested$: Observable<boolean>;
};

/** Lets the system ask whether the member may be followed for advertising, as the last question. */
export class AdTrackingOfferrer {
  static readonly shared = singleton(() => new AdTrackingOfferrer());

  start(subscription: Subscription, {location$, pushRequested$}: EarlierQuestions) {
    const offered$ = NavigationAvailability.shared().isNavigationReady.pipe(
      switchMap(() => location$.pipe(unwrap())),
      switchMap(() => pushRequested$.pipe(filter(Boolean))),
      switchMap(() => AdTrackingOffering.shared().offer.pipe(take(1))),
      filter(Boolean),
      switchMap(() => defer(() => AdTrackingOffering.shared().ask()).pipe(catchErrorJustLog())),
    );
    subscription.add(safeSubscribe(offered$));
  }
}
