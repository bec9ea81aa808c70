import type {Page} from '@playwright/test';
import sharp from 'sharp';

/** Presses a button of the alert that shows. */
const answerAlert = (page: Page, name: RegExp) =>
  page.getByRole('alertdialog').getByRole('button', {name}).click();

export const closeAlert = (page: Page) => answerAlert(page, /^Close$/);

/** Answers the phone's question for a permission. */
export const allow = (page: Page) => answerAlert(page, /^(Allow|OK)$/);
export const refuse = (page: Page) => answerAlert(page, /^Don’t allow$/i);

/** A photo that takes a while to upload. */
export const makePhoto = async (width: number, height: number) => ({
  name: 'holiday.jpg',
  mimeType: 'image/jpeg',
  buffer: await sharp({
    create: {
      width,
      height,
      channels: 3,
      background: 'white',
      noise: {type: 'gaussian', mean: 128, sigma: 60},
    },
  })
    .jpeg()
    .toBuffer(),
});

/** Picks a file of the computer in place of one from the photo library. */
export const pickFromLibrary = async (page: Page, photo: Awaited<ReturnType<typeof makePhoto>>) => {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', {name: 'Pick from my Gallery'}).click();
  await (await chooser).setFiles(photo);
};

/** Slows uploads down to so many bytes a second; without a number they are fast again. */
export const slowUploads = async (page: Page, uploadThroughput = -1) => {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 0,
    downloadThroughput: -1,
    uploadThroughput,
  });
};

/** Sends the application to the background, or brings it back. */
export const setVisibility = (page: Page, state: 'visible' | 'hidden') =>
  page.evaluate(value => {
    Object.defineProperty(document, 'visibilityState', {value, configurable: true});
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);
