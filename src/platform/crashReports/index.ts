import {buildSettings} from '@/core/config/buildSettings';
import {logFailure} from '@/core/guard';
import {hasService} from '../hasService';
import type {CrashReports} from './types';

type Library = typeof import('@react-native-firebase/crashlytics');

const callFirebase = async (work: (library: Library) => unknown) => {
  try {
    if (hasService.firebase) {
      await work(await import('@react-native-firebase/crashlytics'));
    }
  } catch {
    // A report that fails must not make matters worse.
  }
};

export const crashReports: CrashReports = {
  start(options) {
    if (buildSettings.sentryDsn) {
      import('@sentry/react-native')
        .then(({init}) => init({dsn: buildSettings.sentryDsn, ...options}))
        .catch(logFailure('Starting the crash reports'));
    }
  },
  setUserId(id) {
    callFirebase(({getCrashlytics, setUserId}) => setUserId(getCrashlytics(), id));
  },
  recordError(error) {
    callFirebase(({getCrashlytics, recordError}) => recordError(getCrashlytics(), error));
  },
};
