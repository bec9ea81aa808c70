import {noteCall} from '../browserCalls';
import type {FirebaseAnalytics} from './types';

const note = (call: string, ...details: unknown[]) =>
  noteCall('firebaseAnalytics', call, ...details);

export const firebaseAnalytics: FirebaseAnalytics = {
  setAnalyticsCollectionEnabled: async isEnabled =>
    note('setAnalyticsCollectionEnabled', isEnabled),
  setConsent: consent => note('setConsent', consent),
  logEvent: (name, parameters) => note('logEvent', name, parameters),
  logScreenView: name => note('logScreenView', name),
  setUserId: id => note('setUserId', id),
  setUserProperty: (name, value) => note('setUserProperty', name, value),
};
