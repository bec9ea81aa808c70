import {concatMap, ReplaySubject, type Subscription, timestamp} from 'rxjs';
import {logFailure} from '@/core/guard';
import {Persistence} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {timeInterval} from '@/core/timeInterval';
import {ApplicationFocus} from '@/hooks/ApplicationFocus';

const SCOPE = 'StateBasedAppFocus';
const VISITS = 'numberOfVisits';
const LEAVE_TIME = 'appLeavesActiveStateTime';
type Key = typeof VISITS | typeof LEAVE_TIME;

/** Who comes back sooner goes on with the same visit. */
const TIME_BETWEEN_VISITS = 30 * timeInterval.minute;

// Counting goes on in memory when the device's store fails.
const load = async (key: Key) =>
  (await Persistence.shared(SCOPE).loadAsync(key).catch(logFailure('Reading visits'))) ?? undefined;
const store = (key: Key, value: number) =>
  Persistence.shared(SCOPE).storeAsync(key, value).catch(logFailure('Storing visits'));

/** Counts how often the application has been opened on this device, by whomever. */
export class ApplicationSession {
  static readonly shared = singleton(() => new ApplicationSession());

  private readonly visits = new ReplaySubject<number>(1);
  private readonly leaveTimes = new ReplaySubject<number | undefined>(1);

  /** The stored count, then each new one. */
  readonly numberOfVisits = this.visits.asObservable();
  readonly applicationLeavesActiveStateTime = this.leaveTimes.asObservable();

  start(subscription: Subscription) {
    const restored = this.restore();
    const reports$ = ApplicationFocus.shared().focusState.pipe(
      timestamp(),
      // The report of the launch waits for the stored values, and each later one for its turn.
      concatMap(async ({value: focus, timestamp: now}) => {
        const known = await restored;
        if (focus !== 'focused') {
          known.leaveTime = now;
          await store(LEAVE_TIME, now);
          this.leaveTimes.next(now);
        } else if (known.leaveTime === undefined || now - known.leaveTime >= TIME_BETWEEN_VISITS) {
          known.count = ((await load(VISITS)) ?? known.count) + 1;
          await store(VISITS, known.count);
          this.visits.next(known.count);
        }
      }),
    );
    subscription.add(safeSubscribe(reports$));
  }

  private async restore() {
    const [count = 0, leaveTime] = await Promise.all([load(VISITS), load(LEAVE_TIME)]);
    this.leaveTimes.next(leaveTime);
    this.visits.next(count);
    return {count, leaveTime};
  }
}
