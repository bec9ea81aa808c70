import {expect, type Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {eventsSent} from './memberRequests';
import {expectScreen} from './screens';
import {answerStore} from './store';

export const premiumButton = (page: Page) =>
  page.getByTestId('buy-premium').getByRole('button', {name: /^(Get Premium|Start Free Trial)$/});

/** Pays for the chosen option. Unless the reason was "manual", the description's modal follows. */
export const buyPremium = async (page: Page) => {
  await expectScreen(page, 'BuyPremium');
  await premiumButton(page).click();
  await answerStore(page, 'Buy');
};

export const closePremium = async (page: Page) => {
  await expectScreen(page, 'BuyPremium');
  await page.getByTestId('buy-premium').getByRole('button', {name: 'Close'}).click();
  await expect(page.getByTestId('buy-premium')).toHaveCount(0);
};

/** The premium screen shows, for the reason that analytics call `source`. */
export const expectPremiumFrom = async (page: Page, server: StandIn, source: string) => {
  await expectScreen(page, 'BuyPremium');
  await expect
    .poll(() => eventsSent(server, 'Orvel_buy-subscription_showpage').at(-1))
    .toMatchObject({Source_from: source});
};
