/*
 * Plays the account settings and the review prompts through the page, then checks what the server
 * and the page recorded. The loop runs its three tests once per platform, covering hiding,
 * clearing, deleting and logging out, and the tests after it cover the offers made to a leaving
 * member and the prompts after a like or a message. Server rules are set just before the press
 * they should hit, and a rule with times: 1 lets the same press succeed when repeated. Most
 * journeys end on a named screen, so a dialog that closes onto the wrong one fails too.
 */
import type {Page} from '@playwright/test';
import {openChat} from './chat';
import {write} from './chatInput';
import {closeAlert} from './device';
import {cardOf, restsOn, hintWasShown as stored} from './feed';
import {swipe} from './gestures';
import {expect, joinButton, test} from './harness';
import {goToTab} from './memberLists';
import {eventsSent, likesSent} from './memberRequests';
import {expectScreen, LOADING, openRoute} from './screens';

/**
 * AccountSettings shows this address, so finding it proves that the screen has loaded and who is
 * signed in.
 */
const ANNA = 'anna@orvel.test';

/**
 * When several buttons bear the name, the last in the document is pressed, where a bare locator
 * would fail for being ambiguous. The exact match keeps a short name such as Close from matching
 * longer labels.
 */
const press = (page: Page, name: string) =>
  page.getByRole('button', {name, exact: true}).last().click();
/**
 * Copies of a text that are hidden do not count, and one visible copy is enough.
 */
const shows = (page: Page, text: string) =>
  expect(page.getByText(text).filter({visible: true}).first()).toBeVisible(LOADING);
const like = (page: Page, id: number) =>
  cardOf(page, id).getByRole('button', {name: 'Like', exact: true}).click();
const option = (page: Page, name: string) => page.getByRole('radio', {name});
/**
 * The check between the two presses makes sure the choice has landed, so Continue cannot act on
 * the option that was selected before.
 */
const choose = async (page: Page, name: string) => {
  await option(page, name).click();
  await expect(option(page, name)).toBeChecked();
  await press(page, 'Continue');
};
/**
 * The filter runs inside the page, which cannot see this scope, so the name travels as an
 * argument. The result holds one argument list per call, or is undefined while the page has no
 * record, and a poll then just tries again.
 */
const callsTo = (page: Page, name: string) =>
  page.evaluate(
    wanted =>
      (globalThis as {orvelCalls?: {service: string; details: unknown[]}[]}).orvelCalls
        ?.filter(({service}) => service === wanted)
        .map(({details}) => details),
    name,
  );

for (const platform of ['android', 'ios'] as const) {
  test(`${platform}: an account is hidden and unhidden, or told that it was not`, async ({
    server,
    signedInAs,
    page,
  }) => {
    // Set before the sign-in, so the motion is on from the first screen.
    if (platform === 'ios') {
      await page.emulateMedia({reducedMotion: 'no-preference'});
    }
    const {id} = await signedInAs(ANNA, {platform, stored});
    // This set is held, not copied: the later checks read the server's changes through it, which
    // works as long as the server alters it in place.
    const {tags} = server.world.member(id);
    // Only the first matching request gets the 500. PUT stands for hiding and DELETE for unhiding,
    // so each half of the test can fail by itself.
    const refuseOnce = (method: string) =>
      server.rule({method, path: '/users/*/tags/hidden', status: 500, times: 1});
    const hideSwitch = page.getByRole('switch', {name: 'Hide account'});
    await openRoute(page, 'AccountSettings');
    await shows(page, ANNA);

    // After the refusal the switch must fall back to off and the screen must stay. The second
    // click then goes through, as the rule is used up.
    refuseOnce('PUT');
    await hideSwitch.click();
    await closeAlert(page);
    await expect(hideSwitch).not.toBeChecked();
    await expectScreen(page, 'AccountSettings');

    await hideSwitch.click();
    await shows(page, 'Your Account Is Now Hidden');
    await press(page, platform === 'ios' ? 'Close' : 'Got It');
    await expectScreen(page, 'Feed');
    await shows(page, 'You’re off the radar');
    // One switch sets both tags, and other tags may be present.
    expect([...tags]).toEqual(expect.arrayContaining(['hidden', 'notifications.disabled']));

    // A hidden member's like opens the offer to unhide instead of going out. The empty list at the
    // end shows that it is not sent afterwards either.
    await like(page, 261);
    await shows(page, 'Unhide Your Account');
    refuseOnce('DELETE');
    await press(page, 'Unhide My Account');
    await closeAlert(page);
    await press(page, 'Unhide My Account');
    await expectScreen(page, 'Feed');
    // Polled because the feed can show before the server has dropped both tags; the expression
    // stays true while either one is left.
    await expect.poll(() => tags.has('hidden') || tags.has('notifications.disabled')).toBe(false);
    expect(likesSent(server)).toEqual([]);
  });

  test(`${platform}: activity is cleared and the account deleted, or told that it was not`, async ({
    server,
    signedInAs,
  }) => {
    const {page, id} = await signedInAs(ANNA, {platform, stored});
    const refuseOnce = (path: string) =>
      server.rule({method: 'DELETE', path, status: 500, times: 1});
    await openRoute(page, 'AccountSettings');
    await press(page, 'Delete Account');
    // Delete Account leads to an offer of free premium first, and declining it opens the options.
    await press(page, 'No, Thanks');

    await choose(page, 'Clear all activity');
    await press(page, 'Clear Account');
    await press(page, 'OK');
    await expectScreen(page, 'Feed');
    await goToTab(page, 'likes');
    await expectScreen(page, 'Likes');
    // A count of zero would also hold on a wrong screen, hence the wait for Likes before it.
    await expect(page.getByTestId(/^like-card-/)).toHaveCount(0);

    await goToTab(page, 'feed');
    await openRoute(page, 'DeleteAccountOptions');
    await choose(page, 'Delete your account');
    refuseOnce('/users/*');
    await press(page, 'Other');
    await closeAlert(page);
    expect(server.world.members.has(id)).toBe(true);

    // Drops the refused DELETE from the log, which would otherwise make the count below two.
    server.log.clear();
    // The delay keeps the first DELETE pending while the second click of the double click arrives,
    // so a screen that does not guard itself would send two.
    server.rule({method: 'DELETE', path: '/users/*', delayMs: 500});
    await page.getByRole('button', {name: 'Not enough people here'}).dblclick();
    await expect(joinButton(page)).toBeVisible(LOADING);
    expect(server.world.members.has(id)).toBe(false);
    expect(server.log.after().filter(({path}) => path === `/users/${id}`)).toHaveLength(1);
  });

  test(`${platform}: a log-out needs no network and leaves nothing to the next member`, async ({
    signedInAs,
  }) => {
    // These keys must be gone after the log-out, while those in the next object must stay. Only
    // the keys are compared, not their values.
    const removed = {'9.rating.screen-display-count': 2, 'chats.message-disappear-time': 5};
    const kept = {
      '9.rating.rating-requested': true,
      'device-settings.preferred-measure-system': 'cm',
    };
    const {page} = await signedInAs(ANNA, {platform, stored: {...stored, ...removed, ...kept}});
    await openRoute(page, platform === 'ios' ? 'AppSettings' : 'AccountSettings');
    const logOut = page.getByRole('button', {name: /^Log Out$/i});
    // The screen has to be complete before the network is cut, or its own loading could fail
    // instead of the log-out.
    await expect(logOut).toBeVisible(LOADING);
    // The page's own scripts stand for what a phone has installed.
    await page.route(/./, route =>
      ['xhr', 'fetch'].includes(route.request().resourceType()) ? route.abort() : route.continue(),
    );
    await logOut.click();
    // On iOS a dialog asks once more with a button of the same name, so the search is confined to
    // the dialog.
    if (platform === 'ios') {
      await page.getByRole('dialog').getByRole('button', {name: 'Log Out'}).click();
    }
    await expect(joinButton(page)).toBeVisible(LOADING);
    const keys = await page.evaluate(() => Object.keys(localStorage));
    expect(keys.filter(key => key in removed || key === 'secure.session')).toEqual([]);
    expect(keys).toEqual(expect.arrayContaining(Object.keys(kept)));

    // Brings the network back, without which the next member could not sign in.
    await page.unrouteAll();
    await joinButton(page).click();
    await page.getByPlaceholder('Email').fill('ben@orvel.test');
    await page.getByPlaceholder('Password').fill('orvel-local');
    await press(page, 'Continue');
    await openRoute(page, 'AccountSettings');
    await shows(page, 'ben@orvel.test');
    // Checked after the new address shows, since an empty screen would pass as well.
    await expect(page.getByText(ANNA)).toHaveCount(0);
  });
}

test('a member who wants to go takes a free week, then turns the notifications off', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(ANNA, {stored});
  await openRoute(page, 'AccountSettings');
  await press(page, 'Delete Account');
  // The first claim of the gift fails and must leave the offer open; the second press claims it.
  server.rule({method: 'PUT', path: '/benefits/codes/*', status: 500, times: 1});
  await press(page, 'Grab Free Premium!');
  await closeAlert(page);
  await expectScreen(page, 'FreePremiumBeforeDelete');
  await press(page, 'Grab Free Premium!');
  await expectScreen(page, 'FreePremiumAfterReg');
  await press(page, 'Close');

  await openRoute(page, 'AccountSettings');
  await press(page, 'Delete Account');
  // The offer does not come a second time, so the options open directly. Hiding is preselected
  // until the server reports the account as hidden, and then the selection moves on to clearing
  // while the screen stays open.
  await expect(option(page, 'Hide your account')).toBeChecked();
  server.control.change(id, {tags: {hidden: true}});
  await expect(option(page, 'Clear all activity')).toBeChecked();
  await choose(page, 'Turn off notifications');
  await shows(page, 'Notifications? Off.');
  await press(page, 'Got It');
  await expectScreen(page, 'Feed');
  await expect.poll(() => server.world.member(id).tags).toContain('notifications.disabled');
});

test('the first like asks for stars, the next for a review after a gift', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs(ANNA, {platform: 'ios', stored, due: ['review']});
  await like(page, 261);
  // Waits for the rating request to be made before the feed moves on.
  await expect.poll(() => callsTo(page, 'storeRating')).toHaveLength(1);
  await swipe(page, {x: 150, y: 650}, {x: 150, y: 150});
  // The swipe of 500 pixels brings up the next card, which must stand still before it can be
  // liked.
  await restsOn(page, 262);
  await like(page, 262);
  await shows(page, 'awesome people like you, Anna.');
  await press(page, 'Grab Free Voziz');
  await press(page, 'Write a Review');
  // The outer list holds the calls and the inner one their arguments, so this demands exactly one
  // opened link.
  await expect
    .poll(() => callsTo(page, 'links'))
    .toEqual([[expect.stringMatching(/^itms-apps:.*action=write-review$/)]]);
  await expect.poll(() => eventsSent(server, 'Orvel_review-grab-voziz_click_next')).toHaveLength(1);
  await press(page, 'Close');
  await expectScreen(page, 'Feed');
});

test('a message in a lively chat asks for a review, also when the gift fails', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs(ANNA, {stored, due: ['review']});
  // The gift's request is left silent rather than refused, and the invitation to review must come
  // all the same.
  server.rule({method: 'PUT', path: '/benefits/codes/*', silent: true});
  await openChat(page, '281');
  await write(page, 'Hello again');
  await press(page, 'Grab Free Voziz');
  await shows(page, 'Write a Review!');
  await press(page, 'Close');
  await expectScreen(page, 'Chat');
});
