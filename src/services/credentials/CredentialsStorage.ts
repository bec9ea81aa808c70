import {
  defer,
  lastValueFrom,
  map,
  merge,
  type Observable,
  ReplaySubject,
  shareReplay,
  takeUntil,
} from 'rxjs';
import {ignoreFailure, logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {within} from '@/core/within';
import {secureStore} from '@/platform/secureStore';
import {ExternalCredentialsStorage} from './ExternalCredentialsStorage';
import {CLEARING, ENTRY, readDeviceToken, USER_NAME} from './readDeviceToken';

/** A sign-out waits for these; the server's copy is seen to all the same when it takes longer. */
const briefly = (request: Promise<unknown>) => within(1000, request).catch(ignoreFailure);

/**
 * The session token between starts. The secure store holds it; the server may hold a copy, and
 * early builds left one among the preferences. Reads, writes and clearings run one after another.
 */
export class CredentialsStorage {
  static readonly shared = singleton(() => new CredentialsStorage());

  private readonly changes = new ReplaySubject<boolean>(1);

  readonly hasStoredToken: Observable<boolean> = merge(
    defer(() => this.getToken()).pipe(map(Boolean), takeUntil(this.changes)),
    this.changes,
  ).pipe(shareReplay(1));

  private readonly preferences = Persistence.shared(PersistenceScopes.Keychain);
  private lastWork: Promise<unknown> = Promise.resolve();
  private reading?: Promise<string | null>;
  /** From a sign-out until every copy is gone: none that is left may be used. */
  private clearing?: object;

  /** Null when none is stored. At the start several callers ask at once; one read serves them. */
  getToken(): Observable<string | null> {
    return defer(() => {
      this.reading ??= this.clearing ? Promise.resolve(null) : this.inTurn(() => this.read());
      return this.reading;
    });
  }

  setToken(token: string): Observable<void> {
    return defer(() => this.inTurn(() => this.write(token)));
  }

  /** Always succeeds: a copy that stays is not used any more and is cleared at the next start. */
  clearToken(): Observable<void> {
    return defer(() => {
      const clearing = {};
      this.clearing = clearing;
      return this.inTurn(() => this.clear(clearing));
    });
  }

  private inTurn<T>(work: () => Promise<T>) {
    const result = this.lastWork.then(work);
    const forget = () => {
      this.reading = undefined;
    };
    this.reading = undefined;
    this.lastWork = result.then(forget, forget);
    return result;
  }

  private async read() {
    const {own, stored, isClearing} = await readDeviceToken();
    if (isClearing) {
      // Nobody waits for it: it may need the configuration and the network.
      this.clearToken().subscribe();
      return null;
    }
    const external = ExternalCredentialsStorage.shared();
    const token = own || stored || (await lastValueFrom(external.getToken()));
    if (!token) {
      return null;
    }
    try {
      if (!own) {
        await this.writeSecurely(token);
      }
      if (stored) {
        await this.preferences.removeAsync(PersistenceKeys.Token);
      }
    } catch (error) {
      logFailure('Moving the token to the secure store')(error);
    }
    // The application goes on meanwhile; a copy that fails is sent again with the next sign-in.
    external.setToken(token).subscribe();
    return token;
  }

  private async write(token: string) {
    await this.writeSecurely(token);
    this.clearing = undefined;
    await this.preferences.removeAsync(CLEARING);
    this.changes.next(true);
    await briefly(lastValueFrom(ExternalCredentialsStorage.shared().setToken(token)));
  }

  private async clear(clearing: object) {
    this.clearing = clearing;
    const failed = logFailure('Clearing the credentials');
    // Written first, in case the application is closed on the way.
    await this.preferences.storeAsync(CLEARING, true).catch(failed);
    const onDevice = [
      secureStore.reset(ENTRY),
      this.preferences.removeAsync(PersistenceKeys.Token),
    ];
    const onServer = lastValueFrom(ExternalCredentialsStorage.shared().clearToken());
    // The mark stays until the server has answered, and may be that of a later sign-out by then.
    const allGone = Promise.all([...onDevice, onServer])
      .then(async () => {
        if (this.clearing === clearing) {
          await this.preferences.removeAsync(CLEARING);
          this.clearing = this.clearing === clearing ? undefined : this.clearing;
        }
      })
      .catch(failed);
    await Promise.allSettled(onDevice);
    await briefly(allGone);
    this.changes.next(false);
  }

  private writeSecurely(token: string) {
    return secureStore.write(ENTRY, {username: USER_NAME, password: token});
  }
}
