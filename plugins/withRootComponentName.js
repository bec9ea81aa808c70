const {withAppDelegate, withMainActivity} = require('expo/config-plugins');

const SCENE_PROPERTY = '\n  let reactNativeFactoryModuleName = "Orvel"';

const nameForActivity = mod => {
  mod.modResults.contents = mod.modResults.contents.replace('"main"', '"Orvel"');
  return mod;
};

const nameForScene = mod => {
  const {contents} = mod.modResults;
  if (!contents.includes(SCENE_PROPERTY)) {
    mod.modResults.contents = contents.replace(/^class AppDelegate.*\{$/m, `$&${SCENE_PROPERTY}`);
  }
  return mod;
};

/** The phone projects mount the root component by its name, which is the application's own. */
module.exports = config => withAppDelegate(withMainActivity(config, nameForActivity), nameForScene);
