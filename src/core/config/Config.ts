/*
 * Offers configuration values as streams, so that a service need not know where each one stands in
 * the tree. `makeStreams` asks `ConfigResolver` for every path, and a stream gives undefined until
 * the first load has filled the tree. Records are compared by identity and rebuilt at each
 * resolving, so one such as `countryTaxes` may come again with equal content.
 */
import {map} from 'rxjs';
import {singleton} from '../singleton';
import {ConfigResolver} from './ConfigResolver';
import type {countryTaxes} from './countryTaxes';

/** Host name and port of an address; nothing when it is none. */
export const hostOf = (address: string | undefined) => {
  try {
    return address ? new URL(address).host : undefined;
  } catch {
    // `new URL` throws on text that is no absolute address. Let through, the error would end the
    // `apiHost` stream for its subscribers.
    return undefined;
  }
};

const makeStreams = () => {
  // `T` is only a cast: nothing checks at run time what a remote value really is.
  const at = <T>(...path: string[]) => ConfigResolver.shared().paramWithPath<T>(path);
  return {
    env: {apiHost: at<string>('host').pipe(map(hostOf))},
    purchasesAutoRestoringEnabled: at<boolean>('features', 'purchases-auto-restoring-enabled'),
    pushNotificationsEnabled: at<boolean>('features', 'push-notifications-enabled'),
    preferencesLimitations: at('age-range'),
    countryTaxes: at<typeof countryTaxes>('countryTaxes'),
    hiddenPaymentMethods: at<string[]>('features', 'hidden-payment-methods'),
    termsLink: at<string>('links', 'terms'),
    privacyPolicyLink: at<string>('links', 'privacy-policy'),
    product: at<string>('product'),
    productName: at<string>('productName'),
    currentDevice: at<string>('currentDevice'),
    minLogLevel: at<number>('logger', 'min-log-level'),
    forcedPaymentMethod: at<string | null>('features', 'forced-payment-method'),
    fingerprintEnabled: at<boolean>('features', 'fingerprint-enabled'),
    currentVersion: at<string>('appVersion'),
    actualVersion: at<string>('version', 'actual'),
    criticalVersion: at<string>('version', 'critical'),
    displayAvailableTrialSubscriptionEnabled: at<boolean>(
      'features',
      'display-available-trial-subscription-enabled',
    ),
    userTrackingRequestEnabled: at<boolean>('features', 'user-tracking-request-enabled'),
    fallbackEmailDomain: at<string>('endpoints', 'fallback-email-domain'),
  };
};

/** Streams of the configuration values that several services read. */
export const Config = {shared: singleton(makeStreams)};
