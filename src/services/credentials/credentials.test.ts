import AsyncStorage from '@react-native-async-storage/async-storage';
import {firstValueFrom, of} from 'rxjs';
import type {CredentialsStorage as Storage} from './CredentialsStorage';

const mockServer = {token: null as string | null, isDown: false, writes: [] as unknown[]};
let mockId: string | null = 'device-1';

jest.mock('@/platform/deviceId', () => ({deviceId: async () => mockId}));
jest.mock('@/api', () => ({
  authorizationOf: (token: string) => token,
  api: {
    objects: {
      token: () => ({
        get: async () => ({data: {token: mockServer.token}}),
        patch: async ({token}: {token: string | null}, headers?: {authorization: string}) => {
          mockServer.writes.push(token);
          if (mockServer.isDown || (token && headers?.authorization !== token)) {
            throw new Error('No network');
          }
          mockServer.token = token;
        },
      }),
    },
  },
}));

let isSwitchedOn: boolean | undefined;

/** The storage as it is after a new start of the application, and the step that loads the rest. */
const startCold = () => {
  jest.resetModules();
  jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
  const storage: Storage = require('./CredentialsStorage').CredentialsStorage.shared();
  const loadConfig = () => {
    const {context, defineContext} = require('@/stores/context');
    defineContext({
      config: require('@/stores/config/createConfigModel').createConfigModel,
      identity: () => ({selectors: {userId$: of(undefined)}}),
    });
    context.config.actions.set({features: {'external-token-storage-enabled': isSwitchedOn}});
  };
  return {storage, loadConfig};
};

const restart = () => {
  const {storage, loadConfig} = startCold();
  loadConfig();
  return storage;
};
const tokenOf = (storage: Storage) => firstValueFrom(storage.getToken());

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  Object.assign(mockServer, {token: null, isDown: false, writes: []});
  isSwitchedOn = true;
  mockId = 'device-1';
  await firstValueFrom(restart().clearToken());
  await AsyncStorage.clear();
  mockServer.writes = [];
});

test('a token lasts until it is cleared, and everybody hears of both', async () => {
  const storage = restart();
  const heard: boolean[] = [];
  storage.hasStoredToken.subscribe(has => heard.push(has));
  expect(await tokenOf(storage)).toBeNull();
  await firstValueFrom(storage.setToken('a'));
  expect(await tokenOf(restart())).toBe('a');
  await firstValueFrom(storage.clearToken());
  expect(await tokenOf(restart())).toBeNull();
  expect(heard).toEqual([false, true, false]);
  expect(await firstValueFrom(storage.hasStoredToken)).toBe(false);
});

test('a token that an early build left moves to the secure store', async () => {
  await AsyncStorage.setItem('keychain.user-token', '"old"');
  expect(await tokenOf(restart())).toBe('old');
  expect(await AsyncStorage.getItem('keychain.user-token')).toBeNull();
  expect(await tokenOf(restart())).toBe('old');
});

test.each([
  {when: 'the switch is on', token: 'copy'},
  {when: 'the switch is off', isOn: false, token: null},
  {when: 'the device has no id', id: null, token: null},
  {when: 'the id is a placeholder', id: 'unknown', token: null},
])('a fresh installation asks the server for its copy: $when', async ({isOn = true, id, token}) => {
  mockServer.token = 'copy';
  isSwitchedOn = isOn;
  mockId = id === undefined ? 'device-1' : id;
  const storage = restart();
  expect(await tokenOf(storage)).toBe(token);
  await firstValueFrom(storage.setToken('next'));
  expect(mockServer.writes).toEqual(token ? ['copy', 'next'] : []);
});

test('a copy that could not be cleared signs nobody in, and goes at the next start', async () => {
  const storage = restart();
  await firstValueFrom(storage.setToken('a'));
  mockServer.isDown = true;
  await firstValueFrom(storage.clearToken());
  expect(mockServer.token).toBe('a');
  expect(await tokenOf(storage)).toBeNull();
  expect(await tokenOf(restart())).toBeNull();

  mockServer.isDown = false;
  const next = restart();
  expect(await tokenOf(next)).toBeNull();
  await firstValueFrom(next.clearToken());
  expect(mockServer.token).toBeNull();

  mockServer.isDown = true;
  await firstValueFrom(next.setToken('b'));
  await firstValueFrom(next.clearToken());
  await firstValueFrom(next.setToken('c'));
  expect(await tokenOf(restart())).toBe('c');
});

test('a clearing that is still due waits for the configuration', async () => {
  await firstValueFrom(restart().setToken('a'));
  mockServer.isDown = true;
  await firstValueFrom(restart().clearToken());
  mockServer.isDown = false;

  jest.useFakeTimers();
  const {storage, loadConfig} = startCold();
  expect(await tokenOf(storage)).toBeNull();
  await jest.advanceTimersByTimeAsync(5000);
  loadConfig();
  expect(await tokenOf(storage)).toBeNull();
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(mockServer.token).toBeNull();
  expect(await AsyncStorage.getItem('keychain.user-token-clearing-pending')).toBeNull();
});

test('an entry that cannot be read counts as no token, and the next one replaces it', async () => {
  const storage = restart();
  await require('expo-secure-store').setItemAsync('session', '{"username');
  expect(await tokenOf(storage)).toBeNull();
  await firstValueFrom(storage.setToken('a'));
  expect(await tokenOf(restart())).toBe('a');
});
