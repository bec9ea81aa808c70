import type {AppStateStatus} from 'react-native';
import {debounceTime, pairwise, Subscription} from 'rxjs';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {applicationState$} from '@/core/applicationState';
import {safeSubscribe} from '@/core/streams';
import {timeInterval} from '@/core/timeInterval';
import {context} from '@/stores/context';
import {Service} from '../components/Service';
import {reloadAfterGap, reloadEvents} from './reloadEvents';

const LONG_STAY = 3 * timeInterval.minute;

/** After a long stay in the background, or when events were lost, the member gets fresh lists. */
export class EventsReloader extends Service {
  private readonly subscription = new Subscription();
  private wentAwayAt?: number;

  componentDidMount() {
    this.subscription.add(safeSubscribe(applicationState$.pipe(pairwise()), this.onChange));
    // Both roads may tell of one gap, and what is loaded must not be older than the new cursor.
    const gaps$ = EventsInbox.shared().eventsMissed.pipe(debounceTime(timeInterval.second));
    this.subscription.add(safeSubscribe(gaps$, reloadAfterGap));
  }

  componentWillUnmount() {
    this.subscription.unsubscribe();
  }

  private onChange = ([before, now]: [AppStateStatus, AppStateStatus]) => {
    if (before !== 'background' && now === 'background') {
      this.wentAwayAt = Date.now();
    }
    if (now === 'active' && this.wentAwayAt !== undefined) {
      const isLong = Date.now() - this.wentAwayAt >= LONG_STAY;
      this.wentAwayAt = undefined;
      if (isLong && context.identity.selectors.userId) {
        reloadEvents();
      }
    }
  };
}
