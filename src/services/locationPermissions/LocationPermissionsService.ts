import {BehaviorSubject, distinctUntilChanged, filter, type Subscription, switchMap} from 'rxjs';
import {applicationState$} from '@/core/applicationState';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {locationPermission} from '@/platform/locationPermission';

/** Whether the application may use the device's position. */
export class LocationPermissionsService {
  static readonly shared = singleton(() => new LocationPermissionsService());

  private readonly subject = new BehaviorSubject<boolean | undefined>(undefined);
  /** Nothing until the system has answered. */
  readonly locationEnabled$ = this.subject.pipe(distinctUntilChanged());

  get locationEnabled() {
    return this.subject.value;
  }

  start(subscription: Subscription) {
    // The member changes it in the system settings, away from the application.
    const answers$ = applicationState$.pipe(
      filter(state => state === 'active'),
      switchMap(() => locationPermission.isGranted().catch(() => false)),
    );
    subscription.add(safeSubscribe(answers$, isGranted => this.subject.next(isGranted)));
  }
}
