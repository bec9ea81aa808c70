import {first, Subscription} from 'rxjs';
import {preloadModules} from '@/navigation/links/DeepLinkManager';
import {handleScriptErrors} from '@/platform/scriptErrors';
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
import {restartOnChange} from './restartOnChange';

/** Signing in with the stored token waits for the first load: it may name another server. */
const loadConfig = () => {
  const loader = ConfigLoader.shared();
  // For as long as the application runs.
  loader.start(new Subscription());
  loader.status.pipe(first(Boolean)).subscribe(() => AuthHeadlessService.shared().start());
};

/**
 * Everything that happens before the bootstrap, in this order and once. It runs when the first
 * picture is drawn, so the stored values are there: stores read them while they are made.
 */
export const startApplication = singleton(() => {
  handleScriptErrors(exceptionsHandler);
  preloadModules();
  prepareContext();
  restartOnChange();
  SentryLogger.shared().start();
  // Reads the device's id, which logs and analytics wait for.
  SessionService.shared().endWith(sessionEnd);
  Logger.shared().start();
  // PushNotificationInitializer: start
  loadConfig();
  return ApplicationBootstrap.shared();
});
