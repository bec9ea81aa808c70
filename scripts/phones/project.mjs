import {execFileSync} from 'node:child_process';
import {createHash} from 'node:crypto';
import {existsSync, readdirSync, readFileSync, writeFileSync} from 'node:fs';
import {fail, run} from '../lib/prepare.mjs';

/** app.config.ts with the settings of the environment and of `.env`. */
export const readAppConfig = () => {
  try {
    const answer = execFileSync('npx', ['expo', 'config', '--type', 'public', '--json'], {
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    return JSON.parse(answer);
  } catch {
    return fail('The settings could not be read; the reason stands above.');
  }
};

/** Everything that a generated project is made from. */
const fingerprint = (platform, config) => {
  const files = [
    'package-lock.json',
    'firebase.json',
    config[platform].googleServicesFile,
    ...['plugins', 'assets/launcher'].flatMap(folder =>
      readdirSync(folder).map(name => `${folder}/${name}`),
    ),
  ];
  // CocoaPods lists the files of our own modules only when it installs; Gradle looks each time.
  const podFiles = readdirSync('modules', {recursive: true}).filter(path => /\/ios\//.test(path));
  const hash = createHash('sha1').update(JSON.stringify([config, platform === 'ios' && podFiles]));
  files.filter(Boolean).forEach(file => hash.update(readFileSync(file)));
  return hash.digest('hex');
};

/**
 * `expo run` generates a project only when its folder is missing, so that a key added later would
 * never reach it. Pods are left to `expo run`, which installs them when there are none.
 */
export const keepProjectFresh = (platform, config) => {
  const stamp = `${platform}/.generated-from`;
  const wanted = fingerprint(platform, config);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) {
    return;
  }
  const prebuild = ['expo', 'prebuild', '--clean', '--no-install', '--platform', platform];
  if (!run('npx', prebuild, {env: {...process.env, EXPO_NO_GIT_STATUS: '1'}})) {
    fail('The project could not be generated; the reason stands above.');
  }
  writeFileSync(stamp, wanted);
};
