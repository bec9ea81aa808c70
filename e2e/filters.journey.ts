import type {Locator, Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {closeAlert} from './device';
import {swipe} from './gestures';
import {expect, test} from './harness';
import {expectScreen, outlastDoubleTap} from './screens';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', {name, exact: true}).last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const slider = (page: Page, name: string) => page.getByRole('slider', {name}).last();

const saves = ({log}: StandIn) =>
  log
    .after()
    .filter(({method, path}) => method === 'PATCH' && path.endsWith('/search-filters'))
    .map(({body}) => body);

const events = ({log}: StandIn, name: string) =>
  log
    .after()
    .filter(({path}) => path === `/redevu/${name}`)
    .map(({body}) => body);

/** From a feed that has its cards; the log then begins anew. */
const openFilters = async (page: Page, server: StandIn) => {
  await expect(page.getByTestId(/^feed-card-/).first()).toBeVisible();
  server.log.clear();
  await page.getByTestId('feed-filter-button').click();
  await expect(button(page, 'Apply')).toBeVisible();
};

/** Drags a thumb so many steps with a finger, or by the mouse. */
const drag = async (thumb: Locator, steps: number, by: 'finger' | 'mouse' = 'finger') => {
  await thumb.click({trial: true});
  const page = thumb.page();
  const {x, y, stepWidth} = await thumb.evaluate(node => {
    const box = node.getBoundingClientRect();
    const count = Number(node.ariaValueMax) - Number(node.ariaValueMin);
    const rail = (node.parentElement?.clientWidth ?? 0) - box.width;
    return {x: box.x + box.width / 2, y: box.y + box.height / 2, stepWidth: rail / count};
  });
  if (by === 'finger') {
    await swipe(page, {x, y}, {x: x + steps * stepWidth, y});
  } else {
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + steps * stepWidth, y, {steps: 8});
    await page.mouse.up();
  }
};

test.describe('with ordinary motion', () => {
  test.use({contextOptions: {reducedMotion: 'no-preference'}});

  test('"Apply" saves what the screen shows, and the feed searches anew', async ({
    server,
    signedInAs,
  }) => {
    const {page} = await signedInAs('cleo@orvel.test', {platform: 'ios', bars: true});
    await openFilters(page, server);
    await expect(button(page, 'Apply')).toBeDisabled();

    await drag(slider(page, 'Maximum age'), 43, 'mouse');
    await expect(page.getByText('22 - 80+')).toBeVisible();
    await press(page, 'Close');
    await expect.poll(() => events(server, 'Orvel_serp-filter_click_back')).toHaveLength(1);
    await openFilters(page, server);
    await expect(page.getByText('22 - 37')).toBeVisible();

    await drag(slider(page, 'Minimum age'), 3);
    await drag(slider(page, 'Maximum age'), 3);
    await expect(page.getByText('25 - 40')).toBeVisible();
    await page.getByRole('checkbox', {name: 'Recently Online'}).click();
    await button(page, 'Apply').dblclick();
    await expect(button(page, 'Apply')).toBeHidden();
    await expect
      .poll(() => server.log.after().find(({path}) => path.endsWith('/search-params'))?.body)
      .toMatchObject({age: {min: 25, max: 40}});
    expect(saves(server)).toEqual([
      {age: {min: 25, max: 40}, 'recently-online': false, maxDistance: 125},
    ]);
    await expect
      .poll(() => events(server, 'Orvel_serp-filter_click_next'))
      .toMatchObject([{age_prev: {min: 22, max: 37}, age_now: {min: 25, max: 40}}]);
  });
});

test('editors that are used before the server answers undo nothing', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs('anna@orvel.test');
  await openFilters(page, server);
  await drag(slider(page, 'Maximum age'), 9);
  await expect(page.getByText('26 - 50')).toBeVisible();

  server.rule({method: 'PATCH', path: '/users/*/search-filters', delayMs: 4000, times: 1});
  await press(page, "I'm Looking for: Man");
  await expect(button(page, 'Save')).toBeDisabled();
  await page.getByRole('checkbox', {name: 'Woman', exact: true}).click();
  await press(page, 'Save');
  await press(page, 'Height: Any');
  await slider(page, 'Unit').press('ArrowUp');
  await expect(slider(page, 'Minimum height')).toHaveAttribute('aria-valuetext', '90');
  await expect(button(page, 'Save')).toBeDisabled();
  await slider(page, 'Minimum height').press('ArrowDown');
  await press(page, 'Save');

  await expect(button(page, 'Height: 91 - 240')).toBeVisible();
  await expect(button(page, "I'm Looking for: Woman, Man")).toBeVisible();
  expect(saves(server)).toEqual([
    {'looking-for': ['man', 'woman'], 'looking-for-for-search': ['man', 'woman']},
    {height: {min: 91, max: 240}},
  ]);
  await expect.poll(() => server.world.member(id).filters['looking-for']).toEqual(['man', 'woman']);
  // A save takes the place of the working copy; text, slider and button say so alike.
  await expect(page.getByText('26 - 41')).toBeVisible();
  await expect(slider(page, 'Maximum age')).toHaveAttribute('aria-valuenow', '41');
  await expect(button(page, 'Apply')).toBeDisabled();
});

test('nothing is edited before the saved filters are there', async ({server, signedInAs}) => {
  const path = '/users/*/search-filters';
  server.rule({method: 'GET', path, silent: true});
  const {page, id} = await signedInAs('cleo@orvel.test');
  await page.getByTestId('feed-filter-button').click();
  await expectScreen(page, 'Filters');
  await expect(page.getByRole('progressbar').last()).toBeVisible();
  await expect(button(page, 'Apply')).toBeHidden();

  server.rule({method: 'GET', path});
  await expect(page.getByText('22 - 37')).toBeVisible();
  await page.getByRole('checkbox', {name: 'Recently Online'}).click();
  await press(page, 'Apply');
  await expect.poll(() => saves(server)).toHaveLength(1);
  expect(server.world.member(id).filters.age).toEqual({min: 22, max: 37});
});

test('"People Nearby" waits for the permission', async ({server, signedInAs}) => {
  const {page} = await signedInAs('anna@orvel.test');
  await openFilters(page, server);
  await press(page, 'Location: Beyond Borders');
  const nearby = page.getByRole('radio', {name: 'People Nearby', includeHidden: true});
  await nearby.click();
  await expect(page.getByText('Allow Orvel to Use Your Location?')).toBeVisible();
  await expect(nearby).not.toBeChecked();

  await press(page, 'Allow in Settings');
  await press(page, 'Location: Off');
  await press(page, 'Done');
  await expect(nearby).toBeChecked();
  await expect(page.getByText('125mi').last()).toBeVisible();
  await drag(slider(page, 'Maximum distance'), -130);
  await expect(page.getByText('1mi', {exact: true})).toBeVisible();
  await press(page, 'Save');

  await expect(button(page, 'Location: People Nearby')).toBeVisible();
  await expect(slider(page, 'Maximum distance')).toHaveAttribute('aria-valuenow', '1');
  await expect
    .poll(() => saves(server).at(-1))
    .toEqual({virtualLocation: 'current', maxDistance: 1});

  // A refused distance does not stay as if it were saved.
  server.rule({method: 'PATCH', path: '/users/*/search-filters', status: 500, times: 1});
  await press(page, 'Location: People Nearby');
  await expect(button(page, 'Save')).toBeDisabled();
  await slider(page, 'Maximum distance').press('ArrowRight');
  await press(page, 'Save');
  await closeAlert(page);
  await press(page, 'Location: People Nearby');
  await expect(button(page, 'Save')).toBeDisabled();
  await expect(slider(page, 'Maximum distance')).toHaveAttribute('aria-valuenow', '1');
});

test('a long pull closes the screen once and drops the edits', async ({server, signedInAs}) => {
  const {page} = await signedInAs('anna@orvel.test', {platform: 'ios'});
  await openFilters(page, server);
  await slider(page, 'Minimum age').press('ArrowRight');
  // Only an iPhone's list can be pulled beyond its top; a page's has to pretend.
  const pull = (...offsets: number[]) =>
    slider(page, 'Minimum age').evaluate(async (thumb, tops) => {
      let list: Element = thumb;
      while (list.parentElement && getComputedStyle(list).overflowY !== 'auto') {
        list = list.parentElement;
      }
      for (const top of tops) {
        Object.defineProperty(list, 'scrollTop', {value: top, configurable: true});
        list.dispatchEvent(new Event('scroll'));
        await new Promise(resolve => setTimeout(resolve, 50));
      }
    }, offsets);
  await pull(-30);
  await expect(button(page, 'Apply')).toBeEnabled();
  await pull(-31, -60, -90);
  await expect(button(page, 'Apply')).toBeHidden();
  await expect.poll(() => events(server, 'Orvel_serp-filter_click_back')).toHaveLength(1);
  await openFilters(page, server);
  await expect(page.getByText('26 - 41')).toBeVisible();
});

test('a subscriber chooses a city; a refused save says so and can be repeated', async ({
  server,
  signedInAs,
}) => {
  // Only cities are offered in which her filters find somebody.
  await server.control.change('261', {city: 'London', state: 'England', country: 'GB'});
  const {page, id} = await signedInAs('cleo@orvel.test', {platform: 'ios'});
  await openFilters(page, server);
  const chooseLondon = async () => {
    await press(page, 'Location: Beyond Borders');
    await press(page, /Discover and connect/);
    await page.getByRole('textbox').fill('kingdom');
    await expect(button(page, /San Francisco/)).toBeHidden();
    await button(page, /London/).dblclick();
    await expect(page.getByRole('radio', {name: /London/})).toBeChecked();
  };

  await chooseLondon();
  await press(page, 'Back button');
  await chooseLondon();
  server.rule({method: 'PATCH', path: '/users/*/search-filters', status: 500, times: 1});
  await press(page, 'Save');
  await expect(page.getByText('Something Went Wrong')).toBeVisible();
  await closeAlert(page);

  await chooseLondon();
  await press(page, 'Save');
  await expect(button(page, /^Location: .*London, England, United Kingdom/)).toBeVisible();
  await expect
    .poll(() => server.world.member(id).filters)
    .toMatchObject({
      virtualLocation: 'London',
      lastLocations: [{city: 'London'}],
    });
});

test('premium filters lead anybody else to the offers, and the edits wait', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs('anna@orvel.test');
  await openFilters(page, server);
  await slider(page, 'Minimum age').press('ArrowRight');
  await press(page, /Recently Online/);
  await expect(page.getByText('See Who Is Online')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('See Who Is Online')).toBeHidden();
  await outlastDoubleTap(page);
  await press(page, /Recently Online/);
  await expectScreen(page, 'PersonalOffer');
  await page.goBack();
  await expect(page.getByText('27 - 41')).toBeVisible();

  await press(page, 'Location: Beyond Borders');
  await press(page, /Discover and connect/);
  await page.getByRole('textbox').fill('Atlantis');
  await press(page, 'City Not Found');
  await press(page, 'Gotcha');
  await page.getByRole('textbox').fill('san f');
  await press(page, /San Francisco/);
  await expectScreen(page, 'BuyPremium');
  expect(saves(server)).toEqual([]);
});
