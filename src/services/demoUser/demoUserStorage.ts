import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {secureStore} from '@/platform/secureStore';

export type DemoUser = {userId: string; token: string};

const ENTRY = 'demo-user';

const preferences = Persistence.shared(PersistenceScopes.DemoUser);

/** The device's demo account between starts. Early builds kept it among the preferences. */
export const demoUserStorage = {
  read: async (): Promise<DemoUser | undefined> => {
    const entry = await secureStore.read(ENTRY);
    if (entry) {
      return {userId: entry.username, token: entry.password};
    }
    const stored = await preferences.loadAsync(PersistenceKeys.DemoUserData);
    if (!stored?.userId || !stored.token) {
      return undefined;
    }
    await demoUserStorage.write(stored);
    await preferences.removeAsync(PersistenceKeys.DemoUserData);
    return stored;
  },
  write: ({userId, token}: DemoUser) =>
    secureStore.write(ENTRY, {username: userId, password: token}),
  remove: () => secureStore.reset(ENTRY),
};
