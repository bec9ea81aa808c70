import type {Page, Route} from '@playwright/test';
import sharp from 'sharp';
import type {StandIn} from '../server/startServer';
import {logOf, openChat, say} from './chat';
import {setVisibility} from './device';
import {hintWasShown as stored} from './feed';
import {swipe} from './gestures';
import {expect, test} from './harness';
import {eventsSent} from './memberRequests';
import {expectScreen} from './screens';

const MESSAGES = '/dialogs/messages/*';

/**
 * In pixels: the height of the panel under the input, and so the distance by which the newest
 * message moves up when the input opens.
 */
const USUAL_KEYBOARD = 346;

/**
 * Playwright ignores exact when the name is a regular expression; for strings it keeps Block apart
 * from Block this user.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', {name, exact: true}).last();
const header = (page: Page) => page.getByTestId('chat-header');
const summary = (page: Page) => page.getByTestId('chat-summary');
/**
 * Relies on the back button being the first button in the header.
 */
const goBack = (page: Page) => header(page).getByRole('button').first().click();

const readMarks = (server: StandIn) =>
  server.log
    .after()
    .filter(({method, path}) => method === 'PUT' && path.startsWith('/dialogs/messages/'))
    .map(({body}) => body);

/**
 * Matches just the two member ids joined by a colon, such as /dialogs/messages/9:12, so longer
 * paths don't count as a page of messages.
 */
const pagesAsked = (server: StandIn) =>
  server.log
    .after()
    .filter(({method, path}) => method === 'GET' && /^\/dialogs\/messages\/\d+:\d+$/.test(path));

const gameRequests = (server: StandIn) =>
  server.log.after().filter(({path}) => path.endsWith('/game/status'));

/** Keeps such requests from the server until they are released. */
const holdBack = async (page: Page, address: RegExp) => {
  const held: Route[] = [];
  let isReleased = false;
  await page.route(address, route => (isReleased ? route.continue() : held.push(route)));
  const release = () => {
    // Set before the held requests go on, so that one arriving in the meantime passes straight
    // through instead of being stored with nobody left to release it. Call release once, because
    // Playwright rejects a route that is continued twice.
    isReleased = true;
    return Promise.all(held.map(route => route.continue()));
  };
  return {isAsked: () => held.length > 0, release};
};

/** A woman with an account of her own, and Tom. */
const meet = (server: StandIn, fields: Parameters<StandIn['control']['member']>[0] = {}) => {
  const {control} = server;
  const me = control.member({gender: 'fem'});
  // The given fields come last and so override Tom's defaults, for instance to make him an AI.
  const tom = control.member({name: 'Tom', gender: 'mal', balance: 100_000, ...fields}).id;
  const write = (text: string, meta?: Record<string, unknown>) =>
    control.act({member: tom, does: 'write', to: me.id, text, meta});
  return {me, tom, write};
};

test('what comes into an open chat is read, but not in the background or after leaving', async ({
  server,
  open,
}) => {
  const {me, tom, write} = meet(server);
  server.control.chat(me.id, tom, 4);
  write('Before');
  const page = await open({token: me.token, stored});
  // Holds the first page of messages so that the tab can be hidden before anything arrives to be
  // read.
  const firstPage = await holdBack(page, /select=30&omit=0/);
  await openChat(page, tom);
  await expect.poll(() => gameRequests(server)).toHaveLength(1);
  await setVisibility(page, 'hidden');
  await firstPage.release();
  await expect(logOf(page).getByText('Before')).toBeVisible();
  // A round trip from the page itself gives a read mark sent too early time to reach the log.
  // Without it, the check for an empty list could pass before the mark had come in.
  await page.evaluate(() => fetch('/_control/log'));
  expect(readMarks(server)).toEqual([]);
  await setVisibility(page, 'visible');
  await expect.poll(() => readMarks(server)).toEqual([{read: true}]);

  await header(page).getByText('Tom').click();
  await expectScreen(page, 'ViewProfileModal');
  // The chat still counts as open beneath the profile, so this message is marked as read as well.
  write('Under his profile');
  await expect.poll(() => readMarks(server)).toHaveLength(2);
  await page.goBack();
  await expectScreen(page, 'Chat');

  write('Before her eyes');
  await expect.poll(() => readMarks(server)).toHaveLength(3);

  await goBack(page);
  await expectScreen(page, 'Feed');
  write('After leaving');
  await page.getByTestId('chats-screen-tab').click();
  // Waiting for the row, and then for the event, comes before the count of read marks. That count
  // is already 3, so asking at once would pass before a wrong fourth mark could appear.
  await expect(page.getByTestId(`chat-row-${tom}`).getByText('After leaving')).toBeVisible();
  await expect.poll(() => eventsSent(server, 'Orvel_chat_showpage')).toHaveLength(2);
  await expect.poll(() => readMarks(server)).toHaveLength(3);
  // At the opening, and once because both have written; not after the profile.
  await expect.poll(() => gameRequests(server)).toHaveLength(2);
});

test('an old chat whose first page fails is not taken for new, and asks again', async ({
  server,
  open,
}) => {
  const {me, tom, write} = meet(server);
  server.control.chat(me.id, tom, 4);
  write('Still there?');
  // Contacts and messages both fail, so neither can tell the page that this chat has a past. Each
  // rule lasts until the function it returned is called.
  const mendContacts = server.rule({path: '/users/*/events**', status: 500});
  const mendChat = server.rule({method: 'GET', path: MESSAGES, status: 500});
  const page = await open({token: me.token, stored});
  await openChat(page, tom);
  await expect.poll(() => pagesAsked(server).length).toBeGreaterThan(0);
  await expect(header(page).getByText('Tom')).toBeVisible();
  // The summary belongs to a chat in which nothing has been written, so its absence shows that the
  // failure wasn't mistaken for an empty chat.
  await expect(summary(page)).toHaveCount(0);

  // Nothing is done on the page after this: the message can only appear because the chat asks
  // again by itself.
  mendContacts();
  mendChat();
  await expect(logOf(page).getByText('Still there?')).toBeVisible();
});

test.describe('with ordinary motion', () => {
  test.use({contextOptions: {reducedMotion: 'no-preference'}});

  const scrolls = {
    // Each of these moves towards older messages. The wheel acts where the pointer is, so the
    // pointer is first put over the log; a finger moving down from 200 to 600 does the same.
    wheel: async (page: Page) => {
      await page.mouse.move(195, 400);
      await page.mouse.wheel(0, -500);
    },
    touch: (page: Page) => swipe(page, {x: 195, y: 200}, {x: 195, y: 600}),
    keyboard: (page: Page) => logOf(page).press('PageUp'),
  };

  for (const [name, scroll] of Object.entries(scrolls)) {
    test(`by ${name}: older and newer messages come without moving what is read`, async ({
      server,
      open,
    }) => {
      const {me, tom, write} = meet(server);
      server.control.chat(me.id, tom, 100);
      const page = await open({token: me.token, stored, platform: 'ios'});
      const olderPage = await holdBack(page, /select=30&omit=30/);
      await openChat(page, tom);
      const height = () => logOf(page).evaluate(log => log.scrollHeight);
      await expect.poll(height).toBeGreaterThan(1000);
      expect(olderPage.isAsked()).toBe(false);

      // One scroll may not get close enough to the top to ask for older messages, so it is
      // repeated until the request has been held.
      await expect(async () => {
        await scroll(page);
        expect(olderPage.isAsked()).toBe(true);
      }).toPass();

      /** The text in the middle of the screen and its place. */
      const reading = () =>
        logOf(page).evaluate(log => {
          // Takes the first text that starts below y = 400. Text and place go into one string, so
          // a different row or a shift of a single rounded pixel both count as movement.
          const [row] = Array.from(log.querySelectorAll('[dir=auto]'))
            .map(text => ({text: text.textContent, y: Math.round(text.getBoundingClientRect().y)}))
            .filter(({y}) => y > 400)
            .sort((a, b) => a.y - b.y);
          return JSON.stringify(row);
        });
      let before = '';
      // The left side is read before the assignment on the right, so each poll compares the
      // previous reading with the new one and then keeps the new one. It becomes true once two
      // readings in a row agree, which means that the scrolling has come to rest.
      await expect.poll(async () => before === (before = await reading())).toBe(true);

      const short = await height();
      await olderPage.release();
      // Waits until the older messages have really added height, since the place could hardly have
      // moved before that.
      await expect.poll(height).toBeGreaterThan(short + 500);
      write('One more');
      // The read mark shows that the new message has arrived, so the place is compared after
      // additions at both ends.
      await expect.poll(() => readMarks(server)).toHaveLength(1);
      await expect.poll(reading).toBe(before);
    });
  }

  test('whoever has scrolled up and writes sees the own message', async ({server, open}) => {
    const {me, tom, write} = meet(server);
    server.control.chat(me.id, tom, 30);
    write('The newest');
    const page = await open({token: me.token, stored});
    await openChat(page, tom);
    const newest = logOf(page).getByText('The newest');
    // A short and a long way up. The second turn starts from where the own message of the first
    // has brought the log, so the old newest message must be in view again.
    for (const turn of [-300, -1500]) {
      await expect(newest).toBeInViewport();
      await page.mouse.move(195, 400);
      await page.mouse.wheel(0, turn);
      await expect(newest).not.toBeInViewport();
      await say(page, `Up by ${-turn}`);
      await expect(logOf(page).getByText(`Up by ${-turn}`)).toBeInViewport({ratio: 1});
    }
  });

  test('a new chat keeps clear of its header, and its first message of the keyboard', async ({
    server,
    open,
  }) => {
    const {me, tom} = meet(server, {
      preferences: {
        'desired-relationship': 'Somebody for long walks, short naps and loud concerts',
      },
    });
    const page = await open({token: me.token, stored, platform: 'ios'});
    await openChat(page, tom);
    await expect(summary(page)).toBeVisible();
    await page.getByPlaceholder('Message...').tap();
    await expect(page.getByTestId('chat-input-panel')).toHaveCSS('height', `${USUAL_KEYBOARD}px`);
    // Whatever runs up between the buttons, their bar stays white.
    const bar = {x: 60, y: 0, width: 220, height: 36};
    for (let turn = 0; turn < 5; turn += 1) {
      // The darkest value of each colour channel in the strip must stay above 240 of 255, so a
      // single dark pixel of text fails. The strip is looked at before each scroll, that is after
      // 0, 20, 40, 60 and 80 pixels.
      const {channels} = await sharp(await page.screenshot({clip: bar})).stats();
      expect(Math.min(...channels.map(({min}) => min))).toBeGreaterThan(240);
      await page.mouse.move(195, 200);
      await page.mouse.wheel(0, -20);
    }

    await say(page, 'Hi Tom');
    // The check below passes the first moment it holds, so the pause lets any late movement happen
    // first.
    await page.waitForTimeout(1000);
    await expect(logOf(page).getByText('Hi Tom')).toBeInViewport({ratio: 1});
    await expect(button(page, 'Send Selfie')).toBeHidden();
    await page.touchscreen.tap(195, 200);
    await expect(button(page, 'Send Selfie')).toBeInViewport();
    await expect(logOf(page).getByText('Hi Tom')).toBeInViewport({ratio: 1});
  });

  for (const platform of ['ios', 'android'] as const) {
    test(`${platform}: the newest message rides on the input, which a tap on the log closes`, async ({
      server,
      open,
    }) => {
      const {me, tom, write} = meet(server);
      server.control.chat(me.id, tom, 40);
      write('The newest');
      const page = await open({token: me.token, stored, platform});
      await openChat(page, tom);
      const newest = logOf(page).getByText('The newest');
      // Playwright gives no box for an element that isn't visible; the place is then 0.
      const place = async () => Math.round((await newest.boundingBox())?.y ?? 0);
      // The reminder comes in below it when the server has answered.
      await expect(logOf(page).getByText(/^Safe Mode’s still on/)).toBeVisible();
      await newest.scrollIntoViewIfNeeded();
      const atRest = await place();
      // Starts before the taps and notes in each animation frame how far the input lies below the
      // message. The handle keeps the set alive in the page, where it goes on filling until it is
      // read at the end.
      const gaps = await newest.evaluateHandle(text => {
        const seen = new Set<number>();
        const top = (element: Element | null) => element?.getBoundingClientRect().top ?? 0;
        const look = () => {
          seen.add(Math.round(top(document.querySelector('textarea')) - top(text)));
          requestAnimationFrame(look);
        };
        look();
        return seen;
      });

      await page.touchscreen.tap(195, 805);
      // A message resting at 700, for instance, has to end up at 700 - 346 = 354.
      await expect.poll(place).toBe(atRest - USUAL_KEYBOARD);
      await expect(page.getByPlaceholder('Message...')).toBeFocused();
      await page.touchscreen.tap(195, 200);
      await expect.poll(place).toBe(atRest);
      await expect(page.getByPlaceholder('Message...')).not.toBeFocused();
      // The widest and the narrowest gap may differ by one rounded pixel, as with 120 and 121.
      // More would mean that the message and the input came apart on the way, even if both ended
      // in the right place.
      expect(await gaps.evaluate(seen => Math.max(...seen) - Math.min(...seen))).toBeLessThan(2);
    });
  }
});

test('an edit outlasts whatever covers its chat', async ({server, open}) => {
  const {me, tom} = meet(server);
  server.control.chat(me.id, tom, 2);
  server.control.act({member: me.id, does: 'write', to: tom, text: 'See you at six'});
  // With a hidden account, Save leads to the unhide screen instead of storing the edit, which is
  // one of the things that cover the chat here.
  server.control.change(me.id, {tags: {hidden: true}});
  const page = await open({token: me.token, stored});
  await openChat(page, tom);
  await logOf(page).getByText('See you at six').hover();
  // The button stays down until the menu shows, so the test needs no guess at how long a long
  // press takes.
  await page.mouse.down();
  await expect(button(page, 'Edit')).toBeVisible();
  await page.mouse.up();
  await button(page, 'Edit').click();
  await expect(header(page)).toBeVisible();

  await page.getByPlaceholder('Message...').fill('See you at seven');
  await button(page, 'Image Button').click();
  await button(page, 'Delete This Chat').click();
  await button(page, 'Cancel').click();
  await expectScreen(page, 'Chat');
  await button(page, 'Save').click();
  await expectScreen(page, 'UnhideAccountModal');
  await page.goBack();
  await expect(button(page, 'Save')).toBeVisible();
  // The menu, the cancelled deletion and the unhide screen must all leave both the edit mode and
  // the changed text as they were.
  await expect(page.getByPlaceholder('Message...')).toHaveValue('See you at seven');
});

test('a flash message is explained at each opening, a selfie once', async ({server, open}) => {
  const {me, tom, write} = meet(server, {preferences: {'gender-identity': 'man'}});
  write('Hello!', {isFlashMessage: true});
  const page = await open({token: me.token, stored});
  const openAgain = async () => {
    await expectScreen(page, 'Feed');
    await page.evaluate(`orvelOpenLink('orvel:///dialogs/${tom}')`);
  };
  // Going back from a chat opened by link need not end on the feed, but the next opening waits for
  // it, so the tab is pressed too.
  const leave = async () => {
    await goBack(page);
    await page.getByTestId('feed-screen-tab').click();
  };

  for (const _ of ['first', 'second']) {
    await openAgain();
    await expect(page.getByText(/^Tom couldn’t wait to chat with you, so he used/)).toBeVisible();
    // The second click of a double one must not reach anything behind the explanation: the chat
    // has to be there afterwards.
    await button(page, 'Gotcha').dblclick();
    await expect(summary(page).getByText('Tom Sent You a Flash Message!')).toBeVisible();
    await leave();
  }

  write('', {isSelfie: true, reference: 'photo:///selfie.jpg'});
  await openAgain();
  await expect(page.getByText('Tom Verified!')).toBeVisible();
  await button(page, 'Chat Now').click();
  await expect
    .poll(() => eventsSent(server, 'Orvel_Chat_user-verified_popup_click_next'))
    .toMatchObject([{chat_id: `${me.id}:${tom}`, recipient_id: tom}]);
  await leave();
  await openAgain();
  // Using the menu proves that no popup is in the way. Its cancel event, once logged, also shows
  // that this opening's events have come through before the popups are counted.
  await button(page, 'Image Button').click();
  await button(page, 'Cancel').click();
  await expect.poll(() => eventsSent(server, 'Orvel_profile-menu_click_cancel')).toHaveLength(1);
  await expect
    .poll(() => eventsSent(server, 'Orvel_Chat_user-verified_popup_shown'))
    .toHaveLength(1);
});

test('a block from a chat over the feed ends on the feed', async ({server, open}) => {
  const {me, tom} = meet(server);
  const page = await open({token: me.token, stored, platform: 'ios'});
  await openChat(page, tom, {isModal: true});
  await expect(header(page).getByText('Tom')).toBeVisible();
  // The header is awaited first, because a count of zero would also pass on a page that has not
  // loaded yet.
  await expect(summary(page)).toHaveCount(0);
  await button(page, 'Image Button').click();
  await button(page, 'Block this user').click();
  await button(page, 'Block').click();
  await expect(page.getByText('User has been blocked.')).toBeVisible();
  await expectScreen(page, 'Feed');
});

test('what is written to somebody who has blocked the member is not delivered', async ({
  server,
  open,
}) => {
  const {me, tom, write} = meet(server);
  server.control.chat(me.id, tom, 4);
  write('Goodbye');
  const page = await open({token: me.token, stored});
  await openChat(page, tom);
  await expect(logOf(page).getByText('Goodbye')).toBeVisible();
  // Tom blocks her only after the chat has loaded with his message, so it is the sending that
  // meets the block and not the opening.
  server.world.likes.block(server.world.member(tom), server.world.member(me.id));
  await say(page, 'Are you there?');
  await expect(logOf(page).getByText('Not delivered')).toBeVisible();
});

test('an AI companion is explained once, can be silenced and leads back to the chats', async ({
  server,
  open,
}) => {
  const {me, tom, write} = meet(server, {isAi: true});
  write('Hi, I am Tom');
  const page = await open({token: me.token, stored});
  await expectScreen(page, 'Feed');
  await page.evaluate(`orvelOpenLink('orvel:///dialogs/${tom}')`);
  await expectScreen(page, 'AIUserDescriptionModal');
  await page.goBack();
  await expect(summary(page)).toBeVisible();
  // A full page load drops whatever the app held in memory, so the second opening tests that the
  // explanation is remembered beyond it.
  await page.goto(server.url);
  await openChat(page, tom);
  await expect(summary(page)).toBeVisible();

  write('Shall we talk?');
  // A list must match in number and order: exactly four buttons, the first and last without text.
  await expect(header(page).getByRole('button')).toHaveText(['', 'Tom', 'AI', '']);
  const switchedOff = button(page, /^AI activity is off/);
  await switchedOff.click();
  await button(page, 'Disable AI activity').click();
  await expect(switchedOff).toBeVisible();
  // The choice has to reach the server as a tag on her account, not just change the label on the
  // page.
  await expect.poll(() => server.world.member(me.id).tags).toContain('ai.disabled');
  await say(page, 'Gladly');
  await expect(button(page, 'Disable AI activity')).toBeVisible();
  await goBack(page);
  await expectScreen(page, 'Contacts');
});

test('the official channel has no input and no menu', async ({signedInAs}) => {
  const {page} = await signedInAs('anna@orvel.test', {stored});
  await openChat(page, '1');
  await expect(header(page).getByText('Orvel Zezid')).toBeVisible();
  // The single button left is the one for going back; other chats have their menu button here as
  // well.
  await expect(header(page).getByRole('button')).toHaveCount(1);
  await expect(page.getByRole('textbox')).toHaveCount(0);
});
