/*
 * Keeps the place in the member's profile in step with the device. The user id, the visit count
 * and the permission are combined, and a new combination reads the position and drops a read still
 * under way. With a position the profile is compared and, if it is far enough off, patched with
 * the geocoder's place; without the permission it is patched with "auto". Failed position reads
 * and geocoder errors end inside their own run, so the outer stream lives on for the next trigger.
 */
import {
  catchError,
  combineLatest,
  defer,
  EMPTY,
  filter,
  map,
  mergeMap,
  of,
  type Subscription,
  switchMap,
  tap,
} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {Logger, LoggerMessages, LoggerServices} from '@/core/logging';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {locationPermission} from '@/platform/locationPermission';
import type {Coordinates} from '@/platform/position/types';
import {context} from '@/stores/context';
import {ApplicationSession} from '../applicationSession/ApplicationSession';
import {LocationPermissionsService} from '../locationPermissions/LocationPermissionsService';
import {distanceToPlace} from './distanceToPlace';
import {formatGeocodeLocation, type GeocodeResult, geocodeCoordinates} from './geocoding';
import {getCurrentPosition} from './getCurrentPosition';

/** Metres that the device must be away from the profile's place before that is changed. */
const FAR = 15_000;

/** Lets the server find the place from the request's address. */
const AUTO = {latitude: 'auto', longitude: 'auto'};

const log = (message: string, payload: object) =>
  Logger.shared().info({service: LoggerServices.LocationProvider, message, payload});

type Outcome =
  'LocationSet' | 'LocationNoPlace' | 'LocationDetectionError' | 'LocationUpdateDefault';

/**
 * The extra `onlyForLog` fields reach the log but are kept out of the analytics event.
 */
const report = (outcome: Outcome, payload: Record<string, unknown>, onlyForLog?: object) => {
  Redevu.trackEvent(RedevuEvents[outcome], payload);
  log(LoggerMessages[outcome], {...payload, ...onlyForLog});
};

/**
 * Reports from the patch's callback, so the outcome is known; a failed patch is logged but not
 * sent to analytics.
 */
const leavePlaceToServer = () =>
  context.user.profile.actions.patch(AUTO, error =>
    error
      ? log(LoggerMessages.LocationUpdateDefaultError, {error: error.message})
      : report('LocationUpdateDefault', {location: AUTO}),
  );

/**
 * The coordinates are those of the geocoder's place, not the device's, as strings like those in
 * `AUTO`. City and country are left out when the geocoder names none.
 */
const placeOf = (found: GeocodeResult) => ({
  latitude: String(found.geometry.location.lat),
  longitude: String(found.geometry.location.lng),
  ...formatGeocodeLocation(found),
});

const updatePlace = (device: Coordinates) => {
  const {actions, selectors} = context.user.profile;
  // Read before any patch, so that the report can show the place that was replaced.
  const previousLocation = selectors.location;
  const distance = distanceToPlace(device, previousLocation);
  // At 14,999 m nothing happens, at 15,000 m the place is updated. An undefined distance means
  // there is no usable place yet, so the update goes ahead.
  if (distance !== undefined && distance < FAR) {
    return EMPTY;
  }
  const save = (outcome: Outcome, location: typeof AUTO, more?: object, onlyForLog?: object) => {
    actions.patch(location);
    report(outcome, {location, previousLocation, distance: distance ?? 0, ...more}, onlyForLog);
  };
  const resultTypes = context.config.store.getState().googleGeoCodeApiResultTypes ?? '';
  return defer(() => geocodeCoordinates(device.latitude, device.longitude, resultTypes)).pipe(
    tap(([found]) =>
      found
        ? save('LocationSet', placeOf(found), {
            locationFromDevice: device,
            locationFromGeocode: found,
          })
        : save('LocationNoPlace', AUTO, {places: []}),
    ),
    catchError(({message}: Error) => {
      // The error text goes to the log only. EMPTY replaces the failure, which would otherwise end
      // the whole stream of updates.
      save('LocationDetectionError', AUTO, {}, {error: message});
      return EMPTY;
    }),
  );
};

/** The position, or null without the permission. A read that fails ends this run only. */
const positionIfAllowed = () =>
  defer(() => locationPermission.isGranted()).pipe(
    switchMap(isGranted =>
      isGranted ? getCurrentPosition().pipe(map(({coords}) => coords)) : of(null),
    ),
    catchError(() => EMPTY),
  );

/** Keeps the profile's place up to date: at sign-in, at each visit and when the permission changes. */
export class LocationProviderService {
  static readonly shared = singleton(() => new LocationProviderService());

  start(subscription: Subscription) {
    // Nothing is emitted until all three sources have a value. A newer trigger replaces a position
    // read, but mergeMap lets a geocoding already begun finish.
    const updates$ = combineLatest([
      context.user.profile.selectors.userId$,
      ApplicationSession.shared().numberOfVisits,
      LocationPermissionsService.shared().locationEnabled$,
    ]).pipe(
      filter(([userId]) => Boolean(userId)),
      // A sign-in brings up to three triggers close together.
      switchMap(positionIfAllowed),
      mergeMap(position => (position ? updatePlace(position) : of(leavePlaceToServer()))),
    );
    subscription.add(safeSubscribe(updates$));
  }
}
