import {singleton} from '@/core/singleton';
import {canDisplay} from './canDisplay';
import type {InAppNotification, NotificationPriority} from './inAppNotification';
import {notificationsOf} from './LocalNotificationsModel';

/** Every banner of a member is raised here. One that may not show now is dropped. */
export class UserNotifying {
  static readonly shared = singleton((memberId: string) => new UserNotifying(memberId));

  constructor(private readonly memberId: string) {}

  notifyUser(notification: InAppNotification, priority?: NotificationPriority) {
    if (canDisplay(notification)) {
      notificationsOf(this.memberId).actions.notify(notification, priority);
    }
  }
}
