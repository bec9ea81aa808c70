/*
 * Generates the native projects with chosen settings and lists the libraries that would be linked
 * into them. Paths are relative, so the process has to start in the repository's root.
 */
import {execFileSync} from 'node:child_process';
import {readFileSync, rmSync} from 'node:fs';

export const read = path => readFileSync(path, 'utf8');

export const dummyKeys = JSON.parse(read('test/phones/dummyKeys.json'));

/**
 * `onlyWith` empties these, so a setting missing from `.env.example` would still come through from
 * the developer's shell.
 */
const SETTING_NAMES = read('.env.example').match(/^\w+(?==)/gm);

/** An environment with these settings and none of the developer's own. */
export const onlyWith = settings => ({
  ...process.env,
  ...Object.fromEntries(SETTING_NAMES.map(name => [name, ''])),
  ...settings,
  EXPO_NO_DOTENV: '1',
  EXPO_NO_GIT_STATUS: '1',
  EXPO_NO_TELEMETRY: '1',
});

/**
 * A command that fails throws, and its error output stands in the message, where the checks look
 * for a setting's name.
 */
export const npx = (args, settings = {}) =>
  execFileSync('npx', args, {env: onlyWith(settings), encoding: 'utf8', stdio: 'pipe'});

export const generate = settings => npx(['expo', 'prebuild', '--no-install', '--clean'], settings);

export const removeProjects = () =>
  ['android', 'ios'].forEach(folder => rmSync(folder, {recursive: true, force: true}));

const autolinking = (...args) => JSON.parse(npx(['expo-modules-autolinking', ...args, '--json']));

/** The packages that Gradle or CocoaPods would link, asked for in the way that they ask. */
export const linked = platform => {
  const {dependencies} = autolinking('react-native-config', '--platform', platform);
  // The generated Podfile holds this list, so for iOS `generate` has to run first.
  const excluded = platform === 'ios' && read('ios/Podfile').match(/use_expo_modules!.*?(\[.+\])/);
  const {modules} = autolinking(
    ...['resolve', '--platform', platform === 'ios' ? 'apple' : platform],
    ...(excluded ? ['--exclude', ...JSON.parse(excluded[1])] : []),
  );
  return [...Object.keys(dependencies), ...modules.map(({packageName}) => packageName)];
};
