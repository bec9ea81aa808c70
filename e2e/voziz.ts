import {expect, type Page} from '@playwright/test';
import {answerStore} from './store';

export const shopOf = (page: Page) => page.getByTestId('buy-voziz');

export const packOf = (page: Page, amount: number) =>
  shopOf(page).getByRole('radio', {name: new RegExp(`^${amount} Voziz`)});

export const continueButton = (page: Page) => shopOf(page).getByRole('button', {name: 'Continue'});

/** Pays for the chosen package, and waits until the shop has gone. */
export const buyVoziz = async (page: Page) => {
  await continueButton(page).click();
  await answerStore(page, 'Buy');
  await expect(shopOf(page)).toHaveCount(0);
};

export const closeShop = async (page: Page) => {
  await shopOf(page).getByRole('button', {name: 'Close'}).click();
  await expect(shopOf(page)).toHaveCount(0);
};
