import {join} from 'node:path';
import {chromium, type Page} from '@playwright/test';
import {openChat} from '../e2e/chat';
import {skipPopups} from '../e2e/skipPopups';
import {startServer} from '../server/startServer';
import {slowFrames} from './frames';
import {median, report} from './measure';
import {dist} from './serveBoth';

const ROUNDS = Number(process.env.ORVEL_ROUNDS ?? 5);
const VIDEOS = 20;
/** The screen has slid in, and the camera has started. */
const SETTLED = 1000;

const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();

const close = async (page: Page, testId: string) => {
  await button(page, 'Close').click();
  await page.getByTestId(testId).waitFor({state: 'detached'});
};

/** The first opening loads the screen's script, and is not counted. */
const slowFramesOfOpening = async (
  page: Page,
  testId: string,
  findButton: () => Promise<ReturnType<typeof button>>,
) => {
  const counts: number[] = [];
  for (let round = 0; round <= ROUNDS; round += 1) {
    // The runner's own search through the page would be counted too.
    const opener = await (await findButton()).elementHandle();
    await page.waitForTimeout(SETTLED);
    const opening = async () => {
      await opener?.click();
      await page.waitForTimeout(SETTLED);
    };
    counts.push(await slowFrames(page, opening));
    await close(page, testId);
  }
  return median(counts.slice(1));
};

const main = async () => {
  const server = await startServer({site: join(dist, 'web')});
  const {control} = server;
  const me = control.member({gender: 'fem', balance: 100_000});
  const {id} = control.member({gender: 'mal', balance: 100_000});
  const heSends = (reference: string, more: object = {}) =>
    control.act({member: id, does: 'write', to: me.id, text: '', meta: {reference, ...more}});
  control.chat(me.id, id, 10);
  heSends('photo:///photo-cat.jpg');

  const browser = await chromium.launch({executablePath: process.env.ORVEL_BROWSER});
  const page = await browser.newPage({viewport: {width: 390, height: 844}});
  await page.addInitScript(
    session => localStorage.setItem('secure.session', session),
    JSON.stringify({username: 'user-token', password: me.token}),
  );
  await skipPopups(page);
  await page.goto(`${server.url}/?platform=ios`);
  await openChat(page, id);

  const photo = await slowFramesOfOpening(page, 'photo-viewer', async () => button(page, 'Photo'));
  report('The photo viewer opens with', photo, 'frames over 50 ms', 0);

  await button(page, 'Add media').click();
  await button(page, 'Take Selfie').click();
  await button(page, 'OK').or(button(page, 'Allow')).click();
  await close(page, 'chat-camera');
  const camera = await slowFramesOfOpening(page, 'chat-camera', async () => {
    await button(page, 'Add media').click();
    return button(page, 'Take Selfie');
  });
  report('The camera opens with', camera, 'frames over 50 ms', 0);

  const devtools = await page.context().newCDPSession(page);
  const memory: number[] = [];
  for (let count = 1; count <= VIDEOS; count += 1) {
    // Its length tells it from the others.
    heSends(`video:///clip-${count}.mp4`, {video: {duration: count * 1000}});
    const hasText = `00:${String(count).padStart(2, '0')}`;
    const row = page.getByTestId(/^message-/).filter({hasText});
    await row.getByRole('button', {name: 'Video', exact: true}).click();
    await page.waitForFunction(
      `document.querySelector('[data-testid=video-viewer] video')?.currentTime > 0.2`,
    );
    await close(page, 'video-viewer');
    await devtools.send('HeapProfiler.collectGarbage');
    const {usedSize, embedderHeapUsedSize} = await devtools.send('Runtime.getHeapUsage');
    memory[count] = usedSize + embedderHeapUsedSize;
  }
  const growth = (memory[VIDEOS] ?? 0) / (memory[2] ?? 0);
  report(
    `Memory of scripts and elements after ${VIDEOS} videos`,
    growth,
    'times that after 2',
    1.3,
  );

  await browser.close();
  await server.close();
};

main();
