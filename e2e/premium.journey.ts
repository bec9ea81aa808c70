import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {openChat} from './chat';
import {write} from './chatInput';
import {expect, test} from './harness';
import {eventsSent} from './memberRequests';
import {buyPremium, closePremium, expectPremiumFrom, premiumButton} from './premium';
import {expectScreen, LOADING, openRoute, outlastDoubleTap} from './screens';
import {
  answerStore,
  changeCatalogue,
  changeStore,
  storeCharges,
  storeLedger,
  storeSheet,
} from './store';

const ANNA = 'anna@orvel.test';
const DESCRIPTION = 'You’re Premium, You’re in for a Treat!';
const inReview = {gender: 'mal', waitlist: 'in-progress'} as const;

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', {name}).last().click();
const cards = (page: Page) => page.getByRole('radio');
const chosenCard = (page: Page) => page.getByRole('radio', {checked: true});
const openLink = (page: Page, link: string) =>
  page.evaluate(address => Reflect.get(window, 'orvelOpenLink')(address), link);
const requests = (server: StandIn, method: string, end: string) =>
  server.log.after().filter(one => one.method === method && one.path.endsWith(end));

test('the full price shows once; after it come the trials, and a purchase leads to the boost', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(ANNA, {due: ['fullPrice']});
  const hasTag = () => server.world.member(id).tags.has('no.sub.discount');
  await changeStore(page, {trials: {'orvel.premium.quarter': 'P3D'}});
  await expectScreen(page, 'BuyPremium', LOADING);
  await expect(cards(page)).toHaveText([
    '1 week$7.99/wk$7.99',
    '1 month$6.90/wkSave 14%$29.99',
    '3 months$4.60/wkSave 42%$59.99',
  ]);
  await expect(chosenCard(page)).toContainText('1 month');
  await expect(page.getByText('renew every 1 month for $29.99')).toBeVisible();
  expect(hasTag()).toBe(true);
  await page.goBack();
  await closePremium(page);
  await expect.poll(hasTag).toBe(false);

  await page.reload();
  await openRoute(page, 'BuyPremium');
  await expect(cards(page)).toHaveText([
    '1 week$7.99/wk',
    '3 Days Free3 monthsSave 42%$4.60/wk',
    '1 monthSave 14%$6.90/wk',
  ]);
  await expect(page.getByText('3-Day Free TrialOnly $59.99 Every 3 Months')).toBeVisible();
  await expect(premiumButton(page)).toHaveText('Start Free Trial');
  expect(requests(server, 'DELETE', 'no.sub.discount')).toHaveLength(1);
  expect(hasTag()).toBe(false);

  await cards(page).first().click();
  await expect(page.getByText('Only $7.99 Every Week')).toBeVisible();
  await premiumButton(page).dblclick();
  await expect(premiumButton(page)).toBeDisabled();
  await answerStore(page, 'Cancel');
  await expect(premiumButton(page)).toHaveText('Get Premium');
  await buyPremium(page);
  await expectScreen(page, 'BoostProfileAfterPremiumModal');
  expect(await storeCharges(page)).toEqual(['orvel.premium.week']);
  await expect
    .poll(() => eventsSent(server, 'Orvel_buy-subscription_choose_click_next'))
    .toMatchObject(Array(2).fill({value: '1 week', Source_from: 'profile'}));
});

test('the personal offer comes once, and premium bought for a city shows its banners', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs(ANNA, {platform: 'ios'});
  await changeStore(page, {currency: 'EUR', rate: 1});
  await openRoute(page, 'FilterLocation');
  await press(page, /Discover and connect/);
  await page.getByRole('textbox').fill('san f');
  await press(page, /San Francisco/);
  await expect(page.getByText('Grab Your\nPersonal Offer!')).toBeVisible();
  await press(page, 'Close');
  await expectPremiumFrom(page, server, 'search-filter');
  await expect(page.getByText('Meet People From Other Cities')).toBeInViewport();
  await expect(page.getByText('Only 59.99 € Every 3 Months')).toBeVisible();
  await expect(page.getByText('Restore Purchases')).toBeVisible();
  await expect(page.getByText('Google Play')).toHaveCount(0);
  await closePremium(page);

  await outlastDoubleTap(page);
  await press(page, /San Francisco/);
  await buyPremium(page);
  await press(page, 'Get Started!');
  await expectScreen(page, 'BoostProfileAfterPremiumModal');
  await press(page, 'Close');
  await expectScreen(page, 'FilterLocationCity');
  await page.goBack();
  await press(page, /Local or remote/);
  await expect(page.getByText('You’re on a Premium Journey! Enjoy!')).toBeVisible();
  await expect(page.getByRole('img', {name: 'Page 4 of 7'})).toBeVisible();
  await press(page, 'Close');
  await expectScreen(page, 'FilterLocation');
  await page.goBack();

  await openChat(page, '12');
  await expect(page.getByText('No more wondering!')).toBeVisible();
  await write(page, 'Hello');
  await expect(page.getByText('No more wondering!')).toBeHidden();
});

test('the fresh list is what is bought; a screen closed meanwhile opens and closes nothing', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(ANNA);
  await openRoute(page, 'BuyPremium');
  await expect(chosenCard(page)).toContainText('3 months');
  await closePremium(page);

  changeCatalogue(server, products =>
    products.map(one =>
      one.sku.endsWith('quarter') ? {...one, sku: 'orvel.premium.season', price: 49.99} : one,
    ),
  );
  server.rule({path: '/credits/mall/*/credits', delayMs: 1000, times: 1});
  await openRoute(page, 'BuyPremium', {reason: 'like'});
  await expect(page.getByText('Only $49.99 Every 3 Months')).toBeVisible();
  await premiumButton(page).click();
  await expect(storeSheet(page)).toContainText('orvel.premium.season');

  server.rule({method: 'POST', path: '/credits/mall/*/exchanges', delayMs: 3000});
  await answerStore(page, 'Buy');
  await closePremium(page);
  await openRoute(page, 'Filters');
  await expect.poll(() => server.world.member(id).tags.has('subscription')).toBe(true);
  await expect.poll(async () => (await storeLedger(page))[0]).toMatchObject({state: 'running'});
  await outlastDoubleTap(page);
  await expectScreen(page, 'Filters');
});

test('a tapped card is what the store asks for, whatever the fresh list holds', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs(ANNA);
  await openRoute(page, 'BuyPremium');
  await expect(cards(page)).toHaveCount(3);
  await closePremium(page);

  const isWeek = ({sku}: {sku: string}) => sku === 'orvel.premium.week';
  const weeks = server.world.receipts.products.filter(isWeek);
  changeCatalogue(server, products => products.filter(one => !isWeek(one)));
  server.rule({path: '/credits/mall/*/credits', delayMs: 1500});
  await openRoute(page, 'BuyPremium');
  await cards(page).filter({hasText: '1 month'}).click();
  await expect(cards(page)).toHaveCount(2);
  await expect(chosenCard(page)).toContainText('1 month');
  await closePremium(page);

  // Now the longest becomes the usual choice, but not above the member's own.
  changeCatalogue(server, products => [...products, ...weeks]);
  await openRoute(page, 'BuyPremium');
  await cards(page).filter({hasText: '1 month'}).click();
  await expect(cards(page)).toHaveCount(3);
  await premiumButton(page).click();
  await expect(storeSheet(page)).toContainText('$29.99');
});

test('a purchase link lets a waiting man in, without a boost', async ({signedInAs}) => {
  const {page} = await signedInAs(inReview);
  await expectScreen(page, 'WaitingListStatus', LOADING);
  await openLink(page, 'orvel:///purchase');
  await buyPremium(page);
  await expect(page.getByText(DESCRIPTION)).toBeVisible();
  await press(page, 'Get Started!');
  await expectScreen(page, 'Feed');
  await expect(page.getByTestId(/^feed-card-/).first()).toBeVisible();
  await expectScreen(page, 'Feed');
});

test('the hour of the discount goes on after a restart, and ends in a sale', async ({
  page,
  server,
  signedInAs,
}) => {
  await page.clock.install();
  await signedInAs(ANNA);
  const timer = page.getByRole('timer');
  await openRoute(page, 'BuyPremiumWithDiscount');
  await expect(timer).toHaveAccessibleName(/^(01:00:00|00:59:\d\d)$/);
  await expect(page.getByText('Only $7.99 ($15.99) per week')).toBeVisible();
  await expect(page.getByText('renew every week for $7.99')).toBeVisible();
  await page.goBack();
  await expect
    .poll(() => eventsSent(server, 'Orvel_buy-special-offer_click_back'))
    .toMatchObject([{value: '$7.99', Source_from: 'profile'}]);

  await page.clock.fastForward('20:00');
  await page.reload();
  await openRoute(page, 'BuyPremiumWithDiscount');
  await expect(timer).toHaveAccessibleName(/^00:3[89]:/);
  await page.clock.fastForward('45:00');
  await expect(page.getByText('Exclusive Deal!')).toBeVisible();
  await expect(timer).toHaveCount(0);

  await page.reload();
  await openRoute(page, 'BuyPremiumWithDiscount');
  await expect(page.getByText('Exclusive Deal!')).toBeVisible();
  await expect(page.getByText('Only $7.99 ($15.99) per week')).toBeVisible();
});

test('paid on the waiting list, the back button lets him in and frees the next popup', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(inReview);
  await expectScreen(page, 'WaitingListStatus', LOADING);
  await press(page, 'Continue with Premium');
  await page.getByTestId('discount-offer').getByRole('button', {name: 'Continue'}).click();
  await answerStore(page, 'Buy');
  await expect(page.getByText(DESCRIPTION)).toBeVisible();
  await page.goBack();
  await expect(page.getByTestId('discount-offer')).toHaveCount(0);
  await expect(page.getByTestId(/^feed-card-/).first()).toBeVisible();
  server.control.change(id, {gift: {voziz: 20}});
  await expect(page.getByText('20 Voziz Are Yours!')).toBeVisible();
});

test('a link that he follows after paying on the waiting list leads where it says', async ({
  signedInAs,
}) => {
  const {page} = await signedInAs(inReview);
  await expectScreen(page, 'WaitingListStatus', LOADING);
  await press(page, 'Continue with Premium');
  await page.getByTestId('discount-offer').getByRole('button', {name: 'Continue'}).click();
  await answerStore(page, 'Buy');
  await expect(page.getByText(DESCRIPTION)).toBeVisible();
  await page.evaluate("orvelOpenLink('orvel:///likes')");
  await expect(page.getByText(DESCRIPTION)).toHaveCount(0);
  await expectScreen(page, 'Likes');
});

test('gifts are announced one after the other, and once', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs({gender: 'fem', gift: {days: 7, voziz: 50}});
  await expect(page.getByText('7 Days of Premium Are Yours!')).toBeVisible(LOADING);
  await press(page, 'Go Wow!');
  await expect(page.getByText('50 Voziz Are Yours!')).toBeVisible();
  await press(page, 'Take Them!');
  await expectScreen(page, 'Feed');
  expect(requests(server, 'DELETE', '/history')).toHaveLength(1);

  server.control.change(id, {gift: {days: 1}});
  await expect(page.getByText('1 Day of Premium Is Yours!')).toBeVisible();
});

test.describe('with ordinary motion', () => {
  test.use({contextOptions: {reducedMotion: 'no-preference'}});

  test('the benefits turn by themselves, and a failed catalogue is asked for again', async ({
    server,
    signedInAs,
  }) => {
    const undo = server.rule({path: '/credits/mall/*/credits', status: 500});
    const {page} = await signedInAs(ANNA);
    await openRoute(page, 'BuyPremium', {reason: 'like'});
    await expect(page.getByText('50 Voziz Now, 50 - Each Day You Log in!')).toBeInViewport();
    await expect(page.getByText('Connect with Popular Users')).toBeInViewport({timeout: 15_000});
    await expect(premiumButton(page)).toBeDisabled();
    await expect(cards(page)).toHaveCount(0);
    await closePremium(page);

    undo();
    await openRoute(page, 'BuyPremium', {reason: 'like'});
    await expect(cards(page)).toHaveCount(3);

    // A finger that only rests on them holds them, too.
    const dots = page.getByRole('img', {name: /^Page \d of 7$/});
    await page.mouse.move(100, 200);
    await page.mouse.down();
    await outlastDoubleTap(page);
    const held = (await dots.getAttribute('aria-label')) ?? '';
    await page.waitForTimeout(5500);
    expect(await dots.getAttribute('aria-label')).toBe(held);
    await page.mouse.up();
    await expect(dots).not.toHaveAccessibleName(held, {timeout: 15_000});
  });
});
