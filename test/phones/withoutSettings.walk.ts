import {loadScriptFrom} from './nativeEdge';
import {walk} from './walk';

// What `npm run android` and `npm run ios` start in a fresh clone.
walk({
  prepare: ({port}) => {
    loadScriptFrom('http://127.0.0.1:8081/index.bundle?dev=true');
    return {EXPO_PUBLIC_STAND_IN_PORT: String(port)};
  },
  providers: [],
});
