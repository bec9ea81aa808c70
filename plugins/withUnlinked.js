const {writeFileSync} = require('node:fs');
const {join} = require('node:path');
const {withDangerousMod, withPodfile} = require('expo/config-plugins');

const noteUnlinked = (config, platform, packages) =>
  withDangerousMod(config, [
    platform,
    mod => {
      const path = join(mod.modRequest.platformProjectRoot, 'unlinked.json');
      writeFileSync(path, JSON.stringify(packages));
      return mod;
    },
  ]);

/** A package's Expo adapter is linked apart from it, and would start its SDK at every launch. */
const excludeAdapters = (config, packages) =>
  withPodfile(config, mod => {
    mod.modResults.contents = mod.modResults.contents.replace(
      /^( *use_expo_modules!).*$/m,
      `$1(exclude: ${JSON.stringify(packages)})`,
    );
    return mod;
  });

/**
 * Leaves packages out of a platform's build. The list lies in the generated project, where
 * react-native.config.js reads it: Xcode and Gradle then link what the project was generated for,
 * whatever settings they themselves were started with.
 */
module.exports = (config, {android, ios}) =>
  excludeAdapters(noteUnlinked(noteUnlinked(config, 'android', android), 'ios', ios), ios);
