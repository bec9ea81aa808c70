/*
 * Reads the stored developer-mode flag and then starts the crash reports under the release, build
 * and environment that follow from it and from the client config. `start` returns before that is
 * done and gives its caller no promise; a failed read or start ends in the log.
 */
import {crashReports} from '@/platform/crashReports';
import {staticConfig} from '../config/clientConfig';
import {logFailure} from '../guard';
import {Persistence} from '../persistence';
import {singleton} from '../singleton';

const ignoreErrors = [
  'Payment is Cancelled',
  'undefined',
  'Cannot connect to iTunes Store',
  'You already own this item',
  'No purchases found',
  '[remoteConfig/unknown] Failed to get installations token',
  '[remoteConfig/unknown] The request timed out',
  '[remoteConfig/unknown] cancelled',
  '[remoteConfig/unknown] The operation couldn’t be completed',
  'The Internet connection appears to be offline',
  'Non-Error exception captured with keys: isTrusted',
];

/** Starts the crash reports; their environment holds until the next start. */
export class SentryLogger {
  static readonly shared = singleton(() => new SentryLogger());

  start() {
    Persistence.shared('application')
      .loadAsync('developer-mode')
      .then(isDeveloperMode => {
        const {appId, appVersion, appVersionCode} = staticConfig.config;
        // Only a stored value of exactly `true` gives 'qa'; a missing flag counts as production.
        crashReports.start({
          release: `${appId}@${appVersion}`,
          dist: appVersionCode,
          environment: isDeveloperMode === true ? 'qa' : 'production',
          ignoreErrors,
        });
      })
      .catch(logFailure('Starting the crash reports'));
  }
}
