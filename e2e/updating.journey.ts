import type {Page} from '@playwright/test';
import {expect, joinButton, test} from './harness';

const prompt = (page: Page) => page.getByText('Update the App');
const skip = (page: Page) => page.getByText('Skip', {exact: true});
const must = (page: Page) => page.getByText('You must update the app to continue using it.');

/** The remote configuration of a device. */
const versions = (actual: string, critical: string) => ({
  'remote-config': {
    vazevidi__version__actual: JSON.stringify(actual),
    vazevidi__version__critical: JSON.stringify(critical),
  },
});

test('an update is offered once a day', async ({open}) => {
  const page = await open({path: '/?version=1.2.3', stored: versions('1.3.0', '1.0.0')});
  await expect(joinButton(page)).toBeVisible();
  await expect(prompt(page)).toBeVisible();
  await expect(must(page)).toBeHidden();
  await skip(page).click();
  await expect(prompt(page)).toBeHidden();

  await page.reload();
  await expect(joinButton(page)).toBeVisible();
  await page.waitForTimeout(6000);
  await expect(prompt(page)).toBeHidden();
});

test('a newer version than the newest one is left alone', async ({open}) => {
  const page = await open({path: '/?version=1.10.0', stored: versions('1.9.0', '1.0.0')});
  await expect(joinButton(page)).toBeVisible();
  await page.waitForTimeout(6000);
  await expect(prompt(page)).toBeHidden();
});

test('there is no way around a forced update, wherever the start led', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(
    {tags: ['like']},
    {path: '/?version=1.2.3', stored: versions('1.3.0', '1.2.4')},
  );
  await expect(page).toHaveTitle('Orvel · NameQuestion');
  await page.waitForTimeout(6000);
  await expect(prompt(page)).toBeHidden();

  await server.control.change(id, {tags: {'onboarding.complete': true}});
  await expect(must(page)).toBeVisible();
  await expect(skip(page)).toBeHidden();
  await page.getByRole('button', {name: 'Update'}).click();
  await expect
    .poll(() => page.evaluate(() => JSON.stringify((window as {orvelCalls?: unknown}).orvelCalls)))
    .toContain('market://details?id=test.orvel.app');

  await page.evaluate(() =>
    (window as unknown as {orvelOpenLink: (a: string) => void}).orvelOpenLink('orvel:///likes'),
  );
  await page.waitForTimeout(500);
  await page.goBack();
  await expect(must(page)).toBeVisible();
});
