import {logService} from '@/platform/logService';
import type {LogLevel} from '@/platform/logService/types';
import type {ENV} from './levels';

export type LogEntry = {service: string; message: string; [field: string]: unknown};

/** Where log records go. */
export const Datadog = {
  startDatadog: (environment: ENV) => logService.start(environment),

  log(level: LogLevel, {message, ...fields}: LogEntry) {
    // Only what JSON can carry reaches the service; dates become texts.
    const attributes = JSON.parse(JSON.stringify({...fields, resource: fields.service}));
    logService.log(level, message, attributes);
  },

  setUserData: logService.setUser,
};
