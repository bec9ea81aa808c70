import {makeQueue} from '@/core/inTurn';
import {Persistence, PersistenceScopes, PushNotificationsKeys} from '@/core/persistence';

/** Whoever reads a badge count in order to write another waits for the one before. */
export const inBadgeTurn = makeQueue();

/** Android does not tell the number on the icon, so it is kept here. Gives the new count. */
export const changeStoredBadgeCount = (change: (count: number) => number) =>
  inBadgeTurn(async () => {
    const persistence = Persistence.shared(PersistenceScopes.PushNotifications);
    const key = PushNotificationsKeys.CommonBadgeCount;
    const count = change(Number(await persistence.loadAsync(key)) || 0);
    await persistence.storeAsync(key, count);
    return count;
  });
