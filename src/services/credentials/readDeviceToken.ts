import {logFailure} from '@/core/guard';
import {PersistenceKeys, PersistenceScopes} from '@/core/persistence/keys';
import {StoredValues} from '@/core/persistence/StoredValues';
import {secureStore} from '@/platform/secureStore';

export const ENTRY = 'session';
export const USER_NAME = PersistenceKeys.Token;
export const CLEARING = PersistenceKeys.TokenClearingPending;

/**
 * The device's copies of the session token: its `own` in the secure store and one `stored` among
 * the preferences. Neither may be used while `isClearing`. What cannot be read counts as not there,
 * so that the member can at least sign in.
 */
export const readDeviceToken = async () => {
  const preferences = new StoredValues(PersistenceScopes.Keychain);
  const unreadable = logFailure('Reading the credentials');
  const [secure, stored, isClearing] = await Promise.all([
    secureStore.read(ENTRY).catch(unreadable),
    preferences.loadAsync(PersistenceKeys.Token).catch(unreadable),
    preferences.loadAsync(CLEARING).catch(unreadable),
  ]);
  return {own: secure?.username === USER_NAME ? secure.password : undefined, stored, isClearing};
};
