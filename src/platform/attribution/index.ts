import {hasService} from '../hasService';
import type {Attribution, AttributionListeners, LinkReport} from './types';

/** How long the service waits for the answer to the iOS tracking question. */
const SECONDS_FOR_TRACKING_ANSWER = 300;

const NO_CONSENT = {
  isUserSubjectToGDPR: true,
  hasConsentForDataUsage: false,
  hasConsentForAdsPersonalization: false,
  hasConsentForAdStorage: false,
};

/** Loaded when there is an account to initialise it with. */
const load = async () => (await import('react-native-appsflyer')).default;

const ignore = () => {};

let listeners: AttributionListeners | undefined;

export const attribution: Attribution = {
  listen(given) {
    listeners = given;
  },
  async initialize({devKey, appId, linkDomain}) {
    const sdk = await load();
    sdk.enableTCFDataCollection(true);
    sdk.onDeepLink(report => listeners?.onLink(report as LinkReport));
    sdk.onInstallConversionData(report => listeners?.onLink(report as LinkReport));
    sdk.onInstallConversionFailure(error => listeners?.onFailure(error));
    // Whether the domain is accepted or not, the service can work.
    await new Promise(resolve => sdk.setOneLinkCustomDomains([linkDomain], resolve, resolve));
    await sdk.initSdk({
      devKey,
      appId,
      isDebug: false,
      timeToWaitForATTUserAuthorization: SECONDS_FOR_TRACKING_ANSWER,
      onDeepLinkListener: true,
      onInstallConversionDataListener: true,
      // Otherwise it would not wait for the member's consent.
      manualStart: true,
    });
  },
  start({isUndecided}) {
    load().then(sdk => {
      // It reads what a consent service has stored, and takes nothing stored for "need not be asked".
      if (isUndecided && !hasService.consent) {
        sdk.setConsentData(NO_CONSENT);
      }
      sdk.startSdk();
    }, ignore);
  },
  logEvent(name, values) {
    load()
      .then(sdk => sdk.logEvent(name, values))
      .catch(ignore);
  },
  setCustomerUserId(id) {
    load().then(sdk => sdk.setCustomerUserId(id), ignore);
  },
  async inviteLink({templateId, customerId, parameters, ...link}) {
    const sdk = await load();
    await new Promise(resolve => sdk.setAppInviteOneLinkID(templateId, resolve));
    return new Promise((resolve, reject) => {
      sdk.generateInviteLink(
        {...link, customerID: customerId, userParams: parameters},
        address => resolve(String(address)),
        reject,
      );
    });
  },
  async deviceId() {
    const sdk = await load();
    return new Promise((resolve, reject) => {
      sdk.getAppsFlyerUID((error, id) => (error ? reject(error) : resolve(id)));
    });
  },
};
