import {
  catchError,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  first,
  map,
  merge,
  Observable,
  retry,
  Subject,
  type Subscription,
  switchMap,
  throwError,
} from 'rxjs';
import type {ApiError} from '@/api';
import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe, unwrap} from '@/core/streams';
import {context} from '@/stores/context';
import {isRefused, nextChance} from '@/stores/shared/untilAnswered';

const storedValue = () =>
  initialPersistence.read(PersistenceScopes.Advertising, PersistenceKeys.AdvertisingTag);

const apply = (value: string) =>
  new Observable<void>(subscriber =>
    context.user.tags.actions.applyAdvertisingTag(value, error =>
      error ? subscriber.error(error) : subscriber.complete(),
    ),
  );

const untilApplied = (value: string) =>
  apply(value).pipe(
    retry({
      delay: (error: ApiError, failures) =>
        isRefused(error) ? throwError(() => error) : nextChance(failures),
    }),
    catchError(() => EMPTY),
  );

/**
 * Makes the campaign that brought the member their advertising tag on the server. A link is often
 * opened before anybody is signed in, so its value waits on the device.
 */
export class UserAdvertisingUpdaterService {
  static readonly shared = singleton(() => new UserAdvertisingUpdaterService());

  private readonly savedValue = new Subject<string>();

  /** A link that was opened just now counts more than the campaign before. */
  setAdvertisingValueSaved(value: string) {
    this.savedValue.next(value);
  }

  start(subscription: Subscription) {
    const {advertisingTag$} = context.user.tags.selectors;
    const loadedTag$ = defer(() => advertisingTag$.pipe(first(tag => tag !== undefined)));
    const waitingValue$ = loadedTag$.pipe(
      filter(tag => tag === null),
      map(storedValue),
      unwrap(),
    );
    const newValue$ = this.savedValue.pipe(
      switchMap(value =>
        loadedTag$.pipe(
          filter(tag => tag !== value),
          map(() => value),
        ),
      ),
    );
    subscription.add(
      safeSubscribe(
        merge(waitingValue$, newValue$).pipe(
          distinctUntilChanged(),
          switchMap(value => untilApplied(value)),
        ),
      ),
    );
  }
}
