import {
  BehaviorSubject,
  concatMap,
  distinctUntilChanged,
  filter,
  merge,
  type Subscription,
  switchMap,
  take,
} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {applicationState$} from '@/core/applicationState';
import {logFailure} from '@/core/guard';
import {
  DeviceSettingsKeys,
  initialPersistence,
  Persistence,
  PersistenceScopes,
} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe, unwrap} from '@/core/streams';
import {NavigationAvailability} from '@/navigation/NavigationAvailability';
import {locationPermission} from '@/platform/locationPermission';

const SCOPE = PersistenceScopes.DeviceSettings;
const KEY = DeviceSettingsKeys.LocationPermissionsEnabled;

/** Nothing is stored on a device that has never been asked. */
const lastAnswer = () => initialPersistence.read(SCOPE, KEY) ?? undefined;

const readOrAsk = async () =>
  (await locationPermission.isGranted()) ||
  (lastAnswer() === undefined && (await locationPermission.request()));

/**
 * Whether the application may use the device's position. Only this service asks for it, and only
 * once: screens lead to the system settings, which offer the permission from then on.
 */
export class LocationPermissionsService {
  static readonly shared = singleton(() => new LocationPermissionsService());

  private readonly subject = new BehaviorSubject<boolean | undefined>(undefined);
  /** Nothing until the permission is settled. */
  readonly locationEnabled$ = this.subject.pipe(unwrap(), distinctUntilChanged());

  get locationEnabled() {
    return this.subject.value;
  }

  start(subscription: Subscription) {
    // The member changes it in the system settings, away from the application.
    const returns$ = applicationState$.pipe(filter(state => state === 'active'));
    const answers$ = NavigationAvailability.shared().isNavigationReady.pipe(
      filter(Boolean),
      take(1),
      switchMap(() => merge(returns$, locationPermission.changes$)),
      // In turn: the system's question itself takes the focus away and gives it back.
      concatMap(async () => this.publish(await readOrAsk().catch(() => false))),
    );
    subscription.add(safeSubscribe(answers$));
  }

  private publish(isGranted: boolean) {
    if (isGranted !== lastAnswer()) {
      Persistence.shared(SCOPE)
        .storeAsync(KEY, isGranted)
        .catch(logFailure('Storing the location permission'));
      Redevu.trackEvent(
        isGranted
          ? RedevuEvents.LocationPermissionsEnable
          : RedevuEvents.LocationPermissionsDisable,
      );
    }
    this.subject.next(isGranted);
  }
}
