const {getDefaultConfig} = require('expo/metro-config');
const {withSharedPartLater} = require('./scripts/lib/sharedPartLater');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');
// The stand-in server, the tests and built files are not part of the application.
config.resolver.blockList = [new RegExp(`^${__dirname}/(server|e2e|dist|android|ios)/`)];

// Pages for developers, with every component in all its forms: not for members.
const isShowcase = name => !process.env.ORVEL_SHOWCASE && name.endsWith('/developer/showcase');

// The stack navigator can do without it. For this one name it would put every component of
// react-native into the script that the browser loads before the first screen.
const isUnneededInBrowser = (name, origin, platform) =>
  platform === 'web' &&
  /\/InteractionManager(\.js)?$/.test(name) &&
  origin.includes('@react-navigation/stack');

config.resolver.resolveRequest = (context, name, platform) =>
  isShowcase(name) || isUnneededInBrowser(name, context.originModulePath, platform)
    ? {type: 'empty'}
    : context.resolveRequest(context, name, platform);

module.exports = withSharedPartLater(config);
