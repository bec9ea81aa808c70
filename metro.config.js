const {getDefaultConfig} = require('expo/metro-config');
const {withSharedPartLater} = require('./scripts/lib/sharedPartLater');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');
// The stand-in server, the tests and built files are not part of the application.
config.resolver.blockList = [new RegExp(`^${__dirname}/(server|e2e|dist|android|ios)/`)];

module.exports = withSharedPartLater(config);
