import type {Permission, PermissionStatus, PermissionStatuses} from './types';

/** One question after the other: a phone shows no two at once. */
export const eachInTurn =
  (ask: (permission: Permission) => Promise<PermissionStatus>) =>
  async (permissions: Permission[]) => {
    const statuses: PermissionStatuses = {};
    for (const permission of permissions) {
      statuses[permission] = await ask(permission);
    }
    return statuses;
  };
