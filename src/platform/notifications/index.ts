import {requireOptionalNativeModule} from 'expo';
import type {Notification, NotificationResponse} from 'expo-notifications';
import {defer, distinct, EMPTY, Observable, switchMap} from 'rxjs';
import {isAndroid} from '../device';
import {androidTray} from './androidTray';
import type {DeliveredNotification, Notifications} from './types';

export type {DeliveredNotification, NotificationData} from './types';

const load = () => import('expo-notifications');

// modules/launcher-badge. On Android the library answers a count of 0 by emptying the tray, with the
// push that was just shown, and leaves the old number on the icon.
const launcherBadge = () =>
  requireOptionalNativeModule<{set(count: number): Promise<boolean>}>('LauncherBadge');

/** What Apple and the messaging service add to a push. */
const ENVELOPE = /^(aps|fcm_options)$|^(gcm|google)\./;

/** The library's `content.data` holds only the pushes of its own service. */
const fromIPhone = ({request: {identifier, trigger}}: Notification): DeliveredNotification => {
  const payload = (trigger as {payload?: Record<string, string>} | null)?.payload;
  const fields = Object.entries(payload ?? {}).filter(([name]) => !ENVELOPE.test(name));
  return {identifier, data: fields.length > 0 ? Object.fromEntries(fields) : undefined};
};

const iPhoneTaps$ = defer(load).pipe(
  switchMap(
    library =>
      new Observable<DeliveredNotification>(subscriber => {
        const onTap = (response: NotificationResponse | null) => {
          if (response) {
            // Or a restart of the script would open it again.
            library.clearLastNotificationResponse();
            subscriber.next(fromIPhone(response.notification));
          }
        };
        const listener = library.addNotificationResponseReceivedListener(onTap);
        onTap(library.getLastNotificationResponse());
        return () => listener.remove();
      }),
  ),
  distinct(({identifier}) => identifier),
);

export const notifications: Notifications = {
  ...androidTray,
  taps$: isAndroid ? androidTray.taps$ : iPhoneTaps$,

  async isAllowed() {
    const {granted, ios} = await (await load()).getPermissionsAsync();
    return ios ? Boolean(ios.allowsAlert || ios.allowsBadge || ios.allowsSound) : granted;
  },
  /** From Android's API level 33 on this asks for POST_NOTIFICATIONS; before, nobody is asked. */
  async requestPermission() {
    await (await load()).requestPermissionsAsync();
  },
  permissionChanges$: EMPTY,

  getBadge: async () => (await load()).getBadgeCountAsync(),
  async setBadge(count) {
    await (isAndroid ? launcherBadge()?.set(count) : (await load()).setBadgeCountAsync(count));
  },

  getDelivered: async () => (await (await load()).getPresentedNotificationsAsync()).map(fromIPhone),
  async removeDelivered(identifiers) {
    const library = await load();
    await Promise.all(identifiers.map(identifier => library.dismissNotificationAsync(identifier)));
  },
  removeAllDelivered: async () => (await load()).dismissAllNotificationsAsync(),
};
