import './src/core/start/setUp';
import {createApplicationRoot} from './src/core/start/ApplicationRoot';
import {registerRoot} from './src/core/start/registerRoot';
import {startUp} from './src/core/start/startUp';

const {whenStoresMayBeMade} = startUp();

registerRoot(createApplicationRoot(whenStoresMayBeMade));
