import {spawnSync} from 'node:child_process';
import {fail} from './prepare.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const onPath = name => {
  const {status, stdout} = spawnSync('sh', ['-c', `command -v ${name}`], {encoding: 'utf8'});
  return status === 0 ? stdout.trim() : undefined;
};

const packaged = async () => {
  try {
    const {default: chromium} = await import('@sparticuz/chromium');
    return await chromium.executablePath();
  } catch {
    return undefined;
  }
};

/** A Chromium: the one named in ORVEL_BROWSER, one on the PATH, or the one in the packages. */
export const findBrowser = async () => {
  const browser =
    process.env.ORVEL_BROWSER || NAMES.map(onPath).find(Boolean) || (await packaged());
  return (
    browser ??
    fail(
      'No browser was found. Install Chromium, or name one: ORVEL_BROWSER=/path/to/chromium npm test',
    )
  );
};
