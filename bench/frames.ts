import type {Page} from '@playwright/test';

const SLOW = 50;

/** As text: the runner's compiler would put names into a function that the page does not know. */
const RECORD = `
  window.frameTimes = [];
  let last = performance.now();
  const next = now => {
    window.frameTimes?.push(now - last);
    last = now;
    if (window.frameTimes) requestAnimationFrame(next);
  };
  requestAnimationFrame(next);
`;
const STOP =
  '(() => { const times = window.frameTimes; window.frameTimes = null; return times; })()';

/** How long each frame took while `work` was done, in milliseconds. */
export const frameTimes = async (page: Page, work: () => Promise<void>) => {
  await page.evaluate(RECORD);
  await work();
  return page.evaluate<number[]>(STOP);
};

/** How many frames took longer than 50 ms while `work` was done. */
export const slowFrames = async (page: Page, work: () => Promise<void>) =>
  (await frameTimes(page, work)).filter(time => time > SLOW).length;
