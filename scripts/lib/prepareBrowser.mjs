import {spawnSync} from 'node:child_process';
import {existsSync, mkdirSync, readFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join, resolve} from 'node:path';
import {brotliDecompressSync} from 'node:zlib';
import {fail} from './prepare.mjs';

const INSTALLED = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
];

const located = name => {
  const {status, stdout} = spawnSync('sh', ['-c', `command -v "${name}"`], {encoding: 'utf8'});
  return status === 0 ? stdout.trim() : undefined;
};

const starts = browser => spawnSync(browser, ['--version']).status === 0;

/** The package has the system libraries too, but unpacks them only in its maker's cloud. */
const addLibraries = () => {
  const folder = resolve('.cache/browser');
  const archive = readFileSync('node_modules/@sparticuz/chromium/bin/al2023.tar.br');
  mkdirSync(folder, {recursive: true});
  spawnSync('tar', ['-x', '-C', folder], {input: brotliDecompressSync(archive)});
  const paths = [join(folder, 'lib'), process.env.LD_LIBRARY_PATH];
  process.env.LD_LIBRARY_PATH = paths.filter(Boolean).join(':');
};

const packaged = async () => {
  if (process.platform !== 'linux' || process.arch !== 'x64') {
    return undefined;
  }
  const {default: chromium} = await import('@sparticuz/chromium');
  const browser = await chromium.executablePath();
  if (!existsSync('/etc/fonts/fonts.conf')) {
    // Without any font of the system it draws no text at all.
    process.env.FONTCONFIG_PATH ??= join(tmpdir(), 'fonts');
  }
  if (!starts(browser)) {
    addLibraries();
  }
  return starts(browser) ? browser : undefined;
};

/**
 * Names a Chromium in ORVEL_BROWSER, with what it needs, for the processes that are started from
 * here. The packaged one comes before an installed one, so that all machines judge alike.
 */
export default async function prepareBrowser() {
  process.env.ORVEL_BROWSER ||=
    (await packaged()) ??
    INSTALLED.map(located).find(Boolean) ??
    fail('No browser was found. Install Chromium, or name one: ORVEL_BROWSER=/path/to/chromium');
}
