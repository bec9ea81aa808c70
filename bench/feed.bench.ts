import {resolve} from 'node:path';
import {type Browser, chromium, type Page} from '@playwright/test';
import {skipPopups} from '../e2e/skipPopups';
import {type StandIn, startServer} from '../server/startServer';
import {frameTimes} from './frames';
import {median, report} from './measure';

const CARDS = Number(process.env.ORVEL_CARDS ?? 300);
const HEIGHT = 844;
const ROUNDS = 5;
/** A phone has its scripts with it. Here the search would be answered before they have come. */
const UNTIL_SCRIPTS_ARE_THERE = 5000;
/** A good mobile connection: over the machine's own a photo takes less than a frame. */
const MOBILE = {
  offline: false,
  latency: 50,
  downloadThroughput: 10_000_000 / 8,
  uploadThroughput: -1,
};

// Scripts for the page are text: the runner's compiler would put names into a function.

/** Counts the pictures whose data the page holds. */
const COUNT_PICTURES = `
  window.heldPictures = new Set();
  const {createObjectURL, revokeObjectURL} = URL;
  URL.createObjectURL = data => { const copy = createObjectURL(data); heldPictures.add(copy); return copy; };
  URL.revokeObjectURL = copy => { heldPictures.delete(copy); revokeObjectURL(copy); };
`;

/** The moment after the frame in which a photo of the screen's size first shows. */
const WATCH_PHOTO = `
  performance.setResourceTimingBufferSize(10000);
  window.photoDrawn = new Promise(resolve => {
    const look = () => {
      const cover = document.querySelector('[data-testid=feed-loading]');
      const isShown = (!cover || cover.style.opacity === '0') && [...document.images].some(
        image => image.naturalWidth > 600 && image.getBoundingClientRect().top < 1);
      if (!isShown) return requestAnimationFrame(look);
      const {port1, port2} = new MessageChannel();
      port1.onmessage = () => resolve(performance.now());
      port2.postMessage(null);
    };
    look();
  });
`;
const SINCE_SEARCH = `photoDrawn.then(drawn => drawn - performance.getEntriesByType('resource')
  .find(({name}) => name.includes('/search/orvel?')).responseEnd)`;

const showPhoto = (address: string, authorization: string) => `(async () => {
  const start = performance.now();
  const answer = await fetch(${JSON.stringify(address)}, {headers: ${JSON.stringify({authorization})}});
  const image = document.body.appendChild(new Image(390, ${HEIGHT}));
  image.style.cssText = 'position: fixed; inset: 0';
  image.src = URL.createObjectURL(await answer.blob());
  return await photoDrawn - start;
})()`;

const newPage = async (browser: Browser, {isMobile = false} = {}) => {
  const page = await browser.newPage({viewport: {width: 390, height: HEIGHT}});
  await skipPopups(page);
  await page.addInitScript(COUNT_PICTURES + WATCH_PHOTO);
  const devtools = await page.context().newCDPSession(page);
  if (isMobile) {
    await devtools.send('Network.enable');
    await devtools.send('Network.emulateNetworkConditions', MOBILE);
  }
  const scriptMemory = async () => {
    await devtools.send('HeapProfiler.collectGarbage');
    return (await devtools.send('Runtime.getHeapUsage')).usedSize;
  };
  return {page, scriptMemory};
};

const openFeed = async (page: Page, server: StandIn, token: string) => {
  await page.addInitScript(
    session => {
      localStorage.setItem('secure.session', session);
      localStorage.setItem('feed.feed-animation-displayed', 'true');
    },
    JSON.stringify({username: 'user-token', password: token}),
  );
  await page.goto(server.url);
  await page.evaluate('photoDrawn');
};

/** As fast as a member looks through cards: the next turn follows when the card stands. */
const turnTo = async (page: Page, from: number, to: number) => {
  await page.mouse.move(150, 400);
  for (let card = from + 1; card <= to; card += 1) {
    const list = `document.querySelector('[data-testid=feed-list]')`;
    await page.waitForFunction(`${list}.scrollHeight >= ${(card + 1) * HEIGHT + 1}`);
    if (await page.evaluate(`${list}.scrollTop <= ${(card - 1) * HEIGHT}`)) {
      await page.mouse.wheel(0, 100);
    }
    await page.waitForFunction(`${list}.scrollTop >= ${card * HEIGHT}`);
  }
};

const measureScrolling = async (browser: Browser, server: StandIn, token: string) => {
  const {page, scriptMemory} = await newPage(browser);
  await openFeed(page, server, token);
  await turnTo(page, 0, 10);
  const early = await frameTimes(page, () => turnTo(page, 10, 30));
  const memoryAfter30 = await scriptMemory();
  const times = [...early, ...(await frameTimes(page, () => turnTo(page, 30, CARDS)))];

  // Frames are timed to a tenth of a millisecond.
  const late = times.filter(time => time > 17.1).length;
  report(
    `Scrolling through ${CARDS} cards`,
    (100 * late) / times.length,
    'of 100 frames over 17 ms',
    5,
  );
  report(
    '… after the first ten cards',
    times.filter(time => time > 50).length,
    'frames over 50 ms',
    0,
  );
  report(
    `Script memory after ${CARDS} cards`,
    (await scriptMemory()) / memoryAfter30,
    'times that after 30',
    1.3,
  );
  report(
    '… and the pictures held',
    await page.evaluate<number>('heldPictures.size'),
    'pictures',
    30,
  );
  await page.close();
};

const measureFirstPhoto = async (browser: Browser, server: StandIn, token: string) => {
  const [feed, bare]: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round += 1) {
    const {page} = await newPage(browser, {isMobile: true});
    server.rule({
      method: 'GET',
      path: '/users/*/search/orvel',
      times: 1,
      delayMs: UNTIL_SCRIPTS_ARE_THERE,
    });
    const asked = page.waitForRequest(/\/photos\/.*\.828x1792/);
    await openFeed(page, server, token);
    feed.push(await page.evaluate<number>(SINCE_SEARCH));
    const photo = await asked;
    await page.close();

    const {page: empty} = await newPage(browser, {isMobile: true});
    await empty.goto(`${server.url}/_control/mails`);
    bare.push(
      await empty.evaluate<number>(showPhoto(photo.url(), photo.headers().authorization ?? '')),
    );
    await empty.close();
  }
  report('A bare page shows a photo', median(bare), 'ms');
  report(
    'From the answer of the search to the first photo',
    median(feed) / median(bare),
    'times that',
    1.5,
  );
};

const main = async () => {
  const server = await startServer({site: resolve(__dirname, '../dist/web')});
  const {id, token} = server.control.member();
  // Only the crowd, whose members share the photos of a dozen.
  for (const other of server.world.members.values()) {
    server.world.search.hide(server.world.member(id), other);
  }
  server.control.crowd({count: CARDS + 20});
  const browser = await chromium.launch({executablePath: process.env.ORVEL_BROWSER});

  // The server draws each picture when it is first asked for.
  const {page} = await newPage(browser);
  await openFeed(page, server, token);
  await turnTo(page, 0, 30);
  await page.close();

  await measureFirstPhoto(browser, server, token);
  await measureScrolling(browser, server, token);
  await browser.close();
  await server.close();
};

main();
