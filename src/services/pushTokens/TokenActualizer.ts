import {defaultIfEmpty, EMPTY, map, type Observable, switchMap, take} from 'rxjs';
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
}

export const UserPushNotificationsTokenActualizer = {
  shared: singleton(() => new TokenActualizer(PushNotificationsToken.shared(), 'cloudmessages')),
};

export const LiveActivityPushNotificationsTokenActualizer = {
  shared: singleton(
    () => new TokenActualizer(LiveActivityPushNotificationsToken.shared(), 'liveactivitystart'),
  ),
};
