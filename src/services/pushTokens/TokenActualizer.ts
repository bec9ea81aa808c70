import {
  defaultIfEmpty,
  EMPTY,
  map,
  merge,
  type Observable,
  type Subscription,
  switchMap,
  take,
} from 'rxjs';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {WsEventType} from '@/api/realtime/wsEventType';
import {singleton} from '@/core/singleton';
import {catchErrorJustLog} from '@/core/streams';
import {DeviceTokenController, type PushChannel} from './DeviceTokenController';
import {LiveActivityPushNotificationsToken, PushNotificationsToken} from './PushNotificationsToken';

/** Keeps the signed-in member's push address on the server that of this device. */
class TokenActualizer {
  constructor(
    private readonly holder: {registeredToken: Observable<string | null>},
    private readonly channel: PushChannel,
  ) {}

  start(subscription: Subscription) {
    const token$ = this.holder.registeredToken;
    // A new account has nothing yet when its first registration arrives.
    const afterCreation$ = EventsInbox.shared()
      .events(WsEventType.UserCreated)
      .pipe(switchMap(() => token$));
    subscription.add(merge(token$, afterCreation$).subscribe(token => this.set(token)));
  }

  /** Again, for an address that was removed although its member stays. */
  restore() {
    this.holder.registeredToken.pipe(take(1)).subscribe(token => this.set(token));
  }

  /** Gives one value when the address is gone or could not be removed: a sign-out goes on. */
  clear(userId: string) {
    return this.holder.registeredToken.pipe(
      take(1),
      switchMap(token =>
        token
          ? DeviceTokenController.shared().removeDeviceToken(token, userId, this.channel)
          : EMPTY,
      ),
      catchErrorJustLog(),
      map(() => undefined),
      defaultIfEmpty(undefined),
    );
  }

  private set(token: string | null) {
    if (token) {
      DeviceTokenController.shared().setDeviceToken(token, this.channel);
    }
  }
}

export const UserPushNotificationsTokenActualizer = {
  shared: singleton(() => new TokenActualizer(PushNotificationsToken.shared(), 'cloudmessages')),
};

export const LiveActivityPushNotificationsTokenActualizer = {
  shared: singleton(
    () => new TokenActualizer(LiveActivityPushNotificationsToken.shared(), 'liveactivitystart'),
  ),
};
