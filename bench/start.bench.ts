import {readdirSync, readFileSync, statSync} from 'node:fs';
import {join} from 'node:path';
import {gzipSync} from 'node:zlib';
import {type Browser, chromium} from '@playwright/test';
import {median, report} from './measure';
import {dist, serveBoth} from './serveBoth';

const ROUNDS = 15;

/** From opening the address to the text on the screen, with an empty cache. The start screen's ways
 * to sign in come after its logo has played, so its motto is what counts. */
const timeTo = async (browser: Browser, address: string, text: string) => {
  const context = await browser.newContext({viewport: {width: 390, height: 844}});
  const page = await context.newPage();
  const start = performance.now();
  await page.goto(address, {waitUntil: 'commit'});
  await page.getByText(text).first().waitFor();
  const time = performance.now() - start;
  await context.close();
  return time;
};

/** The script that the page itself asks for; what loads later does not count. */
const startScripts = () => {
  const page = readFileSync(join(dist, 'web/index.html'), 'utf8');
  return [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path]) =>
    join(dist, 'web', path ?? ''),
  );
};

const main = async () => {
  const {orvel, bare, close} = await serveBoth();
  const browser = await chromium.launch({executablePath: process.env.ORVEL_BROWSER});

  const times: Record<'orvel' | 'bare', number[]> = {orvel: [], bare: []};
  for (let round = 0; round <= ROUNDS; round += 1) {
    const measured = {
      orvel: await timeTo(browser, orvel.url, 'Rabbit Hole'),
      bare: await timeTo(browser, bare.url, 'Bare'),
    };
    if (round > 0) {
      times.orvel.push(measured.orvel);
      times.bare.push(measured.bare);
    }
  }
  await browser.close();
  await close();

  report(
    'Opening to the start screen',
    median(times.orvel) / median(times.bare),
    '× a bare application',
    1.5,
  );

  const scripts = startScripts();
  const packed = scripts.reduce((sum, file) => sum + gzipSync(readFileSync(file)).length, 0);
  report('Script before the start screen', packed / 1024, 'KB packed');
  const all = readdirSync(join(dist, 'web'), {recursive: true})
    .map(name => join(dist, 'web', String(name)))
    .filter(name => name.endsWith('.js'))
    .reduce((sum, file) => sum + statSync(file).size, 0);
  report('Script in all', all / 1024, 'KB');
};

main();
