import {
  catchError,
  defer,
  lastValueFrom,
  map,
  merge,
  type Observable,
  of,
  ReplaySubject,
  shareReplay,
  takeUntil,
} from 'rxjs';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {secureStore} from '@/platform/secureStore';
import {ExternalCredentialsStorage} from './ExternalCredentialsStorage';

const ENTRY = 'session';
const USER_NAME = PersistenceKeys.Token;
const CLEARING = PersistenceKeys.TokenClearingPending;

/**
 * The session token between starts. The secure store holds it; the server may hold a copy, and
 * early builds left one among the preferences. Reads, writes and clearings run one after another.
 */
export class CredentialsStorage {
  static readonly shared = singleton(() => new CredentialsStorage());

  private readonly changes = new ReplaySubject<boolean>(1);

  /** A store that cannot be read counts as empty here, so that the member can at least sign in. */
  readonly hasStoredToken: Observable<boolean> = merge(
    defer(() => this.getToken()).pipe(
      map(Boolean),
      catchError(() => of(false)),
      takeUntil(this.changes),
    ),
    this.changes,
  ).pipe(shareReplay(1));

  private readonly preferences = Persistence.shared(PersistenceScopes.Keychain);
  private lastWork: Promise<unknown> = Promise.resolve();
  private reading?: Promise<string | null>;
  /** From a sign-out until every copy is gone: none that is left may be used. */
  private isClearing = false;

  /** Null when none is stored. At the start several callers ask at once; one read serves them. */
  getToken(): Observable<string | null> {
    return defer(() => {
      this.reading ??= this.isClearing ? Promise.resolve(null) : this.inTurn(() => this.read());
      return this.reading;
    });
  }

  setToken(token: string): Observable<void> {
    return defer(() => this.inTurn(() => this.write(token)));
  }

  /** Always succeeds: a copy that stays is not used any more and is cleared at the next start. */
  clearToken(): Observable<void> {
    return defer(() => {
      this.isClearing = true;
      return this.inTurn(() => this.clear());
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
    const [secure, stored, isClearing] = await Promise.all([
      secureStore.read(ENTRY),
      this.preferences.loadAsync<string>(PersistenceKeys.Token),
      this.preferences.loadAsync<boolean>(CLEARING),
    ]);
    if (isClearing) {
      // Nobody waits for it: it may need the network.
      this.clearToken().subscribe();
      return null;
    }
    const external = ExternalCredentialsStorage.shared();
    const own = secure?.username === USER_NAME ? secure.password : undefined;
    const token = own || stored || (await lastValueFrom(external.getToken()));
    if (!token) {
      return null;
    }
    if (!own) {
      await this.writeSecurely(token);
    }
    if (stored) {
      await this.preferences.removeAsync(PersistenceKeys.Token);
    }
    // The application goes on meanwhile; a copy that fails is sent again with the next sign-in.
    external.setToken(token).subscribe();
    return token;
  }

  private async write(token: string) {
    await this.writeSecurely(token);
    await this.preferences.removeAsync(CLEARING);
    this.isClearing = false;
    await lastValueFrom(ExternalCredentialsStorage.shared().setToken(token));
    this.changes.next(true);
  }

  private async clear() {
    this.isClearing = true;
    // Written first, in case the application is closed on the way.
    await this.preferences.storeAsync(CLEARING, true).catch(logFailure('Clearing the credentials'));
    const copies = await Promise.allSettled([
      secureStore.reset(ENTRY),
      this.preferences.removeAsync(PersistenceKeys.Token),
      lastValueFrom(ExternalCredentialsStorage.shared().clearToken()),
    ]);
    if (copies.every(({status}) => status === 'fulfilled')) {
      await this.preferences.removeAsync(CLEARING).then(() => {
        this.isClearing = false;
      }, logFailure('Clearing the credentials'));
    }
    this.changes.next(false);
  }

  private writeSecurely(token: string) {
    return secureStore.write(ENTRY, {username: USER_NAME, password: token});
  }
}
