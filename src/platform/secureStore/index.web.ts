import type {SecureStore} from './types';

const keyOf = (service: string) => `secure.${service}`;

/** A browser has no store that only one application can read; this one lasts as long. */
export const secureStore: SecureStore = {
  read: async service => {
    const text = localStorage.getItem(keyOf(service));
    return text ? JSON.parse(text) : undefined;
  },
  write: async (service, credentials) =>
    localStorage.setItem(keyOf(service), JSON.stringify(credentials)),
  reset: async service => localStorage.removeItem(keyOf(service)),
};
