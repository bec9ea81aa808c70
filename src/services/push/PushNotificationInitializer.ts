/*
 * Wires the tray and the messaging service to the push code. Taps go on to
 * `PushNotificationActions`, messages to the foreground or the background task, and
 * `PushRegistration` obtains the token under which pushes arrive. In an iPhone simulator none of
 * this is connected.
 */
import {logFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {appInfo} from '@/platform/appInfo';
import {isAndroid, isIOS} from '@/platform/device';
import {messaging} from '@/platform/messaging';
import {notifications} from '@/platform/notifications';
import {PushRegistration} from '@/services/pushTokens/PushRegistration';
import {CHANNELS} from './channels';
import {PushNotificationActions} from './PushNotificationActions';
import {
  showPushNotificationBackgroundTask,
  showPushNotificationForegroundTask,
} from './showPushNotification';

/** Connects the application with the tray and the messaging service, for as long as it runs. */
export class PushNotificationInitializer {
  static readonly shared = singleton(() => new PushNotificationInitializer());

  start() {
    if (isIOS && appInfo.isSimulator) {
      return;
    }
    safeSubscribe(notifications.taps$, ({data}) => {
      if (data) {
        PushNotificationActions.shared().open(data);
      }
    });
    messaging.onForegroundMessage(showPushNotificationForegroundTask);
    messaging.setBackgroundHandler(message =>
      showPushNotificationBackgroundTask(message).catch(logFailure('Showing a push')),
    );
    // Has to precede `register()`: the wish for a token goes through a Subject, which drops
    // whatever is emitted before somebody has subscribed.
    PushRegistration.shared().start();
    // An iPhone registers when it has asked for the permission.
    if (isAndroid) {
      for (const channel of CHANNELS) {
        // Not awaited, so a channel that fails holds up neither the others nor the registration.
        notifications.createChannel(channel).catch(logFailure('Creating a channel'));
      }
      PushRegistration.shared().register();
    }
  }
}
