import {deleteItemAsync, getItemAsync, setItemAsync} from 'expo-secure-store';
import type {SecureStore} from './types';

export const secureStore: SecureStore = {
  read: async service => {
    const text = await getItemAsync(service);
    return text ? JSON.parse(text) : undefined;
  },
  write: (service, credentials) => setItemAsync(service, JSON.stringify(credentials)),
  reset: service => deleteItemAsync(service),
};
