import type {Page, Route} from '@playwright/test';
import {trendingGifs} from '../server/data/gifs';
import type {StandIn} from '../server/startServer';
import {bensPhone, logOf, openChat, say} from './chat';
import {sendPhoto} from './chatCamera';
import {fieldOf, inputButton, messagesPosted, textsPosted, write} from './chatInput';
import {closeAlert} from './device';
import {expect, test} from './harness';
import {eventsSent, likesSent, refuseLike} from './memberRequests';
import {closePremium, expectPremiumFrom} from './premium';
import {expectScreen, LOADING, openRouteOver, outlastDoubleTap} from './screens';

const ANNA = 'anna@orvel.test';
const BEN = '12';
const POSTS = {method: 'POST', path: '/dialogs/messages/*'};

const shown = (page: Page, text: string) => logOf(page).getByText(text);
const goBack = (page: Page) => page.getByTestId('chat-header').getByRole('button').first().click();

/** Two browsers and the server share the machine, and a post may queue behind the feed's photos. */
const patiently = expect.configure(LOADING);

/** On Android a long press selects a message, and the header offers what can be done with it. */
const beginEdit = async (page: Page, text: string) => {
  await shown(page, text).click({delay: 900});
  await page.getByRole('button', {name: 'Edit', exact: true}).click();
  await expect(fieldOf(page)).toHaveValue(text);
};

/** A woman with so many own messages in a row, in a chat with a man who has not answered them. */
const unanswered = (server: StandIn, count: number, fields = {}) => {
  const me = server.control.member({gender: 'fem', balance: 0, ...fields});
  const other = server.control.member({gender: 'mal', name: 'Tom'}).id;
  for (let n = 1; n <= count; n += 1) {
    server.control.act({member: me.id, does: 'write', to: other, text: `Line ${n}`});
  }
  server.log.clear();
  return {...me, other};
};

test('two members write to each other: text, emoji, sticker, GIF, edit and deletion', async ({
  signedInAs,
  server,
  browser,
}) => {
  test.slow();
  server.control.change(BEN, {tags: {subscription: true}});
  const {page: anna} = await signedInAs(ANNA, {platform: 'android'});
  await openChat(anna, BEN);
  const ben = await bensPhone(browser, server);

  await Promise.all([write(anna, '  Coffee? ☕️\n'), write(ben, 'Tea 🫖')]);
  for (const page of [anna, ben]) {
    await patiently(shown(page, 'Coffee? ☕️')).toHaveCount(1);
    await patiently(shown(page, 'Tea 🫖')).toHaveCount(1);
    await patiently(fieldOf(page)).toHaveValue('');
  }
  patiently(textsPosted(server).sort()).toEqual(['Coffee? ☕️', 'Tea 🫖']);

  const tea = logOf(ben)
    .getByTestId(/^message-12_/)
    .filter({hasText: 'Tea'});
  await patiently(tea.getByLabel('Seen')).toBeVisible();

  await beginEdit(anna, 'Coffee? ☕️');
  await patiently(inputButton(anna, 'Stickers')).toBeHidden();
  await fieldOf(anna).fill('Cocoa?');
  await inputButton(anna, 'Save').click();
  await patiently(shown(ben, 'Cocoa?')).toBeVisible();
  await shown(anna, 'Cocoa?').click({delay: 900});
  await anna.getByRole('button', {name: 'Delete', exact: true}).click();
  await patiently(shown(anna, 'You deleted this message')).toBeVisible();
  await patiently(shown(ben, 'Cocoa?')).toBeHidden();

  const gif = `${server.url}/v1/gifs/${trendingGifs()[0]?.id}/downsized.gif`;
  const downsized = {url: `${gif}?cid=1`};
  const images = {downsized, fixed_height_small: {...downsized, width: '200', height: '300'}};
  server.rule({
    path: '/v1/gifs/search',
    status: 200,
    body: {data: [{id: 'a', title: 'Heart', images}]},
  });
  await Promise.all([anna, ben].map(page => inputButton(page, 'Stickers').click()));
  await inputButton(anna, 'Sticker: hi').dblclick();
  await inputButton(ben, 'GIFs').click();
  await inputButton(ben, 'Love').click();
  await inputButton(ben, 'GIF: Heart').click();
  await patiently
    .poll(() => messagesPosted(server).slice(2))
    .toMatchObject([
      {reference: 'sticker:///orvel__default__hi'},
      {reference: `giphy:///${gif}`, meta: {aspectRatio: 0.667}},
    ]);
  for (const page of [anna, ben]) {
    await patiently(logOf(page).locator('img[src*="orvel__default__hi"]')).toBeAttached();
    await patiently(logOf(page).locator(`img[src="${gif}"]`)).toBeAttached();
  }
  await ben.context().close();
});

test('an upload that breaks off says so, in its own chat only', async ({signedInAs, server}) => {
  const {page} = await signedInAs(ANNA);
  await openChat(page, BEN);
  const uploads: Route[] = [];
  await page.route('**/dialogs/usermedia/12/9', upload => uploads.push(upload));
  const ownPhotos = logOf(page)
    .getByTestId(/^message-9_/)
    .getByLabel('Photo', {exact: true});
  const beginUpload = async () => {
    await sendPhoto(page);
    await expect(ownPhotos).toHaveCount(1);
    await expect.poll(() => uploads).toHaveLength(1);
  };

  await beginUpload();
  await uploads.pop()?.abort();
  await expect(page.getByRole('alertdialog')).toContainText('An error occurred while uploading');
  await page.getByRole('button', {name: 'OK'}).click();
  await expect(ownPhotos).toHaveCount(0);

  await beginUpload();
  await goBack(page);
  await openChat(page, '121');
  await expect(ownPhotos).toHaveCount(0);
  await goBack(page);
  await expect(page.getByTestId('chat-input')).toHaveCount(0);
  await uploads.pop()?.abort();
  await page.unrouteAll();
  await openChat(page, BEN);
  await page.getByRole('button', {name: 'Re-send or delete'}).click();
  expect(messagesPosted(server)).toEqual([]);
  await page.getByRole('button', {name: 'Re-send', exact: true}).click();
  await expect.poll(() => messagesPosted(server)).toHaveLength(1);
  await expect(ownPhotos).toHaveCount(1);
});

test('a message is there at once on a silent line, and one that failed is only sent again by hand', async ({
  signedInAs,
  server,
}) => {
  server.rule({path: '/null', silent: true});
  const {page} = await signedInAs(ANNA);
  await openChat(page, BEN);
  const comeBack = server.rule({...POSTS, drop: true});
  await write(page, 'Still there?');
  await expect(shown(page, 'Still there?')).toBeVisible({timeout: 2000});
  const again = page.getByRole('button', {name: 'Re-send or delete'});
  await expect(again).toBeVisible();

  comeBack();
  server.log.clear();
  await write(page, 'Hello');
  await expect.poll(() => textsPosted(server)).toEqual(['Hello']);
  await again.click();
  await page.getByRole('button', {name: 'Re-send', exact: true}).click();
  await expect(again).toBeHidden();
  await expect.poll(() => textsPosted(server)).toEqual(['Hello', 'Still there?']);
  await expect(shown(page, 'Still there?')).toHaveCount(1);
});

test('an edit that fails comes back with its new wording, and stays in its chat', async ({
  signedInAs,
  server,
}) => {
  const {page} = await signedInAs(ANNA);
  await openChat(page, BEN);
  await write(page, 'At seven');
  await beginEdit(page, 'At seven');
  const comeBack = server.rule({method: 'PATCH', path: '/dialogs/messages/**', drop: true});
  await fieldOf(page).fill('At eight');
  await inputButton(page, 'Save').click();
  await closeAlert(page);
  await expect(fieldOf(page)).toHaveValue('At eight');
  comeBack();
  await inputButton(page, 'Save').click();
  await expect(shown(page, 'At eight')).toBeVisible();

  await beginEdit(page, 'At eight');
  await fieldOf(page).fill('Bring cash');
  await inputButton(page, 'Save').click();
  await expect.poll(() => eventsSent(server, 'Orvel_Chat_message-edit_click_next')).toHaveLength(3);
  await page.getByText('Keep Safe Mode On').click();
  await expect(fieldOf(page)).toHaveValue('Bring cash');
  await expect(shown(page, 'At eight')).toBeVisible();

  await openRouteOver(logOf(page), 'Chat', {id: '263', isModal: true});
  await expect(page.getByTestId('chat-263').getByRole('textbox')).toHaveValue('');
  await page.goBack();
  await expect(page.getByTestId('chat-263')).toHaveCount(0);
  await expect(page.getByTestId('chat-12').getByRole('textbox')).toHaveValue('');

  await page.evaluate(`orvelOpenLink('orvel:///dialogs/121')`);
  await expect(page.getByTestId('chat-121').getByRole('textbox')).toHaveValue('');
  await expect(inputButton(page, 'Cancel editing')).toBeHidden();
  expect(textsPosted(server)).toEqual(['At seven']);
});

test('no draft is kept once its chat is closed', async ({signedInAs}) => {
  const {page} = await signedInAs(ANNA, {platform: 'ios'});
  await openChat(page, BEN);
  await fieldOf(page).fill('Only for Ben');
  for (const id of ['121', BEN]) {
    await goBack(page);
    await expect(page.getByTestId('chat-input')).toHaveCount(0);
    await openChat(page, id);
    await expect(fieldOf(page)).toHaveValue('');
  }
});

test('a woman’s first text likes the other member, and only a refusal holds it back', async ({
  open,
  server,
}) => {
  const {token, other} = unanswered(server, 0);
  const page = await open({token, platform: 'ios'});
  await openChat(page, other);
  await expect(fieldOf(page)).toBeVisible();
  await expect(inputButton(page, 'Add media')).toBeHidden();
  await write(page, '  ');

  refuseLike(server, 402, 'something-new');
  await write(page, 'Hi Tom');
  await expect.poll(() => likesSent(server)).toEqual([other]);
  await expect(fieldOf(page)).toHaveValue('Hi Tom');

  server.rule({method: 'POST', path: '/users/targeted/*/*/tags', status: 500, delayMs: 1500});
  await inputButton(page, 'Send').dblclick();
  await fieldOf(page).fill('Hi Tom How are you?');
  await expect(shown(page, 'Hi Tom')).toBeVisible();
  await expect(fieldOf(page)).toHaveValue('How are you?');
  await expect(inputButton(page, 'Add media')).toBeVisible();
  await expect.poll(() => likesSent(server)).toEqual([other, other]);
  await expect.poll(() => textsPosted(server)).toEqual(['Hi Tom']);
});

test('an old chat whose page is slow is not taken for an empty one', async ({
  signedInAs,
  server,
}) => {
  server.rule({method: 'GET', path: '/dialogs/messages/*', silent: true});
  const {page} = await signedInAs(ANNA);
  await openChat(page, '121');
  await expect(inputButton(page, 'Add media')).toBeVisible();
  await write(page, 'Hello again');
  await expect.poll(() => textsPosted(server)).toEqual(['Hello again']);
  expect(likesSent(server)).toEqual([]);
});

test('the last free message is held for its warning', async ({open, server}) => {
  const {token, other} = unanswered(server, 6);
  const page = await open({token});
  await openChat(page, other);
  await expect(shown(page, 'Line 6')).toBeVisible();
  await write(page, 'One more');
  const warning = page.getByText('Last Message to Tom Until They Reply');
  await expect(warning).toBeVisible();
  await page.goBack();
  await expect(warning).toBeHidden();
  await expect(page.getByPlaceholder('Message...')).toHaveValue('One more');
  expect(textsPosted(server)).toEqual([]);

  await outlastDoubleTap(page);
  await inputButton(page, 'Send').click();
  await page.getByRole('button', {name: 'Send Message'}).dblclick();
  await expectScreen(page, 'Chat');
  await expect(page.getByPlaceholder('Message...')).toHaveValue('');
  await expect.poll(() => textsPosted(server)).toEqual(['One more']);
});

test('unpaid texts come back before what is being typed, oldest first', async ({open, server}) => {
  const {token, other} = unanswered(server, 7);
  const page = await open({token, platform: 'ios'});
  await openChat(page, other);
  await expect(shown(page, 'Line 7')).toBeVisible();
  server.rule({...POSTS, delayMs: 3000});
  await write(page, 'First');
  await write(page, 'Second');
  await fieldOf(page).fill('Typing');
  const field = page.getByPlaceholder('Message...');
  await expect(field).toHaveValue('First\nSecond\nTyping');
  await expect(page.getByText('Wait for Tom')).toBeVisible();
  await expect(page.getByText('Send a Follow-Up for just 100 Voziz')).toBeVisible();
  await page.getByRole('button', {name: 'Get Voziz'}).click();
  await expectPremiumFrom(page, server, 'follow-up-message');
  await closePremium(page);
  await expectScreen(page, 'BuyVoziz');
  await expect(field).toHaveValue('First\nSecond\nTyping');
  await expect(shown(page, 'Second')).toHaveCount(0);
});

test('a follow-up that came back is sent again and paid once', async ({open, server}) => {
  const {id, token, other} = unanswered(server, 7);
  const page = await open({token, platform: 'ios'});
  const closeExplanation = async () => {
    await expectScreen(page, 'WaitForAnswerModal');
    await page.goBack();
    await expectScreen(page, 'Chat');
    await expect(fieldOf(page)).toHaveValue('Hello?');
  };
  await openChat(page, other);
  await expect(shown(page, 'Line 7')).toBeVisible();
  await write(page, 'Hello?');
  await closeExplanation();
  await inputButton(page, 'Send').click();
  await closeExplanation();
  await goBack(page);
  await expectScreen(page, 'Feed');
  await page.evaluate(`orvelOpenLink('orvel:///dialogs/${other}')`);
  await closeExplanation();

  const balance = () => server.world.member(id).balance;
  server.control.change(id, {balance: 1000});
  await inputButton(page, 'Send').click();
  await expect.poll(balance).toBe(900);
  await say(page, 'Anybody?');
  await expect.poll(balance).toBe(800);
  await page.reload();
  await openChat(page, other);
  await expect(shown(page, 'Anybody?')).toBeVisible();
  await expect(shown(page, 'Hello?')).toHaveCount(1);
  await expect(page.getByRole('button', {name: 'Re-send or delete'})).toHaveCount(0);
  await expect(fieldOf(page)).toHaveValue('');
});

test('a sticker that came back takes its old place when it is chosen again', async ({
  open,
  server,
}) => {
  const {id, token, other} = unanswered(server, 7);
  const page = await open({token, platform: 'ios'});
  await openChat(page, other);
  await expect(shown(page, 'Line 7')).toBeVisible();
  await inputButton(page, 'Stickers').click();
  const choose = () => inputButton(page, 'Sticker: hi').click();
  await choose();
  await expectScreen(page, 'WaitForAnswerModal');
  await page.goBack();
  await expectScreen(page, 'Chat');

  server.control.change(id, {balance: 100});
  await inputButton(page, 'Stickers').click();
  await choose();
  await expect.poll(() => server.world.member(id).balance).toBe(0);
  expect(server.world.dialogs.page(id, other).filter(({meta}) => meta?.reference)).toHaveLength(1);
});

test('an unpaid message stays while the balance is not known, and for who can pay', async ({
  open,
  server,
}) => {
  const {id, token, other} = unanswered(server, 7);
  const mend = server.rule({path: '/credits/accounts/*/balance', status: 500});
  const page = await open({token});
  await openChat(page, other);
  await expect(shown(page, 'Line 7')).toBeVisible();
  await say(page, 'Line 8');
  await expect
    .poll(
      () =>
        server.log.after().find(({method, path}) => method === 'POST' && path.includes(':'))
          ?.status,
    )
    .toBe(200);
  server.control.change(id, {balance: 100});
  mend();
  await expect(page.getByRole('button', {name: 'Re-send or delete'})).toBeVisible();
  await expect(fieldOf(page)).toHaveValue('');

  await expect.poll(() => server.log.after().map(({method}) => method)).toContain('SOCKET');
  server.control.change(id, {balance: 99});
  await expectScreen(page, 'WaitForAnswerModal');
  await expect(page.getByPlaceholder('Message...')).toHaveValue('Line 8');
});

test('an unpaid text for a companion comes back whatever the balance', async ({open, server}) => {
  const {id, token} = server.control.member({gender: 'mal', balance: 900});
  for (let n = 0; n < 10; n += 1) {
    server.control.act({member: id, does: 'write', to: '2'});
  }
  const page = await open({token});
  await openChat(page, '2');
  await write(page, 'Tell me more');
  await expect(page.getByText('Time to Chat With Someone Real!')).toBeVisible(LOADING);
  await page.goBack();
  await closePremium(page);
  await expect(fieldOf(page)).toHaveValue('Tell me more');
  await inputButton(page, 'Send').click();
  await expectPremiumFrom(page, server, 'ai-Veya');
});

test('a video try that a push leads to offers to switch safe mode off', async ({
  signedInAs,
  server,
}) => {
  server.control.act({
    member: BEN,
    does: 'write',
    to: '9',
    text: 'Video',
    meta: {isVideoTry: true},
  });
  const {page} = await signedInAs(ANNA, {path: '/?link=orvel:///dialogs/12'});
  await expectScreen(page, 'DisableSafeModeModal', LOADING);
  await expect(page.getByText('To receive videos from Ben')).toBeVisible(LOADING);
  await page.getByRole('button', {name: 'Disable Safe Mode'}).click();
  await expect
    .poll(() => server.log.after().map(({path}) => path))
    .toContain('/notifications/safemode/9/12/disabled');
});
