import type {Page} from '@playwright/test';
import type {AccountFields} from '../server/control/accountFields';
import {closeAlert, setVisibility} from './device';
import {bonusTags, drawEvents, drawIsOn} from './drawStudents';
import {expect, test} from './harness';
import {press} from './questionnaire';
import {expectScreen, LOADING} from './screens';

const student = (isEmailConfirmed: boolean): AccountFields => ({
  email: 'robin@vad.edu',
  campus: ['stanford'],
  welcomeBonus: 'issued',
  tags: {'email.confirmed': isEmailConfirmed},
});

const BONUS = {method: 'PUT', path: '/**/welcome.bonus'};

const claimBonus = async (page: Page) => {
  await expectScreen(page, 'WelcomeBonusModal', LOADING);
  await press(page, 'Claim Your Bonus');
};

for (const platform of ['android', 'ios'] as const) {
  test(`the bonus goes to a corrected address and leads into the draw on ${platform}`, async ({
    server,
    signedInAs,
  }) => {
    const {page} = await signedInAs(student(false), {platform, stored: drawIsOn});
    await page.emulateMedia({reducedMotion: platform === 'ios' ? 'no-preference' : 'reduce'});
    await claimBonus(page);
    await expect(page.getByText('robin@vad.edu')).toBeVisible();

    await press(page, 'Change Email');
    const field = page.getByPlaceholder('Email');
    await expect(field).toHaveValue('robin@vad.edu');
    await field.fill('robin@mail.com');
    await field.press('Enter');
    await expect(page.getByRole('button', {name: 'Save'})).toBeDisabled();
    await field.fill(' robin@cs.vad.edu ');
    server.rule({method: 'PATCH', path: '/identity', status: 500, times: 1});
    await press(page, 'Save');
    await closeAlert(page);
    await press(page, 'Save');
    await expectScreen(page, 'DailyDropConfirmEmail');

    server.rule({...BONUS, status: 500, times: 1});
    await press(page, 'This is My Email');
    await closeAlert(page);
    await page.getByRole('button', {name: 'This is My Email'}).dblclick();
    await expect(page.getByText('sent soon to robin@cs.vad.edu')).toBeVisible();
    await press(page, 'Got It');

    await expect(page.getByRole('button', {name: /\$500 🏆/})).toBeVisible();
    await expect(page.getByTestId('daily-drop-join-gradient')).toBeVisible();
    await press(page, 'Official Rules');
    await expect(page.getByText('1. Who can join')).toBeVisible();
    await press(page, 'Close');
    await expect(page.getByText('1. Who can join')).toBeHidden();
    await press(page, 'Close');
    await expectScreen(page, 'Feed');

    // After the refused request, one for the double tap and no refusal by the member.
    expect(bonusTags(server).slice(1)).toEqual([['received']]);
    await expect
      .poll(() => drawEvents(server).sort())
      .toEqual([
        'check-email_click_change-email',
        'check-email_click_next',
        'check-email_click_next',
        'check-email_showpage',
        'prize-sent_click_next',
        'prize-sent_showpage',
        'recent-winners_click_rules',
        'recent-winners_close',
        'recent-winners_showpage',
        'rules_showpage',
        'update-email_click_save',
        'update-email_showpage',
      ]);
  });
}

test('only the close button declines the bonus at the e-mail step', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs(student(false));
  await claimBonus(page);
  await expect.poll(() => drawEvents(server)).toEqual(['check-email_showpage']);
  await setVisibility(page, 'hidden');
  await expect.poll(() => drawEvents(server)).toContain('check-email_close');
  await setVisibility(page, 'visible');
  await page.goBack();
  await press(page, 'Change Email');
  await expect(page.getByPlaceholder('Email')).toBeFocused();
  await page.goBack();
  await expectScreen(page, 'DailyDropConfirmEmail');
  await expect(page.getByPlaceholder('Email')).toBeHidden();
  expect(bonusTags(server)).toEqual([]);

  await press(page, 'Close');
  await expectScreen(page, 'Feed');
  await expect.poll(() => bonusTags(server)).toEqual([['declined']]);
});

test('a failed bonus can be claimed again, and without winners the prizes invite', async ({
  server,
  signedInAs,
}) => {
  server.rule({...BONUS, status: 500, times: 1});
  server.rule({path: '/benefits/dailydrop/history', status: 500});
  const {page} = await signedInAs(student(true), {platform: 'ios', stored: drawIsOn});
  await claimBonus(page);
  await closeAlert(page);
  await claimBonus(page);
  await expect(page.getByText('10 x $100')).toBeVisible();
  await page.getByRole('button', {name: 'Join The Daily Draw'}).dblclick();
  await expectScreen(page, 'DailyDrop');
  await press(page, 'Back button');
  await expectScreen(page, 'Feed');
  await expect
    .poll(() => drawEvents(server).filter(name => name.startsWith('recent-winners')))
    .toEqual(['recent-winners_showpage', 'recent-winners_click_join']);
});
