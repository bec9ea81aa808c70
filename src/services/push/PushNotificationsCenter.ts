import {Subject} from 'rxjs';
import {singleton} from '@/core/singleton';
import type {PushNotificationData} from './PushNotificationData';

export class PushNotificationsCenter {
  static readonly shared = singleton(() => new PushNotificationsCenter());

  /** Pushes that arrive while the application is in the foreground. */
  readonly notificationReceived = new Subject<PushNotificationData>();
  /** Taps in the tray do not go here: `PushNotificationActions` logs them, and they would count twice. */
  readonly notificationOpened = new Subject<PushNotificationData>();
}
