import {execFile, spawn} from 'node:child_process';
import {once} from 'node:events';
import {join} from 'node:path';
import {promisify} from 'node:util';

const LOOK_FOR_DEVICES_EVERY = 2000;

const sdk = process.env.ANDROID_HOME || process.env.ANDROID_SDK_ROOT;
const adb = (...args) =>
  promisify(execFile)(sdk ? join(sdk, 'platform-tools', 'adb') : 'adb', args);

/** To an Android phone on a cable "localhost" is itself, until its port is led to this computer. */
const leadPortHere = async port => {
  const {stdout} = await adb('devices');
  for (const [, serial] of stdout.matchAll(/^(\S+)\s+device\s*$/gm)) {
    await adb('-s', serial, 'reverse', `tcp:${port}`, `tcp:${port}`);
  }
};

/** Runs the stand-in server, within reach of the platform's devices, for as long as this process. */
export const startStandIn = async (platform, port) => {
  // An iPhone comes through the network even when it is on a cable.
  const host = process.env.HOST || (platform === 'ios' ? '0.0.0.0' : '127.0.0.1');
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], {
    stdio: ['ignore', 'pipe', 'inherit'],
    env: {...process.env, HOST: host, PORT: port},
  });
  server.on('exit', () => process.exit(1));
  process.on('exit', () => server.kill());
  process.on('SIGTERM', () => process.exit(1));
  await once(server.stdout, 'data');
  console.log(`The stand-in server runs on port ${port}: sign in as anna@orvel.test, orvel-local.`);

  if (platform === 'android') {
    // Devices come and go, and the build says for itself when the SDK is missing.
    const lead = () => leadPortHere(port).catch(() => 'no device yet');
    lead();
    setInterval(lead, LOOK_FOR_DEVICES_EVERY);
  }
};
