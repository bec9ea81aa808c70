import {spawnSync} from 'node:child_process';

/**
 * Without these the bundle carries every library whole, four times the size, and each access to
 * an import costs a call.
 */
const environment = {
  EXPO_NO_TELEMETRY: '1',
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
  EXPO_UNSTABLE_TREE_SHAKING: '1',
  EXPO_UNSTABLE_LIVE_BINDINGS: '0',
};

export const expo = (...args) => {
  const {status} = spawnSync('npx', ['expo', ...args], {
    stdio: ['ignore', 'inherit', 'inherit'],
    env: {...environment, ...process.env},
  });
  return status === 0;
};
