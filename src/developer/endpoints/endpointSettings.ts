import AsyncStorage from '@react-native-async-storage/async-storage';
import {lastValueFrom} from 'rxjs';
import {api} from '@/api';
import {clientConfig} from '@/core/config';
import {HOST_URI_STORAGE_KEY, WEB_HOST_URI_STORAGE_KEY} from '@/core/config/developerKeys';
import {
  DeviceSettingsKeys,
  initialPersistence,
  type KeyIn,
  Persistence,
  PersistenceScopes,
} from '@/core/persistence';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {demoUserStorage} from '@/services/demoUser/demoUserStorage';
import {context} from '@/stores/context';

export type EndpointSettings = {
  api: string;
  webHost: string;
  emailValidationEnabled: boolean;
  waitingListEnabled: boolean;
  preventScreenShotEnabled: boolean;
};

const {EmailValidationEnabled, WaitingListEnabled, PreventScreenShotEnabled} = DeviceSettingsKeys;

export const defaultSettings: EndpointSettings = {
  api: clientConfig.host,
  webHost: clientConfig.endpoints['web-host'],
  emailValidationEnabled: true,
  waitingListEnabled: true,
  preventScreenShotEnabled: true,
};

const stored = <Key extends KeyIn<'device-settings'>>(key: Key) =>
  initialPersistence.read(PersistenceScopes.DeviceSettings, key);

export const currentSettings = (): EndpointSettings => {
  const {host = '', endpoints, features} = context.config.store.getState();
  return {
    api: host,
    webHost: endpoints?.['web-host'] ?? '',
    emailValidationEnabled: stored(EmailValidationEnabled) ?? true,
    waitingListEnabled: stored(WaitingListEnabled) ?? true,
    preventScreenShotEnabled:
      stored(PreventScreenShotEnabled) ?? Boolean(features?.preventScreenShotEnabled ?? true),
  };
};

/** Fails before it changes anything when the API's address has no scheme or no host. */
export const saveSettings = async (settings: EndpointSettings) => {
  const host = /^https?:(\/\/[^/\s]+)/.exec(settings.api)?.[1];
  if (!host) {
    throw new Error('The address of the API names no host');
  }
  // While requests still go to the old server: the new one must see none of its tokens.
  await lastValueFrom(CredentialsStorage.shared().clearToken());
  await demoUserStorage.remove();
  context.identity.actions.signOut();

  api.setBaseHost(host);
  await AsyncStorage.setItem(HOST_URI_STORAGE_KEY, settings.api);
  context.config.actions.setHost(settings.api);
  await AsyncStorage.setItem(WEB_HOST_URI_STORAGE_KEY, settings.webHost);
  context.config.actions.setEndpoint('web-host', settings.webHost);

  const device = Persistence.shared(PersistenceScopes.DeviceSettings);
  await device.storeAsync(EmailValidationEnabled, settings.emailValidationEnabled);
  await device.storeAsync(WaitingListEnabled, settings.waitingListEnabled);
  await device.storeAsync(PreventScreenShotEnabled, settings.preventScreenShotEnabled);
};
