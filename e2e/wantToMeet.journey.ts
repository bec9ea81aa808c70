import type {Page} from '@playwright/test';
import {say} from './chat';
import {closeAlert} from './device';
import {swipe} from './gestures';
import {expect, test} from './harness';
import {eventsSent, hidesSent, likesSent, refuseLike, swipesSent} from './memberRequests';
import {expectScreen} from './screens';

const path = `/?link=${encodeURIComponent('orvel:///want-to-meet/261&262&263')}`;
const MIDDLE = {x: 195, y: 450};

const pileOf = (page: Page) => page.getByTestId('want-to-meet');
const press = (page: Page, name: string) =>
  pileOf(page).getByRole('button', {name, exact: true}).click();
const expectOnTop = async (page: Page, id: string) => {
  await expectScreen(page, 'WantToMeet');
  await expect(page.getByTestId(`pile-card-${id}`)).not.toHaveAttribute('aria-hidden', 'true');
  // Waits until the card stands still and nothing covers the pile.
  await page.getByTestId('pile').click({trial: true});
};

for (const platform of ['android', 'ios'] as const) {
  test.describe(platform, () => {
    test.use({contextOptions: {reducedMotion: 'no-preference'}});

    test('the pile is used up by swipes and buttons', async ({server, signedInAs}) => {
      test.slow(platform === 'ios', 'The blurs over the moving fire are drawn without a GPU.');
      const {page} = await signedInAs({}, {path, platform});
      await expectOnTop(page, '263');
      await swipe(page, MIDDLE, {x: 235, y: 450}, 30);
      await expect
        .poll(async () =>
          Math.round((await page.getByTestId('pile-card-263').boundingBox())?.x ?? 0),
        )
        .toBe(57);
      expect(likesSent(server)).toEqual([]);

      await swipe(page, MIDDLE, {x: 340, y: 450});
      await expectOnTop(page, '262');
      // The second press comes during the flight.
      await pileOf(page).evaluate(pile => {
        pile.querySelector<HTMLElement>('[aria-label=Hide]')?.click();
        pile.querySelector<HTMLElement>('[aria-label=Like]')?.click();
      });
      await expectOnTop(page, '261');
      await swipe(page, MIDDLE, {x: 40, y: 450});

      await expect(page.getByText('Come tomorrow and see 3 new top picks for you!')).toBeVisible();
      const gotIt = await pileOf(page).getByRole('button', {name: 'Got It'}).boundingBox();
      expect(gotIt && gotIt.x + gotIt.width / 2).toBeCloseTo(MIDDLE.x, 0);
      await press(page, 'Got It');
      await expectScreen(page, 'Feed');
      await expect.poll(() => likesSent(server)).toEqual(['263']);
      await expect.poll(() => hidesSent(server)).toEqual(['262', '261']);
      await expect.poll(() => swipesSent(server)).toEqual(['263', '262', '261']);
      await expect
        .poll(() => eventsSent(server, 'Orvel_want-to-meet_like_swipe'))
        .toMatchObject([{holder_id: '263'}]);
      await expect
        .poll(() => eventsSent(server, 'Orvel_want-to-meet_dislike_click'))
        .toMatchObject([{holder_id: '262'}]);
      await expect
        .poll(() => eventsSent(server, 'Orvel_want-to-meet_last-card_shown'))
        .toHaveLength(1);
    });
  });
}

test('a swipe that a busy page hears of as one single move counts as a whole', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs({}, {path});
  await expectOnTop(page, '263');
  await swipe(page, {x: 310, y: 450}, {x: 80, y: 450}, 1);
  await expectOnTop(page, '262');
  await swipe(page, {x: 80, y: 450}, {x: 310, y: 450}, 1);
  await expectOnTop(page, '261');
  await expect.poll(() => [hidesSent(server), likesSent(server)]).toEqual([['263'], ['262']]);
});

test('a refused like is bought for the member who was meant, and a failed one says so', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs({balance: 500}, {path});
  await expectOnTop(page, '263');
  refuseLike(server, 402, 'likesPerDay');
  await press(page, 'Like');
  await page.getByRole('button', {name: 'Add More People for Voziz'}).click();
  await expect.poll(() => likesSent(server)).toEqual(['263', '263']);

  await expectOnTop(page, '262');
  refuseLike(server, 500);
  await press(page, 'Like');
  await closeAlert(page);
  await expectOnTop(page, '261');
  await expect.poll(() => likesSent(server)).toEqual(['263', '263', '262']);
});

test('messages and the gallery act on their own member only', async ({server, signedInAs}) => {
  const {page} = await signedInAs({}, {path});
  await expectOnTop(page, '263');
  await press(page, 'Chat');
  await expect(page.getByTestId('chat-263')).toBeVisible();
  for (const text of ['First line', 'Second line', 'Third line']) {
    await say(page, text);
  }
  await page.goBack();

  await expectOnTop(page, '262');
  await page.getByTestId('pile').click();
  const gallery = page.getByTestId('media-gallery');
  await gallery.getByRole('button', {name: 'Chat'}).click();
  await say(page, 'Hello');
  await expect(page.getByTestId('pile-card-262')).toHaveCount(0);
  await page.goBack();

  await expectOnTop(page, '261');
  await page.getByTestId('pile').click();
  await expect(gallery.getByText('User ID 261')).toBeAttached();
  await expect(gallery.getByLabel('Report button')).toHaveCount(0);
  await gallery.getByRole('button', {name: 'Like'}).click();

  // A first message likes, too.
  await expect.poll(() => likesSent(server)).toEqual(['263', '262', '261']);
  await expect.poll(() => swipesSent(server)).toEqual(['263', '262', '261']);
});

test('a hidden account gets its card back', async ({server, signedInAs}) => {
  const {page} = await signedInAs({tags: {hidden: true}}, {path});
  await expectOnTop(page, '263');
  await press(page, 'Like');
  await expectScreen(page, 'UnhideAccountModal');
  await page.goBack();
  await expectOnTop(page, '263');
  await expect(page.getByTestId('pile-card-263')).toBeInViewport({ratio: 0.9});
  expect([...likesSent(server), ...swipesSent(server)]).toEqual([]);
});

test('a man pays to write to a stranger, not to a contact', async ({server, open}) => {
  const {id, token} = server.control.member({gender: 'mal'});
  server.control.chat(id, '262', 2);
  const page = await open({path, token});
  await expectOnTop(page, '263');
  await press(page, 'Chat');
  await expectScreen(page, 'SendFlashMessageModal');
  await page.goBack();
  await press(page, 'Hide');
  await expectOnTop(page, '262');
  await press(page, 'Chat');
  await expectScreen(page, 'Chat');
});
