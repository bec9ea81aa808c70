/*
 * Keeps a consent decision in `localStorage` and reports what happens on the sheet to all added
 * listeners. `createInstance` has to come first, as `hasConsent` fails without an app name.
 */
import {noteCall} from '../browserCalls';
import type {Consent, ConsentListeners} from './types';

const DECISION = 'consent.decision';

const listeners = new Set<ConsentListeners>();
let appName: string | undefined;

const tell = <Name extends keyof ConsentListeners>(
  name: Name,
  ...details: Parameters<ConsentListeners[Name]>
) => {
  // Goes through a copy, so a listener that adds or removes listeners does not change who hears
  // this call.
  for (const listener of [...listeners]) {
    (listener[name] as (...values: unknown[]) => void)(...details);
  }
};

/** Plays the service with a sheet on the page; the decision stays in the browser's storage. */
export const consent: Consent = {
  async createInstance(account) {
    appName = account.appName;
    noteCall('consent', 'createInstance', account);
  },
  async hasConsent() {
    if (!appName) {
      throw new Error('No instance was created');
    }
    // A rejection is stored too and counts as decided.
    return localStorage.getItem(DECISION) !== null;
  },
  addEventListeners(added) {
    listeners.add(added);
    return () => listeners.delete(added);
  },
  async openConsentLayer() {
    const {showConsentSheet} = await import('./showConsentSheet.web');
    const isShown = showConsentSheet(appName ?? '', decision => {
      if (decision) {
        const {button, ...statuses} = decision;
        localStorage.setItem(DECISION, JSON.stringify(decision));
        // Listeners hear the statuses first, then the button, then the closing. A sheet closed
        // without a decision stores nothing and tells only `onClose`.
        tell('onGoogleConsentUpdated', statuses);
        tell('onButtonClicked', button);
      }
      tell('onClose');
    });
    if (isShown) {
      tell('onOpen');
    }
  },
};
