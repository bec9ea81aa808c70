import type {Permission, PermissionStatuses} from './types';

const KEY = 'device.permissions';

/** What the person at the page has answered so far; a test may store its own answers here. */
export const pagePermissions = {
  all: (): PermissionStatuses => JSON.parse(localStorage.getItem(KEY) ?? '{}'),
  set: (permission: Permission, isAllowed: boolean) => {
    const answers = {...pagePermissions.all(), [permission]: isAllowed ? 'granted' : 'denied'};
    localStorage.setItem(KEY, JSON.stringify(answers));
  },
};
