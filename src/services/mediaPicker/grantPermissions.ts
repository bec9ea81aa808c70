import {isAndroid, isIOS} from '@/platform/device';
import type {PickableMedia} from '@/platform/imagePicker/types';
import {type Permission, type PermissionStatus, permissions} from '@/platform/permissions';

export type CameraUse = {mediaType: PickableMedia; saveToPhotos?: boolean};

const LIBRARY: Permission = isAndroid ? 'storage-write' : 'photo-library';

export const isAllowed = (status?: PermissionStatus) =>
  status === 'granted' || status === 'limited';

/** Asks only for what the member has not allowed yet. */
export const grantPermissions = async (wanted: Permission[]) => {
  const statuses = await permissions.check(wanted);
  const missing = wanted.filter(name => !isAllowed(statuses[name]));
  return missing.length > 0 ? {...statuses, ...(await permissions.request(missing))} : statuses;
};

/** Only the camera's own answer decides: newer versions of Android always refuse the storage. */
export const grantCamera = async ({mediaType, saveToPhotos}: CameraUse) => {
  const wanted: Permission[] = ['camera'];
  if (isIOS && mediaType !== 'photo') {
    wanted.push('microphone');
  }
  if (saveToPhotos) {
    wanted.push(LIBRARY);
  }
  if (isAndroid) {
    wanted.push('storage-read');
  }
  const {camera} = await grantPermissions(wanted);
  return {isGranted: isAllowed(camera), status: camera};
};
