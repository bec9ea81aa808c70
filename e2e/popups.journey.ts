import type {Page} from '@playwright/test';
import type {AccountFields} from '../server/control/accountFields';
import {bonusTags} from './drawStudents';
import {expect, test} from './harness';
import {goToTab} from './memberLists';
import {eventsSent} from './memberRequests';
import {press} from './questionnaire';
import {expectScreen, LOADING, openRoute} from './screens';

const student = (tags: Record<string, boolean>): AccountFields => ({
  campus: ['stanford'],
  welcomeBonus: 'issued',
  tags,
});

const restsOnFeed = async (page: Page) => {
  await expectScreen(page, 'Feed', LOADING);
  await expect(page.getByTestId(/^feed-card-/).first()).toBeVisible();
  await expectScreen(page, 'Feed');
};

test('the bonus waits for the feed, ignores the back button, and is declined by closing it', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({campus: ['stanford']});
  await restsOnFeed(page);
  await goToTab(page, 'chats');
  server.control.change(id, {welcomeBonus: 'issued'});
  await expect(page.getByText('Chats').first()).toBeVisible();
  await expect(page.getByText('Claim Your Bonus')).toBeHidden();

  await goToTab(page, 'feed');
  await expect(page.getByText('here’s $10 on us')).toBeVisible();
  await page.goBack();
  await expectScreen(page, 'WelcomeBonusModal');
  await page.getByRole('button', {name: 'Close'}).click();
  await expect.poll(() => bonusTags(server)).toEqual([['declined']]);
  await expect
    .poll(() => eventsSent(server, 'Orvel_welcome-money-bonus_popup_close'))
    .toMatchObject([{value: 10}]);
  await page.reload();
  await restsOnFeed(page);
});

test('the bonus and the daily Voziz come one at a time, and neither comes again that day', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs(student({subscription: true, 'email.confirmed': true}), {
    platform: 'ios',
    due: ['dailyVoziz'],
  });
  const buttons = page.getByRole('button', {name: /^(Claim Your Bonus|Take Them!)$/});
  const pressed: string[] = [];
  for (const _ of [1, 2]) {
    await expect(buttons).toHaveCount(1, LOADING);
    const name = await buttons.innerText();
    await buttons.dblclick();
    await expect(page.getByRole('button', {name})).toBeHidden();
    pressed.push(name);
  }
  expect(pressed.sort()).toEqual(['Claim Your Bonus', 'Take Them!']);
  await expect.poll(() => bonusTags(server)).toEqual([['received']]);
  await page.reload();
  await restsOnFeed(page);
});

test('free premium leads to the feed, where the back button does not', async ({signedInAs}) => {
  const {page} = await signedInAs({});
  await openRoute(page, 'FreePremiumAfterReg', {goToFeed: true});
  await expect(page.getByText('Boom! Free Premium Just for You!')).toBeVisible();
  await page.goBack();
  await press(page, 'Let’s Go!');
  await expectScreen(page, 'Feed');
});
