/*
 * Compares the present permission with the one last logged for this member and logs it when they
 * differ. A value passes from focus and permission through the stored state, is stored itself and
 * only then reaches `NotificationsEventsLog`.
 */
import {
  combineLatest,
  concatMap,
  distinctUntilChanged,
  filter,
  map,
  type Subscription,
  switchMap,
} from 'rxjs';
import {Persistence} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {ApplicationFocus} from '@/hooks/ApplicationFocus';
import {NotificationsEventsLog} from '../NotificationsEventsLog';
import {PushNotificationPermissions} from './PushNotificationPermissions';

const SCOPE = 'NotificationsPermissionsTracker';
/** The state that was last logged for the member. */
const KEY = 'status';

/** Logs each change of the permission, for each member who uses the device. */
export class PushNotificationsPermissionsTracker {
  static readonly shared = singleton(
    (userId: string) => new PushNotificationsPermissionsTracker(userId),
  );

  constructor(private readonly userId: string) {}

  start(subscription: Subscription) {
    const persistence = Persistence.shared(SCOPE, this.userId);
    // With true stored and the permission now off, false is stored and "denied" logged; at the
    // next focus the stored false is equal and nothing follows. A focus that comes before the
    // store has finished still loads the old value, and `distinctUntilChanged` stops that
    // repetition. `concatMap` keeps the writes in order.
    const changes$ = combineLatest([
      ApplicationFocus.shared().focusState,
      PushNotificationPermissions.shared().pushNotificationEnabled,
    ]).pipe(
      filter(([focus]) => focus === 'focused'),
      switchMap(([, isEnabled]) =>
        persistence.load(KEY).pipe(
          filter(logged => logged !== isEnabled),
          map(() => isEnabled),
        ),
      ),
      distinctUntilChanged(),
      concatMap(isEnabled => persistence.store(KEY, isEnabled).pipe(map(() => isEnabled))),
    );
    subscription.add(
      safeSubscribe(changes$, isEnabled =>
        NotificationsEventsLog.shared().logPermissionStateChanged(isEnabled ? 'allowed' : 'denied'),
      ),
    );
  }
}
