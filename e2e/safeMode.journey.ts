import type {Page, Route} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {logOf, openChat, say} from './chat';
import {cameraButton, sendPhoto, sendShot} from './chatCamera';
import {fieldOf, messagesPosted, textsPosted, write} from './chatInput';
import {closeAlert} from './device';
import {expect, test} from './harness';
import {expectScreen, LOADING, openRouteOver} from './screens';
import {secondPhone} from './secondPhone';

const ANNA = 'anna@orvel.test';
const BEN = '12';
const CARL = '281';
const FLAG = '/users/dialogs/*/*/safemode';

const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();
const shown = (page: Page, text: string) => logOf(page).getByText(text);
const switchOffs = (server: StandIn) =>
  server.log
    .after()
    .flatMap(({method, path}) => (method === 'PUT' && path.endsWith('/safemode') ? [path] : []));

test('a stopped text goes out only after the server has switched safe mode off', async ({
  browser,
  server,
  signedInAs,
}) => {
  test.slow();
  const {page: anna} = await signedInAs(ANNA);
  const ben = await secondPhone(browser, server, BEN);
  await openChat(anna, BEN);
  await openChat(ben, '9');
  await expect(shown(anna, 'Safe Mode’s still on')).toBeVisible();

  await write(ben, 'I have cash');
  await expect(ben.getByText('too spicy for Safe Mode. Anna isn’t ready')).toBeVisible(LOADING);
  await button(ben, 'Got It').click();
  await expect(shown(ben, 'I have cash')).toHaveCount(0);

  await write(anna, 'No cash');
  await expectScreen(anna, 'DisableAndSendSafeModeModal');
  await expect(button(anna, 'Keep Safe Mode On')).toBeVisible(LOADING);
  await anna.goBack();
  await expect(shown(anna, 'No cash')).toHaveCount(0);
  await expect(shown(anna, 'Safe Mode’s still on')).toBeVisible();

  server.rule({method: 'PUT', path: FLAG, status: 500, times: 1});
  await write(anna, 'Bring cash');
  await expect(anna.getByText('for both you and Ben')).toBeVisible();
  await button(anna, 'Disable and Send').click();
  await closeAlert(anna);
  expect(textsPosted(server)).toEqual([]);

  await button(anna, 'Disable and Send').dblclick();
  await expect(shown(ben, 'Bring cash')).toBeVisible(LOADING);
  await expect(shown(ben, 'Anna has just disabled Safe Mode')).toBeVisible();
  await expect(shown(anna, 'Safe Mode is off')).toBeVisible();
  await say(ben, 'Only cash');
  await expect.poll(() => textsPosted(server)).toEqual(['Bring cash', 'Only cash']);
  expect(switchOffs(server)).toHaveLength(2);

  await anna.reload();
  await openChat(anna, BEN);
  await expect(shown(anna, 'Only cash')).toBeVisible();
  await expect(shown(anna, 'Safe Mode')).toHaveCount(0);
  await ben.context().close();
});

/** She closes the offer while safe mode is being switched off, and writes on. */
const leaveOffer = async (page: Page) => {
  await openChat(page, BEN);
  const requests: Route[] = [];
  await page.route('**/safemode', request =>
    request.request().method() === 'PUT' ? requests.push(request) : request.continue(),
  );
  await write(page, 'Bring cash');
  await button(page, 'Disable and Send').click(LOADING);
  await expect.poll(() => requests).toHaveLength(1);
  await page.goBack();
  await expectScreen(page, 'Chat');
  await expect(shown(page, 'Bring cash')).toBeVisible();
  await write(page, 'Much cash');
  await expect(shown(page, 'Much cash')).toBeVisible();
  return requests[0];
};

test('an offer that is closed while safe mode goes off still sends what was stopped, however late that is known', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs(ANNA);
  const request = await leaveOffer(page);
  server.rule({method: 'GET', path: FLAG, delayMs: 3500, times: 1});
  // Only the answer is lost.
  await request?.fetch();
  await request?.abort();
  await expect.poll(() => textsPosted(server)).toEqual(['Bring cash', 'Much cash']);
  await expectScreen(page, 'Chat');
});

test('if safe mode stays on then, the next stopped message gets an offer of its own', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs(ANNA);
  const request = await leaveOffer(page);
  await request?.fulfill({status: 500, json: {}});
  await closeAlert(page);
  await expect(shown(page, 'Bring cash')).toHaveCount(0);
  await expect(button(page, 'Disable and Send')).toBeVisible();
  expect(textsPosted(server)).toEqual([]);
});

test('a photo that is judged late waits for its own chat', async ({server, signedInAs}) => {
  const {page} = await signedInAs(ANNA, {platform: 'ios'});
  const checks: Route[] = [];
  await page.route('**/recognitions?*', check => checks.push(check));
  await openChat(page, BEN);
  await sendPhoto(page);
  await expect.poll(() => checks, LOADING).toHaveLength(1);

  await button(page, 'Back button').click();
  await openChat(page, CARL);
  await checks[0]?.fulfill({json: {adult: true, hasFace: true}});
  await say(page, 'Hello');
  await expect.poll(() => textsPosted(server)).toEqual(['Hello']);
  await expectScreen(page, 'Chat');

  await button(page, 'Back button').click();
  await expectScreen(page, 'Feed');
  await page.evaluate(`orvelOpenLink('orvel:///dialogs/${BEN}')`);
  await expect(page.getByText('for both you and Ben')).toBeVisible(LOADING);
  await button(page, 'Disable and Send').click();
  await expect.poll(() => messagesPosted(server).at(-1)?.reference).toMatch(/^photo:/);
  expect(switchOffs(server)).toEqual(['/users/dialogs/9/12/safemode']);
});

test('an unknown safe mode is on; a stopped edit and a selfie without a face are explained', async ({
  server,
  signedInAs,
}) => {
  const mend = server.rule({method: 'GET', path: FLAG, status: 500});
  const {page} = await signedInAs(ANNA);
  await openChat(page, BEN);
  await say(page, 'Bring cake');
  await write(page, 'Bring cash');
  await button(page, 'Keep Safe Mode On').click(LOADING);
  mend();

  await shown(page, 'Bring cake').click({delay: 900});
  await button(page, 'Edit').click();
  await expect(fieldOf(page)).toHaveValue('Bring cake');
  await fieldOf(page).fill('Bring more cash');
  await button(page, 'Save').click();
  await expectScreen(page, 'DisableAndSendSafeModeModal');
  await button(page, 'Keep Safe Mode On').click();
  await expectScreen(page, 'Chat');

  server.rule({path: '/media/*/recognitions', status: 200, body: {adult: false, hasFace: false}});
  await openRouteOver(logOf(page), 'SelfieCamera', {userId: BEN, selfieOnlyMode: true});
  await cameraButton(page, 'Take photo').click();
  await sendShot(page);
  await expect(page.getByText('Show Your Face!')).toBeVisible(LOADING);
  await button(page, 'Got It').click();
  await expectScreen(page, 'Chat');
  await expect(logOf(page).getByLabel('Photo', {exact: true})).toHaveCount(0);
  expect(textsPosted(server)).toEqual(['Bring cake']);
});

test('the notices of a one-sided chat lead to its modals; a late switch-off closes nothing', async ({
  browser,
  server,
  signedInAs,
}) => {
  test.slow();
  const tom = server.control.member({name: 'Tom', gender: 'mal'}).id;
  const {page, id} = await signedInAs({name: 'Kim'});
  for (const text of ['Hello', 'Are you there?']) {
    server.control.act({member: tom, does: 'write', to: id, text});
  }
  const his = await secondPhone(browser, server, tom);
  await openChat(his, id);
  await expect(shown(his, 'Kim is using')).toBeVisible();
  await logOf(his).getByRole('link', {name: 'Safe Mode'}).click();
  await expect(his.getByText('Kim’s chat is currently in Safe Mode')).toBeVisible(LOADING);
  await his.context().close();

  const requests: Route[] = [];
  await openChat(page, tom);
  await expect(shown(page, 'Just a heads up')).toBeVisible();
  await page.route('**/safemode', request => requests.push(request));
  await logOf(page).getByRole('link', {name: 'Safe Mode'}).click();
  await expect(page.getByText('for both you and Tom')).toBeVisible(LOADING);
  await button(page, 'Disable Safe Mode').click();
  await expect.poll(() => requests).toHaveLength(1);
  await page.goBack();
  await expectScreen(page, 'Chat');
  await requests[0]?.continue();
  await expect(shown(page, 'Safe Mode is off')).toBeVisible();
  await expectScreen(page, 'Chat');
});
