import AsyncStorage from '@react-native-async-storage/async-storage';
import {firstValueFrom} from 'rxjs';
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

jest.mock('@/stores/context', () => ({context: {config: {}}}));
let mockSwitch: boolean | undefined;
jest.mock('@/core/config/ConfigResolver', () => {
  const {of} = jest.requireActual('rxjs');
  return {ConfigResolver: {shared: () => ({paramWithPath: () => of(mockSwitch)})}};
});

/** The storage as it is after a new start of the application. */
const restart = () => {
  let storage: Storage | undefined;
  jest.isolateModules(() => {
    storage = require('./CredentialsStorage').CredentialsStorage.shared();
  });
  return storage as Storage;
};
const tokenOf = (storage: Storage) => firstValueFrom(storage.getToken());

beforeEach(async () => {
  Object.assign(mockServer, {token: null, isDown: false, writes: []});
  mockSwitch = true;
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
  mockSwitch = isOn;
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
