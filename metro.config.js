const {getDefaultConfig} = require('expo/metro-config');
const {withSharedPartLater} = require('./scripts/lib/sharedPartLater');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');
// The stand-in server, the tests and built files are not part of the application.
config.resolver.blockList = [new RegExp(`^${__dirname}/(server|e2e|dist|android|ios)/`)];

if (!process.env.ORVEL_SHOWCASE) {
  // Pages for developers, with every component in all its forms: not for members.
  config.resolver.resolveRequest = (context, name, platform) =>
    name.endsWith('/developer/showcase')
      ? {type: 'empty'}
      : context.resolveRequest(context, name, platform);
}

module.exports = withSharedPartLater(config);
