import type {Page} from '@playwright/test';

/** Whoever signs in on this device finds the flag stored: `key` is what follows the member's id. */
export const flagForEverybody = (page: Page, key: string) =>
  page.addInitScript(`{
    const {getItem} = Storage.prototype;
    Storage.prototype.getItem = function (key) {
      return key.endsWith('.${key}') ? 'true' : getItem.call(this, key);
    };
  }`);
