import {Redevu, RedevuEvents} from '@/analytics';
import {singleton} from '@/core/singleton';
import type {PushNotificationData} from './PushNotificationData';

export class NotificationsEventsLog {
  static readonly shared = singleton(() => new NotificationsEventsLog());

  logNotificationReceived(value: PushNotificationData) {
    Redevu.trackEvent(RedevuEvents.PushNotificationReceive, {value});
  }

  logNotificationOpened(value: PushNotificationData) {
    Redevu.trackEvent(RedevuEvents.PushNotificationViewed, {value});
  }

  logPermissionStateChanged(permission: 'allowed' | 'denied') {
    const allowed = permission === 'allowed';
    Redevu.trackEvent(
      allowed ? RedevuEvents.PushNotificationsEnable : RedevuEvents.PushNotificationsDisable,
      {allowed, permission},
    );
  }
}
