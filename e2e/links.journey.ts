/*
 * Journeys that begin with a link, given in the start address or handed to the running app by
 * openLink. They check which screen comes up and, through the server's log or the page's requests,
 * what was asked for on the way. Several send links faster than the app can follow, as order,
 * waiting and replacement are what is being tested.
 */
import type {Page} from '@playwright/test';
import {expect, test} from './harness';
import {expectScreen} from './screens';

/**
 * Calls the function that the app puts on its window. The link travels as an argument, not as part
 * of the script's text, so its characters need no escaping.
 */
const openLink = (page: Page, link: string) =>
  page.evaluate(
    address => (window as unknown as {orvelOpenLink: (a: string) => void}).orvelOpenLink(address),
    link,
  );

const inReview = {gender: 'mal', waitlist: 'in-progress'} as const;

test('links wait for the sign-in, keep their order and open once', async ({server, signedInAs}) => {
  // Holds back the first two answers by three seconds each, which leaves time to send the second
  // link before the sign-in is done.
  server.rule({path: '/identity', delayMs: 3000, times: 2});
  const {page} = await signedInAs({}, {path: '/?link=orvel:///likes'});
  await openLink(page, 'orvel:///dialogs/42');
  expect(server.log.after().some(({path}) => path.includes('/42'))).toBe(false);

  // The link that was sent last ends in front. In the reverse order it would be Likes.
  await expectScreen(page, 'Chat');
  await page.goBack();
  await expectScreen(page, 'Contacts');
});

test('ids that are none never reach a request', async ({server, signedInAs}) => {
  const {page} = await signedInAs({});
  await expectScreen(page, 'Feed');
  // Pairs a link whose id is malformed with the screen that opens without it: the plain tab, not a
  // chat or a profile.
  for (const {link, opens} of [
    {link: 'https://host/app?chats&42/../../evil', opens: 'Contacts'},
    {link: 'orvel:///people/42%2F..%2Fevil', opens: 'Feed'},
    {link: 'orvel:///dialogs/..%2Fevil', opens: 'Contacts'},
    {link: 'orvel:///partner/evil', opens: 'Contacts'},
    {link: 'orvel:///want-to-meet/evil&..%2Fevil', opens: 'Contacts'},
  ]) {
    await openLink(page, link);
    await page.waitForTimeout(300);
    await expectScreen(page, opens);
  }
  const paths = server.log.after().map(({path}) => path);
  // Looks for a climbing path, an encoded slash in either case, or the word itself, in all paths
  // the server has logged.
  expect(paths.filter(path => /\.\.|%2F|evil/i.test(path))).toEqual([]);
});

test.describe('a man on the waiting list', () => {
  test('may buy his way out, and nothing else', async ({server, signedInAs}) => {
    const {page, id} = await signedInAs(inReview);
    await expectScreen(page, 'WaitingListStatus');
    await openLink(page, 'orvel:///likes');
    await openLink(page, 'orvel:///dialogs/42');
    await openLink(page, 'orvel:///purchase');
    await expectScreen(page, 'BuyPremium');
    // Likes is asked for again while the purchase screen is open; the screen appears only after
    // the approval below.
    await openLink(page, `${server.url}/app/likes`);

    await server.control.change(id, {waitlist: 'approved'});
    await expectScreen(page, 'Likes');
  });

  test('may read chats once he has seen the feed', async ({signedInAs}) => {
    // The same place on the waiting list as above; the added tags alone make the difference.
    const {page} = await signedInAs({
      ...inReview,
      tags: ['onboarding.complete', 'onboarding.search.available', 'wl.mal.shown'],
    });
    await expect(page.getByTestId('feed-screen-tab')).toBeVisible();
    await openLink(page, 'orvel:///dialogs/42');
    await expectScreen(page, 'Chat');
  });
});

test('a reset link opens the screen for a new password after the start', async ({open}) => {
  const page = await open({path: '/#overlay,password&token=abc'});
  await expect(page.getByText('Enter a new password below')).toBeVisible();
});

test('a confirmation link is tried three times, then the member is told', async ({
  server,
  signedInAs,
}) => {
  // Fails each PATCH, so that no attempt can succeed and the tries run out.
  server.rule({method: 'PATCH', path: '/**', status: 500});
  const {page} = await signedInAs({});
  const tokens: unknown[] = [];
  page.on('request', request => {
    if (request.method() === 'PATCH' && request.url().includes('/confirmation/')) {
      tokens.push(request.postDataJSON());
    }
  });
  await openLink(page, `${server.url}/#emit=command.notifications.email.confirm&token=A`);
  await expect(page.getByText('Something Went Wrong')).toBeVisible();
  // Read once the message is up: three tries came before it, each with the same token.
  expect(tokens).toEqual(['A', 'A', 'A']);
});

test('a shared profile opens, the last of a burst', async ({server, signedInAs}) => {
  server.control.member({id: '5'});
  server.control.member({id: '6'});
  const {page} = await signedInAs({}, {path: '/?userId=5'});
  // "12a" is not a number and must not win over the valid id that follows.
  await openLink(page, `${server.url}/?userId=12a`);
  await openLink(page, `${server.url}/?userId=6`);
  await expectScreen(page, 'ViewProfileModal');
  const asked = server.log.after().map(({path}) => path);
  expect(asked).toContain('/users/6');
  // The profile from the start address exists, but was replaced before it was ever fetched.
  expect(asked).not.toContain('/users/5');
});

test('a profile that is gone is named so', async ({server, signedInAs}) => {
  server.rule({path: '/users/6', status: 404});
  const {page} = await signedInAs({}, {path: '/?userId=6'});
  await expect(page.getByText('This profile was deleted')).toBeVisible();
});
