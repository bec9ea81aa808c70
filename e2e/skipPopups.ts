import type {Page} from '@playwright/test';

/** The key that follows the member's id, and its value as a script: a test may have set the clock. */
const MARKS = {
  fullPrice: ['offers.buy-premium-full-displayed', 'true'],
  review: ['rating.review-button-pressed', 'true'],
  dailyVoziz: [
    'daily-free-voziz-popup.daily-free-voziz-popup-display-time',
    'new Date().toUTCString()',
  ],
};

export type Popup = keyof typeof MARKS;

/** Whoever signs in on this device has had the popups that come unasked, but for those still `due`. */
export const skipPopups = (page: Page, due: Popup[] = []) => {
  const answers = Object.entries(MARKS)
    .filter(([popup]) => !due.includes(popup as Popup))
    .map(([, [key, value]]) => `if (key.endsWith('.${key}')) return JSON.stringify(${value});`);
  return page.addInitScript(`{
    const {getItem} = Storage.prototype;
    Storage.prototype.getItem = function (key) {
      ${answers.join('\n')}
      return getItem.call(this, key);
    };
  }`);
};
