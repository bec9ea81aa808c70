/*
 * Runs `ConfigLoader` against a mocked remote service and reads the outcome from the store in
 * `context`. Every test goes through `load`, which makes a new loader and moves fake time up to
 * the four seconds that a first load may take. Storage is cleared before each test but not between
 * two loads of one test, which is how the cache gets exercised.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {Subscription} from 'rxjs';
import {api} from '@/api';
import {remoteConfiguration} from '@/platform/remoteConfiguration';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {ConfigLoader} from './ConfigLoader';
import {clientConfig} from './clientConfig';

jest.mock('@/platform/remoteConfiguration', () => ({
  remoteConfiguration: {
    setMinimumFetchInterval: async () => {},
    fetchAndActivate: jest.fn(),
    getAll: jest.fn(),
  },
}));
const remote = jest.mocked(remoteConfiguration);

const subscription = new Subscription();
const config = () => context.config.store.getState();

/** A load as after a new start, up to its end. */
const load = async () => {
  // A new loader has not loaded yet, so the short first limit applies again.
  const loader = new ConfigLoader();
  const states: boolean[] = [];
  loader.status.subscribe(state => states.push(state));
  loader.start(subscription);
  // The second call must join the load under way; the first test counts the fetches.
  loader.start(subscription);
  await jest.advanceTimersByTimeAsync(3999);
  // True when the load ended without using up the limit of 4000 ms.
  const isDoneEarly = states.includes(true);
  await jest.advanceTimersByTimeAsync(1);
  expect(states).toEqual([false, true]);
  return isDoneEarly;
};

beforeAll(prepareContext);
beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  await AsyncStorage.clear();
  // The reset drops answers that an earlier test left, such as a rejected fetch.
  remote.fetchAndActivate.mockReset().mockResolvedValue();
  // Values arrive as JSON text. `hello` is not JSON and is skipped; `another` lacks the prefix.
  remote.getAll.mockReset().mockResolvedValue({
    vazevidi__features__cmp_enabled: 'false',
    vazevidi__dailyDropEnabled: 'true',
    vazevidi__links: '{"terms": "/new"}',
    vazevidi__notifications: 'hello',
    another: '1',
  });
});
test('remote values replace what stands at their path, and serve the next start offline', async () => {
  await load();
  const merged = {
    features: {...clientConfig.features, 'cmp-enabled': false},
    dailyDropEnabled: true,
    links: {terms: '/new'},
    notifications: clientConfig.notifications,
    developerModeEnabled: false,
  };
  expect(config()).toMatchObject(merged);
  // `toMatchObject` would let further links pass. A value set at `links` replaces the whole
  // record, so the privacy policy is gone.
  expect(config().links).toEqual({terms: '/new'});
  expect(config()).not.toHaveProperty('another');
  expect(clientConfig.dailyDropEnabled).toBe(false);
  expect(remote.fetchAndActivate).toHaveBeenCalledTimes(1);

  context.config.store.recycle();
  // A rejected fetch leads straight to the cache, hence the early end.
  remote.fetchAndActivate.mockRejectedValue(new Error('No network'));
  expect(await load()).toBe(true);
  expect(config()).toMatchObject(merged);
});

test('a fetch that does not answer is waited for four seconds', async () => {
  remote.fetchAndActivate.mockReturnValue(new Promise(() => {}));
  expect(await load()).toBe(false);
  expect(config()).toMatchObject({dailyDropEnabled: false, host: clientConfig.host});
});

test('a parameter that is gone leaves nothing behind', async () => {
  await load();
  // What is left does not parse, so no value is cached and the old entries go; only the list of
  // names stays.
  remote.getAll.mockResolvedValue({vazevidi__notifications: 'hello'});
  await load();
  expect(config().dailyDropEnabled).toBe(false);
  expect(await AsyncStorage.getAllKeys()).toEqual(['firebase-cache.keys']);
});

test('developer mode sends requests and links elsewhere', async () => {
  await AsyncStorage.multiSet([
    ['application.developer-mode', 'true'],
    ['config.host', 'https://api.test:81/v2'],
    ['config.endpoints.web_host', 'https://site.test'],
  ]);
  await load();
  // The path `/v2` is cut off for requests, while `host` in the configuration keeps it.
  expect(api.server).toBe('https://api.test:81');
  expect(config()).toMatchObject({
    developerModeEnabled: true,
    host: 'https://api.test:81/v2',
    endpoints: {...clientConfig.endpoints, 'web-host': 'https://site.test'},
  });
});

test('without a readable store the application starts as it was built', async () => {
  // The fetch itself succeeds here, but reading the cached names fails, then the cache too, which
  // leaves an empty map.
  for (const method of ['getItem', 'multiGet', 'multiSet'] as const) {
    jest.spyOn(AsyncStorage, method).mockRejectedValue(new Error('Disk'));
  }
  await load();
  expect(config()).toMatchObject({dailyDropEnabled: false, host: clientConfig.host});
});
