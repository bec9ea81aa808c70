import type {Subscription} from 'rxjs';
import {singleton} from '@/core/singleton';
import {NavigationService} from '@/navigation/NavigationService';
import {canDisplay} from './canDisplay';
import {notificationsOf} from './LocalNotificationsModel';

/** Takes a banner away when its member goes where it may not show, or signs out. */
export class NavigationStateBasedNotificationsDismisser {
  static readonly shared = singleton(
    (memberId: string) => new NavigationStateBasedNotificationsDismisser(memberId),
  );

  constructor(private readonly memberId: string) {}

  start(subscription: Subscription) {
    const {store, actions} = notificationsOf(this.memberId);
    subscription.add(
      NavigationService.listen(() => {
        const {notification} = store.getState();
        if (notification && !canDisplay(notification.payload)) {
          actions.dismiss();
        }
      }),
    );
    subscription.add(() => actions.dismiss());
  }
}
