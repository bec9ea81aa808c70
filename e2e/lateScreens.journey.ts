/*
 * Browser journeys for screens whose code is fetched as separate scripts. One aborts the script of
 * a single screen and checks that the wait can be left and mends itself; the other lets the next
 * screen's script arrive ahead, then aborts all further scripts and reads the very first drawing.
 */
import {expect, joinButton, test} from './harness';

test('a screen that cannot be fetched can be left, and shows when the network is back', async ({
  page,
  open,
}) => {
  await page.route('**/WebPage-*.js', route => route.abort());
  // Installed before the page loads, so that the page's own timers hang on the clock that is moved
  // by hand below.
  await page.clock.install();
  await open();
  const privacy = page.getByText('Privacy Policy', {exact: true}).first();
  const cancel = page.getByRole('button', {name: 'Cancel'});

  await privacy.click();
  await cancel.click();
  await expect(page).toHaveTitle('Orvel · Start');

  await privacy.click();
  for (let attempt = 0; attempt < 8; attempt += 1) {
    // Eight jumps make 80 seconds of page time; the short real pause lets an aborted request come
    // back before the next jump.
    await page.clock.fastForward(10_000);
    await page.waitForTimeout(100);
  }
  await expect(cancel).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();

  await page.unroute('**/WebPage-*.js');
  await expect(page.locator('iframe')).toBeVisible();
});

test('what the visible screen can open is there with its header', async ({page, open}) => {
  const fetched = page.waitForEvent('requestfinished', {
    predicate: request => request.url().includes('PasswordRecoveryScreen'),
  });
  await open();
  await joinButton(page).click();
  await fetched;
  await page.route('**/*.js', route => route.abort());

  // Not awaited yet: the observer has to stand before the click. It keeps the text of the first
  // change that shows a "Close" button, since later calls of resolve do nothing.
  const firstDrawing = page.evaluate(
    () =>
      new Promise<string>(resolve => {
        new MutationObserver(() => {
          if (document.querySelector('[aria-label="Close"]')) {
            resolve(document.body.textContent ?? '');
          }
        }).observe(document.body, {childList: true, subtree: true});
      }),
  );
  await page.getByRole('button', {name: 'Reset Password'}).click();
  expect(await firstDrawing).toContain('Enter your email to receive a link');
});
