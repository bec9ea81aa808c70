/*
 * Wraps Firebase Remote Config and imports it only when a method needs it. In a build without
 * Firebase, `setMinimumFetchInterval` does nothing, while the other two methods reject through
 * `load`.
 */
import {hasService} from '../hasService';
import type {RemoteConfiguration} from './types';

const load = async () => {
  if (!hasService.firebase) {
    throw new Error('This build has no remote configuration');
  }
  return import('@react-native-firebase/remote-config');
};

export const remoteConfiguration: RemoteConfiguration = {
  async setMinimumFetchInterval(minimumFetchIntervalMillis) {
    if (!hasService.firebase) {
      return;
    }
    const {getRemoteConfig} = await load();
    const service = getRemoteConfig();
    // The spread keeps the other settings as they were.
    service.settings = {...service.settings, minimumFetchIntervalMillis};
  },
  async fetchAndActivate() {
    const {fetchAndActivate, getRemoteConfig} = await load();
    await fetchAndActivate(getRemoteConfig());
  },
  async getAll() {
    const {getAll, getRemoteConfig} = await load();
    const values = Object.entries(getAll(getRemoteConfig()));
    return Object.fromEntries(values.map(([name, value]) => [name, value.asString()]));
  },
};
