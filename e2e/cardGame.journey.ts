import type {Page, Route} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import type {CardGameAction} from '../src/api/enumerations';
import {logOf, openChat, say} from './chat';
import {messagesPosted} from './chatInput';
import {hintWasShown as stored} from './feed';
import {swipe} from './gestures';
import {expect, test} from './harness';
import {eventsSent} from './memberRequests';
import {expectScreen, outlastDoubleTap} from './screens';
import {secondPhone} from './secondPhone';

const FIRST_QUESTION = 'What makes you smile without fail?';
const SECOND_QUESTION = 'What is your idea of a perfect first date?';

const MESSAGES = /\/dialogs\/messages\/\d+:\d+$/;

const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true});
const line = (page: Page, text: string | RegExp) => logOf(page).getByText(text, {exact: true});
const turnCard = (page: Page) => page.getByTestId('turn-card');
const goBack = (page: Page) => page.getByTestId('chat-header').getByRole('button').first().click();

/** What each posted message is in the game. Of one that a rule has refused the log has no body. */
const actionsPosted = (server: StandIn) =>
  messagesPosted(server)
    .filter(Boolean)
    .map(({meta}) => (meta as {game?: {action: string}}).game?.action);

const loseNextPost = (server: StandIn) =>
  server.rule({method: 'POST', path: '/dialogs/messages/*', status: 500, times: 1});

/** Anna, and two men who have each exchanged a few words with her. */
const meet = ({control}: StandIn) => {
  const anna = control.member({name: 'Anna', gender: 'fem', balance: 100_000});
  const [ben = '', carl = ''] = ['Ben', 'Carl'].map(name => {
    const {id} = control.member({name, gender: 'mal', balance: 100_000});
    control.chat(anna.id, id, 2);
    return id;
  });
  const move = (member: string, to: string, action: CardGameAction, text = '') =>
    control.act({member, does: 'write', to, text, meta: {game: {action}}});
  return {anna, ben, carl, move};
};

const invite = async (page: Page) => {
  await button(page, 'Card game').click();
  await button(page, 'Invite to Play').click();
  await expect(page.getByRole('dialog')).toBeHidden();
};

for (const [hers, his] of [
  ['android', 'ios'],
  ['ios', 'android'],
] as const) {
  test(`a whole game, from ${hers} to ${his}`, async ({server, open, browser}) => {
    const members = meet(server);
    const anna = await open({token: members.anna.token, stored, platform: hers, bars: true});
    const ben = await secondPhone(browser, server, members.ben, his);
    await openChat(anna, members.ben);
    await openChat(ben, members.anna.id);

    await invite(anna);
    await expect(line(anna, 'Waiting for Ben to flip the card and respond.')).toBeVisible();
    await expect(button(anna, 'Flip the card')).toBeDisabled();
    await expect(line(ben, 'Anna invited you to play.')).toBeVisible();
    await button(ben, 'Start the game').dblclick();
    await expect(line(ben, 'Anna invited you to play.')).toBeHidden();
    await expect(line(ben, FIRST_QUESTION)).toBeVisible();
    await expect(line(ben, 'It’s your turn now — go ahead and answer the question.')).toBeVisible();
    await expect(line(anna, FIRST_QUESTION)).toBeHidden();

    await say(ben, 'Dogs');
    await expect(line(anna, FIRST_QUESTION)).toBeVisible();
    await expect(turnCard(anna).getByText('Your Turn!')).toBeVisible();
    await expect(line(ben, 'Your Turn!')).toBeHidden();
    await say(ben, 'And you?');
    await button(anna, 'Draw a card').dblclick();
    await expect(line(anna, 'It’s your turn now - flip the card and respond')).toBeVisible();
    await expect(line(ben, 'Waiting for Anna to flip the card and respond.')).toBeVisible();
    await button(anna, 'Flip the card').click();
    await expect(line(anna, 'Go ahead and answer the question!')).toBeVisible();
    await expect(line(anna, SECOND_QUESTION)).toBeVisible();

    await button(anna, 'Skip or stop').click();
    await button(anna, 'Skip the Question').dblclick();
    await expect(line(anna, 'You skipped the question.')).toBeVisible();
    await expect(line(ben, 'Anna skipped the question.')).toBeVisible();
    await expect(line(ben, SECOND_QUESTION)).toBeVisible();
    await button(ben, 'Skip or stop').click();
    await button(ben, 'Stop the Game').click();
    await expect(line(anna, 'Ben stopped the game.')).toBeVisible();
    await expect(turnCard(ben)).toBeHidden();
    await expect(button(anna, 'Card game')).toBeHidden();

    await invite(ben);
    await button(anna, 'Decline the game').click();
    await expect(line(anna, 'You chose not to play.')).toBeVisible();
    await expect(button(anna, 'Start the game')).toBeHidden();
    await expect(line(ben, 'Anna chose not to play.')).toBeVisible();
    expect(actionsPosted(server)).toEqual([
      'start',
      'acceptGame',
      'answer',
      undefined,
      'send',
      'skip',
      'end',
      'start',
      'end',
    ]);
    await expect
      .poll(() => eventsSent(server, 'Orvel_Chat_Game-question_skipped'))
      .toMatchObject([{recipient_id: members.anna.id, text: SECOND_QUESTION}]);

    // Cards that were turned are remembered, also the one that turned before the server had it.
    await ben.reload();
    await openChat(ben, members.anna.id);
    await expect(line(ben, SECOND_QUESTION)).toBeAttached();
    await expect(line(ben, FIRST_QUESTION)).toBeAttached();
    await expect.poll(() => eventsSent(server, 'Orvel_Chat_Game-question_viewed')).toHaveLength(4);
    await ben.context().close();
  });
}

test('a lost move does not count until it is sent again', async ({server, open}) => {
  const {anna, ben, move} = meet(server);
  const page = await open({token: anna.token, stored});
  const waiting = line(page, 'Waiting for Ben to flip the card and respond.');
  const settle = async (choice: RegExp) => {
    await button(page, 'Re-send or delete').click();
    await page.getByRole('button', {name: choice}).last().click();
    await expect(button(page, 'Re-send or delete')).toBeHidden();
  };
  await openChat(page, ben);

  loseNextPost(server);
  await invite(page);
  await expect(button(page, 'Re-send or delete')).toBeVisible();
  await expect(waiting).toBeHidden();
  await expect(button(page, 'Card game')).toBeVisible();
  await settle(/^Re-?send$/);
  await expect(waiting).toBeVisible();
  await expect(button(page, 'Card game')).toBeHidden();
  await expect.poll(() => eventsSent(server, 'Orvel_Chat_Game-invite_sent')).toHaveLength(1);

  move(ben, anna.id, 'end');
  move(ben, anna.id, 'start');
  loseNextPost(server);
  await button(page, 'Start the game').click();
  await settle(/^Delete$/);
  await button(page, 'Start the game').click();
  await say(page, 'Tacos');
  await expect.poll(() => actionsPosted(server)).toEqual(['start', 'acceptGame', 'answer']);
});

test('moves that cross leave nobody waiting, and a stopped game stays stopped', async ({
  server,
  open,
  browser,
}) => {
  const members = meet(server);
  const anna = await open({token: members.anna.token, stored, platform: 'ios'});
  const ben = await secondPhone(browser, server, members.ben);
  await openChat(anna, members.ben);
  await openChat(ben, members.anna.id);
  /** Both press before either hears of the other. */
  const together = async (press: (page: Page) => Promise<void>) => {
    let held = 0;
    let release = () => {};
    const released = new Promise<void>(done => {
      release = done;
    });
    const hold = async (route: Route) => {
      if (route.request().method() === 'POST') {
        held += 1;
        await released;
      }
      await route.fallback();
    };
    await Promise.all([anna, ben].map(page => page.route(MESSAGES, hold)));
    await Promise.all([anna, ben].map(press));
    await expect.poll(() => held).toBe(2);
    release();
  };
  await together(invite);
  for (const page of [anna, ben]) {
    await expect(button(page, 'Start the game')).toBeVisible();
  }
  await together(page => button(page, 'Start the game').click());
  const waits = (page: Page) => line(page, /^Waiting for/).isVisible();
  await expect
    .poll(async () => [await waits(anna), await waits(ben)].sort())
    .toEqual([false, true]);
  const [next, other] = (await waits(anna)) ? [ben, anna] : [anna, ben];
  await say(next, 'Dogs');
  await expect(turnCard(other)).toBeVisible();

  await button(other, 'Skip or stop').last().click();
  await expect(button(other, 'Skip the Question')).toBeVisible();
  const [id, otherId] =
    next === anna ? [members.anna.id, members.ben] : [members.ben, members.anna.id];
  members.move(id, otherId, 'end');
  await expect(line(other, /stopped the game\.$/)).toBeVisible();
  await button(other, 'Skip the Question').click();
  await expect(other.getByRole('dialog')).toBeHidden();
  expect(actionsPosted(server)).not.toContain('skip');
  await ben.context().close();
});

test('games with two members stay apart', async ({server, open}) => {
  const {anna, ben, carl, move} = meet(server);
  move(anna.id, ben, 'start');
  move(ben, anna.id, 'acceptGame');
  move(ben, anna.id, 'answer', 'Dogs');
  const page = await open({token: anna.token, stored, platform: 'ios'});
  await openChat(page, ben);
  await button(page, 'Draw a card').click();
  await goBack(page);
  await expect.poll(() => actionsPosted(server)).toEqual(['send']);

  server.rule({path: '/dialogs/messages/*/game/status', status: 500});
  await openChat(page, carl);
  await say(page, 'hi');
  move(carl, anna.id, 'start');
  await button(page, 'Start the game').click();
  await say(page, 'Coffee');
  await goBack(page);

  await openChat(page, ben);
  await expect(line(page, 'It’s your turn now - flip the card and respond')).toBeVisible();
  await say(page, 'A picnic');
  await expect
    .poll(() => actionsPosted(server))
    .toEqual(['send', undefined, 'acceptGame', 'answer', 'answer']);
});

test('the rules rise by a swipe or a tap; a hidden account can read them, but not play', async ({
  server,
  open,
}) => {
  const {anna, ben, move} = meet(server);
  const page = await open({token: anna.token, stored, platform: 'ios', bars: true});
  const lastRule = page.getByText('end the game');
  await openChat(page, ben);
  await button(page, 'Card game').dblclick();
  await button(page, 'Swipe up For Rules').hover();
  await swipe(page, {x: 195, y: 500}, {x: 195, y: 300});
  await expect(lastRule).toBeAttached();
  await button(page, 'Close').click();
  await expect(page.getByRole('dialog')).toBeHidden();

  server.control.change(anna.id, {tags: {hidden: true}});
  move(ben, anna.id, 'start');
  await button(page, 'Rules of the game').click();
  await expect(button(page, 'Swipe up For Rules')).toBeVisible();
  await expect(button(page, 'Invite to Play')).toBeHidden();
  await page.touchscreen.tap(195, 100);
  await expect(page.getByRole('dialog')).toBeHidden();
  await outlastDoubleTap(page);
  await button(page, 'Rules of the game').click();
  await button(page, 'Swipe up For Rules').click();
  await expect(lastRule).toBeAttached();
  await button(page, 'Close').click();
  await button(page, 'Start the game').click();
  await expectScreen(page, 'UnhideAccountModal');
  expect(actionsPosted(server)).toEqual([]);
});
