import {connection} from '@/api/ApiConnection';
import {openedAddresses} from '@/navigation/links/openedAddresses';
import {appConfig, staticConfig} from '../config/clientConfig';
import {initializePersistence} from '../persistence/initialPersistence';
import {checkCampusStatus} from './checkCampusStatus';

/**
 * What the first picture needs: the server's address, the values that the device has stored, and
 * whether it is the campus picture. The rest of the start is in startApplication.ts.
 */
export const startUp = () => {
  const {productName, appVersion, currentDevice, httpEngine} = appConfig;
  const {host} = staticConfig.config;
  connection.init({productName, appVersion, currentDevice, httpEngine, host});
  // From now on no link that opens the application is lost.
  openedAddresses();
  return initializePersistence().then(checkCampusStatus);
};
