import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {UserTagType} from '../src/api/enumerations';
import {doubleTap} from './gestures';
import {expect, test} from './harness';
import {
  badgeOf,
  button,
  goToTab,
  pagesAsked,
  pullToRefresh,
  readMarks,
  scrollDownTo,
  stored,
} from './memberLists';
import {eventsSent, likesSent, refuseLike} from './memberRequests';
import {expectScreen, outlastDoubleTap, pressAtRest} from './screens';

const rowOf = (page: Page, id: string) => page.getByTestId(`like-card-${id}`);
const banner = (page: Page) => page.getByText('Get More Attention!');

/**
 * Acts run in the order of the array, so the last member named has the newest like: ['261', '262']
 * is shown as "262 261".
 */
const likedBy = (server: StandIn, to: string, members: string[]) => {
  for (const member of members) {
    server.control.act({member, does: 'like', to});
  }
};

/** Rows by their member's id and the banner, from top to bottom. */
const orderOf = (page: Page) =>
  page
    .getByTestId(/^like-card-/)
    .or(banner(page))
    .evaluateAll(parts =>
      parts
        .sort((a, b) => a.getBoundingClientRect().top - b.getBoundingClientRect().top)
        .map(part => part.getAttribute('data-testid')?.replace('like-card-', '') ?? 'banner')
        .join(' '),
    );

for (const platform of ['android', 'ios'] as const) {
  test(`a like comes in with a message and becomes a match (${platform})`, async ({
    page,
    server,
    signedInAs,
  }) => {
    await page.emulateMedia({reducedMotion: 'no-preference'});
    // The id is needed because the likes come from the server side, after the list has already
    // been seen empty.
    const {id} = await signedInAs({gender: 'fem'}, {platform, stored});
    await goToTab(page, 'likes');
    await expect(button(page, 'Get Attention!')).toBeVisible();

    // 266 has spicy photos, the main one among them.
    server.control.act({member: '266', does: 'like', to: id, text: 'Coffee?'});
    const row = rowOf(page, '266');
    await expect(row.getByText('Coffee?')).toBeInViewport();
    await expect(badgeOf(page, 'likes')).toBeVisible();
    await expect(row.getByTestId('spicy-overlay').first()).toBeInViewport();

    // The second tap lands on "Hide", which has moved into the place of "Like".
    await button(row, 'Like').dblclick();
    await expect(row.getByText('It’s Mutual!')).toBeInViewport({ratio: 1});
    await expect(button(row, 'Like')).toBeHidden();
    // Exactly one entry shows that the second tap of the double click sent no like of its own. It
    // is polled, as the row may change before the request is logged.
    await expect.poll(() => likesSent(server)).toEqual(['266']);
    await expect
      .poll(() => eventsSent(server, 'Orvel_liked-you_users-match_showpage'))
      .toMatchObject([{holder_id: '266'}]);
    // As a card, as an avatar, and ahead of time for the feed.
    const mainPhotos = server.log.after().filter(({path}) => path.includes('/266-1.'));
    // Guards the next check: with no request for the main photo at all, the filter below would be
    // empty and pass without proving anything.
    expect(mainPhotos).not.toEqual([]);
    // Each request for the main photo must be for a blurred one. The match alone does not open
    // spicy photos.
    expect(mainPhotos.filter(({path}) => !path.includes('blur'))).toEqual([]);

    await button(row, 'Go to Chat').click();
    await expectScreen(page, 'Chat');
  });
}

test('out of likes: one offer, and the member who was meant is liked', async ({server, open}) => {
  const {id, token} = server.control.member({gender: 'mal', balance: 500});
  likedBy(server, id, ['201', '202', '203']);
  const page = await open({token, stored});
  await goToTab(page, 'likes');
  const like = button(rowOf(page, '202'), 'Like');

  // 402 with this reason is the answer for a member who has run out of likes. The rule is set
  // before the click, as the like is sent at once.
  refuseLike(server, 402, 'likesPerDay');
  await like.click();
  await expectScreen(page, 'AddLikesModal');
  await page.goBack();
  await expectScreen(page, 'Likes');
  // Leaving the offer without buying must not pass for a like: the row keeps its button, and the
  // log holds the one refused attempt.
  await expect(like).toBeVisible();
  await expect.poll(() => likesSent(server)).toEqual(['202']);

  // The same button was pressed a moment ago. Without this pause the next press could be taken for
  // the second half of a double tap.
  await outlastDoubleTap(page);
  refuseLike(server, 402, 'likesPerDay');
  await like.click();
  await page.getByRole('button', {name: 'Add More People for Voziz'}).click();
  await expectScreen(page, 'Likes');
  // The runner may have scrolled the row under the header to reach its button.
  await rowOf(page, '202').evaluate(row => row.scrollIntoView({block: 'center'}));
  await expect(rowOf(page, '202').getByText('It’s Mutual!')).toBeInViewport();
  // Three likes are on the list, and just the one that was pressed before the purchase may turn
  // into a match.
  await expect(page.getByText('It’s Mutual!')).toHaveCount(1);
  // Refused attempts are logged too: one from the first round, one from the second, and the repeat
  // that follows the purchase without another press on "Like".
  await expect.poll(() => likesSent(server)).toEqual(['202', '202', '202']);
});

test('likes are read on leaving, and the banner stands below the new ones', async ({
  page,
  server,
  open,
}) => {
  // High enough for the rows and the banner to be drawn together, as orderOf compares their
  // positions in a single reading.
  await page.setViewportSize({width: 390, height: 2400});
  const {id, token} = server.control.member({gender: 'fem'});
  likedBy(server, id, ['261', '262']);
  await open({token, stored});
  await goToTab(page, 'likes');
  await expect.poll(() => orderOf(page)).toBe('262 261 banner');
  // Being in view does not mark a like as read; the marks go out when the tab is left.
  expect(readMarks(server)).toEqual([]);

  await goToTab(page, 'feed');
  await expect.poll(() => readMarks(server)).toEqual([{stale: true}, {stale: true}]);
  await goToTab(page, 'likes');
  // With both likes read, nothing new is left to stand above the banner, so it moves to the top.
  await expect.poll(() => orderOf(page)).toBe('banner 262 261');

  await goToTab(page, 'feed');
  likedBy(server, id, ['263', '264', '265']);
  // The feed is in front here. A count includes rows that are not visible, so this waits until all
  // three likes have reached the list behind it.
  await expect(rowOf(page, '263').or(rowOf(page, '264')).or(rowOf(page, '265'))).toHaveCount(3);
  await goToTab(page, 'likes');
  // The three new ones may stand in any order among themselves, as in "265 264 263 banner 262
  // 261", but above the banner, with the read ones below it.
  await expect.poll(() => orderOf(page)).toMatch(/^(26[345] ){3}banner 262 261$/);
  await expect.poll(() => readMarks(server)).toHaveLength(2);
  await goToTab(page, 'feed');
  // Two marks from the first leaving and three from this one. Likes that were already read are not
  // marked again.
  await expect.poll(() => readMarks(server)).toHaveLength(5);
});

test('a hidden like can be taken back until the next one is hidden', async ({server, open}) => {
  const {id, token} = server.control.member({gender: 'fem'});
  likedBy(server, id, ['261', '262']);
  const page = await open({token, stored, platform: 'ios'});
  await goToTab(page, 'likes');
  // Tells a block by its whole body, so a request with any further field would not be counted.
  const blocked = () =>
    server.log.after().filter(({body}) => JSON.stringify(body) === '{"tag":"blocked"}');

  await button(rowOf(page, '262'), 'Hide').click();
  await expect(rowOf(page, '262')).toBeHidden();
  await button(page, 'Undo').click();
  await button(rowOf(page, '262'), 'Hide').click();
  await expect(button(page, 'Undo')).toBeVisible();
  // Hiding, undoing and hiding again has sent nothing so far: the block is held back for as long
  // as "Undo" is offered for that row.
  expect(blocked()).toEqual([]);

  await button(rowOf(page, '261'), 'Hide').click();
  // Hiding the next like settles the one before. The block names 262, while 261 is now the one
  // that can be taken back.
  await expect.poll(blocked).toMatchObject([{path: expect.stringContaining('/262/')}]);
  await button(page, 'Undo').click();
  // "Undo" brings back 261 alone, as 262 has been blocked. The filter leaves out rows that are
  // still in the page but not shown.
  await expect(page.getByTestId(/^like-card-/).filter({visible: true})).toHaveCount(1);

  // The tag is changed on the server and the page reloaded, so that the app starts with a member
  // whose own account is hidden.
  server.control.change(id, {tags: {hidden: true}});
  await page.reload();
  await goToTab(page, 'likes');
  await button(rowOf(page, '261'), 'Like').click();
  await expectScreen(page, 'UnhideAccountModal');
  await page.goBack();
  // Going back from the request to unhide leaves the like unspent, so the button must still be
  // there.
  await expect(button(rowOf(page, '261'), 'Like')).toBeVisible();
});

test('a double tap on "Hide" hides one like, and opens nothing of the next', async ({
  page,
  server,
  open,
}) => {
  await page.emulateMedia({reducedMotion: 'no-preference'});
  const {id, token} = server.control.member({gender: 'fem'});
  likedBy(server, id, ['261', '262', '263']);
  await open({token, stored});
  await goToTab(page, 'likes');
  // 263 is the newest and stands on top. Once it is gone, 262 moves up into its place, under the
  // second tap.
  await doubleTap(button(rowOf(page, '263'), 'Hide'));
  await expect(button(page, 'Undo')).toBeVisible();
  await expect(rowOf(page, '262')).toBeInViewport({ratio: 1});
  await expectScreen(page, 'Likes');

  const photos = rowOf(page, '262').getByRole('button', {name: /^Photo of/});
  // The counterpart to the check above: a single press on the same row's photo does open the
  // gallery, so the double tap did not merely meet a photo that never reacts.
  await pressAtRest(photos.first(), page.getByTestId('media-gallery'));
});

test('"Nearby First" waits for the location, and follows once it is allowed', async ({
  server,
  signedInAs,
  context,
}) => {
  const {page} = await signedInAs('anna@orvel.test', {stored});
  await goToTab(page, 'likes');
  await page.getByRole('tab', {name: 'Nearby First'}).click();
  await expectScreen(page, 'LocationRequestModal');
  await page.goBack();
  await expect(page.getByRole('tab', {name: 'New First', selected: true})).toBeVisible();
  // The one request is that of the first order. Choosing the other order without a location must
  // not load anything.
  expect(pagesAsked(server, 'like.user')).toHaveLength(1);

  // The position is set before the permission is given, so that one is there as soon as the page
  // may ask for it.
  await context.setGeolocation({latitude: 37.77, longitude: -122.42});
  await context.grantPermissions(['geolocation']);
  await expect(page.getByRole('tab', {name: 'Nearby First', selected: true})).toBeVisible();
  // The first request belongs to the old order and is cut off. The new order has to begin at the
  // top again, with omit "0".
  await expect
    .poll(() => pagesAsked(server, 'like.user').slice(1))
    .toMatchObject([{omit: '0', orderByExpr: 'nearLikes'}]);
});

test('every failed load says so and can be tried again; recycled rows start afresh', async ({
  server,
  open,
}) => {
  // Triples the time limit, as this test goes through three failures and long scrolls.
  test.slow();
  const {id, token} = server.control.member({gender: 'fem'});
  // 25 likes do not fit the first page: the next one is asked for with omit "20" and brings the
  // last five, the oldest among them.
  const [oldest = ''] = server.control.crowd({count: 25, like: id});
  // Gives back the function that lifts the rule. As the rule is tied to omit, the first page and
  // the next one can be made to fail separately.
  const fail = (omit: string) =>
    server.rule({path: '/users/*/events', query: {omit, types: '*like.user'}, status: 500});
  const mendFirst = fail('0');
  const page = await open({token, stored});
  const list = page.getByTestId('likes-list');
  const tryAgain = button(page, 'Try Again');
  await goToTab(page, 'likes');
  await expect(tryAgain).toBeVisible();
  // A failed load must not be counted as an empty list.
  expect(eventsSent(server, 'Orvel_liked-you_empty-output_showpage')).toEqual([]);
  mendFirst();
  // The start tries again by itself, too.
  await tryAgain.click({timeout: 2000}).catch(() => undefined);
  const strips = list.getByTestId('card-strip');
  await expect(strips.first()).toBeVisible();

  const mendRefresh = fail('0');
  await pullToRefresh(page);
  // A failed refresh shows the button in view and still keeps the rows that were loaded before.
  await expect(tryAgain).toBeInViewport();
  await expect(strips.first()).toBeVisible();
  mendRefresh();
  await tryAgain.click();
  await expect(tryAgain).toBeHidden();

  // Moves the photo strip of each drawn row sideways. A row that is reused for another member
  // without a reset would then show up by its offset of 200.
  await strips.evaluateAll(all => all.forEach(strip => strip.scrollTo(200, 0)));
  const mendNext = fail('20');
  await scrollDownTo(page, tryAgain);
  // Takes the strips whose top lies less than 500 pixels from 300, so between -200 and 800, which
  // leaves out rows parked far away.
  const offsetsInView = await strips.evaluateAll(all =>
    all
      .filter(strip => Math.abs(strip.getBoundingClientRect().top - 300) < 500)
      .map(strip => strip.scrollLeft),
  );
  // Comparing with a set that holds 0 also fails when no strip was found, as an empty set is not
  // equal to it.
  expect(new Set(offsetsInView)).toEqual(new Set([0]));
  mendNext();
  // So does a scroll that is still under way.
  await tryAgain.click({timeout: 2000}).catch(() => undefined);
  await expect(page.getByTestId(/^next-page-/)).toBeHidden();
  await scrollDownTo(page, rowOf(page, oldest));
  // The last request repeats the page that failed, instead of starting over at 0 or skipping
  // ahead.
  expect(pagesAsked(server, 'like.user').at(-1)).toMatchObject({omit: '20'});

  // The tab is already open; pressing it again takes the list back to its top.
  await goToTab(page, 'likes');
  await expect.poll(() => list.evaluate(({scrollTop}) => scrollTop)).toBe(0);
});

test('a link and a new subscription load the list anew; a photo opens the gallery', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs('anna@orvel.test', {stored});
  await goToTab(page, 'likes');
  const photo = page
    .getByTestId('likes-list')
    .getByRole('button', {name: /^Photo of/})
    .first();
  await expect(photo).toBeVisible();
  expect(pagesAsked(server, 'like.user')).toHaveLength(1);

  // The count of first one, then two, then three requests shows that the subscription and the link
  // each load the list once.
  server.control.change(id, {tags: {subscription: true}});
  await expect.poll(() => pagesAsked(server, 'like.user')).toHaveLength(2);
  await page.evaluate("orvelOpenLink('orvel:///likes')");
  await expect.poll(() => pagesAsked(server, 'like.user')).toHaveLength(3);

  await photo.click();
  await expectScreen(page, 'MediaGallery');
  await expect.poll(() => eventsSent(server, 'Orvel_liked-you_card_click_photo')).toHaveLength(1);
});

test('a member who came for a companion sees neither likes nor visitors', async ({
  server,
  open,
}) => {
  const {id, token} = server.control.member({
    advertising: 'ai.bot.flow',
    tags: [UserTagType.OnboardingFirstPartComplete],
  });
  likedBy(server, id, ['261']);
  server.control.act({member: '261', does: 'visit', to: id});
  const page = await open({token, stored});
  for (const tab of ['likes', 'profile-visitors'] as const) {
    await goToTab(page, tab);
    await expect(button(page, 'Start Mingling')).toBeVisible();
    // Asks for no such row in the page at all, not just for none that is visible, although a like
    // and a visit were recorded above.
    await expect(page.getByTestId(/^(like|visitor)-card-/)).toHaveCount(0);
  }
  await button(page, 'Start Mingling').click();
  await expectScreen(page, 'LetMinglingBegin');
});

test('on the waiting list there is no banner, and visitors stay hidden', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(
    {gender: 'mal', waitlist: 'in-progress', tags: ['onboarding.complete', 'wl.mal.shown']},
    {stored},
  );
  await goToTab(page, 'likes');
  // The list is seen empty before the like comes in, so the row below has to arrive while the app
  // is running.
  await expect(button(page, 'Start Mingling')).toBeVisible();
  likedBy(server, id, ['201']);
  server.control.act({member: '202', does: 'visit', to: id});
  await goToTab(page, 'likes');
  await expect(rowOf(page, '201')).toBeVisible();
  await expect(banner(page)).toBeHidden();
  await goToTab(page, 'profile-visitors');
  // The visit of 202 is on the server, yet the screen speaks as if there were none. The like of
  // 201, by contrast, was shown.
  await expect(page.getByText('Nobody here. Yet! Try the Feed!')).toBeVisible();
  await button(page, 'Start Mingling').click();
  await expectScreen(page, 'Feed');
});

test("a recycled row has nothing of its former member, and gives up that one's photos", async ({
  page,
  server,
  open,
}) => {
  test.slow();
  const {id, token} = server.control.member({gender: 'fem'});
  // Enough rows for the first ones to be reused on the way down, yet fewer than the 20 of a page,
  // so no second page is loaded.
  const [oldest = ''] = server.control.crowd({count: 15, like: id});
  // Keeps the photos of the oldest member under way, so that their row can be looked at before any
  // of them is there.
  server.rule({method: 'GET', path: `/users/${oldest}/photos/*`, silent: true});
  await open({token, stored});
  await goToTab(page, 'likes');
  // Fetched photos are shown from blob: addresses and the blur from a data: address, which is how
  // the checks below tell them apart.
  const fetched = 'img[src^="blob:"]';
  await expect(page.getByTestId('likes-list').locator(fetched).first()).toBeVisible();

  const row = rowOf(page, oldest);
  await scrollDownTo(page, button(row, 'Like'));
  const photo = row.getByRole('button', {name: /^Photo of/}).first();
  await expect(photo.getByRole('progressbar')).toBeVisible();
  // The blur hash stands in.
  await expect(photo.locator('img[src^="data:"]')).toHaveJSProperty('naturalWidth', 16);
  // No photo of the member's own can be there yet, so a fetched one in this row would be left over
  // from the member shown in it before.
  await expect(row.locator(fetched)).toHaveCount(0);
  await button(row, 'Like').click();
  await expect.poll(() => likesSent(server)).toEqual([oldest]);

  // Listened for before the tab is pressed, because the jump to the top is what takes the row away
  // and makes the page drop its requests.
  const givenUp = page.waitForEvent('requestfailed', request =>
    request.url().includes(`/users/${oldest}/photos/`),
  );
  await goToTab(page, 'likes');
  await givenUp;
});
