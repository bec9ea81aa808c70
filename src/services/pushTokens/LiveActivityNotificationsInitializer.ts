/*
 * Passes each start token for live activities to `LiveActivityPushNotificationsToken`, then
 * prepares them and starts and ends one at once. Does nothing on an iPad or off iOS.
 */
import type {Subscription} from 'rxjs';
import {ignoreFailure, logFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {appInfo} from '@/platform/appInfo';
import {isIOS} from '@/platform/device';
import {liveActivities} from '@/platform/liveActivities';
import {LiveActivityPushNotificationsToken} from './PushNotificationsToken';

/** Gets an iPhone the token with which the server starts live activities. */
export class LiveActivityNotificationsInitializer {
  static readonly shared = singleton(() => new LiveActivityNotificationsInitializer());

  private listening?: Subscription;

  async start() {
    if (!isIOS || appInfo.deviceName.startsWith('iPad')) {
      return;
    }
    // A repeated start would otherwise leave two listeners, of which `stop()` could end only the
    // later.
    this.stop();
    // Listening comes before the two calls below, so a token that they bring about is not missed.
    this.listening = safeSubscribe(liveActivities.pushTokenForStart$, token =>
      LiveActivityPushNotificationsToken.shared().set(token),
    );
    await liveActivities.initialize().catch(logFailure('Preparing live activities'));
    // The member may have switched them off.
    await liveActivities.startAndEndImmediately().catch(ignoreFailure);
  }

  stop() {
    this.listening?.unsubscribe();
  }
}
