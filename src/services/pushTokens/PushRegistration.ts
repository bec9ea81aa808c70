import {
  defer,
  filter,
  type Observable,
  race,
  retry,
  Subject,
  skip,
  switchMap,
  tap,
  timer,
} from 'rxjs';
import {logFailure} from '@/core/guard';
import {
  initialPersistence,
  type KeyIn,
  Persistence,
  PersistenceScopes,
  PushNotificationsKeys,
  type Storable,
} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {AppState, appState} from '@/core/state/appState';
import {safeSubscribe} from '@/core/streams';
import {messaging} from '@/platform/messaging';
import {NetworkConnection} from '@/services/networkConnection/NetworkConnection';
import {PushNotificationsToken} from './PushNotificationsToken';

const SCOPE = PersistenceScopes.PushNotifications;
const {AddressOwner, UnremovedAddresses} = PushNotificationsKeys;
const LONGEST_PAUSE = 60_000;

/** The members who wanted no more pushes here, and whose address the server may still have. */
const unremoved = () => initialPersistence.read(SCOPE, UnremovedAddresses) ?? [];

/** The member who gets pushes here, also one whose session has ended since the last start. */
const owner = () => initialPersistence.read(SCOPE, AddressOwner);

const store = <Key extends KeyIn<typeof SCOPE>>(key: Key, value: Storable<typeof SCOPE, Key>) => {
  Persistence.shared(SCOPE)
    .storeAsync(key, value)
    .catch(logFailure('Storing who has the push token'));
};

const setUnremoved = (memberIds: string[]) => store(UnremovedAddresses, memberIds);

const release = (memberId: string) => {
  setUnremoved([...unremoved(), memberId]);
  if (owner() === memberId) {
    store(AddressOwner, null);
  }
};

const nextTry = (_error: unknown, failures: number) =>
  race(
    timer(Math.min(1000 * 2 ** failures, LONGEST_PAUSE)),
    NetworkConnection.shared().online$.pipe(skip(1), filter(Boolean)),
  );

/**
 * Gets the device its push token. A token that could not be taken from a member is cancelled and
 * replaced as soon as there is a network, or the next person at the phone would read their pushes.
 */
export class PushRegistration {
  static readonly shared = singleton(() => new PushRegistration());

  private readonly wishes = new Subject<void>();

  /** Whether what arrives may be meant for somebody who has left. */
  get isTokenSpoiled() {
    return unremoved().length > 0;
  }

  /** For as long as the application runs. */
  start() {
    const publish = (token?: string) => token && PushNotificationsToken.shared().set('push', token);
    const token$ = defer(() => this.obtainToken()).pipe(retry({delay: nextTry}));
    messaging.onToken(publish);
    safeSubscribe(this.wishes.pipe(switchMap(() => token$)), publish);
    if (this.isTokenSpoiled) {
      this.register();
    }
    const signedOut$ = appState.state$.pipe(filter(state => state === AppState.AuthRequired));
    safeSubscribe(signedOut$, () => this.takeBack());
  }

  /** Does nothing before the start, and so nothing in a simulator. */
  register() {
    this.wishes.next();
  }

  /** The token is about to become this member's address. */
  lendTo(memberId: string) {
    if (owner() !== memberId) {
      this.takeBack();
      store(AddressOwner, memberId);
    }
  }

  /** The mark is set beforehand: the application may be closed before a silent server has failed. */
  guardRemoval<T>(memberId: string, removal$: Observable<T>) {
    return defer(() => {
      release(memberId);
      return removal$.pipe(
        tap({
          next: () => setUnremoved(unremoved().filter(id => id !== memberId)),
          error: () => this.register(),
        }),
      );
    });
  }

  /** Nothing is removed when a session is refused, or ends before this run has got its token. */
  private takeBack() {
    const memberId = owner();
    if (memberId) {
      release(memberId);
      this.register();
    }
  }

  private async obtainToken() {
    if (this.isTokenSpoiled) {
      await messaging.cancelToken();
      setUnremoved([]);
    }
    return messaging.getToken();
  }
}
