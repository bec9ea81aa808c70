import {spawn} from 'node:child_process';
import {once} from 'node:events';
import {createServer} from 'node:net';
import {createDoor} from './lib/createDoor.mjs';
import {fail, install} from './lib/prepare.mjs';

// The browser version with fast refresh, and the stand-in server at the same address.
const port = Number(process.env.PORT || 8787);
const host = process.env.HOST || '127.0.0.1';

const freePort = async () => {
  const probe = createServer().listen(0);
  await once(probe, 'listening');
  const {port} = probe.address();
  await once(probe.close(), 'close');
  return port;
};

const keepRunning = (name, args, env) => {
  const child = spawn(process.execPath, args, {
    stdio: ['ignore', 'pipe', 'inherit'],
    env: {...process.env, ...env},
  });
  child.on('exit', () => fail(`${name} has ended.`));
  process.on('exit', () => child.kill());
  return child;
};

install();
const ports = {bundler: await freePort(), standIn: await freePort()};
await once(createDoor(ports).listen(port, host), 'listening').catch(() =>
  fail(
    `Port ${port} is in use. Stop what runs there, or choose another: PORT=${port + 1} npm run dev`,
  ),
);
for (const signal of ['SIGINT', 'SIGTERM']) {
  process.on(signal, () => process.exit(0));
}

// Both would name their own addresses, which are not the one to open.
keepRunning('The stand-in server', ['--import', 'tsx', 'server/main.ts'], {
  HOST: '127.0.0.1',
  PORT: ports.standIn,
}).stdout.resume();
keepRunning('The bundler', ['node_modules/expo/bin/cli', 'start', '--port', ports.bundler], {
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
  // Where it takes itself for a build machine it does not watch the files.
  CI: '0',
}).stdout.on('data', text => {
  process.stdout.write(
    String(text).replace(
      /Waiting on .*/,
      `Orvel is at http://${host === '0.0.0.0' ? 'localhost' : host}:${port}`,
    ),
  );
});
