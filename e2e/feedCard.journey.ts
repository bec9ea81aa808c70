import type {Page} from '@playwright/test';
import {cardOf, restsOn, sent, hintWasShown as stored} from './feed';
import {moveFingers, swipe} from './gestures';
import {expect, test} from './harness';

const ANNA = 'anna@orvel.test';
const [LEFT, RIGHT] = [
  {x: 40, y: 400},
  {x: 290, y: 400},
];
const [HIGH, LOW] = [
  {x: 150, y: 150},
  {x: 150, y: 600},
];

const pageOf = (page: Page, id: number, number: number) =>
  cardOf(page, id).getByRole('img', {name: `Page ${number} of`});
const galleryOf = (page: Page) => page.getByTestId('feed-gallery');

const openGallery = async (page: Page, id: number) => {
  await restsOn(page, id);
  await page.touchscreen.tap(150, 250);
  await expect(galleryOf(page).getByText(/^1 of \d$/)).toBeVisible();
  return galleryOf(page);
};

test.describe('with ordinary motion', () => {
  test.use({contextOptions: {reducedMotion: 'no-preference'}});

  for (const platform of ['android', 'ios'] as const) {
    test(`the name leads to the details, and a card that was left is back on its photo (${platform})`, async ({
      server,
      signedInAs,
    }) => {
      const {page} = await signedInAs(ANNA, {platform, stored});
      await restsOn(page, 261);
      const {name} = server.world.member('261');
      expect(sent(server, 'Orvel_serp_card_click_next')).toEqual([]);

      await cardOf(page, 261).getByText(name, {exact: true}).first().tap();
      await expect(cardOf(page, 261).getByText('User ID 261')).toBeInViewport({ratio: 1});
      await expect
        .poll(() => sent(server, 'Orvel_serp_card_click_next'))
        .toMatchObject([{Holder_id: '261', step: 0, row: 1, spicy: false}]);

      // Over the details a finger still turns the slides, and still scrolls the feed.
      await swipe(page, RIGHT, LEFT);
      await expect(pageOf(page, 261, 3)).toBeVisible();
      await swipe(page, LEFT, RIGHT);
      await expect(pageOf(page, 261, 2)).toBeVisible();
      await swipe(page, LOW, HIGH);
      await restsOn(page, 262);
      await swipe(page, HIGH, LOW);
      await restsOn(page, 261);
      await expect(pageOf(page, 261, 1)).toBeVisible();
      await expect(cardOf(page, 261).getByRole('button', {name: `About ${name}`})).toBeInViewport();
    });
  }

  test('a mouse drags the slides, round the loop, without opening the photo', async ({
    signedInAs,
  }) => {
    const {page} = await signedInAs(ANNA, {stored});
    await restsOn(page, 261);
    const name = cardOf(page, 261).locator('[aria-label^="About"]');
    const atRest = (await name.boundingBox())?.x ?? 0;

    await page.mouse.move(LEFT.x, LEFT.y);
    await page.mouse.down();
    await page.mouse.move(RIGHT.x, RIGHT.y, {steps: 25});
    await expect.poll(async () => (await name.boundingBox())?.x).toBeGreaterThan(atRest + 220);
    await page.mouse.up();

    await expect(cardOf(page, 261).getByRole('img', {name: /^Page (\d) of \1$/})).toBeVisible();
    await expect(name).not.toBeInViewport();
    await expect(galleryOf(page)).toHaveCount(0);
  });
});

test('a swipe that a busy page hears of as one single move turns the slide', async ({
  signedInAs,
}) => {
  const {page} = await signedInAs(ANNA, {stored});
  await restsOn(page, 261);
  await swipe(page, RIGHT, LEFT, 1);
  await expect(pageOf(page, 261, 2)).toBeVisible();
});

test('a card that is hidden on its details leaves the next members on their photos, unvisited', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs(ANNA, {stored});
  await restsOn(page, 261);
  await swipe(page, RIGHT, LEFT);
  await expect.poll(() => sent(server, 'Orvel_serp_card_click_next')).toHaveLength(1);

  await cardOf(page, 261).getByRole('button', {name: 'Hide'}).tap();
  await restsOn(page, 262);
  for (const id of [263, 264]) {
    await swipe(page, LOW, HIGH);
    await restsOn(page, id);
    await expect(pageOf(page, id, 1)).toBeVisible();
    await expect(cardOf(page, id).getByRole('button', {name: /^About/})).toBeInViewport();
  }
  expect(sent(server, 'Orvel_serp_card_click_next')).toMatchObject([{Holder_id: '261'}]);
});

test('the gallery pages, zooms, and closes on the card that opened it', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs(ANNA, {stored});
  const gallery = await openGallery(page, 261);
  const close = gallery.getByRole('button', {name: 'Close'});
  const photo = gallery.getByRole('img', {name: /^Photo of/});

  await expect(photo).toBeVisible();
  await expect(page.locator('body')).toHaveAttribute('data-status-bar', 'light-content');
  await page.mouse.dblclick(195, 400);
  await expect.poll(async () => (await photo.boundingBox())?.width).toBe(2 * 390);
  await expect(close).toHaveCount(0);
  // One finger moves the enlarged photo now, and nothing else.
  await swipe(page, RIGHT, LEFT);
  await swipe(page, HIGH, LOW);
  await page.mouse.dblclick(195, 400);
  await expect(close).toBeVisible();
  await expect(gallery.getByText(/^1 of/)).toBeVisible();

  await swipe(page, RIGHT, LEFT);
  await expect(gallery.getByText(/^2 of/)).toBeVisible();
  await expect(gallery.getByText('User ID 261')).toBeInViewport({ratio: 1});
  await swipe(page, HIGH, LOW);
  await expect(gallery).toHaveCount(0);
  await expect(pageOf(page, 261, 1)).toBeVisible();

  await expect.poll(() => sent(server, 'Orvel_photo_close')).toMatchObject([{row: 1}]);
  expect(sent(server, 'Orvel_photo_showpage')).toMatchObject([
    {Holder_id: '261', row: 0, source_from: 'serp', spicy: false},
    {row: 1},
  ]);
});

test('the gallery keeps its photos when the feed is searched anew below it', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(ANNA, {stored});
  const gallery = await openGallery(page, 261);
  const pages = await gallery.getByText(/^1 of \d$/).textContent();
  // He is not among those whom the new search finds.
  server.control.change('261', {birthday: '1950-01-01T00:00:00Z'});
  server.control.change(id, {tags: {subscription: true}});
  await expect(cardOf(page, 261)).toHaveCount(0);
  await expect(gallery.getByText(pages ?? '', {exact: true})).toBeVisible();
  await expect(gallery.getByRole('img', {name: /^Photo of/})).toBeVisible();
});

test('a pinch zooms as far as the fingers part, and one finger then moves the photo', async ({
  signedInAs,
}) => {
  const {page} = await signedInAs(ANNA, {stored});
  const gallery = await openGallery(page, 261);
  const photo = gallery.getByRole('img', {name: /^Photo of/});
  const place = async () => (await photo.boundingBox()) ?? {y: 0, width: 0};
  const scale = async () => (await place()).width / 390;
  await expect(photo).toBeVisible();

  // Their middle wanders, as that of real fingers does, so a drag begins during the pinch.
  const at = (y: number) => ({x: 150, y});
  await moveFingers(
    page,
    [
      [at(350), at(270)],
      [at(450), at(570)],
    ],
    40,
  );
  await expect(gallery.getByRole('button', {name: 'Close'})).toBeHidden();
  expect(await scale()).toBeGreaterThan(2);
  expect(await scale()).toBeLessThanOrEqual(3);

  const {y} = await place();
  await swipe(page, at(300), at(500));
  await expect.poll(async () => (await place()).y - y).toBeGreaterThan(150);

  await moveFingers(
    page,
    [
      [at(150), at(380)],
      [at(650), at(420)],
    ],
    40,
  );
  await expect.poll(scale).toBe(1);
  await expect(gallery.getByRole('button', {name: 'Close'})).toBeVisible();
});

test('long details scroll back to their top before a swipe closes the gallery', async ({
  page,
  server,
  signedInAs,
}) => {
  await page.setViewportSize({width: 390, height: 480});
  server.control.change('261', {interests: server.world.member('265').interests.slice(0, 12)});
  await signedInAs(ANNA, {stored});
  const gallery = await openGallery(page, 261);
  const [high, low] = [
    {x: 150, y: 60},
    {x: 150, y: 470},
  ];
  await swipe(page, RIGHT, LEFT);
  await expect(gallery.getByText(/^2 of/)).toBeVisible();
  const foot = gallery.getByText('User ID 261');
  await expect(foot).not.toBeInViewport();

  await swipe(page, low, high);
  await expect(foot).toBeInViewport();
  await swipe(page, high, low);
  await expect(foot).not.toBeInViewport();
  await expect(gallery).toBeVisible();
  await expect(async () => {
    await swipe(page, high, low);
    await expect(gallery).toHaveCount(0, {timeout: 2000});
  }).toPass();
});

test('a photo that did not come is loaded again on request', async ({server, signedInAs}) => {
  const {page} = await signedInAs(ANNA, {stored});
  await restsOn(page, 261);
  const mend = server.rule({path: '/users/261/photos/**', status: 500});
  const gallery = await openGallery(page, 261);
  const reload = gallery.getByRole('button', {name: 'Reload'});
  await expect(reload).toBeVisible();
  await expect(gallery.getByRole('progressbar')).toHaveCount(0);

  mend();
  await reload.tap();
  await expect(gallery.getByRole('img', {name: /^Photo of/})).toBeVisible();
  await expect(reload).toHaveCount(0);
});

for (const isContact of [false, true]) {
  test(`a suggested ${isContact ? 'contact’s spicy photos are sharp' : 'stranger’s spicy photos never reach the phone unblurred'}`, async ({
    server,
    signedInAs,
  }) => {
    const {name, files} = server.world.member('266');
    // Outside Anna's search, so that only the link brings his photos.
    server.control.change('266', {birthday: '1950-01-01T00:00:00Z'});
    if (isContact) {
      server.control.chat(server.world.byEmail(ANNA)?.id ?? '', '266', 2);
    }
    const {page} = await signedInAs(ANNA, {stored, path: '/?link=orvel:///suggestion/266'});
    const notice = `Only ${name}’s contacts can see this photo.`;
    const gallery = await openGallery(page, 266);
    await expect(gallery.getByRole('img', {name: `Photo of ${name}`})).toBeVisible();

    const spicy = files.filter(({tags}) => tags.includes('spicy'));
    const sharp = server.log
      .after()
      .filter(({path}) => spicy.some(({basename}) => path.includes(`/photos/${basename}.`)))
      .filter(({path}) => !path.endsWith('.blur'));
    if (isContact) {
      await expect(page.getByText(notice)).toHaveCount(0);
      expect(sharp).not.toEqual([]);
    } else {
      await expect(cardOf(page, 266).getByText(notice).first()).toBeAttached();
      await expect(gallery.getByText(notice).first()).toBeInViewport();
      expect(sharp).toEqual([]);
    }
  });
}
