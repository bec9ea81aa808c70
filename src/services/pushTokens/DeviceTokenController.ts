import {defer} from 'rxjs';
import {api} from '@/api';
import {singleton} from '@/core/singleton';
import {operatingSystem} from '@/platform/device';

export type PushChannel = 'cloudmessages' | 'liveactivitystart';

/** A device as the server addresses it. */
export const deviceAddress = (token: string, channel: PushChannel = 'cloudmessages') => ({
  address: `${token}@${operatingSystem()}`,
  channel,
});

/** Tells the server on which devices a member gets pushes. */
export class DeviceTokenController {
  static readonly shared = singleton(() => new DeviceTokenController());

  removeDeviceToken(token: string, userId: string, channel?: PushChannel) {
    return defer(() => api.notifications.addresses(userId).delete(deviceAddress(token, channel)));
  }
}
