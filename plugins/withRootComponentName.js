const {withAppDelegate, withMainActivity} = require('expo/config-plugins');

// The phone projects mount the root component by its name, which is the application's own.
const rename = mod => {
  mod.modResults.contents = mod.modResults.contents.replace('"main"', '"Orvel"');
  return mod;
};

module.exports = config => withAppDelegate(withMainActivity(config, rename), rename);
