import {appInfo} from '@/platform/appInfo';
import {appTheme} from '../theme/appTheme';
import {buildSettings} from './buildSettings';
import {clientDefaults} from './clientDefaults';
import {mergeTrees} from './mergeTrees';

/** What the installed application supplies to the configuration. */
export const appConfig = {
  ...appInfo,
  google: {clientId: buildSettings.googleClientId || undefined, apiKey: buildSettings.googleApiKey},
};

export type ClientConfig = typeof clientDefaults & typeof appConfig;

export const clientConfig = mergeTrees(clientDefaults, appConfig) as ClientConfig;

/** For reading at start, before any configuration is loaded. */
export const staticConfig = Object.freeze({
  config: Object.freeze(clientConfig),
  theme: Object.freeze(appTheme),
});
