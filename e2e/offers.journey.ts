import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {ExperimentTag} from '../src/api/enumerations';
import {say} from './chat';
import {closeAlert} from './device';
import {cardOf, hintWasShown as stored} from './feed';
import {expect, test} from './harness';
import {button, goToTab} from './memberLists';
import {eventsSent, likesSent, refuseLike} from './memberRequests';
import {buyPremium, closePremium, expectPremiumFrom} from './premium';
import {expectScreen, openRoute, outlastDoubleTap} from './screens';
import {answerStore, storeCharges} from './store';
import {buyVoziz, closeShop, continueButton, shopOf} from './voziz';

const SPEND = {method: 'POST', path: '/benefits/*/packages/purchase'};
const MORE_LIKES = 'Add More People for Voziz';

const press = (page: Page, name: string) => button(page, name).last().click();
const pressOnCard = (page: Page, id: string, name: string) =>
  button(cardOf(page, id), name).click();

/** The packages that were ordered for Voziz. */
const spent = (server: StandIn) =>
  server.log
    .after()
    .flatMap(({path, body}) =>
      path.endsWith('/purchase') ? [(body as {id: string} | undefined)?.id] : [],
    );

const closeDescription = async (page: Page) => {
  await expect(page.getByText(/You’re in for a Treat/)).toBeVisible();
  await press(page, 'Close');
};

const isBoosted = (server: StandIn, id: string) =>
  server.world.member(id).boostedUntil > Date.now();

const runOutOfLikes = async (page: Page, server: StandIn) => {
  refuseLike(server, 402, 'likesPerDay');
  await pressOnCard(page, '261', 'Like');
};

for (const platform of ['android', 'ios'] as const) {
  test(`${platform}: premium first, then Voziz, for a flash message, a like and a boost`, async ({
    server,
    signedInAs,
  }) => {
    test.slow();
    const {page, id} = await signedInAs({gender: 'mal', balance: 10}, {stored, platform});
    const card = page.getByTestId(/^feed-card-\d+$/).first();

    await button(card, 'Chat').click();
    await expect(page.getByText(/right away for 50 Voziz/)).toBeVisible();
    await press(page, 'Send Message');
    await expectPremiumFrom(page, server, 'flash-message');
    await closePremium(page);
    await buyVoziz(page);
    await expectScreen(page, 'Chat');
    await say(page, 'Hello');
    await expect.poll(() => server.world.member(id).balance).toBe(60);

    server.control.change(id, {balance: 0});
    await page.goto(`${server.url}?platform=${platform}`);
    refuseLike(server, 402, 'likesPerDay');
    await button(card, 'Like').click();
    await press(page, MORE_LIKES);
    await expectPremiumFrom(page, server, 'out-of-likes');
    await closePremium(page);
    await buyVoziz(page);
    await expectScreen(page, 'Feed');
    await expect.poll(() => likesSent(server)).toHaveLength(2);
    expect(new Set(likesSent(server)).size).toBe(1);

    server.control.change(id, {balance: 0});
    await goToTab(page, 'profile-visitors');
    await press(page, 'Boost My Profile!');
    await expect(page.getByText('Spend 50 Voziz to be the top profile')).toBeVisible();
    await press(page, 'Boost My Profile!');
    await expectPremiumFrom(page, server, 'boost');
    await closePremium(page);
    await buyVoziz(page);
    await expect(page.getByText('Your Boost Is On!')).toBeVisible();
    await expect(page.getByText('You’ve got 50 Voziz left.')).toBeVisible();
    expect(isBoosted(server, id)).toBe(true);
    await press(page, 'Great!');
    await expectScreen(page, 'ProfileVisitors');

    expect(await storeCharges(page)).toEqual(Array(3).fill('orvel.voziz.100'));
    expect(spent(server).slice(-2)).toEqual(['like-orvel', 'boost-orvel']);
  });
}

test('premium that is bought for a like gives the like, and offers a boost', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({balance: 0}, {stored});
  await runOutOfLikes(page, server);
  await press(page, MORE_LIKES);
  await buyPremium(page);
  await closeDescription(page);
  await expect.poll(() => likesSent(server)).toEqual(['261', '261']);

  await expect(page.getByText('Profile boosts cost only 50 Voziz')).toBeVisible();
  server.control.change(id, {boosts: 1});
  await press(page, 'Boost My Profile!');
  await expect(page.getByText('Your Boost Is On!')).toBeVisible();
  await expect(page.getByText(/Voziz left/)).toHaveCount(0);
  await press(page, 'Great!');
  await expectScreen(page, 'Feed');
  expect(spent(server)).toEqual(['like-orvel']);
});

test('without premium in between, the offer of likes waits beneath the shop', async ({
  server,
  signedInAs,
}) => {
  const experiments = [ExperimentTag.E7BSubWithoutVoziz];
  const {page} = await signedInAs({balance: 0, experiments}, {stored});
  await runOutOfLikes(page, server);
  await press(page, MORE_LIKES);
  await closeShop(page);
  await press(page, MORE_LIKES);
  await buyVoziz(page);
  await expect.poll(() => likesSent(server)).toEqual(['261', '261']);
  await expectScreen(page, 'LikesRenewModal');
});

test('a failed spend is told; a slow one is made once, and closes nothing when its offer has gone', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({balance: 500}, {stored});
  server.rule({...SPEND, status: 500, times: 1});
  await runOutOfLikes(page, server);
  await press(page, MORE_LIKES);
  await closeAlert(page);
  await expectScreen(page, 'Feed');

  server.log.clear();
  server.rule({...SPEND, delayMs: 4000});
  await runOutOfLikes(page, server);
  await press(page, MORE_LIKES);
  await expect.poll(() => spent(server)).toHaveLength(1);
  await press(page, MORE_LIKES);
  await outlastDoubleTap(page);
  await page.goBack();
  await openRoute(page, 'Filters');
  server.log.clear();
  await expect
    .poll(() => server.log.after().some(({path}) => path.endsWith('/balance')))
    .toBe(true);

  await expectScreen(page, 'Filters');
  expect(server.world.member(id).balance).toBe(450);
  expect(likesSent(server)).toEqual([]);
});

test('offers wait for their price; a payment that ends late opens no chat', async ({
  server,
  signedInAs,
}) => {
  const mend = server.rule({method: 'GET', path: '/benefits/*/packages', status: 500});
  const {page, id} = await signedInAs(
    {gender: 'mal', balance: 0, tags: {subscription: true}},
    {stored},
  );
  await openRoute(page, 'AddLikesModal');
  await expect(button(page, MORE_LIKES)).toBeDisabled();
  await page.goBack();
  await openRoute(page, 'SendFlashMessageModal', {id: '201', name: 'Mia'});
  await expect(button(page, 'Send Message')).toBeDisabled();
  mend();
  server.control.change(id, {balance: 0});
  await press(page, 'Send Message');

  server.rule({method: 'POST', path: '/credits/mall/*/exchanges', delayMs: 3000});
  await continueButton(page).click();
  await answerStore(page, 'Buy');
  await page.goBack();
  await expect(shopOf(page)).toHaveCount(0);
  server.log.clear();
  await expect
    .poll(() => server.log.after().some(({path}) => path.endsWith('/balance')))
    .toBe(true);
  await expectScreen(page, 'SendFlashMessageModal');

  server.control.change(id, {balance: 50});
  await press(page, 'Send Message');
  await expectScreen(page, 'Chat');
});

test('likes that turn out dearer than the balance lead to the shop, and are bought after it', async ({
  server,
  signedInAs,
}) => {
  const mend = server.rule({method: 'GET', path: '/benefits/*/packages', status: 500});
  const {page} = await signedInAs({balance: 10, tags: {subscription: true}}, {stored});
  await runOutOfLikes(page, server);
  await expectScreen(page, 'AddLikesModal');
  mend();
  await press(page, MORE_LIKES);
  await buyVoziz(page);
  await expect.poll(() => likesSent(server)).toEqual(['261', '261']);
  await expectScreen(page, 'Feed');
  expect(spent(server)).toEqual(['like-orvel']);
});

test('Voziz that arrive while likes are offered pay for them, and no shop opens', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({balance: 0}, {stored});
  await runOutOfLikes(page, server);
  await expectScreen(page, 'LikesRenewModal');
  server.control.change(id, {balance: 100});
  await outlastDoubleTap(page);
  await press(page, MORE_LIKES);
  await expect.poll(() => likesSent(server)).toEqual(['261', '261']);
  await expectScreen(page, 'Feed');
  expect(spent(server)).toEqual(['like-orvel']);
});

test('a boost: the shop is left, the network fails, the modal is closed too early', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({tags: {subscription: true}}, {stored});
  server.control.change(id, {balance: 0});
  await openRoute(page, 'BoostProfileModal');
  await press(page, 'Boost My Profile!');
  await shopOf(page).waitFor();
  await page.goBack();
  await closeShop(page);
  await expect(button(page, 'Boost My Profile!')).toBeEnabled();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  server.control.change(id, {balance: 50});
  server.rule({...SPEND, drop: true, times: 1});
  await press(page, 'Boost My Profile!');
  await closeAlert(page);

  server.rule({...SPEND, delayMs: 1500});
  await press(page, 'Boost My Profile!');
  await expect(button(page, 'Boost My Profile!')).toBeDisabled();
  await press(page, 'Close');
  await expect.poll(() => isBoosted(server, id)).toBe(true);
  await expectScreen(page, 'Feed');
  await expect
    .poll(() => eventsSent(server, 'Orvel_Boost-profile-modal_click_back'))
    .toMatchObject([{screenState: 'boost'}]);
});

test('links neither take a shop from the boost that waits for it, nor lose what was paid', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({balance: 0}, {stored});
  await openRoute(page, 'BoostProfileModal');
  await press(page, 'Boost My Profile!');
  await expectPremiumFrom(page, server, 'boost');
  for (const link of ['orvel:///purchase', 'orvel:///boost', 'orvel:///buy-voziz']) {
    await page.evaluate(`orvelOpenLink('${link}')`);
  }
  await closeShop(page);
  await expectScreen(page, 'BuyPremium');
  await buyPremium(page);
  await expect(page.getByText(/You’re in for a Treat/)).toBeVisible();
  await page.evaluate("orvelOpenLink('orvel:///likes')");
  await expect.poll(() => isBoosted(server, id)).toBe(true);
  await expectScreen(page, 'Likes');
  expect(spent(server)).toEqual(['boost-orvel']);
});

test('premium that is bought for a boost gives it once, also when a link comes while it is paid', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({balance: 0}, {stored});
  await openRoute(page, 'BoostProfileModal');
  await press(page, 'Boost My Profile!');
  await buyPremium(page);
  await closeDescription(page);
  await expect(page.getByText('Your Boost Is On!')).toBeVisible();
  await outlastDoubleTap(page);
  await press(page, 'Great!');
  await expectScreen(page, 'Feed');

  server.control.change(id, {balance: 0, tags: {subscription: false}});
  server.world.member(id).boostedUntil = 0;
  await page.reload();
  await openRoute(page, 'BoostProfileModal');
  await press(page, 'Boost My Profile!');
  await expectScreen(page, 'BuyPremium');
  server.rule({method: 'POST', path: '/credits/mall/*/exchanges', delayMs: 2000});
  await buyPremium(page);
  await page.evaluate("orvelOpenLink('orvel:///likes')");
  await expectScreen(page, 'Likes');
  await expect.poll(() => isBoosted(server, id)).toBe(true);
  await expectScreen(page, 'Likes');
  expect(spent(server)).toEqual(['boost-orvel', 'boost-orvel']);
});

test('who follows a link from the end of a purchase is not led away again', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs({gender: 'mal', balance: 0}, {stored});
  await openRoute(page, 'SendFlashMessageModal', {id: '201', name: 'Mia'});
  await press(page, 'Send Message');
  await expectPremiumFrom(page, server, 'flash-message');
  await buyPremium(page);
  await expect(page.getByText(/You’re in for a Treat/)).toBeVisible();
  await page.evaluate("orvelOpenLink('orvel:///likes')");
  await expectScreen(page, 'Likes');
  await outlastDoubleTap(page);
  await expectScreen(page, 'Likes');
});

test('the offer for a popular member leads to premium, and repeats no like', async ({
  server,
  signedInAs,
}) => {
  server.control.change('261', {isPopular: true});
  const {page} = await signedInAs({}, {stored});
  await pressOnCard(page, '261', 'Like');
  await press(page, 'Get Premium');
  await expectScreen(page, 'PersonalOffer');
  await press(page, 'Close');
  await closePremium(page);
  await expectScreen(page, 'ConnectWithPopularUsersModal');

  await press(page, 'Get Premium');
  await expectPremiumFrom(page, server, 'connect-with-popular');
  await buyPremium(page);
  await closeDescription(page);
  await expectScreen(page, 'BoostProfileAfterPremiumModal');
  await press(page, 'Close');
  await expectScreen(page, 'Feed');
  expect(likesSent(server)).toEqual([]);
  await expect
    .poll(() => eventsSent(server, 'Orvel_connect-with-popular_showpage'))
    .toHaveLength(1);
});
