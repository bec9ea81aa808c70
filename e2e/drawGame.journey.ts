import type {Page} from '@playwright/test';
import type {DailyDropBenefit} from '@/api/enumerations';
import type {StandIn} from '../server/startServer';
import {bringFriend, drawIsOn} from './drawStudents';
import {swipe} from './gestures';
import {expect, test} from './harness';
import {goToTab} from './memberLists';
import {eventsSent} from './memberRequests';
import {expectScreen, LOADING} from './screens';

const HISTORY = '/benefits/*/dailydrop/history';

/** A student since long ago, whose friend has joined. */
const student = (server: StandIn) => {
  const {id, token} = server.control.member({
    campus: ['campus.test'],
    'registration-date': '2025-03-01T12:00:00Z',
    tags: {'email.confirmed': true},
  });
  bringFriend(server, id);
  return {id, token};
};

/** The draw ended a minute ago with this prize. */
const drawn = (server: StandIn, id: string, benefit?: DailyDropBenefit, claimEndsIn = 10) => {
  server.control.moveDraw({endsIn: -1, claimEndsIn});
  server.world.draw.set(server.world.member(id), benefit);
};

const icon = (page: Page) => page.getByRole('button', {name: /^Daily draw/});
const button = (page: Page, name: string | RegExp) => page.getByRole('button', {name});
const countdown = (page: Page) => page.getByRole('timer');

/** Without the repeats of a read that a busy machine answers late. */
const asked = (server: StandIn) =>
  server.log
    .after()
    .filter(({headers}) => !headers['cache-control'])
    .flatMap(({path}) => /^\/benefits\/.*(invites|config|status|history)/.exec(path)?.[1] ?? []);

/** Waits for what the start asks about the draw, and forgets it. */
const settle = async (page: Page, server: StandIn) => {
  await expect(icon(page)).toBeVisible(LOADING);
  await expect.poll(() => asked(server)).toContain('status');
  await expect(page.getByTestId(/^feed-card-/).first()).toBeVisible();
  server.log.clear();
};

/** Four rows are more than enough. */
const scratch = async (page: Page, rows = [0, 1, 2, 3]) => {
  const layer = page.getByLabel('Scratch to see your prize');
  await layer.hover();
  const {x = 0, y = 0, width = 0} = (await layer.boundingBox()) ?? {};
  for (const row of rows) {
    const height = y + 25 + 50 * row;
    await swipe(page, {x: x + 10, y: height}, {x: x + width - 10, y: height}, 8);
  }
};

for (const platform of ['android', 'ios'] as const) {
  test.describe(platform, () => {
    test.use({
      timezoneId: platform === 'ios' ? 'Asia/Tokyo' : 'America/Los_Angeles',
      contextOptions: {reducedMotion: platform === 'ios' ? 'no-preference' : 'reduce'},
    });

    test('a whole day of the draw', async ({page, open, server}) => {
      const {id, token} = student(server);
      server.control.act({member: id, does: 'like', to: '267'});
      await page.clock.install({time: '2027-01-14T16:50:00-08:00'});
      await open({platform, token, stored: drawIsOn});
      await settle(page, server);

      await icon(page).click();
      await expect(countdown(page)).toHaveText(/^Winners selected in00:0\d:\d\d$/);
      await expect(page.getByText('Your winning chances - 1x')).toBeVisible();
      await expect(
        page.getByText('Add 1 more friend to get ahead of 75% of players!'),
      ).toBeVisible();
      expect(asked(server)).toEqual(['invites', 'status']);

      // The server draws a moment after the countdown has ended.
      await page.clock.fastForward('10:00');
      await expect(page.getByText(/^SCRATCH IN 06:5\d:\d\d$/)).toBeVisible();
      server.control.change(id, {draw: {benefit: '100voziz'}});
      await scratch(page, [0, 1]);
      await expect(page.getByText(/^SCRATCH IN/)).toBeVisible();
      await scratch(page, [2, 3]);
      const claim = button(page, /^Grab Your Voziz 06:5/);
      await expect(claim).toBeVisible();
      await expect(page.getByTestId('result-card')).toHaveText('100 VozizYou’re a Winner!');

      server.rule({path: HISTORY, status: 500, times: 2});
      await claim.click();
      await expect(page.getByText('Something Went Wrong')).toBeVisible();
      await button(page, 'Close').click();
      await expect(page.getByText('You Got Voziz!')).toBeHidden();
      await claim.dblclick();
      await expect(page.getByText('You Got Voziz!')).toBeVisible();
      // The card under the sheet offers the prize no more.
      await expect(page.getByText(/^Grab Your Voziz|must be claimed/)).toHaveCount(0);
      await button(page, 'Awesome!').click();
      await expect(countdown(page)).toHaveText(/23:5\d:\d\d$/);
      expect(server.world.member(id).balance).toBe(100);
      await expect
        .poll(() => eventsSent(server, 'Orvel_lottery_got-voziz_click_next'))
        .toHaveLength(1);
      expect(eventsSent(server, 'Orvel_lottery_got-voziz_close')).toEqual([]);
      await expect
        .poll(() => eventsSent(server, 'Orvel_lottery_win_showpage'))
        .toMatchObject([{value: '100voziz'}]);

      // The next day brings a covered card again, and no prize.
      server.world.draw.set(server.world.member(id));
      await page.clock.fastForward('24:00:00');
      await scratch(page);
      await expect(page.getByText(/^Keep inviting your VAD friends/)).toBeVisible();
      await button(page, 'Try Again').click();
      await expect(countdown(page)).toHaveText(/23:5\d:\d\d$/);
    });

    test('a cash prize is claimed at the e-mail step', async ({page, open, server}) => {
      const {id, token} = student(server);
      server.control.change(id, {tags: {'email.confirmed': false}});
      server.control.act({member: id, does: 'like', to: '267'});
      drawn(server, id, '100usd');
      const answerAgain = server.rule({path: HISTORY, status: 500});
      await open({platform, token, stored: drawIsOn});
      await icon(page).click(LOADING);
      // Nobody knows yet whether there is a prize.
      await expect(page.getByTestId('result-card').getByRole('progressbar')).toBeVisible();
      await expect(page.getByLabel('Scratch to see your prize')).toHaveCount(0);
      answerAgain();
      await scratch(page);
      await button(page, /^Claim Now/).click();

      server.rule({method: 'POST', path: HISTORY, status: 500, times: 1});
      await button(page, 'This is My Email').click();
      await page.getByRole('alertdialog').getByRole('button').click();
      await button(page, 'This is My Email').click();
      await expect(page.getByText('Your Prize Email is on the Way!')).toBeVisible();
      expect(server.world.draw.resultOf(server.world.member(id)).received).toBe(true);
      await button(page, 'Got It').click();
      await button(page, 'Your Invited Friends').click();
      await expect(page.getByText('You have 1 VAD friend who')).toBeVisible();
    });

    test('a cash prize waits over a restart, and in every header', async ({page, open, server}) => {
      const {id, token} = student(server);
      drawn(server, id, '500usd');
      await page.clock.install();
      await open({platform, token, stored: drawIsOn});
      await settle(page, server);
      await icon(page).dblclick();
      await expect(page.getByText(/^SCRATCH IN 00:0\d/)).toBeVisible();
      expect(asked(server)).toEqual(['invites', 'status', 'history']);
      await scratch(page);
      await expect(button(page, /^Claim Now 00:0/)).toBeVisible();
      await page.getByLabel('Back button').click();
      await page.clock.fastForward(15_000);
      await expect(icon(page)).toHaveAccessibleName('Daily draw, a prize is waiting');

      await page.reload();
      await settle(page, server);
      for (const tab of ['likes', 'profile-visitors', 'chats', 'account'] as const) {
        await goToTab(page, tab);
        await expect(icon(page)).toBeVisible();
      }
      await icon(page).click();
      await expect(page.getByTestId('result-card')).toHaveText('$500You’re a Winner!');
      await button(page, /^Claim Now/).click();
      await button(page, 'Start Connecting').click();
      await expectScreen(page, 'Feed');
      expect(server.world.draw.resultOf(server.world.member(id)).received).toBe(true);
    });
  });
}

test('the results close at the end of the claim, and the header knows it', async ({
  page,
  open,
  server,
}) => {
  const {id, token} = student(server);
  drawn(server, id, '50usd', 3);
  await page.clock.install();
  await open({token, stored: drawIsOn});
  await settle(page, server);
  await icon(page).click();
  await expect(page.getByText('Winners have been selected')).toBeVisible();
  await button(page, 'Daily Draw Rules').click();
  await expectScreen(page, 'DailyDropRules');
  await page.clock.fastForward('03:00');
  await expect(page.getByText('Winners have been selected')).toHaveCount(0);
  await expectScreen(page, 'DailyDropRules');
  await page.goBack();

  server.log.clear();
  await icon(page).click();
  await expect(countdown(page)).toBeVisible();
  expect(asked(server)).toEqual(['invites', 'status']);

  // A phone that sleeps through the next draw and its claim wakes up to the countdown after it.
  await page.clock.fastForward('30:00:00');
  await expect(countdown(page)).toHaveText(/17:5\d:\d\d$/);
});
