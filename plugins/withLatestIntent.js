const {withMainActivity} = require('expo/config-plugins');

const OVERRIDE = `
  override fun onNewIntent(intent: android.content.Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }
`;

/**
 * The attribution service reads a link from the activity's intent, which would otherwise stay the
 * one of the launch. Its own plugin leaves this to the application.
 */
module.exports = config =>
  withMainActivity(config, mod => {
    const {contents} = mod.modResults;
    if (!contents.includes(OVERRIDE)) {
      mod.modResults.contents = contents.replace(/^class MainActivity.*\{$/m, `$&${OVERRIDE}`);
    }
    return mod;
  });
