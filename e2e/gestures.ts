import type {Page} from '@playwright/test';

type Point = {x: number; y: number};

/** A real finger: the browser scrolls, and gestures hear of it, as on a phone. */
export const swipe = async (page: Page, from: Point, to: Point, steps = 12) => {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    browser.send('Input.dispatchTouchEvent', {type, touchPoints});
  await touch('touchStart', from);
  for (let step = 1; step <= steps; step += 1) {
    const part = step / steps;
    await touch('touchMove', {
      x: from.x + (to.x - from.x) * part,
      y: from.y + (to.y - from.y) * part,
    });
  }
  await touch('touchEnd');
  await browser.detach();
};
