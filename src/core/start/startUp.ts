import {api} from '@/api';
import {prepareContext} from '@/stores/rootContext';
import {appConfig, staticConfig} from '../config';
import {initializePersistence} from '../persistence';

const initializeApi = () => {
  const {productName, appVersion, currentDevice, httpEngine} = appConfig;
  api.init({productName, appVersion, currentDevice, httpEngine, host: staticConfig.config.host});
};

/**
 * Everything that happens before the first screen, in this order. What needs the stored values
 * waits for `whenStoresMayBeMade`: stores read them while they are made.
 */
export const startUp = () => {
  initializeApi();
  prepareContext();
  return {whenStoresMayBeMade: initializePersistence()};
};
