import {join} from 'node:path';
import {type Browser, chromium, type Page} from '@playwright/test';
import {skipPopups} from '../e2e/skipPopups';
import {type StandIn, startServer} from '../server/startServer';
import {slowFrames} from './frames';
import {median, report} from './measure';
import {dist} from './serveBoth';

const ROUNDS = Number(process.env.ORVEL_ROUNDS ?? 5);
const LONG = 10_000;
const LETTERS = 200;

// Scripts for the page are text: the runner's compiler would put names into a function.

/** From the call that opens the chat to the moment after the frame in which a message first shows. */
const openChat = (id: string) => `new Promise(resolve => {
  const title = document.querySelector('[data-testid=feed-title]');
  let fiber = Object.entries(title).find(([key]) => key.startsWith('__reactFiber'))[1];
  while (!fiber.memoizedProps?.navigation?.navigate) fiber = fiber.return;
  const start = performance.now();
  const look = () => {
    const row = document.querySelector('[data-testid=chat-${id}] [data-testid^=message-]');
    if (!row?.checkVisibility({opacityProperty: true})) return requestAnimationFrame(look);
    const {port1, port2} = new MessageChannel();
    port1.onmessage = () => resolve(performance.now() - start);
    port2.postMessage(null);
  };
  fiber.memoizedProps.navigation.navigate('Chat', {id: '${id}'});
  requestAnimationFrame(look);
})`;

/** In which frame after the press on "Send" the text stands in the log. */
const send = (text: string) => `new Promise(resolve => {
  const log = document.querySelector('[data-testid=chat-log]');
  const look = frame => log.textContent.includes(${JSON.stringify(text)})
    ? resolve(frame)
    : requestAnimationFrame(() => look(frame + 1));
  document.querySelector('[aria-label=Send]').click();
  requestAnimationFrame(() => look(1));
})`;

/** React tells its developer tools of each commit, also in a release build. Rows are known by their props. */
const COUNT_ROWS = `
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {supportsFiber: true, inject: () => 1, onCommitFiberRoot: (_, root) => {
    const PERFORMED_WORK = 1;
    const visit = fiber => {
      const props = fiber.memoizedProps;
      if (fiber.flags & PERFORMED_WORK && props?.message && 'isLastMessage' in props) {
        drawnRows.set(props.message.tag, props.message.content);
      }
      if (fiber.child === fiber.alternate?.child) return;
      for (let child = fiber.child; child; child = child.sibling) visit(child);
    };
    if (window.drawnRows) visit(root.current);
  }};
`;

/** How many of the rows that were there before `work` it draws again. `added` is its own message. */
const rowsDrawnAgain = async (page: Page, work: () => Promise<unknown>, added?: string) => {
  await page.evaluate('window.drawnRows = new Map()');
  await work();
  await page.waitForTimeout(1000);
  const texts = await page.evaluate<string[]>('[...drawnRows.values()]');
  if (added && !texts.includes(added)) {
    throw new Error(`The count of rows did not see "${added}"`);
  }
  return texts.filter(text => text !== added).length;
};

/** With the chat's scripts there, as on a phone: another chat has been open before. */
const openApplication = async (browser: Browser, server: StandIn, token: string, first: string) => {
  const page = await browser.newPage({viewport: {width: 390, height: 844}});
  await skipPopups(page);
  await page.addInitScript(COUNT_ROWS);
  await page.addInitScript(
    session => {
      localStorage.setItem('secure.session', session);
      localStorage.setItem('feed.feed-animation-displayed', 'true');
    },
    JSON.stringify({username: 'user-token', password: token}),
  );
  await page.goto(`${server.url}/?platform=ios`, {waitUntil: 'networkidle'});
  await page.getByTestId('feed-title').waitFor();
  await page.evaluate(openChat(first));
  await page.getByRole('button', {name: 'Back button'}).click();
  await page.getByTestId('chat-log').waitFor({state: 'detached'});
  return page;
};

const main = async () => {
  const server = await startServer({site: join(dist, 'web')});
  const {control} = server;
  const me = control.member({gender: 'fem', balance: 100_000});
  const chatOf = (messages: number) => {
    const {id} = control.member({gender: 'mal', balance: 100_000});
    control.chat(me.id, id, messages);
    return id;
  };
  const [first, short, long] = [chatOf(10), chatOf(10), chatOf(LONG)];
  const browser = await chromium.launch({executablePath: process.env.ORVEL_BROWSER});
  const start = () => openApplication(browser, server, me.token, first);

  const opening = async (id: string) => {
    const page = await start();
    const time = await page.evaluate<number>(openChat(id));
    await page.close();
    return time;
  };
  const [shortTimes, longTimes]: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round += 1) {
    shortTimes.push(await opening(short));
    longTimes.push(await opening(long));
  }
  report('A chat of 10 messages opens', median(shortTimes), 'ms');
  report('… and one of 10,000', median(longTimes) / median(shortTimes), 'times that', 1.3);

  const page = await start();
  await page.evaluate(openChat(long));
  const field = page.getByPlaceholder('Message...');
  await field.click();
  // The panel under the field opens.
  await page.waitForTimeout(1000);
  const typing = () => field.pressSequentially('word '.repeat(LETTERS / 5), {delay: 30});
  let slow = 0;
  const whileTyping = await rowsDrawnAgain(page, async () => {
    slow = await slowFrames(page, typing);
  });
  report(`Typing ${LETTERS} letters there`, slow, 'frames over 50 ms', 0);
  report('… draws', whileTyping, 'rows');

  const frames: number[] = [];
  const rows: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const [question, answer] = [`Question ${round}`, `Answer ${round}`];
    await field.fill(question);
    await page.waitForTimeout(500);
    const sending = async () => frames.push(await page.evaluate(send(question)));
    const answering = async () =>
      control.act({member: long, does: 'write', to: me.id, text: answer});
    rows.push(await rowsDrawnAgain(page, sending, question));
    rows.push(await rowsDrawnAgain(page, answering, answer));
  }
  report('A sent message is drawn', median(frames), 'frames after the press', 2);
  // The former newest loses its place, and the list's far edge takes one row in anew.
  report('One new message draws again, besides its own', Math.max(...rows), 'rows', 2);

  await browser.close();
  await server.close();
};

main();
