import type {Page} from '@playwright/test';
import {closeAlert} from './device';
import {expect, test} from './harness';
import {expectStep, newcomer, press} from './questionnaire';

const at = (step: string, stored = {}) => ({
  stored: {'registration-quiz.quiz-step': step, ...stored},
});

/** Turns a wheel by its keys until the wanted row stands in the middle. */
const turn = async (page: Page, label: string, key: string, row: string) => {
  const wheel = page.getByRole('slider', {name: label});
  await wheel.focus();
  while ((await wheel.getAttribute('aria-valuetext')) !== row) {
    await page.keyboard.press(key);
  }
};

test('a name is filtered as it is typed, and refused when it is a stop word', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(newcomer, at('NameQuestion'));
  const field = page.getByRole('textbox');
  const next = page.getByRole('button', {name: 'Next'});
  await expect(field).toBeFocused();
  await expect(next).toBeDisabled();

  await page.keyboard.type('Badword');
  await next.click();
  await expect(next).toBeDisabled();
  await expect(field).toHaveCSS('border-color', 'rgb(255, 111, 129)');
  expect(JSON.stringify(server.log.after().map(({body}) => body))).not.toContain('Badword');

  await field.fill('');
  await page.keyboard.type('José-Luis 2');
  await expect(field).toHaveValue('JosLuis ');
  server.rule({method: 'PATCH', path: `/users/${id}`, delayMs: 2000, times: 1});
  await next.click();
  await expect(next).toHaveAttribute('aria-busy', 'true');
  await expectStep(page, {title: 'When Were You Born?', label: '2 of 14'});
  await expect.poll(() => server.world.member(id).name).toBe('JosLuis');
});

for (const timezoneId of ['America/New_York', 'Pacific/Auckland']) {
  test.describe(timezoneId, () => {
    test.use({timezoneId});
    test('a birthday is the date that the wheels show', async ({server, signedInAs}) => {
      const {page, id} = await signedInAs(newcomer, at('BirthdayQuestion'));
      await turn(page, 'Year', 'ArrowUp', '1995');
      await turn(page, 'Month', 'ArrowUp', 'July');
      await turn(page, 'Day', 'ArrowUp', '4');
      await press(page, 'Next');
      await expectStep(page, {title: 'Who Are You?', label: '3 of 14'});
      await expect.poll(() => server.world.member(id).birthday).toBe('1995-07-04T00:00:00.000Z');

      await page.reload();
      await press(page, 'Back button');
      await expect(page.getByRole('slider', {name: 'Day'})).toHaveAttribute('aria-valuetext', '4');
    });
  });
}

test('a height keeps its centimetres while the unit changes', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs(
    newcomer,
    at('HeightQuestion', {
      'registration-quiz.user-height': 171,
      'device-settings.preferred-measure-system': 'cm',
    }),
  );
  const height = page.getByRole('slider', {name: 'Height'});
  await expect(height).toHaveAttribute('aria-valuetext', '171');
  await turn(page, 'Unit', 'ArrowDown', 'inch');
  await expect(height).toHaveAttribute('aria-valuetext', '5\'7"');
  await press(page, 'Next');
  await expectStep(page, {title: 'What Are You Looking For?', label: '11 of 14'});
  await expect.poll(() => server.world.member(id).height).toBe(171);

  await press(page, 'Back button');
  await turn(page, 'Height', 'ArrowUp', '5\'6"');
  await press(page, 'Next');
  await expectStep(page, {title: 'What Are You Looking For?', label: '11 of 14'});
  await expect.poll(() => server.world.member(id).height).toBe(167);
});

test('the line above "Next" shows only while options lie behind it', async ({signedInAs}) => {
  const {page} = await signedInAs(newcomer, at('LookingForQuestion'));
  const ground = page.getByRole('button', {name: 'Next'}).locator('..');
  await page.setViewportSize({width: 390, height: 600});
  await expect(ground).toHaveCSS('border-top-width', '1px');
  await page.setViewportSize({width: 390, height: 1000});
  await expect(ground).toHaveCSS('border-top-width', '0px');
});

test('a student invites friends before the questions', async ({server, signedInAs}) => {
  const {page} = await signedInAs(
    {...newcomer, campus: ['campus.test']},
    {stored: {'remote-config': {vazevidi__inviteFriendsScreenEnabled: 'true'}}},
  );
  const invitation = {title: 'Win Your Share of'};
  await expectStep(page, invitation);
  await press(page, 'Official Rules');
  await expect(page.getByText(/^1\. /)).toBeVisible();
  await press(page, 'Close');
  const mend = server.rule({path: '/benefits/*/invites/code/**', status: 500});
  await press(page, 'Invite Friends');
  await closeAlert(page);
  await expectStep(page, invitation);
  mend();
  await press(page, 'Invite Friends');
  await press(page, 'Copy');
  await expectStep(page, {title: 'What Is Your Name?', label: '1 of 14'});
});

test.describe('the place of the device', () => {
  const companion = {...newcomer, gender: 'mal' as const, advertising: 'ai.bot.flow'};
  const next = {title: 'Your Sexual Identity', label: '4 of 11'};

  test('can be allowed in the settings', async ({signedInAs}) => {
    const {page} = await signedInAs(companion, at('LocationRequestQuestion'));
    await press(page, 'Allow');
    await press(page, 'Done');
    await expectStep(page, next);
  });

  test('is asked for no more when it is allowed', async ({context, signedInAs}) => {
    await context.grantPermissions(['geolocation']);
    const {page} = await signedInAs(companion, at('LocationRequestQuestion'));
    await press(page, 'Allow');
    await expectStep(page, next);
  });
});
