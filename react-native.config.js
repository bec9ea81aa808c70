const {existsSync, readFileSync} = require('node:fs');
const {join} = require('node:path');

// Libraries of services that the build has no keys for; see plugins/withUnlinked.js.
const dependencies = {};
for (const platform of ['android', 'ios']) {
  const list = join(__dirname, platform, 'unlinked.json');
  for (const name of existsSync(list) ? JSON.parse(readFileSync(list, 'utf8')) : []) {
    dependencies[name] = {platforms: {...dependencies[name]?.platforms, [platform]: null}};
  }
}

module.exports = {dependencies};
