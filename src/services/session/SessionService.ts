import {uuid} from 'expo-modules-core';
import isEqual from 'fast-deep-equal';
import {
  combineLatest,
  defer,
  distinctUntilChanged,
  filter,
  map,
  type Observable,
  shareReplay,
} from 'rxjs';
import {deviceUuid$} from '@/core/deviceUuid';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {compactMap} from '@/core/streams';
import {context} from '@/stores/context';

/** The two ways out of a session; nothing happens until they are subscribed to. */
export type SessionEnd = {
  logout: () => Observable<void>;
  deleteAndLogout: () => Observable<void>;
};

/** Who uses the application: the installation's own id, the signed-in member, and how they came. */
export class SessionService {
  static readonly shared = singleton(() => new SessionService());

  /** Empty until the stored id has been read. */
  readonly uuid$ = deviceUuid$.asObservable();

  /** The signed-in member's id; absent while there is none. */
  readonly userId = defer(() => context.identity.selectors.userId$).pipe(shareReplay(1));

  readonly authorizationDetails = defer(() => context.identity.store.rxState()).pipe(
    map(({authorizationMethod, authorizationAction}) => ({
      method: authorizationMethod,
      action: authorizationAction,
    })),
    distinctUntilChanged(isEqual),
    shareReplay(1),
  );

  private readonly persistence = Persistence.shared(PersistenceScopes.Session);
  private manualDeleteRequested = false;
  private end!: SessionEnd;

  constructor() {
    this.readUuid();
  }

  get uuid() {
    return deviceUuid$.value;
  }

  set uuid(value: string) {
    deviceUuid$.next(value);
  }

  /** The member is deleting the account; the server's suspension then needs no answer. */
  get isManualDeleteRequested() {
    return this.manualDeleteRequested;
  }

  resetManualDeleteRequested() {
    this.manualDeleteRequested = false;
  }

  updateUuid() {
    this.uuid = uuid.v4();
    this.persistence
      .storeAsync(PersistenceKeys.Uuid, this.uuid)
      .catch(logFailure("Storing the device's id"));
  }

  authorizationMethod(userId: string) {
    return combineLatest([this.authorizationDetails, this.userId]).pipe(
      filter(([, current]) => current === userId),
      compactMap(([{method}]) => method),
    );
  }

  authorizationDetailsFor(userId: string) {
    return defer(() => context.identity.store.rxState()).pipe(
      filter(({id}) => id === userId),
      compactMap(({authorizationMethod: method, authorizationAction: action}) =>
        method && action ? {method, action} : undefined,
      ),
    );
  }

  /**
   * Ending a session reaches into half of the application, while everything may import this
   * service. So the start-up says how it is done.
   */
  endWith(end: SessionEnd) {
    this.end = end;
  }

  logout() {
    return defer(() => this.end.logout());
  }

  deleteAndLogout() {
    this.manualDeleteRequested = true;
    return defer(() => this.end.deleteAndLogout());
  }

  private async readUuid() {
    try {
      const stored = await this.persistence.loadAsync(PersistenceKeys.Uuid);
      if (stored) {
        this.uuid = stored;
      } else {
        this.updateUuid();
      }
    } catch {
      // Without an id of its own the device logs and counts nothing in this run.
    }
  }
}
