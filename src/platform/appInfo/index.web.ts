import type {AppInfo} from './types';

/** `?version=1.2.3` plays another version, to try the update screens. */
const version = new URLSearchParams(location.search).get('version');

export const appInfo: AppInfo = {
  productName: 'Orvel',
  appVersion: version ?? '1.0.0',
  appVersionCode: '1',
  appId: 'test.orvel.app',
  currentDevice: 'Browser',
  deviceName: 'Browser',
  systemVersion: '1',
  httpEngine: 'axios',
  isSimulator: false,
  fingerprint: 'browser',
};
