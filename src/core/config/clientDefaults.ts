import {isBrowser} from '@/platform/isBrowser';
import {ownOrigin} from '@/platform/ownOrigin';
import {buildSettings} from './buildSettings';
import {countryTaxes} from './countryTaxes';

/**
 * A setting that is absent is an empty string, not undefined, so the fallbacks below need `||`;
 * with `??` the empty text would stay.
 */
const {apiHost, webHost} = buildSettings;
const host = apiHost || ownOrigin;
/**
 * Goes into `web-host` and, already joined, into the `photo-guide` link. A web host chosen in
 * developer mode replaces the first alone.
 */
const site = webHost || host;

/**
 * Holds the place, and the string type, of a key that `appInfo` fills. `mergeTrees` passes over
 * undefined, so a fact that is missing there leaves this text standing; it is not empty, and a
 * check for truth does not notice it.
 */
const SUPPLIED = 'supplied by the installed application';
/**
 * Stays in `version` until a remote value such as `vazevidi__version__actual` arrives, so on a
 * first start without a network the version streams carry this sentence. Code that compares
 * versions has to cope with it.
 */
const REMOTE = 'will be injected by Firebase';

/** In the browser twins play the outside services; they need no account. */
const account = (key: string) => key || (isBrowser ? 'browser' : '');

/**
 * On a phone without the setting this is empty; in the browser it is `browser`, so the record
 * below exists there.
 */
const consentId = account(buildSettings.consentId);
/**
 * Null as a whole when there is no id, so that a reader of `cmp-options` has one value to test.
 */
const consent = consentId
  ? {id: consentId, domain: buildSettings.consentDomain, appName: 'Orvel'}
  : null;

/**
 * The configuration that the application is built with. A record whose keys all begin with "@" is a
 * conditional value: the resolver picks one by platform, member and language.
 */
export const clientDefaults = {
  appId: SUPPLIED,
  iosAppId: account(buildSettings.iosAppId),
  appVersion: SUPPLIED,
  appVersionCode: SUPPLIED,
  productName: SUPPLIED,
  currentDevice: SUPPLIED,
  version: {actual: REMOTE, critical: REMOTE},
  datadog: {
    clientToken: buildSettings.datadogClientToken,
    applicationId: buildSettings.datadogApplicationId,
  },
  features: {
    'logout-enabled': true,
    'purchases-auto-restoring-enabled': {'@default': false, '@platform(android)': true},
    'push-notifications-enabled': true,
    'facebook-auth-enabled': false,
    'facebook-signup-enabled': false,
    'chats-enabled': true,
    'google-auth-enabled': true,
    'apple-auth-enabled': {'@default': false, '@platform(ios)': true},
    'hidden-payment-methods': ['cards', 'paypal'],
    'forced-payment-method': null,
    'fingerprint-enabled': true,
    'display-available-trial-subscription-enabled': true,
    // Off: the server's copy answers whoever names a device id, so only the remote
    // configuration may turn it on.
    'external-token-storage-enabled': false,
    'user-tracking-request-enabled': true,
    preventScreenShotEnabled: true,
    preventScreenShotDisabledEmails: [] as string[],
    setMediaAsThumbnailEnabled: false,
    'cmp-enabled': true,
    aiUserHiddenEmails: [] as string[],
  },
  stickyMessagesTimeDiff: 20000,
  virtualRealm: {firstBannerDistanceKMs: 80, secondBannerDistanceKMs: 201},
  notifications: {'display-time': {default: 7000, 'fast-answer': 8000}},
  'push-notifications': {'image-modifiers': {} as Record<string, string>},
  logger: {'min-log-level': 1},
  facebook: {scopes: ['public_profile', 'email']},
  sharding: {prefixes: ['api', 'apu'], shard: 0},
  countryTaxes,
  endpoints: {'web-host': site, 'fallback-email-domain': 'orvel.test'},
  developerModeEnabled: false,
  'google-api-key': {'@default': buildSettings.googleApiKey},
  host,
  retentionHost: buildSettings.retentionHost || ownOrigin,
  retentionHostStage: buildSettings.retentionHostStage || ownOrigin,
  resourcesHost: buildSettings.resourcesHost || host,
  product: {'@default': 'orvel', '@platform(ios)': 'orvel'},
  appsFlyerDevKey: account(buildSettings.appsFlyerDevKey),
  links: {
    'privacy-policy': {'@default': '/policy'},
    terms: {'@default': '/terms'},
    prices: null,
    'photo-guide': `${site}/photo-guide`,
  },
  customerSupport: {email: buildSettings.supportEmail},
  vozizForReviewCount: 50,
  vozizForPremiumOneTime: 50,
  vozizForPremiumDaily: 50,
  aiUserResponseDelay: 1500,
  veyaId: {[host.replace(/^\w+:\/\//, '')]: buildSettings.veyaId} as Record<string, string>,
  'countries-eea': [
    ...['AT', 'BE', 'BG', 'HR', 'CY', 'CZ', 'DK', 'EE', 'FI', 'FR', 'DE', 'EL', 'HU', 'IE', 'IT'],
    ...['LV', 'LT', 'LU', 'MT', 'NL', 'PL', 'PT', 'RO', 'SK', 'SI', 'ES', 'SE', 'NO', 'IS', 'LI'],
    // Greece is 'EL' to the European Union, and 'GR' to whoever finds a country by network address.
    'GR',
  ],
  'cmp-options': {'@default': null, '@platform(android)': consent, '@platform(ios)': consent},
  googleGeoCodeApiResultTypes: 'locality|country',
  freePremiumCampaign: 'Local_Events',
  mediaGalleryLoopEnabled: {'@platform(android)': true, '@platform(ios)': true},
  signInWithGoogleOptions: {
    popUpMode: true,
    filterByAuthorizedAccounts: false,
    newFlowEnabled: true,
  },
  campusesCoordinates: {vad: {latitude: 34.0221813, longitude: -118.2859154}},
  campusFreePremiumEndDate: 'February 20th',
  campusMaxDistanceFromCenter: 1609,
  giphyApiKey: buildSettings.giphyApiKey,
  inviteStudentLinkParams: {
    af_og_title: 'Orvel: meet cool ppl and win $500 daily!',
    af_og_description:
      'hey, check out Orvel – super easy way to meet cool ppl + u can win $500 daily 💸',
    af_og_image: `${buildSettings.resourcesHost || host}/logo.png`,
    af_android_store_csl: 'campus',
  },
  dailyDropEnabled: false,
  emailSignUpShowDailyDropText: false,
  emailSignUpShowWelcomeBonusText: false,
  inviteFriendsScreenEnabled: false,
  welcomeBonusPopupEnabled: true,
  emailSignUpStudentsSubtitle: 'Student? Get <b>free Premium membership</b>',
  emailSignUpSubtitle: '',
  spicyPhotosEnabledAndroid: true,
  spicyPhotosEnabledIOS: true,
  whiteListingEnabledAndroid: false,
  whiteListingEnabledIOS: false,
};
