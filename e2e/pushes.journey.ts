import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {allow, refuse, setVisibility} from './device';
import {expect, joinButton, test} from './harness';
import {eventsSent} from './memberRequests';
import {expectScreen, LOADING, openRoute} from './screens';

type Call = {service: string; call: string; details: unknown[]};

const tray = (page: Page) =>
  page.getByRole('region', {name: 'Notifications of the phone'}).getByRole('button');

const badge = (page: Page) => page.evaluate(() => localStorage.getItem('device.badge'));

const shown = (page: Page) =>
  page.evaluate(() =>
    (Reflect.get(window, 'orvelCalls') as Call[])
      .filter(({service, call}) => service === 'notifications' && call === 'show')
      .map(({details}) => details[0]),
  );

const bodiesTo = (server: StandIn, path: string) =>
  server.log.after().flatMap(entry => (entry.path === path ? [entry.body] : []));

const reportedBadge = (server: StandIn, id: string) =>
  String(bodiesTo(server, `/notifications/cloudmessages/badges/${id}`).at(-1));

const addressesOf = (server: StandIn, id: string, channel = 'cloudmessages') =>
  server.world
    .member(id)
    .pushAddresses.flatMap(one => (one.channel === channel ? one.address : []));

const isReachable = async (page: Page, server: StandIn, id: string) => {
  await expectScreen(page, 'Feed', LOADING);
  await expect.poll(() => addressesOf(server, id)).toHaveLength(1);
};

/** The system brings the application to the front. */
const tap = async (page: Page, text: string) => {
  await tray(page).filter({hasText: text}).click();
  await setVisibility(page, 'visible');
};

test('android: pushes show in the background only, count on the icon and open their link', async ({
  server,
  signedInAs,
}) => {
  const modifiers = JSON.stringify({'(': '.never', '/faces/': '.small'});
  const stored = {'remote-config': {vazevidi__push_notifications__image_modifiers: modifiers}};
  const {page, id: member} = await signedInAs({}, {stored});
  await isReachable(page, server, member);

  server.control.push({member, title: 'While she looks'});
  await expect.poll(() => eventsSent(server, 'push-notification-receive')).toHaveLength(1);
  await setVisibility(page, 'hidden');
  server.control.push({member, title: 'Tom', text: 'Hi', badge: 4, data: {importance: 'high'}});
  await expect.poll(() => badge(page)).toBe('4');
  const image = `${server.url}/faces/1`;
  const data = {uri: 'orvel:///likes'};
  server.control.push({member, title: 'New likes', src: 'brennick', id: 'm1', image, data});
  await expect(tray(page)).toHaveText(['New likes', 'TomHi']);
  await expect.poll(() => badge(page)).toBe('5');
  expect(await shown(page)).toMatchObject([
    {channelId: 'contact-message', priority: 'high'},
    {channelId: 'messages-digest', priority: 'default', largeIconUrl: `${image}.small`},
  ]);
  await expect.poll(() => bodiesTo(server, '/messages/open')).toEqual([{messageId: 'm1'}]);

  server.log.clear();
  await tap(page, 'New likes');
  await expectScreen(page, 'Likes');
  await expect.poll(() => bodiesTo(server, '/messages/click')).toEqual([{messageId: 'm1'}]);
  await expect.poll(() => reportedBadge(server, member)).toBe('0');
  await expect
    .poll(() => eventsSent(server, 'push-notification-viewed'))
    .toMatchObject([{value: data}]);
  await expect.poll(() => badge(page)).toBe('0');
  await setVisibility(page, 'hidden');
  await expect(tray(page)).toHaveCount(0);
});

test('ios: a push stays until its screen is seen', async ({server, signedInAs}) => {
  const {page, id: member} = await signedInAs({}, {platform: 'ios'});
  await isReachable(page, server, member);
  await expect.poll(() => addressesOf(server, member, 'liveactivitystart')).toHaveLength(1);

  server.control.push({member, title: 'While she looks'});
  await expect.poll(() => eventsSent(server, 'push-notification-receive')).toHaveLength(1);
  await setVisibility(page, 'hidden');
  const links = {Ben: '/dialogs/7', Likes: 'orvel:///likes', News: '', Feed: ''};
  for (const [title, uri] of Object.entries(links)) {
    server.control.push({member, title, badge: 4, data: {uri}});
  }
  await expect(tray(page)).toHaveText(['Feed', 'News', 'Likes', 'Ben']);
  await setVisibility(page, 'visible');
  await expect.poll(() => reportedBadge(server, member)).toBe('2');

  await openRoute(page, 'Chat', {id: '7'});
  await expect.poll(() => reportedBadge(server, member)).toBe('1');
  await setVisibility(page, 'hidden');
  await expect(tray(page)).toHaveText(['Likes']);
  await tap(page, 'Likes');
  await expectScreen(page, 'Likes');
  await expect.poll(() => badge(page)).toBe('0');
});

for (const platform of ['android', 'ios'] as const) {
  test(`${platform}: the permission is asked for, and a tap starts the closed application`, async ({
    server,
    signedInAs,
  }) => {
    const stored = {'device.asks-at-start': true};
    const {page, id: member} = await signedInAs({}, {platform, stored});
    const question = page.getByRole('alertdialog');
    await expect(question).toContainText(/notifications/i, LOADING);
    await expect.poll(() => eventsSent(server, 'push-notifications-disable')).toHaveLength(1);
    // An iPhone has none before it is allowed.
    await expect.poll(() => addressesOf(server, member)).toHaveLength(platform === 'ios' ? 0 : 1);
    await allow(page);
    await expect.poll(() => eventsSent(server, 'push-notifications-enable')).toHaveLength(1);
    if (platform === 'ios') {
      await expect(question).toContainText('track your activity');
      await allow(page);
    }
    await isReachable(page, server, member);
    await expect(question).toBeHidden();

    await setVisibility(page, 'hidden');
    server.control.push({member, title: 'Ben', data: {uri: '/dialogs/7'}});
    await expect(tray(page)).toHaveCount(1);
    await page.goto(`${server.url}/?tap=newest`);
    await expectScreen(page, 'Chat', LOADING);
    await expect(question).toBeHidden();

    // Switched off in the system's settings: only Android asks again.
    server.log.clear();
    await setVisibility(page, 'hidden');
    await page.evaluate(() => localStorage.setItem('device.notifications', 'refused'));
    await setVisibility(page, 'visible');
    await expect.poll(() => eventsSent(server, 'push-notifications-disable')).toHaveLength(1);
    if (platform === 'android') {
      await refuse(page);
    }
    await expect(question).toBeHidden();
  });

  test(`${platform}: nothing reaches a member who has left, also without a network`, async ({
    server,
    signedInAs,
    context,
  }) => {
    const {page, id: member} = await signedInAs({}, {platform});
    await isReachable(page, server, member);
    const [former] = addressesOf(server, member);
    await openRoute(page, platform === 'ios' ? 'AppSettings' : 'AccountSettings');
    const logOut = page.getByRole('button', {name: /^Log Out$/i});
    await expect(logOut).toBeVisible(LOADING);
    if (platform === 'ios') {
      await logOut.click();
    }
    const lastPress = platform === 'ios' ? page.getByRole('dialog').locator(logOut) : logOut;
    await expect(lastPress).toBeVisible();
    await context.setOffline(true);
    await lastPress.click();
    await expect.poll(() => page.evaluate(() => localStorage.getItem('secure.session'))).toBeNull();
    await context.setOffline(false);

    await joinButton(page).click(LOADING);
    await page.getByPlaceholder('Email').fill('anna@orvel.test');
    await page.getByPlaceholder('Password').fill('orvel-local');
    await page.getByRole('button', {name: 'Continue'}).click();
    await expect.poll(() => addressesOf(server, '9').at(-1) ?? former).not.toBe(former);
    expect(addressesOf(server, member)).toEqual([former]);

    await setVisibility(page, 'hidden');
    server.control.push({member, title: 'For her who left'});
    server.control.push({member: '9', title: 'For Anna'});
    await expect(tray(page)).toHaveText(['For Anna']);
  });
}
