/*
 * Opens the search gate at whichever comes first: a settled location permission or the end of a
 * three-second wait.
 */
import {race, type Subscription, take, timer} from 'rxjs';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {timeInterval} from '@/core/timeInterval';
import {SearchGate} from '../feedFilters/SearchGate';
import {LocationPermissionsService} from '../locationPermissions/LocationPermissionsService';

const LONGEST_WAIT = 3 * timeInterval.second;

/** Holds the first search back for a moment while the system asks for the location permission. */
export class LocationRealmSwitcherService extends SearchGate {
  static readonly shared = singleton(() => new LocationRealmSwitcherService());

  start(subscription: Subscription) {
    // The value is ignored, so a refusal opens the gate just as a grant does. After the first
    // emission `take(1)` ends the race, and later permission changes have no effect here.
    const settled$ = race(
      LocationPermissionsService.shared().locationEnabled$,
      timer(LONGEST_WAIT),
    );
    subscription.add(
      safeSubscribe(settled$.pipe(take(1)), () => this.setCouldMakeSearchRequest(true)),
    );
  }
}
