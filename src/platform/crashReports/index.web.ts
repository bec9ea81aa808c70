import {noteCall} from '../browserCalls';
import type {CrashReports} from './types';

export const crashReports: CrashReports = {
  start: options => noteCall('crash-reports', 'start', options),
  setUserId: id => noteCall('crash-reports', 'setUserId', id),
  recordError: ({message}) => noteCall('crash-reports', 'recordError', message),
};
