import type {RemoteConfiguration} from './types';

/** A JSON record of parameter names and their texts. */
const VALUES = 'remote-config';
/** Milliseconds until a fetch answers, as JSON; "never" for one that does not. */
const DELAY = 'remote-config-delay';

let active: Record<string, string> = {};

/** Plays the service with what stands in the browser's local storage. */
export const remoteConfiguration: RemoteConfiguration = {
  setMinimumFetchInterval: async () => {},
  fetchAndActivate: () =>
    new Promise((resolve, reject) => {
      const delay: number | 'never' = JSON.parse(localStorage.getItem(DELAY) ?? '0');
      const answer = () => {
        try {
          active = JSON.parse(localStorage.getItem(VALUES) ?? '{}');
          resolve();
        } catch (error) {
          reject(error);
        }
      };
      if (delay !== 'never') {
        setTimeout(answer, delay);
      }
    }),
  getAll: async () => active,
};
