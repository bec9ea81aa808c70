/**
 * Hosts, keys and ids that differ between builds. `.env.example` names each. An empty key leaves
 * its service off. The names stand here in full because the bundler puts their values in.
 */
export const buildSettings = {
  apiHost: process.env.EXPO_PUBLIC_API_HOST || '',
  /** Where a phone's development build looks for the stand-in server when it has no API host. */
  standInPort: process.env.EXPO_PUBLIC_STAND_IN_PORT || '8787',
  realtimeBase: process.env.EXPO_PUBLIC_REALTIME_BASE || '',
  webHost: process.env.EXPO_PUBLIC_WEB_HOST || '',
  resourcesHost: process.env.EXPO_PUBLIC_RESOURCES_HOST || '',
  retentionHost: process.env.EXPO_PUBLIC_RETENTION_HOST || '',
  retentionHostStage: process.env.EXPO_PUBLIC_RETENTION_HOST_STAGE || '',
  gifHost: process.env.EXPO_PUBLIC_GIF_HOST || '',
  geocodingHost: process.env.EXPO_PUBLIC_GEOCODING_HOST || '',
  appHost: process.env.EXPO_PUBLIC_APP_HOST || '',
  appDomain: process.env.EXPO_PUBLIC_APP_DOMAIN || '',
  inviteTemplateId: process.env.EXPO_PUBLIC_INVITE_TEMPLATE_ID || '',
  iosAppId: process.env.EXPO_PUBLIC_IOS_APP_ID || '',
  appleTeamId: process.env.EXPO_PUBLIC_APPLE_TEAM_ID || '',
  /** Shared by the parts of the iPhone application. */
  iosAppGroup: process.env.EXPO_PUBLIC_IOS_APP_GROUP || '',
  campusDomain: process.env.EXPO_PUBLIC_CAMPUS_DOMAIN || 'campus.test',
  /** The AI persona's member id on the API host. */
  veyaId: process.env.EXPO_PUBLIC_VEYA_ID || '2',
  supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@orvel.test',
  developerEmail: process.env.EXPO_PUBLIC_DEVELOPER_EMAIL || 'developer@orvel.test',
  /** Of the members that developer mode creates. Where it is not set, `.env.example` gives it. */
  testMemberPassword: process.env.EXPO_PUBLIC_TEST_MEMBER_PASSWORD || '',
  /** API addresses that developer mode offers, joined by commas. */
  developerHosts: process.env.EXPO_PUBLIC_DEVELOPER_HOSTS || '',
  hasFirebaseJson: Boolean(process.env.EXPO_PUBLIC_GOOGLE_SERVICES_JSON),
  hasFirebasePlist: Boolean(process.env.EXPO_PUBLIC_GOOGLE_SERVICE_INFO_PLIST),
  googleClientId: process.env.EXPO_PUBLIC_GOOGLE_CLIENT_ID || '',
  googleIosClientId: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || '',
  googleApiKey: process.env.EXPO_PUBLIC_GOOGLE_API_KEY || '',
  facebookAppId: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID || '',
  datadogClientToken: process.env.EXPO_PUBLIC_DATADOG_CLIENT_TOKEN || '',
  datadogApplicationId: process.env.EXPO_PUBLIC_DATADOG_APPLICATION_ID || '',
  sentryDsn: process.env.EXPO_PUBLIC_SENTRY_DSN || '',
  appsFlyerDevKey: process.env.EXPO_PUBLIC_APPSFLYER_DEV_KEY || '',
  giphyApiKey: process.env.EXPO_PUBLIC_GIPHY_API_KEY || '',
  consentId: process.env.EXPO_PUBLIC_CONSENT_ID || '',
  consentDomain: process.env.EXPO_PUBLIC_CONSENT_DOMAIN || '',
};
