import {Redevu, RedevuEvents} from '@/analytics';
import {ConsentManager} from '@/analytics/consent/ConsentManager';
import type {WithConsent} from './authButton';

// What the two start screens have in common.

export const trackStartScreen = () =>
  Redevu.trackEventWithoutAuthLazy(RedevuEvents.LogginMainShowpage);

export const withConsent: WithConsent = handler => () =>
  ConsentManager.shared().showConsentLayer(handler);
