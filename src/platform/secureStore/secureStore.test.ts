import {secureStore} from '.';

/** The keychain of an iPhone that lies locked on the table. */
jest.mock('expo-secure-store', () => {
  const entries = new Map<string, {text: string; isReadable: boolean}>();
  return {
    AFTER_FIRST_UNLOCK: 'readable after the first unlocking',
    setItemAsync: async (key: string, text: string, options?: {keychainAccessible?: string}) => {
      const isReadable = options?.keychainAccessible === 'readable after the first unlocking';
      entries.set(key, {text, isReadable});
    },
    getItemAsync: async (key: string) => {
      const entry = entries.get(key);
      if (entry && !entry.isReadable) {
        throw new Error('User interaction is not allowed');
      }
      return entry?.text ?? null;
    },
  };
});

test('a locked iPhone knows who is signed in', async () => {
  const session = {username: 'user-token', password: 'token'};
  await secureStore.write('session', session);
  expect(await secureStore.read('session')).toEqual(session);
});
