import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {expect, joinButton, test} from './harness';

const pathsOf = ({log}: StandIn) => log.after().map(({path}) => path);

/** What the outside services were asked to do. */
const callsOf = (page: Page, service: string) =>
  page.evaluate(
    name =>
      (
        globalThis as unknown as {orvelCalls: {service: string; call: string; details: never[]}[]}
      ).orvelCalls?.filter(call => call.service === name) ?? [],
    service,
  );

test('the picture of the campus holds the start until it is tapped', async ({open, server}) => {
  server.rule({path: '/location', body: {country: 'US', city: 'Los Angeles'}});
  const page = await open();
  const picture = page.getByRole('button', {name: 'ORVEL'});
  await expect(picture).toBeVisible();
  expect(pathsOf(server)).not.toContain('/dict/countries');

  server.log.clear();
  await page.reload();
  await expect(picture).toBeVisible();
  expect(pathsOf(server)).not.toContain('/location');
  await picture.click();
  await expect(picture).toBeHidden();
  await expect.poll(() => pathsOf(server)).toContain('/dict/countries');
  // The event waits on the device, or has gone out with the account that stands in for a member.
  const queue = () => page.evaluate(() => localStorage.getItem('redevu'));
  await expect
    .poll(async () => `${await queue()} ${pathsOf(server)}`)
    .toContain('Orvel_pre_login_close');
});

test('a first visit asks for the city once, without waiting for the script', async ({
  open,
  server,
}) => {
  const page = await open();
  await expect(page).toHaveTitle(/Start$/);
  const isBeforeScript = await page.evaluate(() => {
    const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
    const [question] = performance.getEntriesByName(`${location.origin}/location`);
    return question && visit && question.startTime <= visit.domInteractive;
  });
  expect(isBeforeScript).toBe(true);
  expect(pathsOf(server).filter(path => path === '/location')).toHaveLength(1);
});

test('a remote configuration that never answers holds the start for four seconds', async ({
  open,
}) => {
  const page = await open({stored: {'remote-config-delay': 'never'}});
  await page.waitForTimeout(3000);
  await expect(joinButton(page)).toBeHidden();
  await expect(joinButton(page)).toBeVisible();
});

test('a fatal error is reported and answered by an offer to restart', async ({open}) => {
  const page = await open({
    stored: {
      'remote-config': {vazevidi__logger__min_log_level: '{"@platform(ios)": 4, "@default": 1}'},
    },
  });
  const fail = () =>
    page.evaluate(() => {
      setTimeout(() => {
        throw new Error('Out of cards');
      });
    });
  await expect(joinButton(page)).toBeVisible();
  await fail();
  const alert = page.getByRole('alertdialog', {name: 'Something goes wrong'});
  await expect(alert).toContainText('We need to restart the app.');
  await expect
    .poll(() => callsOf(page, 'log'))
    .toContainEqual(
      expect.objectContaining({call: 'debug', details: ['Out of cards', expect.anything()]}),
    );

  const restarted = page.waitForEvent('load');
  await alert.getByRole('button', {name: 'Restart'}).click();
  await restarted;

  // The same record stays below the level that applies to the other phone.
  await page.goto(`${new URL(page.url()).origin}/?platform=ios`);
  await expect(joinButton(page)).toBeVisible();
  await fail();
  await expect(alert).toBeVisible();
  expect(await callsOf(page, 'log')).not.toContainEqual(expect.objectContaining({call: 'debug'}));
});

test('another width of the window starts the application anew, another height does not', async ({
  open,
}) => {
  const page = await open();
  await expect(joinButton(page)).toBeVisible();
  let restarts = 0;
  page.on('load', () => {
    restarts += 1;
  });
  await page.setViewportSize({width: 390, height: 700});
  await page.waitForTimeout(500);
  expect(restarts).toBe(0);
  await page.setViewportSize({width: 430, height: 700});
  await expect.poll(() => restarts).toBe(1);
});

test('a stored token brings the member and their data, each asked for once', async ({
  signedInAs,
  server,
}) => {
  // One request that fails keeps nobody out, and the tags are asked for until they come.
  server.rule({path: '/orvel/users/*/preferences', status: 500});
  server.rule({path: '/users/*/tags', status: 500, times: 1});
  const {page, id} = await signedInAs('anna@orvel.test');
  await expect(page.locator('body')).toHaveAttribute('data-capture-blocked', 'true');

  const asked = pathsOf(server);
  const times = (path: string) => asked.filter(each => each === path).length;
  const inOrder = [
    ...['/identity', '/dict/countries', `/users/private/${id}`, `/users/${id}/tags/verification`],
    ...[`/orvel/users/${id}/preferences`, `/users/${id}/tags/likes/delayed`],
    '/dialogs/config/stickers/orvel',
  ];
  // By now the request that failed may have been repeated.
  const isRepeat = (path: string, place: number) =>
    path.endsWith('/preferences') && place > asked.indexOf(path);
  expect(asked.filter((path, place) => inOrder.includes(path) && !isRepeat(path, place))).toEqual(
    inOrder,
  );
  expect(times(`/users/${id}/tags`)).toBe(2);
  expect(times('/location')).toBeLessThanOrEqual(1);
});

test('captures on iOS show a picture that goes with the member', async ({signedInAs}) => {
  const {page} = await signedInAs('anna@orvel.test', {platform: 'ios'});
  await expect(page.locator('body')).toHaveAttribute('data-capture-blocked', /secure_image_female/);
});
