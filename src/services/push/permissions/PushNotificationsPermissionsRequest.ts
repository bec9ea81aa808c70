/*
 * Puts the system's question for pushes once navigation is ready and both the location service and
 * `PushNotificationPermissions` have given a value. Android asks on each false that comes through;
 * an iPhone asks on the first value, then registers for a token and announces through `requested$`
 * that the question is over.
 */
import {BehaviorSubject, defer, filter, type Subscription, switchMap, take} from 'rxjs';
import {singleton} from '@/core/singleton';
import {catchErrorJustLog, safeSubscribe} from '@/core/streams';
import {NavigationAvailability} from '@/navigation/NavigationAvailability';
import {isAndroid} from '@/platform/device';
import {notifications} from '@/platform/notifications';
import {LocationPermissionsService} from '@/services/locationPermissions/LocationPermissionsService';
import {PushRegistration} from '@/services/pushTokens/PushRegistration';
import {PushNotificationPermissions} from './PushNotificationPermissions';

/**
 * Asks for the permission, after the question for the location: an iPhone once in each run, Android
 * whenever it turns out to be off.
 */
export class PushNotificationsPermissionsRequest {
  static readonly shared = singleton(() => new PushNotificationsPermissionsRequest());

  private readonly isRequested = new BehaviorSubject(false);
  /** Never true on Android. */
  readonly requested$ = this.isRequested.asObservable();

  start(subscription: Subscription) {
    // The permission repeats no equal values, but a new value from navigation or location
    // subscribes to it again and replays the present one, so Android may ask again without a
    // change.
    const isEnabled$ = NavigationAvailability.shared().isNavigationReady.pipe(
      switchMap(() => LocationPermissionsService.shared().locationEnabled$),
      switchMap(() => PushNotificationPermissions.shared().pushNotificationEnabled),
    );
    // Deferred, so the question is put at each subscription and not when the stream is built.
    const answer$ = defer(notifications.requestPermission).pipe(catchErrorJustLog());

    if (isAndroid) {
      const refusals$ = isEnabled$.pipe(filter(isEnabled => !isEnabled));
      subscription.add(safeSubscribe(refusals$.pipe(switchMap(() => answer$))));
      return;
    }
    // The value itself is not looked at: it only marks the moment, so the request is also made
    // when pushes are already allowed.
    const firstAnswer$ = isEnabled$.pipe(
      take(1),
      switchMap(() => answer$),
    );
    subscription.add(
      safeSubscribe(firstAnswer$, () => {
        // Whether the member agreed is not checked here; the token is wished for after either
        // answer.
        PushRegistration.shared().register();
        this.isRequested.next(true);
      }),
    );
  }
}
