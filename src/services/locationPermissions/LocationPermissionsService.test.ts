import {getForegroundPermissionsAsync, requestForegroundPermissionsAsync} from 'expo-location';
import {AppState} from 'react-native';
import {of, Subscription} from 'rxjs';
import {Redevu} from '@/analytics';
import {initializePersistence} from '@/core/persistence';
import {NavigationAvailability} from '@/navigation/NavigationAvailability';
import {LocationRealmSwitcherService} from '../locationRealm/LocationRealmSwitcherService';
import {LocationPermissionsService} from './LocationPermissionsService';

jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: jest.fn(async () => ({granted: false})),
  requestForegroundPermissionsAsync: jest.fn(async () => ({granted: false})),
}));
jest.useFakeTimers();
Object.assign(NavigationAvailability.shared(), {isNavigationReady: of(true)});
AppState.currentState = 'active';
const track = jest.spyOn(Redevu, 'trackEvent').mockImplementation();

const launch = async () => {
  await initializePersistence();
  const service = new LocationPermissionsService();
  const values: boolean[] = [];
  service.locationEnabled$.subscribe(value => values.push(value));
  service.start(new Subscription());
  await jest.advanceTimersByTimeAsync(0);
  return values;
};

const comeBack = async () => {
  jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active');
  await jest.advanceTimersByTimeAsync(0);
};

test('the system asks once on a device; a grant in the settings shows at the return', async () => {
  expect(await launch()).toEqual([false]);
  const values = await launch();
  await comeBack();
  expect(requestForegroundPermissionsAsync).toHaveBeenCalledTimes(1);

  (getForegroundPermissionsAsync as jest.Mock).mockResolvedValue({granted: true});
  await comeBack();
  expect(values).toEqual([false, true]);
  expect(track.mock.calls).toEqual([
    ['location-permissions-disable'],
    ['location-permissions-enable'],
  ]);
});

test('the search waits three seconds for the answer, and not beyond a sign-out', () => {
  const gate = LocationRealmSwitcherService.shared();
  const former = new Subscription();
  gate.start(former);
  jest.advanceTimersByTime(2000);
  former.unsubscribe();
  gate.start(new Subscription());
  jest.advanceTimersByTime(2999);
  expect(gate.couldMakeSearchRequest).toBe(false);
  jest.advanceTimersByTime(1);
  expect(gate.couldMakeSearchRequest).toBe(true);
});
