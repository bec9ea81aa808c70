/*
 * Reads the system's permission after each return to the application and each reported change, and
 * hands the result to `PushNotificationPermissions`, from which the other classes take it.
 */
import {defer, delay, filter, merge, type Subscription, startWith, switchMap} from 'rxjs';
import {singleton} from '@/core/singleton';
import {catchErrorJustLog, safeSubscribe} from '@/core/streams';
import {ApplicationFocus} from '@/hooks/ApplicationFocus';
import {notifications} from '@/platform/notifications';
import {PushNotificationPermissions} from './PushNotificationPermissions';

const READING_DELAY = 100;

/** The member changes the permission away from the application, so it is read at each return. */
export class PushNotificationPermissionsChecker {
  static readonly shared = singleton(() => new PushNotificationPermissionsChecker());

  start(subscription: Subscription) {
    const returns$ = ApplicationFocus.shared().focusState.pipe(filter(it => it === 'focused'));
    // The initial false is not delayed, so the permission counts as off until the first reading. A
    // newer trigger drops a reading that is still under way, and errors are caught within the
    // single reading so that later ones still happen.
    const readings$ = merge(returns$, notifications.permissionChanges$).pipe(
      delay(READING_DELAY),
      switchMap(() => defer(notifications.isAllowed).pipe(catchErrorJustLog())),
      startWith(false),
    );
    subscription.add(
      safeSubscribe(readings$, isAllowed => PushNotificationPermissions.shared().set(isAllowed)),
    );
  }
}
