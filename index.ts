import './src/core/start/setUp';
import {createApplicationRoot} from './src/core/start/ApplicationRoot';
import {registerRoot} from './src/core/start/registerRoot';
import {startUp} from './src/core/start/startUp';

const {whenStoresMayBeMade} = startUp();

const Application = createApplicationRoot(whenStoresMayBeMade);

// Only a build with ORVEL_SHOWCASE=1 has these pages; see metro.config.js.
if (/[?&]showcase\b/.test(globalThis.location?.search)) {
  Promise.all([import('./src/developer/showcase'), whenStoresMayBeMade]).then(([{Showcase}]) =>
    registerRoot(Showcase ?? Application),
  );
} else {
  registerRoot(Application);
}
