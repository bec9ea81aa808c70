/*
 * Journeys through the full-screen photo gallery, opened from a profile's popup or straight by its
 * route. Position is read from the counter, and swipes between fixed points do the paging and
 * closing. Besides photos the gallery has a page for reporting and, for a match, one that leads
 * the rest, so counters run higher than the number of photos. Spicy photos are checked both by
 * what is shown and by what is requested.
 */
import type {Page} from '@playwright/test';
import {swipe} from './gestures';
import {expect, test} from './harness';
import {eventsSent} from './memberRequests';
import {expectScreen, openRoute} from './screens';

const [LEFT, RIGHT] = [
  {x: 40, y: 560},
  {x: 350, y: 560},
];
const [HIGH, LOW] = [
  {x: 195, y: 250},
  {x: 195, y: 600},
];

const galleryOf = (page: Page) => page.getByTestId('media-gallery');
const expectPage = (page: Page, counter: string) =>
  expect(galleryOf(page).getByText(counter, {exact: true})).toBeVisible();
const photoOf = (page: Page) => galleryOf(page).getByRole('img', {name: /^Photo of/});
const statusBar = (page: Page, style: string) =>
  expect(page.locator('body')).toHaveAttribute('data-status-bar', style);

const openFromPopup = async (page: Page) => {
  await page
    .getByTestId('profile-popup')
    .getByRole('button', {name: /^Photo of/})
    .tap({position: {x: 100, y: 100}});
  // Until it has risen.
  await galleryOf(page).getByRole('button', {name: 'Hide'}).tap({trial: true});
};

for (const platform of ['android', 'ios'] as const) {
  test.describe(platform, () => {
    test.use({contextOptions: {reducedMotion: 'no-preference'}});

    test('it opens at the tapped photo, pages, zooms and closes by a swipe', async ({
      server,
      signedInAs,
    }) => {
      const {id} = server.control.member({name: 'Kim', gender: 'mal', photos: 3});
      const {page} = await signedInAs({}, {platform, path: `/?link=orvel:///people/${id}`});
      const popup = page.getByTestId('profile-popup');
      // Two swipes lead from page 1 to page 3. Each waits until the page it starts from is there.
      for (const number of [1, 2]) {
        await popup.getByRole('img', {name: `Page ${number} of 4`}).scrollIntoViewIfNeeded();
        await swipe(page, {x: 320, y: 380}, {x: 70, y: 380});
      }
      await expect(popup.getByRole('img', {name: 'Page 3 of 4'})).toBeVisible();
      await openFromPopup(page);
      await expectPage(page, '3 of 4');
      await statusBar(page, 'light-content');

      await expect(photoOf(page)).toBeVisible();
      await page.mouse.dblclick(195, 400);
      // Twice the 390 pixels that the photo has when it is not zoomed.
      await expect.poll(async () => (await photoOf(page).boundingBox())?.width).toBe(2 * 390);
      await expect(galleryOf(page).getByRole('button')).toHaveCount(0);
      // While zoomed in, neither swipe may turn the page or close the gallery. That is proved
      // below, where the next page after 3 is still 4.
      await swipe(page, RIGHT, LEFT);
      await swipe(page, HIGH, LOW);
      await page.mouse.dblclick(195, 400);
      await expect(galleryOf(page).getByRole('button', {name: 'Hide'})).toBeVisible();

      // Runs past the end: 3, 4, then 1 and 2. Page 2 is the one for reporting, which has a dark
      // status bar.
      for (const counter of ['4 of 4', '1 of 4', '2 of 4']) {
        await swipe(page, RIGHT, LEFT);
        await expectPage(page, counter);
      }
      await expect(galleryOf(page).getByText('Report or Block Kim')).toBeInViewport({ratio: 1});
      await statusBar(page, 'dark-content');
      await swipe(page, LEFT, RIGHT);
      await expectPage(page, '1 of 4');
      // Waits until the photo has stopped moving, so that the closing swipe does not fall into the
      // turn of the page.
      await photoOf(page).scrollIntoViewIfNeeded();
      await swipe(page, HIGH, LOW);
      await expectScreen(page, 'ViewProfileModal');

      // Rows count from 0, so closing at "1 of 4" is reported as row 0.
      await expect
        .poll(() => eventsSent(server, 'Orvel_photo_close'))
        .toMatchObject([{Holder_id: id, row: 0}]);
      // The pages seen were 3, 4, 1, 2 and 1, hence rows 2, 3, 0, 1 and 0. The swipes made while
      // zoomed add none.
      await expect
        .poll(() => eventsSent(server, 'Orvel_photo_showpage'))
        .toMatchObject([2, 3, 0, 1, 0].map(row => ({row, spicy: false})));
    });
  });
}

test('a match page leads the photos and leads to the chat', async ({server, open}) => {
  const {control} = server;
  const me = control.member();
  const {id} = control.member({name: 'Kim', gender: 'mal', photos: 3});
  control.act({member: id, does: 'like', to: me.id});
  const page = await open({token: me.token});
  const user = {name: 'Kim', age: 30};
  await openRoute(page, 'MediaGallery', {userId: id, user, place: 'likes', isMatch: true});
  // Three photos, the reporting page and the match page make five. The gallery opens at 3, and
  // going back leads to the match page at 1.
  await expectPage(page, '3 of 5');
  for (const counter of ['2 of 5', '1 of 5']) {
    await swipe(page, LEFT, RIGHT);
    await expectPage(page, counter);
  }
  await expect(galleryOf(page).getByText('It’s Mutual!')).toBeInViewport({ratio: 1});
  await expect(galleryOf(page).getByRole('button', {name: 'Like'})).toHaveCount(0);
  await galleryOf(page).getByRole('button', {name: 'Go to Chat'}).click();
  await expectScreen(page, 'Chat');
});

for (const hasChat of [false, true]) {
  test(`a spicy photo is ${hasChat ? 'sharp with' : 'blurred without'} a chat`, async ({
    server,
    open,
  }) => {
    const me = server.control.member();
    if (hasChat) {
      server.control.chat(me.id, '266', 2);
    }
    const page = await open({token: me.token, path: '/?link=orvel:///people/266'});
    await openFromPopup(page);
    await expect(photoOf(page)).toBeVisible();
    // The heading lies over a blurred photo, so its absence stands for a sharp one. The photo is
    // awaited first, or a count of 0 could pass too early.
    await expect(galleryOf(page).getByRole('heading', {name: 'Little Too Hot!'})).toHaveCount(
      hasChat ? 0 : 1,
    );
  });
}

test('the match page shows a spicy main photo only to a contact', async ({server, open}) => {
  const {control} = server;
  const me = control.member();
  control.act({member: '266', does: 'like', to: me.id});
  const page = await open({token: me.token});
  const sharpFaces: string[] = [];
  // Listens before the gallery opens, so that an early request for the sharp picture cannot slip
  // by.
  page.on('request', request => {
    if (/\/users\/266\/photos\/.*192x192/.test(request.url())) {
      sharpFaces.push(request.url());
    }
  });
  const params = {userId: '266', user: {}, place: 'likes', isMatch: true, basename: 'gone'};
  await openRoute(page, 'MediaGallery', params);
  // With a basename given, the gallery starts at the match page itself, where the test above,
  // without one, started at 3.
  await expectPage(page, '1 of 7');
  await swipe(page, RIGHT, LEFT);
  await expect(galleryOf(page).getByRole('heading', {name: 'Little Too Hot!'})).toBeVisible();
  expect(sharpFaces).toEqual([]);

  // A message from the member makes a contact of them, and the sharp picture is now asked for
  // while the gallery stays open.
  control.act({member: '266', does: 'write', to: me.id, text: 'Hello'});
  await expect.poll(() => sharpFaces).not.toEqual([]);
});

test('a photo that fails while it is zoomed in leaves a way on, and can be loaded again', async ({
  signedInAs,
}) => {
  const {page} = await signedInAs({}, {platform: 'ios', path: '/?link=orvel:///people/261'});
  const photos = '**/users/261/photos/*';
  const popup = page.getByTestId('profile-popup');
  // The popup's photo has to be there before the route is set, or it would be held up as well.
  await popup.getByRole('button', {name: /^Photo of/}).waitFor();
  let cutLine = () => {};
  // The promise runs its function at once, so cutLine is the real switch before any request waits
  // for it. Requests then hang until the switch is thrown, which leaves time to zoom in first.
  const isCut = new Promise<void>(resolve => (cutLine = resolve));
  await page.route(photos, route => isCut.then(() => route.abort()));
  await openFromPopup(page);
  await page.mouse.dblclick(195, 400);
  // The zoom has taken all buttons away, so a failure now would leave no way out unless they come
  // back.
  await expect(galleryOf(page).getByRole('button')).toHaveCount(0);

  cutLine();
  const reload = galleryOf(page).getByRole('button', {name: 'Reload'});
  await expect(reload).toBeVisible();
  await expect(galleryOf(page).getByRole('button', {name: 'Hide'})).toBeVisible();
  // The label must differ in colour from the button's ground, or it could not be read.
  const ground = await reload.evaluate(button => getComputedStyle(button).backgroundColor);
  await expect(reload.getByText('Reload')).not.toHaveCSS('color', ground);

  await page.unroute(photos);
  await reload.click();
  await expect(photoOf(page)).toBeVisible();
  await swipe(page, RIGHT, LEFT);
  await expectPage(page, '2 of 4');
});

test('with the loop switched off the first page has none before it', async ({signedInAs}) => {
  const stored = {'remote-config': {vazevidi__mediaGalleryLoopEnabled: 'false'}};
  const {page} = await signedInAs({}, {stored, path: '/?link=orvel:///people/261'});
  await openFromPopup(page);
  // Going back from page 1 must change nothing, so the next swipe reaches 2. With the loop on, the
  // two would lead to 4 and back to 1.
  await swipe(page, LEFT, RIGHT);
  await swipe(page, RIGHT, LEFT);
  await expectPage(page, '2 of 4');
});
