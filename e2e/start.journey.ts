/*
 * Checks the first screen before anybody signs in: which buttons it offers, what the sentence
 * about the terms says, and how it copes with a campus location or a script that fails to load.
 * Remote switches and the location are set before the page opens, because they decide what the
 * screen shows.
 */
import type {Page} from '@playwright/test';
import {expect, joinButton, test} from './harness';

const terms = (page: Page) => page.getByText(/^By clicking/);
/**
 * Switches are given as the texts 'true' and 'false', as the remote configuration stores them. The
 * platform is iOS, so the Apple button is part of the sentence.
 */
const remoteConfig = (values: Record<string, string>) => ({
  stored: {'remote-config': values},
  platform: 'ios' as const,
});

test('no script fails on the way to the first button', async ({page, open}) => {
  const errors: string[] = [];
  // Listens before the application opens, or errors of the first scripts would be missed.
  page.on('pageerror', ({message}) => errors.push(message));
  await expect(joinButton(await open())).toBeVisible();
  expect(errors).toEqual([]);
});

test('the sentence about the terms names the buttons that show', async ({open}) => {
  const page = await open({platform: 'ios'});
  await expect(terms(page)).toHaveText(
    'By clicking «Join with Email», «Sign in with Apple» or «Join with Google» you agree to our Terms and Privacy Policy',
  );
  await terms(page).getByText('Privacy Policy').click();
  await expect(page.locator('iframe')).toHaveAttribute('src', /\/policy$/);
});

test('Google can be switched off from outside', async ({open}) => {
  const page = await open(remoteConfig({vazevidi__features__google_auth_enabled: 'false'}));
  await expect(terms(page)).toContainText('clicking «Join with Email» or «Sign in with Apple» you');
  await expect(page.getByRole('button', {name: 'Join with Google'})).toBeHidden();
});

test('Facebook shows with both of its switches on', async ({open}) => {
  const page = await open(
    remoteConfig({
      vazevidi__features__facebook_auth_enabled: 'true',
      vazevidi__features__facebook_signup_enabled: 'true',
    }),
  );
  // The fragment places Facebook between Apple and the button after it, and stops short of that
  // last name.
  await expect(terms(page)).toContainText('«Sign in with Apple», «Join with Facebook» or «Join');
});

test('a press of 2.5 seconds on the logo switches the developer mode', async ({open}) => {
  const page = await open();
  await expect(joinButton(page)).toBeVisible();
  const mode = () => page.evaluate(() => localStorage.getItem('application.developer-mode'));
  // The mouse stays down until the stored mode changes, so the press lasts as long as it has to
  // without a fixed wait.
  await page.getByText('ORVEL', {exact: true}).hover();
  await page.mouse.down();
  await expect.poll(mode).toBe('true');
  await page.mouse.up();
});

test('whoever is no student leaves the campus for good', async ({open, server}) => {
  server.rule({path: '/location', body: {country: 'US', city: 'Los Angeles'}});
  const page = await open();
  const picture = page.getByRole('button', {name: 'ORVEL'});
  // Waits until the picture has grown to at least 844 pixels; while it has no box the height is
  // undefined and the poll goes on.
  await expect
    .poll(async () => (await picture.locator('> *').boundingBox())?.height)
    .toBeGreaterThanOrEqual(844);
  await picture.click();
  await expect(page.getByText('No pressure, no expectations.')).toBeVisible();
  await page.getByRole('button', {name: 'Join with student email'}).click();
  await expect(page.getByText('Join With Your')).toBeVisible();
  await expect(page.getByText('Student? Get free Premium membership')).toBeVisible();
  await page.getByRole('button', {name: 'Back button'}).click();

  await page.getByRole('button', {name: 'I am not a student'}).click();
  await joinButton(page).click();
  await expect(page.getByText('Join With Email', {exact: true})).toBeVisible();
  // Going back now leads to the ordinary start, and the reload shows that the choice is remembered
  // on the device.
  await page.getByRole('button', {name: 'Back button'}).click();
  await expect(joinButton(page)).toBeVisible();
  await expect(page.getByText('I am not a student')).toBeHidden();

  await page.reload();
  await expect(joinButton(page)).toBeVisible();
  await expect(picture).toBeHidden();
});

test('a part of the application that does not come at first is asked for again', async ({
  open,
  server,
}) => {
  const path = '/_expo/static/js/web/startApplication*';
  // Two answers of 503 and then a good one make the three requests counted below, so a further,
  // needless try would fail the test as well.
  server.rule({path, status: 503, times: 2});
  const page = await open();
  await expect(joinButton(page)).toBeVisible();
  expect(server.log.after().filter(entry => entry.path.includes('/startApplication'))).toHaveLength(
    3,
  );
});
