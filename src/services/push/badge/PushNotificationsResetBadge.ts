/*
 * Each activation sets the icon's number to zero, empties the tray and has `DeviceTokenController`
 * report the zero. No step waits for another, and a failure in the first two is only logged.
 */
import type {Subscription} from 'rxjs';
import {logFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {notifications} from '@/platform/notifications';
import {DeviceTokenController} from '@/services/pushTokens/DeviceTokenController';
import {activations$} from './activations';

/** On Android whoever opens the application has seen all its pushes. */
export class PushNotificationsResetBadge {
  static readonly shared = singleton(() => new PushNotificationsResetBadge());

  start(subscription: Subscription) {
    subscription.add(
      safeSubscribe(activations$, () => {
        notifications.setBadge(0).catch(logFailure('Clearing the badge'));
        notifications.removeAllDelivered().catch(logFailure('Clearing the tray'));
        // Stores the zero as well, so the next push that adds one starts from there.
        DeviceTokenController.shared().resetBadgeCount();
      }),
    );
  }
}
