import {rmSync} from 'node:fs';
import {expo} from './lib/expo.mjs';
import {buildSite, fail, install} from './lib/prepare.mjs';

// What can be checked of the phone versions without their SDKs: the script bundles and the
// generated projects.
install();
await buildSite();
for (const platform of ['android', 'ios']) {
  if (!expo('export', '--platform', platform, '--output-dir', `dist/${platform}`)) {
    fail(`The bundle for ${platform} could not be built.`);
  }
}
const isGenerated = expo('prebuild', '--no-install', '--clean');
rmSync('android', {recursive: true, force: true});
rmSync('ios', {recursive: true, force: true});
if (!isGenerated) {
  fail('The phone projects could not be generated.');
}
