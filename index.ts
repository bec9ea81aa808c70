/*
 * Starts one check and shares it with the push handling and the root component. The set-up import
 * stands first because modules run in import order.
 */
import './src/core/start/setUp';
import {createApplicationRoot} from './src/core/start/ApplicationRoot';
import {registerRoot} from './src/core/start/registerRoot';
import {startUp} from './src/core/start/startUp';
import {wakeForPushes} from './src/core/start/wakeForPushes';

const campusCheck = startUp();
wakeForPushes(campusCheck);

const Application = createApplicationRoot(campusCheck);

// Only a build with ORVEL_SHOWCASE=1 has these pages; see metro.config.js.
if (/[?&]showcase\b/.test(globalThis.location?.search)) {
  // Where the showcase is left out, its module is empty and Application is registered.
  Promise.all([import('./src/developer/showcase'), campusCheck.whenDone]).then(([{Showcase}]) =>
    registerRoot(Showcase ?? Application),
  );
} else {
  registerRoot(Application);
}
