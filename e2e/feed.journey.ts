import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {cardOf, restsOn, sent, hintWasShown as stored} from './feed';
import {doubleTap, swipe} from './gestures';
import {expect, test} from './harness';
import {openRoute} from './screens';

const ANNA = 'anna@orvel.test';
const SEARCH = '/users/*/search/orvel';
const EMPTY = /^Uh oh! Looks like we couldn’t find anything/;
const END = /Loosen your filters a bit!$/;
const [HIGH, LOW] = [
  {x: 150, y: 250},
  {x: 150, y: 700},
];
const [BLACK, WHITE] = ['rgb(0, 0, 0)', 'rgb(255, 255, 255)'];

const title = (page: Page) => page.getByTestId('feed-title').getByText('People Nearby');
const isOn = (page: Page, screen: string) => expect(page).toHaveTitle(`Orvel · ${screen}`);
const openLink = (page: Page, link: string) => page.evaluate(`orvelOpenLink('${link}')`);
const searches = (server: StandIn) =>
  server.log.after().filter(({method, path}) => method === 'GET' && path.endsWith('/search/orvel'));

const items = (server: StandIn, ids: number[]) =>
  ids.map(id => server.world.search.item(server.world.member('9'), server.world.member(`${id}`)));

/** The searches find these members, or fail with a status, one after the other; then nobody. */
const finds = (server: StandIn, ...answers: (number[] | number)[]) => {
  server.rule({method: 'GET', path: SEARCH, body: []});
  for (const answer of answers.toReversed()) {
    const result = Array.isArray(answer) ? {body: items(server, answer)} : {status: answer};
    server.rule({method: 'GET', path: SEARCH, times: 1, ...result});
  }
};

const filter = (server: StandIn, filters: object) => {
  const anna = server.world.member('9');
  anna.filters = {...anna.filters, ...filters};
};

const turnTo = async (page: Page, ...ids: number[]) => {
  for (const id of ids) {
    const isBelow = ((await cardOf(page, id).boundingBox())?.y ?? 0) > 0;
    await (isBelow ? swipe(page, LOW, HIGH) : swipe(page, HIGH, LOW));
    await restsOn(page, id);
  }
};

const hide = (page: Page, id: number) =>
  cardOf(page, id).getByRole('button', {name: 'Hide'}).click();
const showDetails = (page: Page) => swipe(page, {x: 290, y: 400}, {x: 40, y: 400});

test.describe('with ordinary motion', () => {
  test.use({contextOptions: {reducedMotion: 'no-preference'}});

  for (const platform of ['android', 'ios'] as const) {
    test(`Anna browses to the end, and comes back to the card she left (${platform})`, async ({
      server,
      signedInAs,
    }) => {
      finds(server, [261, 262, 263, 264], [265, 266]);
      const {page} = await signedInAs(ANNA, {platform, stored});
      await restsOn(page, 261);
      await turnTo(page, 262, 263);
      await expect.poll(() => searches(server)).toHaveLength(2);

      await page.getByTestId('account-screen-tab').click();
      await isOn(page, 'Account');
      await page.getByTestId('feed-screen-tab').click();
      await restsOn(page, 263);
      await page.getByRole('button', {name: 'Filters', exact: true}).click();
      await expect(page.getByRole('slider').first()).toBeVisible();
      await page.goBack();
      await isOn(page, 'Feed');
      // The leaving screen would take the next swipe with it.
      await expect(page.getByRole('slider', {includeHidden: true})).toHaveCount(0);
      await restsOn(page, 263);

      await turnTo(page, 264, 265);
      await expect.poll(() => sent(server, 'empty-output_showpage')).toHaveLength(1);
      await expect(page.getByText(END)).toBeAttached();
      await turnTo(page, 266);
      await swipe(page, LOW, HIGH);
      await expect(page.getByRole('button', {name: 'Change Filters'})).toBeInViewport({ratio: 1});

      await page.getByTestId('feed-screen-tab').click();
      await restsOn(page, 261);
      const shown = sent(server, 'serp_card_show');
      expect(shown).toMatchObject(
        [261, 262, 263, 264, 265, 266].map((id, step) => ({Holder_id: `${id}`, step})),
      );
      expect(sent(server, 'serp_showpage')).toHaveLength(3);
      expect(sent(server, 'serp_first_open_female')).toHaveLength(1);
    });
  }

  test('on its first day the feed rises a little and returns', async ({signedInAs}) => {
    const {page} = await signedInAs(ANNA);
    await page.waitForFunction(() => document.querySelector('[data-testid=feed-list]')?.scrollTop);
    await restsOn(page, 261);
    expect(await page.evaluate(() => localStorage.getItem('feed.feed-animation-displayed'))).toBe(
      'true',
    );
  });
});

test('the feed is as high as a card, however many there are', async ({server, signedInAs}) => {
  const crowd = server.control.crowd({count: 230}).map(Number);
  finds(server, crowd);
  const {page} = await signedInAs(ANNA, {stored});
  await restsOn(page, crowd[0] ?? NaN);
  // A hair less or more, and cards far down would rest beside the top of the screen.
  expect((await page.getByTestId('feed-list').boundingBox())?.height).toBe(844);
});

test('cards keep their places while a chat covers them', async ({server, signedInAs}) => {
  finds(server, [261, 262]);
  const {page} = await signedInAs(ANNA, {stored});
  await restsOn(page, 261);
  await openRoute(page, 'Chat', {id: '262'});
  await expect(cardOf(page, 262)).toBeHidden();
  // A place that is lost now shows for a moment on the way back, where all cards lie on one another.
  const row = cardOf(page, 262).locator('xpath=ancestor::*[contains(@style, "top:")][1]');
  await page.waitForTimeout(300);
  expect(await row.evaluate((node: HTMLElement) => node.style.top)).toBe('844px');
});

test('searches that fail are repeated, and never say that nobody is left', async ({
  server,
  signedInAs,
}) => {
  finds(server, 500, [261, 262], 500, [263, 264, 265, 266]);
  const {page} = await signedInAs(ANNA, {stored});
  await restsOn(page, 261);
  await turnTo(page, 262);
  await expect.poll(() => searches(server)).toHaveLength(3);
  await expect(page.getByTestId('feed-loading-more')).toBeAttached();

  // She has waited on the last card, and is taken to the first new one.
  await restsOn(page, 263);
  expect(sent(server, 'empty-output_showpage')).toEqual([]);
});

test('hiding card after card brings more, until the server has nobody', async ({
  server,
  signedInAs,
}) => {
  finds(server, [261, 262], [263, 264], [265, 266]);
  const {page} = await signedInAs(ANNA, {stored});
  for (const id of [261, 262, 263, 264, 265]) {
    await restsOn(page, id);
    await hide(page, id);
  }
  await restsOn(page, 266);
  await expect(page.getByText(END)).toBeAttached();
  // The second tap must not reach the button that takes the last card's place.
  await doubleTap(cardOf(page, 266).getByRole('button', {name: 'Hide'}));
  await expect(page.getByText(EMPTY)).toBeVisible();
  await expect(title(page)).toHaveCSS('color', BLACK);
  await page.getByRole('button', {name: 'Change Parameters'}).click();
  await isOn(page, 'Filters');
});

test('a card that leaves above her moves nothing, and a subscription starts the feed anew', async ({
  server,
  signedInAs,
}) => {
  const men = [261, 262, 263, 264, 265, 266, 267, 268];
  finds(server, men, men);
  const {page, id} = await signedInAs(ANNA, {stored});
  await restsOn(page, 261);
  await turnTo(page, 262, 263);
  await showDetails(page);
  await expect(title(page)).toHaveCSS('color', BLACK);
  server.control.act({member: '262', does: 'like', to: id});
  await expect(cardOf(page, 262)).toBeHidden();
  await restsOn(page, 263);
  await expect(cardOf(page, 263).getByRole('img', {name: 'Page 2 of'})).toBeVisible();
  await expect(title(page)).toHaveCSS('color', BLACK);

  await server.control.change(id, {tags: {subscription: true}});
  await restsOn(page, 261);
  await expect(title(page)).toHaveCSS('color', WHITE);
});

test('a new search that begins with the same member shows his photo, not the slide left open', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(ANNA, {stored});
  await restsOn(page, 261);
  await showDetails(page);
  await expect(title(page)).toHaveCSS('color', BLACK);

  await server.control.change(id, {tags: {subscription: true}});
  await expect(cardOf(page, 261).getByRole('img', {name: 'Page 1 of'})).toBeVisible();
  await expect(title(page)).toHaveCSS('color', WHITE);
});

test('a search that ends while she reads her chats leaves them where they are', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(ANNA, {stored});
  server.control.crowd({count: 20, write: id});
  await restsOn(page, 261);
  server.rule({method: 'GET', path: SEARCH, times: 1, delayMs: 6000});
  const found = page.waitForResponse(/search\/orvel\?/);
  await page.getByTestId('feed-filter-button').click();
  await page.getByRole('slider', {name: 'Minimum age'}).last().press('ArrowRight');
  await page.getByRole('button', {name: 'Apply'}).click();

  await page.getByTestId('chats-screen-tab').click();
  const readSoFar = () => page.getByTestId('chats-list').evaluate(list => list.scrollTop);
  await expect(async () => {
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 500);
    expect(await readSoFar()).toBeGreaterThan(400);
  }).toPass();
  await found;
  // As long as a list waits before it goes to its top, and the way there.
  await page.waitForTimeout(800);
  expect(await readSoFar()).toBeGreaterThan(400);
});

test('a suggested member stands first, until a pull to refresh', async ({server, signedInAs}) => {
  const {page} = await signedInAs(ANNA, {stored});
  await restsOn(page, 261);
  await turnTo(page, 262);
  await openLink(page, 'orvel:///suggestion/201');
  await restsOn(page, 201);
  await expect(
    cardOf(page, 201)
      .getByRole('button', {name: /^Photo of/})
      .first(),
  ).toBeVisible();
  await showDetails(page);
  await expect(title(page)).toHaveCSS('color', BLACK);

  await turnTo(page, 261);
  await expect(title(page)).toHaveCSS('color', WHITE);
  await showDetails(page);
  await expect(title(page)).toHaveCSS('color', BLACK);

  await turnTo(page, 201);
  await swipe(page, HIGH, LOW);
  await expect(cardOf(page, 201)).toBeHidden();
  await expect.poll(() => searches(server)).toHaveLength(2);
  await restsOn(page, 261);
});

test('a suggestion that comes again leads back to its card, and one shows when nobody is found', async ({
  server,
  signedInAs,
}) => {
  finds(server, [261, 262, 263]);
  const {page} = await signedInAs(ANNA, {stored});
  await restsOn(page, 261);
  await openLink(page, 'orvel:///suggestion/201');
  await restsOn(page, 201);
  await turnTo(page, 261, 262);
  await openLink(page, 'orvel:///suggestion/201');
  await restsOn(page, 201);
  await hide(page, 201);

  for (const id of [261, 262, 263]) {
    await restsOn(page, id);
    await hide(page, id);
  }
  await expect(page.getByText(EMPTY)).toBeVisible();
  await openLink(page, 'orvel:///suggestion/202');
  await restsOn(page, 202);
  await expect(page.getByText(EMPTY)).toBeHidden();
  await hide(page, 202);
  await expect(page.getByText(EMPTY)).toBeVisible();
});

test.describe('a search that has to widen', () => {
  test.use({permissions: ['geolocation'], geolocation: {latitude: 37.77, longitude: -122.42}});
  test.beforeEach(({server}) => filter(server, {virtualLocation: 'current', maxDistance: 20}));

  test('says so when nobody is close', async ({server, signedInAs}) => {
    finds(server, [], [261, 262, 263]);
    const {page} = await signedInAs(ANNA, {stored});
    const banner = page.getByText('Couldn’t find anyone close, so we’re looking a bit farther!');
    await expect(banner).toBeInViewport();
    await expect(banner).toBeHidden();
    await expect.poll(() => sent(server, 'explore-VR_showpage')).toHaveLength(1);
  });

  test('says so on the way from the last close member to the next, not on the way back', async ({
    server,
    signedInAs,
  }) => {
    finds(server, [261], [262, 263, 264]);
    const {page} = await signedInAs(ANNA, {stored});
    const banner = page.getByText('Exploring people a bit farther away!');
    await restsOn(page, 261);
    await turnTo(page, 262);
    await expect(banner).toBeInViewport();
    await expect(banner).toBeHidden();
    await turnTo(page, 261);
    expect(await banner.count()).toBe(0);
    expect(sent(server, 'explore-VR_showpage')).toEqual([]);
  });
});

test('banners ask for the location, tell of a hidden account, and can be put away', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(ANNA, {stored});
  const location = page.getByText('Allow in Settings');
  await restsOn(page, 261);
  await expect(location).toBeInViewport();

  await server.control.change(id, {tags: {hidden: true}});
  await expect(location).toBeHidden();
  await page.getByRole('button', {name: 'Unhide'}).click();
  await isOn(page, 'UnhideAccountModal');
  await page.goBack();
  await server.control.change(id, {tags: {hidden: false}});

  await location.click({trial: true});
  await swipe(page, {x: 150, y: 160}, {x: 150, y: 40});
  await expect(location).not.toBeInViewport();
  await restsOn(page, 261);

  await page.context().grantPermissions(['geolocation']);
  await expect.poll(() => server.world.member(id).filters.virtualLocation).toBe('current');
});

test('a man on the waiting list browses the demo, which leads only to his review', async ({
  server,
  signedInAs,
}) => {
  const women = [201, 202, 203, 204, 205, 206, 207, 208];
  server.rule({path: `${SEARCH}/attractive/demo`, body: items(server, women)});
  server.rule({path: `${SEARCH}/virtual/count`, body: {count: 42}});
  const {page} = await signedInAs(
    {
      gender: 'mal',
      waitlist: 'in-progress',
      tags: ['onboarding.complete', 'onboarding.search.available', 'wl.mal.shown'],
    },
    {stored},
  );
  const browse = page.getByRole('button', {name: 'Browse all 42 matches'});
  await restsOn(page, 201);
  await expect(page.getByText('Moderation in progress')).toBeInViewport();
  await turnTo(page, ...women.slice(1));
  await expect(browse).toBeVisible();
  await turnTo(page, 207);
  await expect(browse).toBeHidden();

  await page.getByRole('button', {name: 'Filters', exact: true}).click();
  await isOn(page, 'ProfileCheckInProgressModal');
  expect(searches(server)).toEqual([]);
  expect(server.log.after().filter(({path}) => path.endsWith('/demo'))).toHaveLength(1);
});

test('who came for an AI companion browses the demo, which leads back to the questionnaire', async ({
  server,
  signedInAs,
}) => {
  server.rule({path: `${SEARCH}/attractive/demo`, body: items(server, [201, 202])});
  const {page} = await signedInAs(
    {gender: 'mal', advertising: 'ai.bot.flow', tags: ['onboarding.first.part.complete']},
    {stored},
  );
  await restsOn(page, 201);
  await turnTo(page, 202);
  await page.getByRole('button', {name: 'Filters', exact: true}).click();
  await expect(page).not.toHaveTitle(/Feed|Filters/);
  expect(searches(server)).toEqual([]);
});

test('who seeks only non-binary people gets others at the end, and is told so once', async ({
  server,
  signedInAs,
}) => {
  filter(server, {
    'looking-for': ['non-binary'],
    'looking-for-for-search': ['non-binary'],
    virtualLocation: 'virtual',
  });
  finds(server, [311, 312, 313], [], [261, 262]);
  const {page} = await signedInAs(ANNA, {stored});
  await restsOn(page, 311);
  await swipe(page, LOW, HIGH);
  await page.getByRole('button', {name: 'Keep Exploring'}).click();
  await isOn(page, 'Feed');
  await turnTo(page, 313);
  await restsOn(page, 261);
  const wanted = searches(server).map(({query}) => query.genderIdentity);
  expect(wanted.slice(0, 3)).toEqual(['non-binary', 'non-binary', 'non-binary,woman,man']);

  finds(server, [311, 312, 313, 314, 315]);
  await page.reload();
  await restsOn(page, 311);
  await turnTo(page, 312, 313);
  expect(sent(server, 'not-only-nonbinary_showpage')).toHaveLength(1);
});
