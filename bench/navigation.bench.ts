/*
 * Counts slow frames while a signed-in member switches tabs and opens and closes a modal in the
 * built web application, against a goal of zero. Both pieces of work run once unmeasured, then
 * ROUNDS times inside slowFrames, and the median count is reported. The session has to be in
 * localStorage when the application starts, so the init script is added before the page goes to
 * the server.
 */
import {resolve} from 'node:path';
import {chromium, type Page} from '@playwright/test';
import {skipPopups} from '../e2e/skipPopups';
import {startServer} from '../server/startServer';
import {slowFrames} from './frames';
import {median, report} from './measure';

const ROUNDS = 7;
const TABS = ['profile-visitors', 'likes', 'chats', 'account', 'feed'];
/** Longer than any transition. */
const PAUSE = 600;

/**
 * The feed comes last, so every later round starts from the same tab as the one before.
 */
const switchTabs = async (page: Page) => {
  for (const tab of TABS) {
    await page.getByTestId(`${tab}-screen-tab`).click();
    await page.waitForTimeout(PAUSE);
  }
};

const openAndCloseModal = async (page: Page) => {
  await page.evaluate(() =>
    (window as unknown as {orvelOpenLink: (link: string) => void}).orvelOpenLink('orvel:///boost'),
  );
  await page.getByText('Boost Your Profile!').waitFor();
  await page.waitForTimeout(PAUSE);
  await page.getByRole('button', {name: 'Close'}).click();
  await page.waitForTimeout(PAUSE);
};

const main = async () => {
  const server = await startServer({site: resolve(__dirname, '../dist/web')});
  const {token} = server.control.member();
  const browser = await chromium.launch({executablePath: process.env.ORVEL_BROWSER});
  const page = await browser.newPage({viewport: {width: 390, height: 844}});
  await skipPopups(page);
  await page.addInitScript(
    session => localStorage.setItem('secure.session', session),
    JSON.stringify({username: 'user-token', password: token}),
  );
  await page.goto(server.url);

  for (const [name, work] of [
    ['Switching between the tabs', switchTabs],
    ['Opening and closing a modal', openAndCloseModal],
  ] as const) {
    // The first visit loads the screens.
    await work(page);
    // Of seven sorted counts the median is the fourth, so three disturbed rounds still leave a
    // result of zero.
    const slow: number[] = [];
    for (let round = 0; round < ROUNDS; round += 1) {
      slow.push(await slowFrames(page, () => work(page)));
    }
    // Whatever else the machine does now and then counts in some rounds only.
    report(name, median(slow), 'frames over 50 ms', 0);
  }

  await browser.close();
  await server.close();
};

main();
