import {defer, distinctUntilChanged, filter, map, takeUntil} from 'rxjs';
import {api, UserTagType} from '@/api';
import {logFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {operatingSystem} from '@/platform/device';
import {context} from '@/stores/context';

export type PushChannel = 'cloudmessages' | 'liveactivitystart';

/** A device as the server addresses it. */
export const deviceAddress = (token: string, channel: PushChannel = 'cloudmessages') => ({
  address: `${token}@${operatingSystem()}`,
  channel,
});

/** Until the tags are loaded nobody knows whether the member wants pushes. */
const wantsPushes = (tags: readonly string[]) =>
  tags.length > 0 && !tags.includes(UserTagType.NotificationsDisabled);

/** Tells the server on which devices a member gets pushes. */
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
      api.notifications
        .addresses(userId)
        .post(deviceAddress(token, channel))
        .catch(logFailure('Registering the push address'));
    });
  }

  removeDeviceToken(token: string, userId: string, channel?: PushChannel) {
    return defer(() => api.notifications.addresses(userId).delete(deviceAddress(token, channel)));
  }
}
