const {createHash} = require('node:crypto');
const {readFileSync} = require('node:fs');
const {parseEnv} = require('node:util');
const {getDefaultConfig} = require('expo/metro-config');
const {withSharedPartsLater} = require('./scripts/lib/withSharedPartsLater');
const {requireApiHost} = require('./plugins/phoneSettings');

// A password has no place in the source, so its default stands with the other settings.
const example = parseEnv(readFileSync(`${__dirname}/.env.example`, 'utf8'));
process.env.EXPO_PUBLIC_TEST_MEMBER_PASSWORD ??= example.EXPO_PUBLIC_TEST_MEMBER_PASSWORD;

const config = getDefaultConfig(__dirname);

// The settings are written into the scripts, and build servers keep the bundler's cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha1').update(JSON.stringify(settings.sort())).digest('hex');

config.resolver.assetExts.push('woff2');
// The stand-in server, the tests and built files are not part of the application.
config.resolver.blockList = [new RegExp(`^${__dirname}/(server|e2e|dist|android|ios)/`)];

// Pages for developers, with every component in all its forms: not for members.
const isShowcase = name => !process.env.ORVEL_SHOWCASE && name.endsWith('/developer/showcase');

// Nobody needs these names in a browser, and each brings much into the script that it loads before
// the first screen: every component of react-native, the long lists, and a second way to make requests.
const UNNEEDED_IN_BROWSER = [
  {name: /\/InteractionManager(\.js)?$/, origin: '@react-navigation/stack'},
  {name: /\/Animated(Flat|Section)List$/, origin: 'react-native-web'},
  {name: /^\.\/fetch\.js$/, origin: 'axios/lib/adapters'},
];
const isUnneededInBrowser = (name, origin, platform) =>
  platform === 'web' &&
  UNNEEDED_IN_BROWSER.some(
    unneeded => unneeded.name.test(name) && origin.includes(unneeded.origin),
  );

// Modules of libraries that we mend for the browser; each of ours says why.
const REPLACED_IN_BROWSER = [
  {name: '/measureLayout', origin: '@shopify/flash-list', by: 'list/measureLayout.web.ts'},
  {name: './hooks', origin: 'expo-image/src/web', by: 'photos/imageHooks.web.ts'},
];
const moduleFor = (name, origin, platform) => {
  const replaced =
    platform === 'web' &&
    REPLACED_IN_BROWSER.find(one => name.endsWith(one.name) && origin.includes(one.origin));
  return replaced ? `${__dirname}/src/components/${replaced.by}` : name;
};

config.resolver.resolveRequest = (context, name, platform) => {
  if ((platform === 'android' || platform === 'ios') && !context.dev) {
    requireApiHost();
  }
  const origin = context.originModulePath;
  return isShowcase(name) || isUnneededInBrowser(name, origin, platform)
    ? {type: 'empty'}
    : context.resolveRequest(context, moduleFor(name, origin, platform), platform);
};

module.exports = withSharedPartsLater(config);
