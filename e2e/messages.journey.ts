import type {Locator, Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {logOf, openChat} from './chat';
import {cameraButton, cameraOf, sendShot} from './chatCamera';
import {messagesPosted} from './chatInput';
import {hintWasShown as stored} from './feed';
import {expect, test} from './harness';
import {goToTab} from './memberLists';
import {eventsSent} from './memberRequests';
import {closePremium, expectPremiumFrom} from './premium';
import {expectScreen} from './screens';

/** A woman and Tom, who can both afford to write. */
const meet = ({control}: StandIn) => {
  const me = control.member({gender: 'fem', balance: 100_000});
  const tom = control.member({name: 'Tom', gender: 'mal', balance: 100_000}).id;
  const writer = (member: string, to: string) => (text: string, meta?: Record<string, unknown>) =>
    control.act({member, does: 'write', to, text, meta});
  return {me, tom, heWrites: writer(tom, me.id), sheWrites: writer(me.id, tom)};
};

const text = (page: Page, words: string) => logOf(page).getByText(words, {exact: true});
const picture = (page: Page, name: string | RegExp) =>
  logOf(page).getByRole('button', {name, exact: true});

/** With a finger, whose lifting a browser may take for a click. */
const hold = async (target: Locator) => {
  await target.hover();
  const box = (await target.boundingBox()) ?? {x: 0, y: 0, width: 0, height: 0};
  const browser = await target.page().context().newCDPSession(target.page());
  const touchPoints = [{x: box.x + box.width / 2, y: box.y + box.height / 2}];
  await browser.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints});
  await expect(
    target
      .page()
      .getByRole('button', {name: 'Copy'})
      .or(target.page().getByRole('button', {name: 'Delete'}))
      .first(),
  ).toBeVisible();
  await browser.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []});
  await browser.detach();
};

for (const platform of ['android', 'ios'] as const) {
  test(`a held message offers what can be done with it on ${platform}`, async ({
    server,
    open,
    context,
  }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    const {me, tom, heWrites, sheWrites} = meet(server);
    heWrites('His');
    const page = await open({token: me.token, stored, platform});
    await openChat(page, tom);
    const action = (name: string | RegExp) => page.getByRole('button', {name, exact: true});
    const choose = async (target: Locator, offered: string[], choice: string) => {
      await hold(target);
      await expect(action(/^(Copy|Edit|Delete)$/)).toHaveCount(offered.length);
      for (const name of offered) {
        await expect(action(name)).toBeVisible();
      }
      await action(choice).click();
      await expect(action(choice)).toBeHidden();
    };

    await choose(text(page, 'His'), ['Copy'], 'Copy');
    expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('His');

    sheWrites('Hers');
    heWrites('Photo', {reference: 'photo:///photo-cat.jpg'});
    await choose(picture(page, 'Photo'), ['Delete'], 'Delete');
    await expect(picture(page, 'Photo')).toBeHidden();
    await expectScreen(page, 'Chat');

    await choose(text(page, 'His'), ['Copy', 'Delete'], 'Delete');
    await expect(text(page, 'His')).toBeHidden();
    await choose(text(page, 'Hers'), ['Copy', 'Edit', 'Delete'], 'Delete');
    await expect(text(page, 'You deleted this message')).toBeVisible();
    await expect(text(page, 'This message was deleted')).toBeHidden();
    await expect
      .poll(() => eventsSent(server, 'Orvel_Chat_message_longtap-menu_shown'))
      .toHaveLength(4);
  });
}

test('a video shows its frame once the server has it, and a one-view one is blurred', async ({
  server,
  open,
}) => {
  const {me, tom, heWrites} = meet(server);
  const frame = `/dialogs/usermedia/${me.id}/${tom}/clip.mp4.frame1`;
  server.rule({path: frame, status: 404, times: 2});
  server.control.chat(me.id, tom, 2);
  heWrites('Video', {reference: 'video:///clip.mp4', deleteAfter: 0, video: {duration: 75_000}});
  const page = await open({token: me.token, stored});
  await openChat(page, tom);

  const video = picture(page, 'Video');
  await expect(video).toBeVisible();
  await expect(
    text(page, 'Tom sent you a one-view video. You can view it only once.'),
  ).toBeVisible();
  await expect(text(page, '01:15')).toBeVisible();
  await expect(logOf(page).locator('img[src^="blob:"]')).toHaveCSS('filter', /blur/);
  await video.dblclick();
  await expect(page.getByTestId('video-viewer')).toHaveCount(1);
  const asked = server.log.after().filter(({path}) => path === frame);
  expect(asked.map(({status}) => status)).toEqual([404, 404, 200]);
});

test('hostile references steer no request, and the chat goes on', async ({server, open, page}) => {
  const {me, tom, heWrites} = meet(server);
  server.control.chat(me.id, tom, 2);
  await page.setViewportSize({width: 390, height: 2600});
  await open({token: me.token, stored});
  await openChat(page, tom);
  const asked: {url: string; hasToken: boolean}[] = [];
  page.on('request', request => {
    if (request.url().includes('evil')) {
      asked.push({url: request.url(), hasToken: 'authorization' in request.headers()});
    }
  });

  for (const reference of [
    'photo-ai:.evil.example/x',
    'photo-ai:@evil.example/x',
    'photo:///../../tags?evil=',
    'video:///../../../evil',
    'sticker:///constructor',
    `giphy:///${server.url}/evil`,
  ]) {
    heWrites('Look', {reference});
  }
  heWrites('<img src="/evil">');
  await expect(text(page, '<img src="/evil">')).toBeVisible();
  await expect(text(page, 'Sticker')).toBeVisible();
  await expect(text(page, 'Gif')).toBeVisible();
  await expect(logOf(page).getByRole('img', {name: /^(Photo|Video)$/})).toHaveCount(4);
  await expect(logOf(page).getByRole('progressbar')).toHaveCount(0);
  // A GIF may lie anywhere, so it is asked for as a stranger would.
  expect(asked).toEqual([{url: `${server.url}/evil`, hasToken: false}]);
});

test('a meta of the wrong kind closes neither the chat nor the list', async ({server, open}) => {
  const {me, tom, heWrites} = meet(server);
  // It cannot be made a text or a number.
  const odd = {toString: 0};
  heWrites('One', {reference: 5, video: 'x', deletedBy: odd});
  heWrites('Video', {reference: 'video:///clip.mp4', deleteAfter: odd, video: {duration: odd}});
  heWrites('Two', {reference: odd, attachments: [{'media-type': odd}]});
  const page = await open({token: me.token, stored});
  await goToTab(page, 'chats');
  await page.getByTestId(`chat-row-${tom}`).getByText('Two').click();
  await expect(text(page, 'Two')).toBeVisible();
  await expect(picture(page, 'Video')).toBeVisible();
  await expect(text(page, 'One')).toBeVisible();
});

test('a message that has not gone out is sent again, or taken away', async ({server, open}) => {
  const {me, tom} = meet(server);
  server.control.chat(me.id, tom, 2);
  const page = await open({token: me.token, stored, platform: 'ios'});
  await openChat(page, tom);
  const post = {method: 'POST', path: '/dialogs/messages/*'};
  const failThen = async (words: string, choice: string) => {
    server.rule({...post, status: 500, times: 1});
    await page.getByRole('textbox').fill(words);
    await page.getByRole('button', {name: 'Send', exact: true}).click();
    await expect(text(page, 'Not delivered')).toBeVisible();
    await picture(page, 'Re-send or delete').dblclick();
    await page.getByRole('menu').getByRole('button', {name: choice}).click();
    await expect(text(page, 'Not delivered')).toBeHidden();
    await expect(page.getByRole('menu')).toBeHidden();
  };

  await failThen('Never mind', 'Delete');
  await expect(text(page, 'Never mind')).toBeHidden();
  await failThen('Coffee?', 'Re-send');
  const posts = () =>
    server.log
      .after()
      .filter(({method, path}) => method === 'POST' && /^\/dialogs\/messages\/[\d:]+$/.test(path));
  await expect
    .poll(() => posts().map(({status}) => (status ?? 0) < 300))
    .toEqual([false, false, true]);
  await expect(text(page, 'Coffee?')).toHaveCount(1);
});

test('the selfie banner leads to the camera, and a stopped video to safe mode', async ({
  server,
  open,
}) => {
  const {me, tom, heWrites, sheWrites} = meet(server);
  sheWrites('Hello');
  const page = await open({token: me.token, stored});
  await openChat(page, tom);
  await picture(page, 'Send Selfie').click();
  await page
    .getByRole('alertdialog')
    .getByRole('button', {name: /^(Allow|OK)/})
    .click();
  await expect(cameraOf(page)).toContainText('Send to Tom');
  await cameraButton(page, 'Take photo').click();
  // No time can be chosen for a selfie.
  await expect(cameraOf(page).getByRole('button')).toHaveText(['', 'Retake', 'Send']);
  await sendShot(page);
  await expect
    .poll(() => messagesPosted(server))
    .toMatchObject([{meta: {isSelfie: true, isFromCamera: false, deleteAfter: null}}]);

  heWrites('Video', {isVideoTry: true});
  await logOf(page).getByRole('link', {name: 'Safe Mode'}).click();
  await expect(page.getByText('To receive videos from Tom')).toBeVisible();
  await page.getByRole('button', {name: 'Disable Safe Mode'}).click();
  await expect
    .poll(() => server.log.after().map(({path}) => path))
    .toContain(`/notifications/safemode/${me.id}/${tom}/disabled`);
});

test.describe('with ordinary motion', () => {
  test.use({contextOptions: {reducedMotion: 'no-preference'}});

  test("a companion's priced photo asks for premium, and clears when it has come", async ({
    server,
    open,
  }) => {
    const {me, tom, heWrites} = meet(server);
    server.control.chat(me.id, tom, 2);
    heWrites('Photo', {reference: 'photo-ai:/file/just-for-you', tariffication: {cost: 5}});
    const page = await open({token: me.token, stored, platform: 'ios'});

    await openChat(page, tom);
    await picture(page, 'Show the photo').click();
    await expect(page.getByText('Veya Sent You a Pic!')).toBeVisible();

    await page.reload();
    await openChat(page, tom);
    await picture(page, 'Show the photo').click();
    await expectPremiumFrom(page, server, 'ai-Veya-photo');
    await closePremium(page);

    server.control.change(me.id, {tags: {subscription: true}});
    await picture(page, 'Photo').click();
    await expect(page.getByTestId('photo-viewer')).toBeVisible();
  });
});
