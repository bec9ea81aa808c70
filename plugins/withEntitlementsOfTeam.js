const {withEntitlementsPlist} = require('expo/config-plugins');

/**
 * Libraries add their entitlements unasked, and with some of them even the simulator demands a
 * signing certificate. Must stand first among the plugins, whose changes run from last to first.
 */
module.exports = config =>
  config.ios?.appleTeamId
    ? config
    : withEntitlementsPlist(config, mod => ({...mod, modResults: {}}));
