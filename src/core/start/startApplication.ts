import {first, Subscription} from 'rxjs';
import {preloadModules} from '@/navigation/links/DeepLinkManager';
import {handleScriptErrors} from '@/platform/scriptErrors';
import {LocationCheckerService} from '@/services/locationChecker/LocationCheckerService';
import {PushNotificationInitializer} from '@/services/push/PushNotificationInitializer';
import {AuthHeadlessService} from '@/services/session/AuthHeadlessService';
import {SessionService} from '@/services/session/SessionService';
import {sessionEnd} from '@/services/session/sessionEnd';
import {prepareContext} from '@/stores/rootContext';
import {ApplicationBootstrap} from '../bootstrap/ApplicationBootstrap';
import {ConfigLoader} from '../config/ConfigLoader';
import {exceptionsHandler} from '../crashes/exceptionsHandler';
import {SentryLogger} from '../crashes/SentryLogger';
import {Logger} from '../logging';
import {singleton} from '../singleton';
import {safeSubscribe} from '../streams';
import {restartOnChange} from './restartOnChange';

/** Signing in with the stored token waits for the first load: it may name another server. */
const loadConfig = () => {
  const loader = ConfigLoader.shared();
  // For as long as the application runs.
  loader.start(new Subscription());
  loader.status.pipe(first(Boolean)).subscribe(() => AuthHeadlessService.shared().start());
};

/** Runs the bootstrap and tells whether it is done; gives a function that stops all it started. */
const bootstrap = (onChange: (isBootstrapped: boolean) => void) => {
  const subscription = new Subscription();
  subscription.add(safeSubscribe(ApplicationBootstrap.shared().bootstrapped, onChange));
  ApplicationBootstrap.shared().start(subscription);
  return () => subscription.unsubscribe();
};

export type Application = {bootstrap: typeof bootstrap};

/**
 * Everything that happens before the bootstrap, in this order and once. It runs when the first
 * picture is drawn, so the stored values are there: stores read them while they are made.
 */
export const startApplication = singleton((isCampusStudent: boolean): Application => {
  handleScriptErrors(exceptionsHandler);
  LocationCheckerService.shared().beginWith(isCampusStudent);
  preloadModules();
  prepareContext();
  restartOnChange();
  SentryLogger.shared().start();
  // Reads the device's id, which logs and analytics wait for.
  SessionService.shared().endWith(sessionEnd);
  Logger.shared().start();
  PushNotificationInitializer.shared().start();
  loadConfig();
  return {bootstrap};
});
