const {existsSync} = require('node:fs');

/** A setting that is wrong stops the build: a service that stays off in silence is found too late. */
const refuse = sentence => {
  throw new Error(`${sentence} See .env.example.`);
};

const text = name => process.env[name] || undefined;

const file = name => {
  const path = text(name);
  return path && !existsSync(path) ? refuse(`${name} names ${path}, which is not there.`) : path;
};

const facebook = () => {
  const appID = text('EXPO_PUBLIC_FACEBOOK_APP_ID');
  const clientToken = text('FACEBOOK_CLIENT_TOKEN');
  if (appID && !clientToken) {
    refuse('EXPO_PUBLIC_FACEBOOK_APP_ID needs FACEBOOK_CLIENT_TOKEN.');
  }
  return appID ? {appID, clientToken} : undefined;
};

/** Phones open an application only for secure addresses. A bare host counts as one. */
const linkHost = address => {
  const url = address && new URL(address.includes('://') ? address : `https://${address}`);
  return url && url.protocol === 'https:' ? url.hostname : undefined;
};

/** What the generated projects depend on. The script's side is src/platform/hasService.ts. */
const phoneSettings = () => {
  const apiHost = text('EXPO_PUBLIC_API_HOST');
  const sites = [text('EXPO_PUBLIC_WEB_HOST') ?? apiHost, text('EXPO_PUBLIC_APP_DOMAIN')];
  return {
    apiHost,
    applicationId: text('APPLICATION_ID') ?? 'test.orvel.app',
    appleTeamId: text('EXPO_PUBLIC_APPLE_TEAM_ID'),
    appGroup: text('EXPO_PUBLIC_IOS_APP_GROUP'),
    firebaseFile: {
      android: file('EXPO_PUBLIC_GOOGLE_SERVICES_JSON'),
      ios: file('EXPO_PUBLIC_GOOGLE_SERVICE_INFO_PLIST'),
    },
    googleClientId: {
      android: text('EXPO_PUBLIC_GOOGLE_CLIENT_ID'),
      ios: text('EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID'),
    },
    facebook: facebook(),
    hasAttribution: Boolean(text('EXPO_PUBLIC_APPSFLYER_DEV_KEY')),
    siteHosts: [...new Set(sites.map(linkHost))].filter(host => host !== undefined),
    attributionHost: linkHost(text('EXPO_PUBLIC_APP_HOST')),
  };
};

/** A development build finds the stand-in server; a release would wait at its logo for ever. */
const requireApiHost = () => {
  if (!text('EXPO_PUBLIC_API_HOST')) {
    refuse('A release build needs its server: set EXPO_PUBLIC_API_HOST.');
  }
};

module.exports = {phoneSettings, requireApiHost};
