import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  BehaviorSubject,
  distinctUntilChanged,
  filter,
  pairwise,
  type Subscription,
  startWith,
} from 'rxjs';
import {api} from '@/api';
import {remoteConfiguration} from '@/platform/remoteConfiguration';
import {ConfigSharing} from '@/services/configSharing/ConfigSharing';
import {context} from '@/stores/context';
import {applicationState$} from '../applicationState';
import {logFailure} from '../guard';
import {singleton} from '../singleton';
import {safeSubscribe} from '../streams';
import {timeInterval} from '../timeInterval';
import {within} from '../within';
import {clientConfig} from './clientConfig';
import {HOST_URI_STORAGE_KEY, WEB_HOST_URI_STORAGE_KEY} from './developerKeys';
import {
  loadCachedValues,
  loadFetchedValues,
  mergeConfigWithFirebaseValues,
  type RemoteValues,
} from './remoteValues';

/** The first screen waits for the first load, so that one soon takes what it has. */
const FIRST_FETCH_LIMIT = 4000;
const FETCH_LIMIT = timeInterval.minute;

const DEVELOPER_MODE = 'application.developer-mode';

/** What developer mode has stored; without a readable store there is nothing. */
const readDeveloperSettings = async () => {
  const keys = [DEVELOPER_MODE, HOST_URI_STORAGE_KEY, WEB_HOST_URI_STORAGE_KEY];
  const stored = await AsyncStorage.multiGet(keys).catch(() => []);
  const {
    [DEVELOPER_MODE]: mode,
    [HOST_URI_STORAGE_KEY]: host,
    [WEB_HOST_URI_STORAGE_KEY]: webHost,
  } = Object.fromEntries(stored);
  const isOn = mode === 'true';
  return {isOn, host: isOn ? host : null, webHost: isOn ? webHost : null};
};

/** Puts the configuration together and hands it to the model. */
const initializeConfig = async (values: RemoteValues) => {
  const developer = await readDeveloperSettings();
  const config = {...clientConfig, developerModeEnabled: developer.isOn};
  if (developer.host) {
    api.setBaseHost(developer.host.replace(/^\w+:(?=\/\/)/, '').replace(/^(\/\/[^/]*).*$/, '$1'));
    config.host = developer.host;
  }
  if (developer.webHost) {
    config.endpoints = {...clientConfig.endpoints, 'web-host': developer.webHost};
  }
  const isProduction = api.server === clientConfig.host;
  ConfigSharing.setMap({
    host: config.host,
    marketingHost: isProduction ? clientConfig.retentionHost : clientConfig.retentionHostStage,
  });
  context.config.actions.set(mergeConfigWithFirebaseValues(config, values));
};

/** Loads the remote configuration at start and whenever the application comes back. */
export class ConfigLoader {
  static readonly shared = singleton(() => new ConfigLoader());

  private readonly hasLoaded = new BehaviorSubject(false);
  /** True from the end of the first load on, whatever that brought. */
  readonly status = this.hasLoaded.pipe(distinctUntilChanged());

  private isLoading = false;

  constructor() {
    readDeveloperSettings()
      .then(({isOn}) => remoteConfiguration.setMinimumFetchInterval(isOn ? 0 : timeInterval.hour))
      .catch(logFailure('Setting how often the configuration is fetched'));
  }

  /** May be called more than once: whoever comes while a load is under way joins it. */
  start(subscription: Subscription) {
    const returns$ = applicationState$.pipe(
      pairwise(),
      filter(([before, now]) => before !== 'active' && now === 'active'),
    );
    subscription.add(safeSubscribe(returns$.pipe(startWith(null)), () => this.reload()));
  }

  private reload() {
    if (!this.isLoading) {
      this.isLoading = true;
      this.load().finally(() => {
        this.isLoading = false;
      });
    }
  }

  private async load() {
    const limit = this.hasLoaded.value ? FETCH_LIMIT : FIRST_FETCH_LIMIT;
    const values = await within(limit, remoteConfiguration.fetchAndActivate())
      .then(loadFetchedValues)
      .catch(loadCachedValues)
      .catch((): RemoteValues => new Map());
    await initializeConfig(values);
    this.hasLoaded.next(true);
  }
}
