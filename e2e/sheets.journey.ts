/*
 * Opens the explaining sheets of the questionnaire and of a feed card, and closes them in every
 * way listed in WAYS or by their buttons. Each closing test taps the next option while the first
 * sheet is still on its way down, which is when a late close could take the new sheet with it. The
 * other tests cover a sheet whose script fails to load and the events sent on closing.
 */
import type {Page} from '@playwright/test';
import {closeAlert} from './device';
import {expect, test} from './harness';
import {newcomer} from './questionnaire';

// What goes wrong with sheets goes wrong while they move.
test.use({contextOptions: {reducedMotion: 'no-preference'}});

/**
 * The stored step makes the questionnaire open at the question whose options have these sheets.
 */
const atQuestion = {stored: {'registration-quiz.quiz-step': 'RelationshipPreferenceQuestion'}};

const about = (page: Page, option: string) => page.getByRole('button', {name: `About ${option}`});
const title = (page: Page, name: string) => page.getByRole('heading', {name, exact: true});

const explain = async (page: Page, option: string) => {
  await about(page, option).click();
  await expect(title(page, option)).toBeInViewport();
  // A trial waits until it stands still.
  await title(page, option).click({trial: true});
};

/**
 * Grabs the sheet just inside its title and moves in eight steps, so the page sees a drag and not
 * a single jump.
 */
const dragDown = async (page: Page) => {
  const {x = 0, y = 0} = (await title(page, 'Polyamorous').boundingBox()) ?? {};
  await page.mouse.move(x + 20, y + 10);
  await page.mouse.down();
  await page.mouse.move(x + 20, 840, {steps: 8});
  await page.mouse.up();
};

const WAYS: Record<string, (page: Page) => Promise<unknown>> = {
  'its button': page => page.getByRole('button', {name: 'Close'}).click(),
  'a tap beside it': page => page.mouse.click(195, 150),
  'a drag': dragDown,
  'the back button': page => page.evaluate(() => history.back()),
};

for (const [way, close] of Object.entries(WAYS)) {
  test(`a sheet closes by ${way}, and the next one opens at once and stays`, async ({
    signedInAs,
  }) => {
    const {page} = await signedInAs(newcomer, atQuestion);
    // Measured before a sheet covers the button. The later click uses bare coordinates because a
    // locator click would wait until the button is free, and the overlap would be lost.
    const {x = 0, y = 0} = (await about(page, 'Monoamorous').boundingBox()) ?? {};
    await explain(page, 'Polyamorous');
    await expect(page.getByRole('slider')).toHaveCount(0);

    await close(page);
    await page.waitForTimeout(150);
    await page.mouse.click(x + 10, y + 10);
    // Longer than the first one takes to come down.
    await page.waitForTimeout(1200);
    await expect(title(page, 'Monoamorous')).toBeInViewport();

    await page.getByRole('button', {name: 'Close'}).click();
    await expect(title(page, 'Monoamorous')).toHaveCount(0);
  });
}

test('a sheet that cannot be fetched says so, and opens at the next tap', async ({signedInAs}) => {
  const {page} = await signedInAs(newcomer, atQuestion);
  await expect(about(page, 'Polyamorous')).toBeVisible();
  // Blocked only once the question shows, so the page itself has its scripts and just the sheet's
  // fetch fails.
  await page.route('**/*.js', route => route.abort());
  await about(page, 'Polyamorous').click();
  await closeAlert(page);

  // The failed fetch must not be remembered, so the same tap has to work now.
  await page.unroute('**/*.js');
  await explain(page, 'Polyamorous');
});

test('the verified badge of a card is explained, and each way out is told once', async ({
  page,
  server,
  signedInAs,
}) => {
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({latitude: 37.77, longitude: -122.42});
  await signedInAs('anna@orvel.test');
  const badge = page.getByTestId('feed-card-261').getByRole('button', {name: 'Verified'});
  const sheet = page.getByRole('dialog').filter({hasText: 'Verified Realness!'});

  for (const button of ['Have Fun!', 'Close']) {
    await badge.click();
    await sheet.getByRole('button', {name: button}).click();
    await expect(sheet).toHaveCount(0);
  }
  // The lookbehind keeps only what follows the prefix, and paths without it add nothing. Comparing
  // the whole list checks the order and rules out doubled events.
  const told = () =>
    server.log.after().flatMap(({path}) => path.match(/(?<=Orvel_banner_verified_).+/) ?? []);
  await expect.poll(told).toEqual(['shown', 'click_next', 'shown', 'click_close']);
});
