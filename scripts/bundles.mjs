import {expo} from './lib/expo.mjs';
import {buildSite, fail, install, run} from './lib/prepare.mjs';
import {dummyKeys, onlyWith} from './phones/generate.mjs';

// What can be checked of the phone versions without their SDKs: the generated projects and the
// script bundles. `npm run bundles projects` leaves out the bundles, which take minutes.
install();
if (!run(process.execPath, ['--test-reporter=spec', 'scripts/phones/projects.check.mjs'])) {
  fail('The phone projects are not as they should be.');
}
if (process.argv[2] !== 'projects') {
  await buildSite();
  // With keys, so that the code of every service is in them.
  Object.assign(process.env, onlyWith(dummyKeys));
  for (const platform of ['android', 'ios']) {
    if (!expo('export', '--platform', platform, '--output-dir', `dist/${platform}`)) {
      fail(`The bundle for ${platform} could not be built.`);
    }
  }
}
