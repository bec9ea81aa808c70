import type {Page} from '@playwright/test';

/** Whoever signs in on this device has seen premium at its full price, so it covers no feed. */
export const skipFullPrice = (page: Page) =>
  page.addInitScript(`{
    const {getItem} = Storage.prototype;
    Storage.prototype.getItem = function (key) {
      return key.endsWith('.offers.buy-premium-full-displayed') ? 'true' : getItem.call(this, key);
    };
  }`);
