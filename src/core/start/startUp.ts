import {first, Subscription} from 'rxjs';
import {api} from '@/api';
import {preloadModules} from '@/navigation/links/DeepLinkManager';
import {handleScriptErrors} from '@/platform/scriptErrors';
import {AuthHeadlessService} from '@/services/session/AuthHeadlessService';
import {SessionService} from '@/services/session/SessionService';
import {sessionEnd} from '@/services/session/sessionEnd';
import {prepareContext} from '@/stores/rootContext';
import {appConfig, staticConfig} from '../config';
import {ConfigLoader} from '../config/ConfigLoader';
import {exceptionsHandler} from '../crashes/exceptionsHandler';
import {SentryLogger} from '../crashes/SentryLogger';
import {Logger} from '../logging';
import {initializePersistence} from '../persistence';
import {restartOnChange} from './restartOnChange';

const initializeApi = () => {
  const {productName, appVersion, currentDevice, httpEngine} = appConfig;
  api.init({productName, appVersion, currentDevice, httpEngine, host: staticConfig.config.host});
};

/** Signing in with the stored token waits for the first load: it may name another server. */
const loadConfig = () => {
  const loader = ConfigLoader.shared();
  // For as long as the application runs.
  loader.start(new Subscription());
  loader.status.pipe(first(Boolean)).subscribe(() => AuthHeadlessService.shared().start());
};

/**
 * Everything that happens before the first screen, in this order. What needs the stored values
 * waits for `whenStoresMayBeMade`: stores read them while they are made.
 */
export const startUp = () => {
  handleScriptErrors(exceptionsHandler);
  preloadModules();
  initializeApi();
  prepareContext();
  restartOnChange();
  SentryLogger.shared().start();
  // Reads the device's id, which logs and analytics wait for.
  SessionService.shared().endWith(sessionEnd);

  const whenStoresMayBeMade = initializePersistence().then(() => {
    Logger.shared().start();
    // PushNotificationInitializer: start
    loadConfig();
  });
  return {whenStoresMayBeMade};
};
