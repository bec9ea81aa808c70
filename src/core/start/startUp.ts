import {api} from '@/api';
import {UrlWatcher} from '@/navigation/links/UrlWatcher';
import {appConfig, staticConfig} from '../config';
import {initializePersistence} from '../persistence';
import {checkCampusStatus} from './checkCampusStatus';

/**
 * What the first picture needs: the server's address, the values that the device has stored, and
 * whether it is the campus picture. The rest of the start is in startApplication.ts.
 */
export const startUp = () => {
  const {productName, appVersion, currentDevice, httpEngine} = appConfig;
  api.init({productName, appVersion, currentDevice, httpEngine, host: staticConfig.config.host});
  // From now on no link that opens the application is lost.
  UrlWatcher.shared();
  const whenStoresMayBeMade = initializePersistence();
  return {whenStoresMayBeMade, campusCheck: whenStoresMayBeMade.then(checkCampusStatus)};
};
