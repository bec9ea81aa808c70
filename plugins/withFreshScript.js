const {withAppBuildGradle} = require('expo/config-plugins');

const RULE = `
// Gradle compares source files only, and the script also holds the build's settings.
tasks.configureEach { task ->
    if (task.name ==~ /createBundle.*JsAndAssets/) {
        task.outputs.upToDateWhen { false }
    }
}
`;

/** Each release gets a script of its own, as Xcode's do. */
module.exports = config =>
  withAppBuildGradle(config, mod => {
    if (!mod.modResults.contents.includes(RULE)) {
      mod.modResults.contents += RULE;
    }
    return mod;
  });
