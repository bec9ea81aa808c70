import AsyncStorage from '@react-native-async-storage/async-storage';
import {location} from '@/api/namespaces/location';
import {secureStore} from '@/platform/secureStore';
import type {Campus} from './checkCampusStatus';

const KEY = 'campus.is-campus-student';
const inCity = (city: string) => Promise.resolve({data: {country: 'US', city}});

const holdToken = (password?: string) =>
  jest
    .spyOn(secureStore, 'read')
    .mockResolvedValue(password ? {username: 'user-token', password} : undefined);

/** The check as at a new start: where the device is, is remembered for one run. */
const check = () => {
  let work: Promise<Campus> | undefined;
  jest.isolateModules(() => {
    jest.doMock('@/api/namespaces/location', () => ({location}));
    jest.doMock('@/platform/secureStore', () => ({secureStore}));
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
    when: 'a student who was signing out',
    stored: true,
    token: 't',
    isLeaving: true,
    isDue: true,
    kept: true,
  },
])('$when: splash $isDue, kept $kept', async ({city, stored, token, isLeaving, isDue, kept}) => {
  await AsyncStorage.clear();
  if (stored !== undefined) {
    await AsyncStorage.setItem(KEY, JSON.stringify(stored));
  }
  const ask = jest.spyOn(location, 'get').mockReturnValue(city as never);
  ask.mockClear();
  holdToken(token);
  await AsyncStorage.setItem('keychain.user-token-clearing-pending', String(Boolean(isLeaving)));

  expect(await check()).toEqual({isSplashDue: isDue, isStudent: kept});
  expect(await AsyncStorage.getItem(KEY)).toBe(String(kept));
  expect(ask).toHaveBeenCalledTimes(city ? 1 : 0);
});

test('a silent server holds the start for less than two seconds; its answer counts next time', async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
  holdToken();
  const late = new Promise(resolve => setTimeout(resolve, 5000, inCity('Los Angeles')));
  jest.spyOn(location, 'get').mockReturnValue(late as never);
  const ended = jest.fn();
  check()?.then(ended);
  await jest.advanceTimersByTimeAsync(1900);
  expect(ended).toHaveBeenCalledWith({isSplashDue: false, isStudent: false});
  await jest.advanceTimersByTimeAsync(5000);
  expect(await check()).toMatchObject({isSplashDue: true});
});
