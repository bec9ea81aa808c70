import {spawnSync} from 'node:child_process';
import {createHash} from 'node:crypto';
import {existsSync, readdirSync, readFileSync, statSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {gzipSync} from 'node:zlib';
import {loadFontsEarly} from './loadFontsEarly.mjs';

export const fail = sentence => {
  console.error(sentence);
  process.exit(1);
};

export const run = (command, args, options = {}) =>
  spawnSync(command, args, {stdio: 'inherit', ...options}).status === 0;

const requireNode = () => {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    fail(`Orvel needs Node.js 20.19 or later; this is ${process.versions.node}.`);
  }
};

const hashOf = texts => {
  const hash = createHash('sha1');
  for (const text of texts) {
    hash.update(text);
  }
  return hash.digest('hex');
};

const readIf = path => (existsSync(path) ? readFileSync(path, 'utf8') : '');

/** Installs the packages when they are missing or the lock file has changed. */
export const install = () => {
  requireNode();
  const stamp = 'node_modules/.orvel-lock';
  const wanted = hashOf([readFileSync('package-lock.json')]);
  if (readIf(stamp) === wanted) {
    return;
  }
  console.log('Installing packages…');
  // A release for phones sets NODE_ENV, at which npm would leave out the tools.
  if (!run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error'])) {
    fail('The packages could not be installed. Is there a network connection?');
  }
  writeFileSync(stamp, wanted);
};

const filesBelow = path =>
  statSync(path).isDirectory()
    ? readdirSync(path).flatMap(name => filesBelow(join(path, name)))
    : [path];

const SOURCES = [
  'src',
  'public',
  'assets',
  'index.ts',
  'app.config.ts',
  'metro.config.js',
  'scripts/lib',
  'package-lock.json',
  '.env',
];

/** Scripts are packed once, when they are built, and not for each visitor. */
export const packScripts = folder => {
  for (const file of filesBelow(folder).filter(name => name.endsWith('.js'))) {
    writeFileSync(`${file}.gz`, gzipSync(readFileSync(file), {level: 9}));
  }
};

/** Builds the browser version into the folder when a source has changed since. */
export const buildSite = async (folder = 'dist/web') => {
  const {expo} = await import('./expo.mjs');
  const stamp = `${folder}.stamp`;
  const files = SOURCES.filter(existsSync)
    .flatMap(filesBelow)
    .filter(file => !/\.test\.tsx?$/.test(file));
  const wanted = hashOf([
    process.env.ORVEL_SHOWCASE ?? '',
    ...files.flatMap(file => [file, readFileSync(file)]),
  ]);
  if (readIf(stamp) === wanted && existsSync(`${folder}/index.html`)) {
    return;
  }
  console.log('Building the browser version…');
  if (!expo('export', '--platform', 'web', '--output-dir', folder)) {
    fail('The browser version could not be built; the reason stands above.');
  }
  loadFontsEarly(folder);
  packScripts(folder);
  writeFileSync(stamp, wanted);
};

/** The same with the pages of the components, into dist/showcase. */
export const buildShowcase = async () => {
  const {ORVEL_SHOWCASE = ''} = process.env;
  process.env.ORVEL_SHOWCASE = '1';
  await buildSite('dist/showcase');
  process.env.ORVEL_SHOWCASE = ORVEL_SHOWCASE;
};
