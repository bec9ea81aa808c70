import './src/core/start/setUp';
import {createApplicationRoot} from './src/core/start/ApplicationRoot';
import {registerRoot} from './src/core/start/registerRoot';
import {startUp} from './src/core/start/startUp';

const {whenStoresMayBeMade} = startUp();

if (process.env.EXPO_PUBLIC_SHOWCASE && /[?&]showcase\b/.test(globalThis.location?.search)) {
  Promise.all([import('./src/developer/showcase'), whenStoresMayBeMade]).then(([{Showcase}]) =>
    registerRoot(Showcase),
  );
} else {
  registerRoot(createApplicationRoot(whenStoresMayBeMade));
}
