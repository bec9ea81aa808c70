import type {Page} from '@playwright/test';
import {expect, test} from './harness';
import {buyPremium, premiumButton} from './premium';
import {expectScreen, LOADING, openRoute, outlastDoubleTap} from './screens';
import {answerStore, changeStore, storeLedger, storeSheet} from './store';

const QUARTER = 'orvel.premium.quarter';

/** Starts the application again, for the member with that session. */
const restartAs = async (page: Page, password: string) => {
  const session = JSON.stringify({username: 'user-token', password});
  await page.evaluate(text => localStorage.setItem('secure.session', text), session);
  await page.reload();
  await expectScreen(page, 'Feed', LOADING);
};

const states = async (page: Page) => (await storeLedger(page)).map(({state}) => state);

for (const platform of ['android', 'ios'] as const) {
  test(`${platform}: a payment whose exchange fails is credited later, once, to who paid`, async ({
    page,
    server,
    signedInAs,
  }) => {
    const restore = async () => {
      if (platform === 'ios') {
        await openRoute(page, 'BuyPremium');
        await page.getByRole('button', {name: 'Restore Purchases'}).dblclick();
      }
    };
    const {booked} = server.world.receipts;
    const payer = await signedInAs({}, {platform});
    await openRoute(page, 'BuyPremium');
    const allow = server.rule({path: '/credits/mall/*/exchanges', status: 500});
    const refused = page.waitForResponse(/\/exchanges$/);
    await buyPremium(page);
    await refused;
    allow();

    const other = server.control.member();
    await restartAs(page, other.token);
    await restore();
    await expect(page.getByTestId(/^feed-card-/).first()).toBeAttached();
    expect([booked, await states(page)]).toEqual([[], ['unfinished']]);

    await restartAs(page, payer.token);
    await restore();
    await expect.poll(() => states(page)).toEqual(['running']);
    expect(booked).toEqual([{member: payer.id, sku: QUARTER}]);
  });
}

test('the sheet asks the price that was shown; after a cancel and a refusal the screen still sells', async ({
  page,
  server,
  signedInAs,
}) => {
  await changeStore(page, {currency: 'EUR', rate: 2});
  await signedInAs({});
  await openRoute(page, 'BuyPremium');
  await expect(page.getByTestId('buy-premium')).toContainText('119.98 €');
  for (const answer of ['Cancel', 'Refuse', 'Buy'] as const) {
    expect(server.log.after().filter(({path}) => path.endsWith('/receipts'))).toEqual([]);
    await outlastDoubleTap(page);
    await premiumButton(page).click();
    await expect(storeSheet(page)).toContainText(`(${QUARTER}) €119.98`);
    await answerStore(page, answer);
  }
  await expect.poll(() => states(page)).toEqual(['running']);
  // The purchase tracking has joined the server's event with what was bought.
  await expect
    .poll(() =>
      page.evaluate(() => localStorage.getItem('service.tracking.purchases:purchases-count')),
    )
    .toMatch(/:1}$/);
});
