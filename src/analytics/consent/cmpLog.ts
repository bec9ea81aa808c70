import {Logger} from '@/core/logging';

/** Problems of the consent service. */
export const cmpLog = (message: string, payload: object = {}) =>
  Logger.shared().info({
    service: 'consent-manager',
    message,
    payload: {...payload, timestamp: Date.now()},
  });
