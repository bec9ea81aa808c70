import type {Locator, Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {swipe} from './gestures';
import {expect, test} from './harness';
import {button, goToTab, pullToRefresh, scrollDownTo, stored} from './memberLists';
import {eventsSent} from './memberRequests';
import {expectScreen} from './screens';

const ENTRY = expect.stringMatching(/^\/users\/\d+\/events\/\d+$/);

const rowOf = (page: Page, id: string) => page.getByTestId(`chat-row-${id}`);
const rowsOf = (page: Page) => page.getByTestId(/^chat-row-/);

const deletions = (server: StandIn) =>
  server.log
    .after()
    .filter(({method, path}) => method === 'DELETE' && !path.includes('/search/'))
    .map(({path, query}) => (query.deleteAll ? `${path}?deleteAll=${query.deleteAll}` : path))
    .sort();

const swipeLeft = async (row: Locator, by: 'finger' | 'mouse', way = 220) => {
  const page = row.page();
  await row.evaluate(element => element.scrollIntoView({block: 'center'}));
  await row.hover();
  const box = await row.boundingBox();
  const from = {x: 300, y: (box?.y ?? 0) + 50};
  const to = {...from, x: from.x - way};
  if (by === 'finger') {
    return swipe(page, from, to);
  }
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(to.x, to.y, {steps: 12});
  await page.mouse.up();
};

for (const [platform, by] of [
  ['android', 'finger'],
  ['ios', 'mouse'],
] as const) {
  test.describe(`${platform}, by ${by}`, () => {
    test.use({contextOptions: {reducedMotion: by === 'finger' ? 'no-preference' : 'reduce'}});

    test('a swipe deletes a chat, which comes back if the server refuses', async ({
      server,
      signedInAs,
    }) => {
      const {page} = await signedInAs('anna@orvel.test', {platform, stored});
      await goToTab(page, 'chats');
      const row = rowOf(page, '121');

      await swipeLeft(row, by, 30);
      await expect(button(page, 'Delete')).toBeHidden();
      await swipeLeft(row, by);
      await expect(button(row, 'Delete')).toBeInViewport({ratio: 0.99});
      await row.click({position: {x: 100, y: 50}});
      await expect(button(page, 'Delete')).toBeHidden();
      await expectScreen(page, 'Contacts');

      const allow = server.rule({method: 'DELETE', path: '/**', status: 500});
      await swipeLeft(row, by);
      await button(row, 'Delete').click();
      await button(page.getByRole('alertdialog', {name: 'Something Went Wrong'}), 'Close').click();
      await expect(row.getByTestId('unread-dot')).toBeVisible();
      await expect(button(page, 'Delete')).toBeHidden();

      allow();
      server.log.clear();
      await swipeLeft(row, by);
      await button(row, 'Delete').dblclick();
      await expect(row).toBeHidden();
      await expect(button(page, 'Delete')).toBeHidden();
      await expect
        .poll(() => deletions(server))
        .toEqual(['/dialogs/messages/9:121/period?deleteAll=true', ENTRY]);
      await expect
        .poll(() => eventsSent(server, 'Orvel_Chats_list_delete_chat').at(-1))
        .toMatchObject({chat_id: '9:121', recipient_id: '121'});

      // Its messages are gone already.
      server.log.clear();
      const emptied = rowOf(page, '137');
      await scrollDownTo(page, emptied);
      await expect(emptied.getByRole('button', {name: /deleted this chat/})).toBeDisabled();
      await swipeLeft(emptied, by);
      await button(emptied, 'Delete').click();
      await expect(emptied).toBeHidden();
      await expect.poll(() => deletions(server)).toEqual([ENTRY]);
    });

    test('the channel and an AI companion cannot be swiped open', async ({server, signedInAs}) => {
      const {page, id} = await signedInAs({}, {platform, stored});
      await goToTab(page, 'chats');
      await expect(button(page, 'Explore now')).toBeVisible();
      for (const member of ['1', '2']) {
        server.control.act({member, does: 'write', to: id, text: '[smiles] Hello'});
        await swipeLeft(rowOf(page, member), by);
        await expect(button(page, 'Delete')).toBeHidden();
      }
      await expect(rowOf(page, '1')).toContainText('Orvel Zezid');
      await expect(rowOf(page, '2')).toHaveText('VeyaAIHello');
      await expectScreen(page, 'Contacts');
    });
  });
}

test('a row that is handed to another chat is closed', async ({server, signedInAs}) => {
  const me = server.control.member();
  server.control.crowd({count: 80, write: me.id});
  const {page} = await signedInAs(server.world.members.get(me.id)?.email ?? '', {stored});
  await goToTab(page, 'chats');
  await swipeLeft(rowsOf(page).first(), 'finger');
  await expect(button(page, 'Delete')).toBeInViewport({ratio: 0.99});

  await page.mouse.move(10, 400);
  await page.mouse.wheel(0, 5000);
  await expect(page.getByRole('heading', {name: 'Chats', exact: true})).not.toBeInViewport();
  await expect(button(page, 'Delete')).toHaveCount(0);
  const edges = () =>
    rowsOf(page)
      .getByRole('button')
      .evaluateAll(rows => [...new Set(rows.map(row => row.getBoundingClientRect().left))]);
  await expect.poll(edges).toEqual([0]);
});

test('an open chat is left when the other member deletes it, and only then', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs('anna@orvel.test', {stored});
  await goToTab(page, 'chats');
  await rowOf(page, '121').click();
  await expectScreen(page, 'Chat');
  await expect
    .poll(() => eventsSent(server, 'Orvel_Chat_message_click_chat'))
    .toMatchObject([{recipient_id: '121'}]);

  server.control.act({member: '278', does: 'delete-chat', to: id});
  server.log.clear();
  server.control.act({member: '121', does: 'write', to: id, text: 'Goodbye'});
  await expect.poll(() => server.log.after().map(({body}) => body)).toContainEqual({read: true});
  await expectScreen(page, 'Chat');

  server.control.act({member: '121', does: 'delete-chat', to: id});
  await expectScreen(page, 'Contacts');
  await scrollDownTo(page, rowOf(page, '121'));
  await expect(rowOf(page, '121')).toContainText('deleted this chat');
});

test('deleting from inside a chat asks first and ends in the list', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs('anna@orvel.test', {platform: 'ios', stored});
  await goToTab(page, 'chats');
  await rowOf(page, '121').click();
  await expectScreen(page, 'Chat');
  const ask = async () => {
    await button(page, 'Image Button').last().click();
    await button(page, 'Delete This Chat').click();
  };

  await ask();
  await expect(page.getByText('for both you and Daniel forever')).toBeVisible();
  await button(page, 'Cancel').click();
  await expectScreen(page, 'Chat');
  expect(deletions(server)).toEqual([]);

  await ask();
  await button(page, 'Delete All The Messages').dblclick();
  await expectScreen(page, 'Contacts');
  await expect(rowOf(page, '121')).toBeHidden();
  await expect
    .poll(() => deletions(server))
    .toEqual(['/dialogs/messages/9:121/period?deleteAll=true', ENTRY]);
  for (const step of ['close', 'click_next']) {
    await expect
      .poll(() => eventsSent(server, `Orvel_popup_delete-chat_${step}`))
      .toMatchObject([{chat_id: '9:121', recipient_id: '121'}]);
  }
});

test('a pull and a new subscription load the list again; the banner goes with it', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs('anna@orvel.test', {stored});
  const loads = () =>
    server.log.after().filter(({query}) => query.types === '+message' && query.select).length;
  await goToTab(page, 'chats');
  await expect(rowOf(page, '121')).toBeVisible();
  server.log.clear();
  await pullToRefresh(page);
  await expect.poll(loads).toBe(1);

  server.control.change(id, {waitlist: 'in-progress'});
  const banner = page.getByTestId('chats-list').getByText('Moderation in progress');
  await expect(banner).toBeVisible();
  server.log.clear();
  server.control.change(id, {tags: {subscription: true}});
  await expect(banner).toBeHidden();
  await expect.poll(loads).toBeGreaterThan(0);
});

test('without chats the member is led to the feed, or to those who like them', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({}, {stored});
  await goToTab(page, 'chats');
  await button(page, 'Explore now').click();
  await expectScreen(page, 'Feed');
  server.control.act({member: '261', does: 'like', to: id});
  await goToTab(page, 'chats');
  await button(page, 'Check them out').click();
  await expectScreen(page, 'Likes');
});

test('chats that could not be loaded are not called none', async ({server, signedInAs}) => {
  const allow = server.rule({method: 'GET', path: '/users/*/events', status: 403});
  const {page} = await signedInAs('anna@orvel.test', {stored});
  await goToTab(page, 'chats');
  await expect(button(page, 'Try Again')).toBeVisible();
  await expect(button(page, 'Explore now')).toBeHidden();

  allow();
  await button(page, 'Try Again').click();
  await expect(rowOf(page, '121')).toBeVisible();
});

test('a message that the realtime channel has lost shows all the same', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs('anna@orvel.test', {stored});
  await goToTab(page, 'chats');
  await expect(rowOf(page, '121')).toBeVisible();
  await expect.poll(() => server.world.streams.hasListener(id)).toBe(true);
  const writer = server.control.member({gender: 'mal', name: 'Tom'}).id;
  server.rule({method: 'SOCKET', path: '/events/*', drop: true, times: 1});
  server.control.act({member: writer, does: 'write', to: id, text: 'Where are you?'});
  const sync = server.world.streams.cursor();
  const body = [{type: 'sync.reset'}, {type: 'init', sync}];
  server.rule({method: 'GET', path: '/events/*', status: 200, body, times: 1});
  await expect(rowOf(page, writer).getByText('Where are you?')).toBeVisible();
});
