import {type Browser, chromium} from '@playwright/test';
import {skipPopups} from '../e2e/skipPopups';
import {median, report} from './measure';
import {serveBoth} from './serveBoth';

const ROUNDS = 7;
const MEMBER = '9';

type Asked = {method: string; address: string; body?: unknown};

const open = async (browser: Browser, address: string, token = '') => {
  const context = await browser.newContext({viewport: {width: 390, height: 844}});
  const page = await context.newPage();
  await skipPopups(page);
  const session = await context.newCDPSession(page);
  await session.send('Performance.enable');
  if (token) {
    const stored = JSON.stringify({username: 'user-token', password: token});
    await page.addInitScript(value => localStorage.setItem('secure.session', value), stored);
  }
  await page.goto(address);
  /** Milliseconds that the page has spent in script. */
  const scriptTime = async () => {
    const {metrics} = await session.send('Performance.getMetrics');
    return (metrics.find(({name}) => name === 'ScriptDuration')?.value ?? 0) * 1000;
  };
  return {page, scriptTime};
};

/** From a stored token to the finished bootstrap, against a page that only makes the requests. */
const main = async () => {
  const {orvel, bare, close} = await serveBoth();
  const browser = await chromium.launch({executablePath: process.env.ORVEL_BROWSER});
  const times = {orvel: [] as number[], bare: [] as number[]};

  for (let round = 0; round < ROUNDS; round += 1) {
    const after = orvel.log.after().at(-1)?.n;
    const {page: app, scriptTime: appTime} = await open(
      browser,
      orvel.url,
      orvel.world.sessions.open(MEMBER),
    );
    await app.getByRole('tab').nth(4).waitFor();
    await app.waitForLoadState('networkidle');
    times.orvel.push(await appTime());
    await app.context().close();

    const asked: Asked[] = orvel.log
      .after(after)
      .filter(({headers, method}) => headers.authorization && method !== 'SOCKET')
      .map(({method, path, query, body}) => ({
        method,
        address: `${path}?${new URLSearchParams(query as Record<string, string>)}`,
        body,
      }));
    const {page, scriptTime} = await open(browser, bare.url);
    await page.evaluate(
      ([requests, token]) =>
        Promise.all(
          requests.map(({method, address, body}) =>
            fetch(address, {
              method,
              headers: {
                authorization: `Token token="${token}"`,
                'content-type': 'application/json',
              },
              body: method === 'GET' ? undefined : JSON.stringify(body),
            }).then(answer => answer.text()),
          ),
        ),
      [asked, bare.world.sessions.open(MEMBER)] as const,
    );
    times.bare.push(await scriptTime());
    await page.context().close();
  }
  await browser.close();
  await close();
  report(
    'Script from a stored token to the finished bootstrap',
    median(times.orvel) / median(times.bare),
    '× the bare requests',
  );
};

main();
