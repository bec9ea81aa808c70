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
  Persistence,
  PersistenceScopes,
  PushNotificationsKeys,
} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {messaging} from '@/platform/messaging';
import {NetworkConnection} from '@/services/networkConnection/NetworkConnection';
import {PushNotificationsToken} from './PushNotificationsToken';

const SCOPE = PersistenceScopes.PushNotifications;
const KEY = PushNotificationsKeys.UnremovedAddresses;
const LONGEST_PAUSE = 60_000;

/** The members who wanted no more pushes here, and whose address the server may still have. */
const unremoved = () => initialPersistence.read<string[]>(SCOPE, KEY) ?? [];

const setUnremoved = (memberIds: string[]) => {
  Persistence.shared(SCOPE)
    .storeAsync(KEY, memberIds)
    .catch(logFailure('Storing the mark of the push token'));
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
  }

  /** Does nothing before the start, and so nothing in a simulator. */
  register() {
    this.wishes.next();
  }

  /** The mark is set beforehand: the application may be closed before a silent server has failed. */
  guardRemoval<T>(memberId: string, removal$: Observable<T>) {
    return defer(() => {
      setUnremoved([...unremoved(), memberId]);
      return removal$.pipe(
        tap({
          next: () => setUnremoved(unremoved().filter(id => id !== memberId)),
          error: () => this.register(),
        }),
      );
    });
  }

  private async obtainToken() {
    if (this.isTokenSpoiled) {
      await messaging.cancelToken();
      setUnremoved([]);
    }
    return messaging.getToken();
  }
}
