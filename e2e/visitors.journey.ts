import type {Page} from '@playwright/test';
import {WsEventType} from '../src/api/realtime/wsEventType';
import {doubleTap, swipe} from './gestures';
import {expect, test} from './harness';
import {badgeOf, button, goToTab, pagesAsked, readMarks, scrollDownTo, stored} from './memberLists';
import {eventsSent, likesSent} from './memberRequests';
import {join} from './questionnaire';
import {expectScreen} from './screens';

const rowOf = (page: Page, id: string) => page.getByTestId(`visitor-card-${id}`);

for (const platform of ['android', 'ios'] as const) {
  test(`visitors come in, are read at once, and can be liked or hidden (${platform})`, async ({
    server,
    open,
  }) => {
    const {id, token} = server.control.member({gender: 'mal'});
    const visit = (member: string) => server.control.act({member, does: 'visit', to: id});
    visit('201');
    visit('202');
    const page = await open({token, stored, platform});
    await expect(badgeOf(page, 'profile-visitors')).toBeVisible();
    await goToTab(page, 'profile-visitors');
    await expect(badgeOf(page, 'profile-visitors')).toBeHidden();
    await expect.poll(() => readMarks(server)).toEqual([{stale: true}, {stale: true}]);
    visit('203');
    await expect(rowOf(page, '203')).toBeInViewport();
    await expect.poll(() => readMarks(server)).toHaveLength(3);

    await swipe(page, {x: 340, y: 330}, {x: 100, y: 330});
    await expect
      .poll(() => eventsSent(server, 'Orvel_visitors_card_click_next'))
      .toMatchObject([{Holder_id: '203'}]);

    // The second tap must not hide the visitor who moves up.
    await doubleTap(button(rowOf(page, '203'), 'Hide'));
    await expect(rowOf(page, '203')).toBeHidden();
    await button(rowOf(page, '202'), 'Like').click();
    await expect(button(rowOf(page, '202'), 'Like')).toBeHidden();
    await expect.poll(() => likesSent(server)).toEqual(['202']);

    await button(rowOf(page, '201'), 'Chat').click();
    await expectScreen(page, 'SendFlashMessageModal');

    await page.goto(server.url);
    await goToTab(page, 'profile-visitors');
    await expect(page.getByTestId(/^visitor-card-/)).toHaveCount(2);
    await expect(button(rowOf(page, '202'), 'Like')).toBeHidden();
    await expect.poll(() => eventsSent(server, 'Orvel_visitors_first_open_male')).toHaveLength(1);
  });
}

test('each link refreshes, also an empty list, and a long one is paged', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({gender: 'fem'}, {stored});
  await goToTab(page, 'profile-visitors');
  await expect(button(page, 'Boost My Profile!')).toBeVisible();
  const pages = () => pagesAsked(server, 'user.examined').map(({omit}) => omit);
  await expect.poll(pages).toEqual(['0']);
  for (const expected of [2, 3]) {
    await page.evaluate("orvelOpenLink('orvel:///profile-visitors')");
    await expect.poll(pages).toHaveLength(expected);
  }

  const ids = server.control.crowd({count: 25, visit: id});
  await page.reload();
  await goToTab(page, 'profile-visitors');
  await expect(page.getByText('Attract Profile Visitors')).toBeVisible();
  await scrollDownTo(page, rowOf(page, ids[0] ?? ''));
  expect(pages().slice(3)).toEqual(['0', '20']);
});

test('a hide without a network says so, and the next member finds only their own lists', async ({
  server,
  signedInAs,
  context,
}) => {
  const {page, id} = await signedInAs('anna@orvel.test', {stored});
  const likes = page.getByTestId(/^like-card-/);
  const visits = page.getByTestId(/^visitor-card-/);
  await goToTab(page, 'likes');
  await button(likes.first(), 'Hide').click();
  await goToTab(page, 'profile-visitors');
  const hide = button(visits.first(), 'Hide');
  await expect(hide).toBeVisible();
  await context.setOffline(true);
  await hide.click();
  await button(page.getByRole('alertdialog', {name: 'Something Went Wrong'}), 'Close').click();
  await context.setOffline(false);

  const next = server.control.member({gender: 'mal', email: 'n@mail.com', password: 'a good one'});
  server.control.act({member: '201', does: 'like', to: next.id});
  server.control.act({member: '202', does: 'visit', to: next.id});
  await expect(async () => {
    // The channel may not be back yet.
    server.control.event(id, WsEventType.UserSuspended);
    await expect(visits).toHaveCount(0, {timeout: 1000});
  }).toPass();
  await join(page, 'n@mail.com');
  await goToTab(page, 'likes');
  await expect(page.getByTestId('like-card-201')).toBeVisible();
  await expect(likes).toHaveCount(1);
  await goToTab(page, 'profile-visitors');
  await expect(rowOf(page, '202')).toBeVisible();
  await expect(visits).toHaveCount(1);
  // The like that Anna hid is not blocked in the next member's name.
  expect(
    server.log.after().filter(({body}) => JSON.stringify(body) === '{"tag":"blocked"}'),
  ).toEqual([]);
});
