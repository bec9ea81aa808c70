import type {Page} from '@playwright/test';
import {closeAlert} from './device';
import {cardOf, restsOn, hintWasShown as stored} from './feed';
import {expect, test} from './harness';
import {eventsSent, hidesSent, likesSent, refuseLike} from './memberRequests';
import {expectScreen} from './screens';

const firstCard = (page: Page) => page.getByTestId(/^feed-card-\d+$/).first();
const button = (page: Page, id: string, name: string) =>
  cardOf(page, id).getByRole('button', {name, exact: true});

test('the buttons of a recycled card belong to its new member', async ({server, signedInAs}) => {
  const {page} = await signedInAs({tags: {subscription: true}}, {stored});
  const liked: string[] = [];
  for (let count = 0; count < 11; count += 1) {
    const inView = () =>
      page.evaluate(
        () =>
          document
            .elementFromPoint(100, 300)
            ?.closest('[data-testid^=feed-card-]')
            ?.getAttribute('data-testid')
            ?.replace('feed-card-', '') ?? '',
      );
    await expect.poll(async () => ['', ...liked].includes(await inView())).toBe(false);
    const id = await inView();
    await button(page, id, 'Like').click();
    await expect(button(page, id, 'Liked')).toBeDisabled();
    await button(page, id, 'Hide').click();
    liked.push(id);
  }
  await expect.poll(() => likesSent(server)).toEqual(liked);
  expect(hidesSent(server)).toEqual([]);
});

test('a like that does not go through says so and gives the button back', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs('anna@orvel.test', {platform: 'ios', stored});
  const like = button(page, '261', 'Like');
  server.rule({
    method: 'POST',
    path: '/users/targeted/*/*/tags',
    status: 500,
    delayMs: 1000,
    times: 1,
  });
  await like.dblclick();
  await expect(button(page, '261', 'Liked')).toBeDisabled();
  await closeAlert(page);
  await expect(like).toBeEnabled();

  refuseLike(server, 402, 'likesPerDay');
  await like.click();
  await expect(page.getByText('Your Add Limit Will Refresh Tomorrow')).toBeVisible();
  await page.goBack();
  await expect(like).toBeEnabled();
  await expect.poll(() => likesSent(server)).toEqual(['261', '261']);
  expect(eventsSent(server, 'Orvel_serp_card_click_like')[0]).toMatchObject({
    Holder_id: '261',
    step: 0,
  });
});

/**
 * Taps the place of a card's button again and again, until a moment after the card has left. Names the
 * button that a finger would touch there by then.
 */
const tapUntilGone = (page: Page, id: string, name: string) =>
  button(page, id, name).evaluate(async target => {
    const {x, y, width, height} = target.getBoundingClientRect();
    const [across, down] = [x + width / 2, y + height / 2];
    const cardThere = () =>
      document
        .elementsFromPoint(across, down)
        .find(part => part.matches('[data-testid^=feed-card-]'));
    const pause = () => new Promise(resolve => setTimeout(resolve, 30));
    const tap = async () => {
      document.elementFromPoint(across, down)?.closest<HTMLElement>('[role=button]')?.click();
      await pause();
    };
    const card = cardThere();
    while (card?.isConnected && card.getBoundingClientRect().top === 0) {
      await tap();
    }
    const touched = document.elementFromPoint(across, down)?.closest('[role=button]');
    for (const end = performance.now() + 200; performance.now() < end; ) {
      await tap();
    }
    return touched?.ariaLabel;
  });

test('whoever taps on as a card leaves hides and likes nobody else', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs('anna@orvel.test', {stored});
  server.rule({method: 'POST', path: '/users/*/search/orvel/*/hide', delayMs: 1500});
  await button(page, '261', 'Hide').click({trial: true});
  expect(await tapUntilGone(page, '261', 'Hide')).toBeUndefined();
  await restsOn(page, 262);

  // He likes her, so his card leaves by itself.
  await button(page, '262', 'Like').click({trial: true});
  const tapping = tapUntilGone(page, '262', 'Like');
  await expect(button(page, '262', 'Liked')).toBeVisible();
  server.control.act({member: '262', does: 'like', to: id});
  await tapping;
  await restsOn(page, 263);
  await button(page, '263', 'Like').click();
  await expect.poll(() => likesSent(server)).toEqual(['262', '263']);
  expect(hidesSent(server)).toEqual(['261']);
});

test('a failed hide says so, and a double tap hides one member', async ({server, signedInAs}) => {
  const {page} = await signedInAs('anna@orvel.test', {stored});
  server.rule({method: 'POST', path: '/users/*/search/orvel/*/hide', status: 500, times: 1});
  await button(page, '261', 'Hide').click();
  await closeAlert(page);

  // A liked member leaves at once, so the second tap meets the next card.
  await button(page, '261', 'Like').click();
  await button(page, '261', 'Hide').click({trial: true});
  await tapUntilGone(page, '261', 'Hide');
  await restsOn(page, 262);
  await button(page, '262', 'Like').click();
  await expect.poll(() => likesSent(server)).toEqual(['261', '262']);
  await expect.poll(() => hidesSent(server)).toEqual(['261']);
});

test('who is not let in yet likes and hides nobody', async ({server, signedInAs}) => {
  const {page} = await signedInAs(
    {gender: 'mal', waitlist: 'in-progress', tags: {'wl.mal.shown': true}},
    {stored},
  );
  await expect(firstCard(page).getByRole('button', {name: 'Hide'})).toBeDisabled();
  await firstCard(page).getByRole('button', {name: 'Like', exact: true}).click();
  await expectScreen(page, 'ProfileCheckInProgressModal');
  expect(likesSent(server)).toEqual([]);
});

test('who came for an AI companion is led back to the questionnaire', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs(
    {gender: 'mal', advertising: 'ai.bot.flow', tags: ['onboarding.first.part.complete']},
    {stored},
  );
  await firstCard(page).getByRole('button', {name: 'Like', exact: true}).click();
  await expectScreen(page, 'LetMinglingBegin');
  expect(likesSent(server)).toEqual([]);
});

test('a woman writes at once, and a popular member is for subscribers', async ({
  server,
  signedInAs,
}) => {
  server.control.change('262', {isPopular: true});
  const {page} = await signedInAs('anna@orvel.test', {stored});
  await button(page, '261', 'Chat').click();
  await expect(page.getByTestId('chat-261')).toBeVisible();
  await expect(page.getByRole('button', {name: 'Back button'})).toHaveCount(0);
  await page.goBack();
  await button(page, '261', 'Hide').click();
  await expect(cardOf(page, '262')).toBeInViewport({ratio: 0.9});

  for (const name of ['Like', 'Chat']) {
    await button(page, '262', name).click();
    const offer = page.getByText(`${server.world.member('262').name} is in high demand today!`);
    await expect(offer).toContainText('connect with him instantly');
    await page.goBack();
    await expect(offer).toBeHidden();
  }
  await expect.poll(() => hidesSent(server)).toEqual(['261']);
  expect(likesSent(server)).toEqual([]);
});

test('hide in the popup of a push hides the member', async ({server, signedInAs}) => {
  const {page} = await signedInAs({}, {stored, path: '/?link=orvel:///people/261'});
  await expectScreen(page, 'ViewProfileModal');
  await page.getByTestId('profile-buttons').getByRole('button', {name: 'Hide'}).click();
  await expectScreen(page, 'Feed');
  await expect.poll(() => hidesSent(server)).toEqual(['261']);
});
