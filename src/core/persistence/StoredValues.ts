import AsyncStorage from '@react-native-async-storage/async-storage';
import {initialPersistence} from './initialPersistence';
import {safetyJsonParse} from './safetyJsonParse';
import type {Holder, KeyIn, Storable, Stored, StoredScope} from './storedTable';

/**
 * Small values on the device, stored as JSON text under "scope.key", or "member.scope.key" for what
 * belongs to one member. Writing also keeps the start-up snapshot current.
 * `storedTable` has a line for each.
 */
export class StoredValues<Scope extends StoredScope, At extends Holder = 'device'> {
  private readonly prefix: string;

  constructor(
    private readonly scope: Scope,
    private readonly userId?: string,
  ) {
    this.prefix = userId ? `${userId}.${scope}` : scope;
  }

  async loadAsync<Key extends KeyIn<Scope, At>>(
    key: Key,
  ): Promise<Stored<Scope, Key> | null | undefined> {
    const text = await AsyncStorage.getItem(`${this.prefix}.${key}`);
    return text ? safetyJsonParse<Stored<Scope, Key>>(text) : (text as null);
  }

  async storeAsync<Key extends KeyIn<Scope, At>>(key: Key, value: Storable<Scope, Key>) {
    this.updateSnapshot(key, value);
    await AsyncStorage.setItem(`${this.prefix}.${key}`, JSON.stringify(value ?? null));
  }

  async removeAsync(key: KeyIn<Scope, At>) {
    this.updateSnapshot(key, undefined);
    await AsyncStorage.removeItem(`${this.prefix}.${key}`);
  }

  private updateSnapshot(key: string, value: unknown) {
    // What is read without waiting belongs to the device, not to one member.
    if (!this.userId) {
      initialPersistence.write(this.scope, key, value);
    }
  }
}
