/*
 * Holds stored values in memory so that they can be read synchronously. `initializePersistence`
 * creates a map for each scope and fills it from the device; until then `read` gives undefined.
 * Later changes arrive through `write`.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {StartupScopes} from './keys';
import {safetyJsonParse} from './safetyJsonParse';
import type {KeyIn, Stored} from './storedTable';

const STARTUP_SCOPES: string[] = Object.values(StartupScopes);

type Snapshot = Map<string, Map<string, unknown>>;

const snapshot: Snapshot = new Map();

/** The stored values of the start-up scopes, for reading without waiting. */
export const initialPersistence = {
  read: <Scope extends StartupScopes, Key extends KeyIn<Scope>>(scope: Scope, key: Key) =>
    snapshot.get(scope)?.get(key) as Stored<Scope, Key> | null | undefined,
  // A scope without a map is ignored, so values outside the start-up scopes never enter the
  // snapshot. Undefined deletes an entry, while null is kept as a value.
  write: (scope: string, key: string, value: unknown) => {
    const entries = snapshot.get(scope);
    if (value === undefined) {
      entries?.delete(key);
    } else {
      entries?.set(key, value);
    }
  },
};

/** Fills the snapshot in one read. It settles in any case: without a store, scopes are empty. */
export const initializePersistence = async (scopes = STARTUP_SCOPES) => {
  // The maps must exist before the read, as the filter below asks them which scopes are wanted.
  for (const scope of scopes) {
    snapshot.set(scope, new Map());
  }
  try {
    const keys = await AsyncStorage.getAllKeys();
    // Whole parts are compared: "my-likes.x" does not count as "likes".
    const wanted = keys.filter(key => key.split('.').some(part => snapshot.has(part)));
    for (const [key, text] of await AsyncStorage.multiGet(wanted)) {
      const parts = key.split('.');
      // For "likes.last-deleted-like" the name is "last-deleted-like".
      const name = parts.at(-1) ?? '';
      for (const scope of scopes) {
        if (parts.includes(scope)) {
          snapshot.get(scope)?.set(name, safetyJsonParse(text));
        }
      }
    }
  } catch (error) {
    console.error('[Initialize Persistence for scopes error]', scopes, error);
  }
};
