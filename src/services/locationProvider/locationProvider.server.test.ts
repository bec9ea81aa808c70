import {getCurrentPositionAsync, getForegroundPermissionsAsync} from 'expo-location';
import {BehaviorSubject, of, Subscription} from 'rxjs';
import {buildSettings} from '@/core/config/buildSettings';
import {Logger} from '@/core/logging';
import {context} from '@/stores/context';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {ApplicationSession} from '../applicationSession/ApplicationSession';
import {LocationPermissionsService} from '../locationPermissions/LocationPermissionsService';
import {geocodeCoordinates} from './geocoding';
import {LocationProviderService} from './LocationProviderService';

jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: jest.fn(),
  getLastKnownPositionAsync: async () => null,
  getCurrentPositionAsync: jest.fn(),
}));

const standIn = startStandIn();
const GEOCODER = '/maps/api/geocode/json';
const HOME = {latitude: 37.7749, longitude: -122.4194};
const FOUND = {latitude: '37.7749', longitude: '-122.4194', city: 'San Francisco', country: 'US'};
const AUTO = {latitude: 'auto', longitude: 'auto'};

const visits = new BehaviorSubject(1);
// The singletons' streams are replaced before the service starts, because `start` picks them up at
// that moment.
Object.assign(ApplicationSession.shared(), {numberOfVisits: visits});
Object.assign(LocationPermissionsService.shared(), {locationEnabled$: of(true)});
const log = jest.spyOn(Logger.shared(), 'info');
const readPosition = getCurrentPositionAsync as jest.Mock;
const readPermission = getForegroundPermissionsAsync as jest.Mock;

/**
 * One degree of latitude is about 111.195 km on the sphere used for the distance, so 15 km is
 * 0.1349 degrees. The longitude stays, which leaves the distance purely north-south.
 */
const moveNorth = (kilometres: number) =>
  readPosition.mockResolvedValue({
    coords: {...HOME, latitude: HOME.latitude + kilometres / 111.195},
  });
const visit = () => visits.next(visits.value + 1);
const requests = () => standIn.server.log.after();
/**
 * Counts only PATCH requests that already have a status, and returns the bodies of all of them, so
 * a surplus patch shows up in the comparison.
 */
const patches = async (count: number) => {
  const answered = () => requests().filter(({method, status}) => method === 'PATCH' && status);
  await until(() => answered().length >= count);
  return answered().map(({body}) => body);
};

let subscription: Subscription;
const start = () => LocationProviderService.shared().start(subscription);

beforeEach(async () => {
  signIn(standIn.server, standIn.server.control.member(HOME));
  await completed(done => context.user.profile.actions.get(done));
  // Cleared after the profile has loaded, so that loading it does not count among a test's
  // requests.
  standIn.server.log.clear();
  jest.clearAllMocks();
  readPermission.mockResolvedValue({granted: true});
  subscription = new Subscription();
});
afterEach(() => subscription.unsubscribe());

test('the place changes from 15 km on; triggers that come together ask once', async () => {
  moveNorth(14.99);
  start();
  // The first read must have begun before the device moves on, or 14.99 km would never be tried.
  await until(() => readPosition.mock.calls.length === 1);
  moveNorth(15);
  visit();
  // Both visits come in the same tick, so the second replaces the read of the first and only one
  // geocoding follows.
  visit();
  expect(await patches(1)).toEqual([FOUND]);
  expect(requests().filter(({path}) => path === GEOCODER)).toHaveLength(1);
  expect(log.mock.lastCall?.[0]).toMatchObject({
    message: 'location-set',
    payload: {distance: 15_000},
  });
});

test('after a failed read of the position the next visit reads again; "auto" is no place', async () => {
  // With "auto" stored there is no distance to compare, so even a device that has not moved gets
  // its place saved.
  context.user.profile.actions.actualize(AUTO);
  moveNorth(0);
  readPosition.mockRejectedValueOnce(new Error('Timed out'));
  start();
  await until(() => readPosition.mock.calls.length === 1);
  visit();
  expect(await patches(1)).toEqual([FOUND]);
});

// A coarse grant counts as no permission here.
test.each([{granted: false}, {granted: true, android: {accuracy: 'coarse'}}])(
  'with the permission %j each visit leaves the place to the server',
  async permission => {
    readPermission.mockResolvedValue(permission);
    start();
    await patches(1);
    visit();
    expect(await patches(2)).toEqual([AUTO, AUTO]);
    expect(readPosition).not.toHaveBeenCalled();
  },
);

test.each([
  {body: {results: []}, message: 'location-no-place'},
  {body: {error_message: 'The key is refused'}, message: 'location-detection-error'},
])('a geocoder that answers $body leaves it to the server too', async ({body, message}) => {
  standIn.server.rule({path: GEOCODER, status: 200, body, times: 1});
  moveNorth(20);
  start();
  expect(await patches(1)).toEqual([AUTO]);
  expect(log.mock.lastCall?.[0].message).toBe(message);
});

test('a failure of the geocoder does not tell its key', async () => {
  jest.replaceProperty(buildSettings, 'geocodingHost', standIn.server.url);
  standIn.server.rule({path: GEOCODER, status: 404, body: {notFound: '?key=s3cret'}, times: 1});
  const error = await geocodeCoordinates(1, 2, '', 's3cret').catch(failure => failure);
  // An empty list of result types leaves the parameter out altogether.
  expect(requests()[0]?.query).toEqual({language: 'en', key: 's3cret', latlng: '1,2'});
  // The lookahead rejects the key anywhere in the text, while "notFound" proves that the server's
  // message itself has come through.
  expect(JSON.stringify([error, error.message])).toMatch(/^(?!.*s3cret).*notFound/);
});
