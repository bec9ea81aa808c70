import {join} from 'node:path';
import {type Browser, chromium, type Page} from '@playwright/test';
import {skipPopups} from '../e2e/skipPopups';
import {type StandIn, startServer} from '../server/startServer';
import {slowFrames} from './frames';
import {median, report} from './measure';
import {dist} from './serveBoth';

const LIKES = Number(process.env.ORVEL_LIKES ?? 2000);
const ROUNDS = 5;
const PAGE = 20;
const LONGEST_PAGE = 500;
/** Rows that are flung through at each end. All would take minutes: each page waits 750 ms. */
const STRETCH = 2 * PAGE;
const viewport = {width: 390, height: 844};

// Scripts for the page are text: the runner's compiler would put names into a function.

/** From the press on the tab to the moment after the frame in which a row first shows. */
const OPEN_TAB = `new Promise(resolve => {
  const start = performance.now();
  const look = () => {
    if (!document.querySelector('[data-testid^=like-card-]')?.checkVisibility({opacityProperty: true})) {
      return requestAnimationFrame(look);
    }
    const {port1, port2} = new MessageChannel();
    port1.onmessage = () => resolve(performance.now() - start);
    port2.postMessage(null);
  };
  document.querySelector('[data-testid=likes-screen-tab]').click();
  requestAnimationFrame(look);
})`;

/** React tells its developer tools of each commit, also in a release build. Cards are known by their props. */
const COUNT_CARDS = `
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {supportsFiber: true, inject: () => 1, onCommitFiberRoot: (_, root) => {
    const PERFORMED_WORK = 1;
    const visit = fiber => {
      const props = fiber.memoizedProps;
      if (fiber.flags & PERFORMED_WORK && props?.user && 'messageText' in props && 'isLikedByMe' in props) {
        drawnCards.add(props.user.userId);
      }
      if (fiber.child === fiber.alternate?.child) return;
      for (let child = fiber.child; child; child = child.sibling) visit(child);
    };
    if (window.drawnCards) visit(root.current);
  }};
`;

/** A brisk fling, 6,000 points a second, that waits at the end of each page for the next. */
const scrollTo = (lastId: string, perFrame = 100) => `new Promise(resolve => {
  const list = document.querySelector('[data-testid=likes-list]');
  const step = () => {
    if (list.querySelector('[data-testid=like-card-${lastId}]')) return resolve();
    list.scrollTop += ${perFrame};
    requestAnimationFrame(step);
  };
  step();
})`;

const openApplication = async (browser: Browser, server: StandIn, token: string) => {
  const page = await browser.newPage({viewport});
  await skipPopups(page);
  await page.addInitScript(COUNT_CARDS);
  await page.addInitScript(
    session => {
      localStorage.setItem('secure.session', session);
      localStorage.setItem('feed.feed-animation-displayed', 'true');
    },
    JSON.stringify({username: 'user-token', password: token}),
  );
  await page.goto(server.url, {waitUntil: 'networkidle'});
  await page.getByTestId('likes-screen-tab').waitFor();
  return page;
};

const openBareList = async (browser: Browser) => {
  const page = await browser.newPage({viewport});
  await page.setContent('<div id="root" style="display: flex; height: 100vh"></div>');
  await page.addScriptTag({path: join(dist, 'bare/list.js')});
  await page.getByTestId('likes-screen-tab').waitFor();
  return page;
};

const firstRow = async (open: () => Promise<Page>) => {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const page = await open();
    times.push(await page.evaluate<number>(OPEN_TAB));
    await page.close();
  }
  return median(times);
};

/** Scrolls on to a member's row, and reports what that costs. */
const fling = async (page: Page, name: string, lastId: string) => {
  const tools = await page.context().newCDPSession(page);
  // The thread's own time does not grow while it waits for a busy machine.
  await tools.send('Performance.enable', {timeDomain: 'threadTicks'});
  const worked = async () => {
    const {metrics} = await tools.send('Performance.getMetrics');
    return 1000 * (metrics.find(metric => metric.name === 'TaskDuration')?.value ?? Number.NaN);
  };
  const before = await worked();
  const slow = await slowFrames(page, () => page.evaluate(scrollTo(lastId)));
  report(name, slow, 'frames over 50 ms', 0);
  report('The same, for each row', ((await worked()) - before) / STRETCH, 'ms of work');
  await tools.detach();
};

/** Makes the pages before the last stretch as long as the server allows, and jumps behind them. */
const skipMiddle = async (page: Page, lastSkippedId: string) => {
  await page.route(/\/events\?.*like\.user/, route => {
    const url = new URL(route.request().url());
    const toSkip = LIKES - STRETCH - Number(url.searchParams.get('omit'));
    url.searchParams.set('select', String(Math.min(Math.max(toSkip, PAGE), LONGEST_PAGE)));
    return route.continue({url: url.href});
  });
  await page.evaluate(scrollTo(lastSkippedId, 1_000_000));
  await page.unrouteAll();
  // Each like that was jumped over is marked as read; a member's scrolling spreads those requests.
  const nextAnswer = () => page.waitForEvent('requestfinished', {timeout: 1000});
  while (await nextAnswer().catch(() => undefined)) {}
};

const cardsDrawnByLike = async (page: Page, id: string) => {
  const row = page.getByTestId(`like-card-${id}`);
  const like = row.getByRole('button', {name: 'Like', exact: true});
  await like.hover();
  await page.evaluate('window.drawnCards = new Set()');
  await like.click();
  await row.getByText('It’s Mutual!').waitFor();
  // The match also comes through the realtime channel.
  await page.waitForTimeout(1500);
  const count = await page.evaluate<number>('drawnCards.size');
  if (count === 0) {
    throw new Error('Not even the liked card was counted: have its props changed?');
  }
  return count;
};

const main = async () => {
  const server = await startServer({site: join(dist, 'web')});
  const {id, token} = server.control.member({gender: 'fem'});
  const newestFirst = server.control.crowd({count: LIKES, like: id}).reverse();
  const row = (index: number) => newestFirst.at(index) ?? '';
  const browser = await chromium.launch({executablePath: process.env.ORVEL_BROWSER});
  const open = () => openApplication(browser, server, token);

  // The server draws each picture when it is first asked for; a crowd shares those of a dozen.
  const first = await open();
  await first.evaluate(OPEN_TAB);
  await first.evaluate(scrollTo(row(PAGE - 1)));
  await first.waitForTimeout(5000);
  await first.close();

  const bare = await firstRow(() => openBareList(browser));
  report('A bare list shows 20 rows', bare, 'ms');
  report(
    `The first of ${LIKES} likes shows after`,
    (await firstRow(open)) / bare,
    'times that',
    1.5,
  );

  const page = await open();
  await page.evaluate(OPEN_TAB);
  await fling(page, `Scrolling through the first ${STRETCH} likes`, row(STRETCH - 1));
  await skipMiddle(page, row(-STRETCH - 1));
  await fling(page, `Scrolling through the last ${STRETCH} of ${LIKES}`, row(-1));
  report('One like back draws', await cardsDrawnByLike(page, row(-2)), 'cards', 2);

  await browser.close();
  await server.close();
};

main();
