const {withPlugins} = require('expo/config-plugins');

/**
 * The library's plugin changes both projects and throws where one has no Firebase file, so its
 * changes are kept only for the platforms that have one.
 */
module.exports = config => {
  const untouched = ['android', 'ios']
    .filter(platform => !config[platform]?.googleServicesFile)
    .map(platform => [platform, {...config.mods?.[platform]}]);
  const changed = withPlugins(config, [
    // Without its Gradle plugin Crashlytics ends the application at launch. Listed first, it is
    // applied last: it has to follow the plugin of the Google services.
    '@react-native-firebase/crashlytics',
    // Its Swift packages cannot be linked statically; its pods can.
    ['@react-native-firebase/app', {ios: {disableSPM: true}}],
  ]);
  return {...changed, mods: {...changed.mods, ...Object.fromEntries(untouched)}};
};
