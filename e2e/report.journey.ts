import type {Page} from '@playwright/test';
import {logOf, openChat} from './chat';
import {closeAlert} from './device';
import {swipe} from './gestures';
import {expect, test} from './harness';
import {goToTab} from './memberLists';
import {eventsSent} from './memberRequests';
import {press} from './questionnaire';
import {expectScreen, openRoute, pressAtRest} from './screens';

const TAGS = {method: 'POST', path: '/users/targeted/*/*/tags'};
const REPORT = {method: 'POST', path: '/redevu/user-report'};
const path = '/?link=orvel:///people/261';

const alertOf = (page: Page) => page.getByRole('alertdialog');
const openGallery = (page: Page) =>
  page
    .getByTestId('profile-popup')
    .getByRole('button', {name: /^Photo of/})
    .tap({position: {x: 100, y: 100}});
const openSheet = (page: Page, within: string) =>
  page.getByTestId(within).getByRole('button', {name: 'Report button'}).click();
const block = async (page: Page, within: string) => {
  await openSheet(page, within);
  await press(page, 'Block this user');
  await press(page, 'Block');
};
/** Up to the choice of a reason. */
const reportPhotoFrom = async (page: Page, id: string) => {
  await openChat(page, id);
  await logOf(page).getByRole('button', {name: 'Photo', exact: true}).click();
  await openSheet(page, 'photo-viewer');
  await press(page, 'Report abuse or scam');
  await press(page, 'Fake profile');
};

for (const {status, says} of [
  {status: undefined, says: 'User has been blocked.'},
  {status: 409, says: 'User has been blocked.'},
  {status: 500, says: 'Something Went Wrong'},
]) {
  test(`a block answered with ${status ?? 200} says "${says}"`, async ({server, signedInAs}) => {
    if (status) {
      server.rule({...TAGS, status});
    }
    const {page, id} = await signedInAs('anna@orvel.test');
    await expect(page.getByTestId('feed-card-261')).toBeAttached();
    await openRoute(page, 'ViewProfileModal', {userId: '261'});
    await openGallery(page);
    await block(page, 'media-gallery');
    await expect(alertOf(page)).toContainText(says);
    await closeAlert(page);
    await expectScreen(page, 'Feed');
    await expect(page.getByTestId('profile-popup')).toHaveCount(0);
    await expect(page.getByTestId('feed-card-261')).toHaveCount(0);

    const posts = server.log
      .after()
      .filter(({method, path}) => method === 'POST' && path === `/users/targeted/${id}/261/tags`);
    expect(posts).toHaveLength(1);
    expect(server.world.relations.isBlocked(id, '261')).toBe(!status);
    await expect
      .poll(() => eventsSent(server, 'Orvel_profile-menu_block-user-done-popup_shown'))
      .toHaveLength(status === 500 ? 0 : 1);
  });
}

test('a slow answer is told where the member has gone meanwhile', async ({server, signedInAs}) => {
  server.rule({...TAGS, delayMs: 4000});
  const {page} = await signedInAs('anna@orvel.test');
  await page.getByTestId('feed-card-261').getByText('Theo', {exact: true}).first().tap();
  await block(page, 'feed-card-261');
  await expect(page.getByTestId('feed-card-261')).toHaveCount(0);
  await goToTab(page, 'likes');
  await expect(alertOf(page)).toContainText('Done!', {timeout: 15_000});
  await expectScreen(page, 'Likes');
});

test('who is blocked from the likes leaves the visitors too; the gallery holds still meanwhile', async ({
  server,
  open,
}) => {
  const {control} = server;
  const me = control.member();
  const {id} = control.member({name: 'Kim', gender: 'mal', photos: 3});
  for (const does of ['visit', 'like'] as const) {
    control.act({member: id, does, to: me.id});
  }
  const page = await open({token: me.token, path: '/?link=orvel:///likes'});
  const like = page.getByTestId(`like-card-${id}`);
  const counter = page.getByTestId('media-gallery').getByText(/^\d of 4$/);
  await pressAtRest(like.getByRole('button', {name: /^Photo of/}).last(), counter);

  server.rule({...TAGS, delayMs: 4000});
  await block(page, 'media-gallery');
  await expect(like).toHaveCount(0);
  await expect(counter).toBeVisible();
  await expectScreen(page, 'Likes');
  await closeAlert(page);
  await goToTab(page, 'profile-visitors');
  await expectScreen(page, 'ProfileVisitors');
  await expect(page.getByTestId(`visitor-card-${id}`)).toHaveCount(0);
});

test('on Android a photo is reported with a comment', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs({}, {path});
  await openGallery(page);
  await openSheet(page, 'media-gallery');
  await press(page, 'Report abuse or scam');
  await press(page, 'Child Safety');

  const field = page.getByRole('textbox', {name: 'Add Comment'});
  await expect(field).toBeFocused();
  await field.fill('   ');
  await expect(page.getByRole('button', {name: 'Send'})).toBeDisabled();
  await page.touchscreen.tap(195, 450);
  await expect(field).not.toBeFocused();
  await field.tap();
  await page.keyboard.type('Not him ');
  await press(page, 'Skip');
  await press(page, 'Cancel');
  await press(page, 'Send');
  expect(eventsSent(server, 'user-report')).toEqual([]);
  await press(page, 'Report');

  await expect(alertOf(page)).toContainText('Thank you!');
  await expectScreen(page, 'Feed');
  const content = `/users/261/photos/${server.world.member('261').files[0]?.basename}`;
  await expect
    .poll(() => eventsSent(server, 'user-report'))
    .toEqual([{'user-id': '261', content, review: 'Not him'}]);
  expect(server.world.relations.isBlocked(id, '261')).toBe(true);
  await expect
    .poll(() => eventsSent(server, 'report_user_reason'))
    .toMatchObject([
      {'user-id': id, 'target-id': '261', reason: 'Child Safety', reportReview: 'Not him'},
    ]);
});

test('on an iPhone a report that nobody answers holds up no block and is not thanked for', async ({
  server,
  signedInAs,
}) => {
  server.rule({...REPORT, silent: true});
  const {page} = await signedInAs({}, {path, platform: 'ios'});
  const popup = page.getByTestId('profile-popup');
  await popup.getByRole('img', {name: /^Page 1/}).scrollIntoViewIfNeeded();
  await swipe(page, {x: 320, y: 380}, {x: 70, y: 380});
  await openSheet(page, 'profile-popup');
  await press(page, 'Report abuse or scam');
  await expect(page.getByRole('button', {name: 'Fake profile'})).toBeVisible();
  await expect(page.getByRole('button', {name: 'Child Safety'})).toHaveCount(0);
  await press(page, 'Fake profile');
  const request = page.waitForRequest('**/redevu/user-report');
  await press(page, 'Report');
  await expect(alertOf(page)).toContainText('User has been blocked.');
  await expectScreen(page, 'Feed');
  expect((await request).postDataJSON()).toEqual({'user-id': '261', content: '/users/261'});
});

test('a chat’s photo is reported from its viewer, and by itself again when that fails', async ({
  server,
  open,
}) => {
  const {control, world} = server;
  const anna = control.member({gender: 'fem'});
  const {id: tom} = control.member({name: 'Tom', gender: 'mal'});
  control.chat(anna.id, tom, 2);
  const reference = 'photo:///photo-cat.jpg';
  control.act({member: tom, does: 'write', to: anna.id, meta: {reference}});
  const page = await open({token: anna.token, platform: 'ios'});
  await reportPhotoFrom(page, tom);
  server.rule({...REPORT, status: 500, times: 1});
  await press(page, 'Report');

  await expect(alertOf(page)).toContainText('User has been blocked.');
  await expectScreen(page, 'Contacts');
  expect(world.relations.isBlocked(anna.id, tom)).toBe(true);
  await expect.poll(() => eventsSent(server, 'user-report')).toHaveLength(2);
  expect(eventsSent(server, 'user-report').at(-1)).toEqual({
    'user-id': tom,
    content: `/dialogs/usermedia/${anna.id}/${tom}/photo-cat.jpg`,
  });
});

test('a photo that disappears while it is reported leaves no comment open', async ({
  server,
  open,
}) => {
  const {control, log} = server;
  const anna = control.member({gender: 'fem'});
  const {id: tom} = control.member({name: 'Tom', gender: 'mal'});
  const his = {member: tom, to: anna.id, text: 'Photo'};
  const meta = {reference: 'photo:///photo-cat.jpg', deleteAfter: 60_000};
  control.act({...his, does: 'write', meta});
  const page = await open({token: anna.token});
  await reportPhotoFrom(page, tom);
  await expect.poll(() => log.after().some(({path}) => path.includes('/disappear/'))).toBe(true);
  await press(page, 'Skip');
  server.rule({...TAGS, delayMs: 1500});
  await press(page, 'Report');
  // Any news of the message tells that the photo is gone.
  control.act({...his, does: 'edit'});

  await expect(alertOf(page)).toContainText('Thank you!');
  await expectScreen(page, 'Contacts');
  await expect(page.getByRole('textbox', {name: 'Add Comment'})).toHaveCount(0);
});

test('a hidden account is offered to unhide', async ({server, open}) => {
  const {id, token} = server.control.member();
  server.control.change(id, {tags: {hidden: true}});
  const page = await open({path, token});
  await openGallery(page);
  await openSheet(page, 'media-gallery');
  await expectScreen(page, 'UnhideAccountModal');
});
