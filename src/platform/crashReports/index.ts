import type {Breadcrumb, ErrorEvent} from '@sentry/react-native';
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

const isRequest = ({type, category = ''}: Breadcrumb) =>
  type === 'http' || ['xhr', 'fetch', 'http'].includes(category);

/** The addresses of requests tell who the member is and where: none of them leaves the phone. */
export const withoutRequests = {
  /** For the requests that the phone's own part of the library sees. */
  enableNetworkBreadcrumbs: false,
  beforeBreadcrumb: (breadcrumb: Breadcrumb) => (isRequest(breadcrumb) ? null : breadcrumb),
  /** That part adds its own at the end. */
  beforeSend: (event: ErrorEvent) => ({
    ...event,
    breadcrumbs: event.breadcrumbs?.filter(breadcrumb => !isRequest(breadcrumb)),
  }),
};

export const crashReports: CrashReports = {
  start(options) {
    if (buildSettings.sentryDsn) {
      import('@sentry/react-native')
        .then(({init}) => init({dsn: buildSettings.sentryDsn, ...options, ...withoutRequests}))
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
