import {type NativeModule, requireOptionalNativeModule} from 'expo-modules-core';
import {logFailure} from '@/core/guard';
import type {Consent, ConsentAccount, ConsentListeners} from './types';

/** What a build with a consent service brings along under the name "OrvelConsent". */
declare class NativeConsent extends NativeModule<ConsentListeners> {
  createInstance(account: ConsentAccount): Promise<void>;
  hasConsent(): Promise<boolean>;
  openConsentLayer(): Promise<void>;
}

const service = requireOptionalNativeModule<NativeConsent>('OrvelConsent');

/** Callers take it for a failed service: consent then counts as not given. */
const missing = () => Promise.reject(new Error('This build has no consent service'));

const EVENTS = [
  'onOpen',
  'onClose',
  'onButtonClicked',
  'onError',
  'onNotOpened',
  'onGoogleConsentUpdated',
] as const;

export const consent: Consent = {
  createInstance: account => service?.createInstance(account) ?? missing(),
  hasConsent: () => service?.hasConsent() ?? missing(),
  addEventListeners(listeners) {
    const added = EVENTS.map(name => service?.addListener(name, listeners[name]));
    return () => added.forEach(listener => listener?.remove());
  },
  openConsentLayer() {
    service?.openConsentLayer().catch(logFailure('Opening the consent layer'));
  },
};
