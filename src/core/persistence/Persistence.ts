import {defer} from 'rxjs';
import {singleton} from '../singleton';
import {StoredValues} from './StoredValues';

/** The stored values of a scope, also as streams. Only the first picture does without those. */
export class Persistence extends StoredValues {
  static readonly shared = singleton(
    (scope: string, userId?: string) => new Persistence(scope, userId),
  );

  load = <T>(key: string) => defer(() => this.loadAsync<T>(key));
  store = (key: string, value: unknown) => defer(() => this.storeAsync(key, value));
  remove = (key: string) => defer(() => this.removeAsync(key));
}
