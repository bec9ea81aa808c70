import AsyncStorage from '@react-native-async-storage/async-storage';
import {initialPersistence} from './initialPersistence';
import {safetyJsonParse} from './safetyJsonParse';

/**
 * Small values on the device, stored as JSON text under "scope.key", or "member.scope.key" for what
 * belongs to one member. Writing also keeps the start-up snapshot current.
 */
export class StoredValues {
  private readonly prefix: string;

  constructor(
    private readonly scope: string,
    private readonly userId?: string,
  ) {
    this.prefix = userId ? `${userId}.${scope}` : scope;
  }

  async loadAsync<T>(key: string): Promise<T | null | undefined> {
    const text = await AsyncStorage.getItem(`${this.prefix}.${key}`);
    return text ? safetyJsonParse<T>(text) : (text as T | null);
  }

  async storeAsync(key: string, value: unknown) {
    this.updateSnapshot(key, value);
    await AsyncStorage.setItem(`${this.prefix}.${key}`, JSON.stringify(value ?? null));
  }

  async removeAsync(key: string) {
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
