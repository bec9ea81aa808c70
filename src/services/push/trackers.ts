/*
 * Passes what `PushNotificationsCenter` announces on to `NotificationsEventsLog`, received and
 * opened pushes separately. The center's Subjects replay nothing, so a push announced before a
 * tracker has started is not logged.
 */
import {type Subscription, withLatestFrom} from 'rxjs';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {ApplicationFocus} from '@/hooks/ApplicationFocus';
import {NotificationsEventsLog} from './NotificationsEventsLog';
import {PushNotificationsCenter} from './PushNotificationsCenter';
import {PushNotificationPermissions} from './permissions/PushNotificationPermissions';

export class PushNotificationsReceivedTracker {
  static readonly shared = singleton(() => new PushNotificationsReceivedTracker());

  start(subscription: Subscription) {
    // Nothing counts until focus and permission are known.
    const received$ = PushNotificationsCenter.shared().notificationReceived.pipe(
      withLatestFrom(
        ApplicationFocus.shared().focusState,
        PushNotificationPermissions.shared().pushNotificationEnabled,
      ),
    );
    // Focus and permission only open the gate. Their values are dropped here, so a push is logged
    // whatever they are.
    subscription.add(
      safeSubscribe(received$, ([data]) =>
        NotificationsEventsLog.shared().logNotificationReceived(data),
      ),
    );
  }
}

/**
 * Needs neither focus nor permission to be known: an opened push is logged from the moment of
 * subscription.
 */
export class PushNotificationsOpenedTracker {
  static readonly shared = singleton(() => new PushNotificationsOpenedTracker());

  start(subscription: Subscription) {
    subscription.add(
      safeSubscribe(PushNotificationsCenter.shared().notificationOpened, data =>
        NotificationsEventsLog.shared().logNotificationOpened(data),
      ),
    );
  }
}
