import {defer} from 'rxjs';
import {singleton} from '../singleton';
import {StoredValues} from './StoredValues';
import type {Holder, KeyIn, Storable, Stored, StoredScope} from './storedTable';

export type StoredValue<Value> = {
  load: () => Promise<Value | null | undefined>;
  store: (value: Value) => Promise<void>;
  remove: () => Promise<void>;
};

type Shared = {
  <Scope extends StoredScope>(scope: Scope): Persistence<Scope>;
  <Scope extends StoredScope>(
    scope: Scope,
    memberId: string | undefined,
  ): Persistence<Scope, 'member'>;
};

/** The stored values of a scope, also as streams. Only the first picture does without those. */
export class Persistence<
  Scope extends StoredScope,
  At extends Holder = 'device',
> extends StoredValues<Scope, At> {
  static readonly shared = singleton(
    (scope: StoredScope, userId?: string) => new Persistence(scope, userId),
  ) as Shared;

  load = <Key extends KeyIn<Scope, At>>(key: Key) => defer(() => this.loadAsync(key));
  store = <Key extends KeyIn<Scope, At>>(key: Key, value: Storable<Scope, Key>) =>
    defer(() => this.storeAsync(key, value));
  remove = (key: KeyIn<Scope, At>) => defer(() => this.removeAsync(key));

  /** For code that does the same with values of several scopes. */
  value = <Key extends KeyIn<Scope, At>>(key: Key): StoredValue<Stored<Scope, Key>> => ({
    load: () => this.loadAsync(key),
    store: value => this.storeAsync(key, value),
    remove: () => this.removeAsync(key),
  });
}
