import {defer, distinctUntilChanged, filter, map, takeUntil} from 'rxjs';
import {api, authorizationOf, UserTagType} from '@/api';
import {ignoreFailure, logFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {PushNotificationCounter} from '@/platform/badgeCounter';
import {isAndroid, operatingSystem} from '@/platform/device';
import {context} from '@/stores/context';
import {PushRegistration} from './PushRegistration';
import {requestMember$} from './requestMember';
import {changeStoredBadgeCount} from './storedBadgeCount';

export type PushChannel = 'cloudmessages' | 'liveactivitystart';

/** A device as the server addresses it. */
export const deviceAddress = (token: string, channel: PushChannel = 'cloudmessages') => ({
  address: `${token}@${operatingSystem()}`,
  channel,
});

/** Until the tags are loaded nobody knows whether the member wants pushes. */
const wantsPushes = (tags: readonly string[]) =>
  tags.length > 0 && !tags.includes(UserTagType.NotificationsDisabled);

/** Tells the server on which devices a member gets pushes, and the number on the icon. */
export class DeviceTokenController {
  static readonly shared = singleton(() => new DeviceTokenController());

  /** Registers the device as soon as, and whenever, the signed-in member wants pushes. */
  setDeviceToken(token: string, channel?: PushChannel) {
    const {userId, userId$} = context.identity.selectors;
    if (!userId) {
      return;
    }
    const isWanted$ = context.user.tags.selectors.tags$.pipe(
      takeUntil(userId$.pipe(filter(id => id !== userId))),
      map(wantsPushes),
      distinctUntilChanged(),
      filter(Boolean),
    );
    safeSubscribe(isWanted$, () => {
      if (channel !== 'liveactivitystart') {
        PushRegistration.shared().lendTo(userId);
      }
      api.notifications
        .addresses(userId)
        .post(deviceAddress(token, channel))
        .catch(logFailure('Registering the push address'));
    });
  }

  removeDeviceToken(token: string, userId: string, channel?: PushChannel) {
    const address = deviceAddress(token, channel);
    const removal$ = defer(() => api.notifications.addresses(userId).delete(address));
    // Nobody can cancel the token of live activities.
    return address.channel === 'cloudmessages'
      ? PushRegistration.shared().guardRemoval(userId, removal$)
      : removal$;
  }

  setBadgeCount(count: number) {
    this.reportBadgeCount(count);
    PushNotificationCounter.set(count);
  }

  resetBadgeCount() {
    this.reportBadgeCount(0);
    PushNotificationCounter.clear();
  }

  private reportBadgeCount(count: number) {
    safeSubscribe(requestMember$, id => {
      // The demo account is known a moment before the client speaks in its name.
      const {demoUserId, demoUserToken = ''} = context.identity.selectors;
      const headers =
        id === demoUserId ? {authorization: authorizationOf(demoUserToken)} : undefined;
      api.notifications.cloudmessages.badges(id).put(String(count), headers).catch(ignoreFailure);
    });
    if (isAndroid) {
      changeStoredBadgeCount(() => count).catch(logFailure('Storing the badge count'));
    }
  }
}
