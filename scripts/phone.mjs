import {spawn} from 'node:child_process';
import {install} from './lib/prepare.mjs';
import {keepProjectFresh, readAppConfig} from './phones/project.mjs';
import {startStandIn} from './phones/standIn.mjs';

// `npm run android` and `npm run ios`. Further arguments go to `expo run:<platform>`.
const [platform, ...options] = process.argv.slice(2);
const isRelease = options.some(option => /^(--\w+=)?\w*release$/i.test(option));
process.env.NODE_ENV ??= isRelease ? 'production' : 'development';
process.env.EXPO_NO_TELEMETRY ??= '1';

install();
const config = readAppConfig();
if (!config.extra.hasApiHost) {
  if (isRelease) {
    // The bundler would say the same, but only after minutes of compiling.
    console.error('A release build needs its server: set EXPO_PUBLIC_API_HOST. See .env.example.');
    process.exit(1);
  }
  process.env.EXPO_PUBLIC_STAND_IN_PORT = process.env.PORT || '8787';
}
keepProjectFresh(platform, config);
if (!config.extra.hasApiHost) {
  await startStandIn(platform, process.env.EXPO_PUBLIC_STAND_IN_PORT);
}

spawn('npx', ['expo', `run:${platform}`, ...options], {stdio: 'inherit'}).on('exit', code =>
  process.exit(code ?? 1),
);
