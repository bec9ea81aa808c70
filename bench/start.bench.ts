import {readdirSync, statSync} from 'node:fs';
import {join} from 'node:path';
import {type Browser, chromium} from '@playwright/test';
import {median, report} from './measure';
import {type Moment, openBare, openTimed} from './openTimed';
import {dist, serveBoth} from './serveBoth';

/** With 21, one run differed from the next by up to 0.08. */
const ROUNDS = 101;

/** The buttons themselves come when the logo has played; their screen stands before that. */
const measureRound = async (browser: Browser, orvelAddress: string, bareAddress: string) => {
  const orvel = await openTimed(browser, orvelAddress, 'Rabbit Hole');
  const buttons = await orvel.page.evaluate<Moment>('window.buttons');
  await orvel.page.context().close();
  return {picture: orvel.picture, buttons, bare: await openBare(browser, bareAddress)};
};

const scriptInAll = () =>
  readdirSync(join(dist, 'web'), {recursive: true})
    .map(name => join(dist, 'web', String(name)))
    .filter(name => name.endsWith('.js'))
    .reduce((sum, file) => sum + statSync(file).size, 0);

const main = async () => {
  const {orvel, bare, close} = await serveBoth();
  const browser = await chromium.launch({executablePath: process.env.ORVEL_BROWSER});
  // The first round warms the browser up.
  await measureRound(browser, orvel.url, bare.url);
  const rounds: Awaited<ReturnType<typeof measureRound>>[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    rounds.push(await measureRound(browser, orvel.url, bare.url));
  }
  await browser.close();
  await close();

  // Each round against its own bare page: what else the machine does then slows both.
  const against = (moment: 'picture' | 'buttons') =>
    median(rounds.map(round => round[moment].time / round.bare.time));
  const packed = (moment: 'picture' | 'buttons' | 'bare') =>
    median(rounds.map(round => round[moment].script)) / 1024;

  report('Opening to the first picture', against('picture'), '× a bare application', 1.3);
  report('Opening until the script of the buttons is ready', against('buttons'), '× the same');
  report('A bare application', median(rounds.map(round => round.bare.time)), 'ms');
  report('Script of a bare application', packed('bare'), 'KB packed');
  report('Script before the first picture', packed('picture'), 'KB packed', 120);
  report('Script before a button can be pressed', packed('buttons'), 'KB packed', 500);
  report('Script in all', scriptInAll() / 1024, 'KB');
};

main();
