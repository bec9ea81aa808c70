import AsyncStorage from '@react-native-async-storage/async-storage';
import {of, throwError} from 'rxjs';
import {api} from '@/api';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {LocationCheckerService} from '@/services/locationChecker/LocationCheckerService';

const KEY = 'campus.is-campus-student';
const inCity = (city: string) => Promise.resolve({data: {country: 'US', city}}) as never;

/** The check as at a new start: where the device is, is remembered for one run. */
const check = () => {
  let work = Promise.resolve(false);
  jest.isolateModules(() => {
    jest.doMock('@/api', () => ({api}));
    jest.doMock('@/services/credentials/CredentialsStorage', () => ({CredentialsStorage}));
    jest.doMock('@/services/locationChecker/LocationCheckerService', () => ({
      LocationCheckerService,
    }));
    jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
    work = require('./checkCampusStatus').checkCampusStatus();
  });
  return work;
};

test.each([
  {when: 'the city of the campus', city: inCity('Los Angeles'), isDue: true, kept: true},
  {when: 'another spelling', city: inCity('los angeles'), isDue: false, kept: false},
  {when: 'no answer', city: Promise.reject(new Error('No network')), isDue: false, kept: false},
  {when: 'a stored yes', stored: true, isDue: true, kept: true},
  {when: 'a stored no', stored: false, isDue: false, kept: false},
  {when: 'a student who is signed in', stored: true, token: 't', isDue: false, kept: true},
  {when: 'a member without a stored answer', token: 't', isDue: false, kept: false},
  {
    when: 'an unreadable token',
    stored: true,
    token: new Error('Locked'),
    isDue: false,
    kept: false,
  },
])('$when: splash $isDue, kept $kept', async ({city, stored, token = null, isDue, kept}) => {
  await AsyncStorage.clear();
  if (stored !== undefined) {
    await AsyncStorage.setItem(KEY, JSON.stringify(stored));
  }
  const ask = jest.spyOn(api.location, 'get').mockReturnValue(city as never);
  ask.mockClear();
  jest
    .spyOn(CredentialsStorage.shared(), 'getToken')
    .mockReturnValue(token instanceof Error ? throwError(() => token) : of(token));

  expect(await check()).toBe(isDue);
  expect(LocationCheckerService.shared().isCampusStudent).toBe(kept);
  expect(await AsyncStorage.getItem(KEY)).toBe(String(kept));
  expect(ask).toHaveBeenCalledTimes(city ? 1 : 0);
});

test('a silent server holds the start for less than two seconds; its answer counts next time', async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
  jest.spyOn(CredentialsStorage.shared(), 'getToken').mockReturnValue(of(null));
  const late = new Promise(resolve => setTimeout(resolve, 5000, inCity('Los Angeles')));
  jest.spyOn(api.location, 'get').mockReturnValue(late as never);
  const ended = jest.fn();
  check().then(ended);
  await jest.advanceTimersByTimeAsync(1900);
  expect(ended).toHaveBeenCalledWith(false);
  await jest.advanceTimersByTimeAsync(5000);
  expect(await check()).toBe(true);
});
