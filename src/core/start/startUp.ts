import {connection} from '@/api/ApiConnection';
import {openedAddresses} from '@/navigation/links/openedAddresses';
import {appConfig, staticConfig} from '../config/clientConfig';
import {initializePersistence} from '../persistence/initialPersistence';
import {type Campus, checkCampusStatus} from './checkCampusStatus';

/** When the `outcome` is there before the first rendering, that one already holds the picture. */
export type CampusCheck = {whenDone: Promise<Campus>; outcome?: Campus};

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
  const check: CampusCheck = {whenDone: initializePersistence().then(checkCampusStatus)};
  check.whenDone.then(campus => {
    check.outcome = campus;
  });
  return check;
};
