import {AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store';
import type {SecureStore} from './types';

// An iPhone may start the application while it is locked. A session that could not be read then would
// count as ended, and its pushes with it.
const OPTIONS = {keychainAccessible: AFTER_FIRST_UNLOCK};

export const secureStore: SecureStore = {
  read: async service => {
    const text = await getItemAsync(service);
    return text ? JSON.parse(text) : undefined;
  },
  write: (service, credentials) => setItemAsync(service, JSON.stringify(credentials), OPTIONS),
  reset: service => deleteItemAsync(service),
};
