import type {Locator, Page} from '@playwright/test';

type Point = {x: number; y: number};

/** Real fingers, each from one point to another: the browser scrolls, and gestures hear of it. */
export const moveFingers = async (page: Page, ways: [from: Point, to: Point][], steps = 12) => {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', part: number) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: ways.map(([from, to], id) => ({
        id,
        x: from.x + (to.x - from.x) * part,
        y: from.y + (to.y - from.y) * part,
      })),
    });
  await touch('touchStart', 0);
  for (let step = 1; step <= steps; step += 1) {
    await touch('touchMove', step / steps);
  }
  await browser.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []});
  await browser.detach();
};

export const swipe = (page: Page, from: Point, to: Point, steps?: number) =>
  moveFingers(page, [[from, to]], steps);

/**
 * The second tap of a double tap lands on whatever is there by then. The page taps by itself, as a
 * busy machine would take too long between the two.
 */
export const doubleTap = async (target: Locator) => {
  await target.click({trial: true});
  await target.evaluate(async element => {
    const {x, y, width, height} = element.getBoundingClientRect();
    const tap = () =>
      document
        .elementFromPoint(x + width / 2, y + height / 2)
        ?.closest<HTMLElement>('[role=button]')
        ?.click();
    tap();
    await new Promise(resolve => setTimeout(resolve, 250));
    tap();
  });
};
