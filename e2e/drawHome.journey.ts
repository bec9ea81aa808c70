import {openChat} from './chat';
import {closeAlert} from './device';
import {bringFriend, drawEvents, drawIsOn} from './drawStudents';
import {expect, test} from './harness';
import {goToTab} from './memberLists';
import {press} from './questionnaire';
import {expectScreen, LOADING, openRoute} from './screens';

const student = {campus: ['stanford']};

test('the home follows the first friend, and its end leaves the open rules alone', async ({
  page,
  server,
  signedInAs,
}) => {
  await page.clock.install();
  server.control.moveDraw({endsIn: 10, claimEndsIn: 20});
  const {id} = await signedInAs(student, {path: '/?link=orvel:///daily-drop', stored: drawIsOn});
  await expect(page.getByRole('timer')).toContainText('Winners selected in00:0', LOADING);
  await press(page, 'Invite Friends');
  await press(page, 'Copy');

  bringFriend(server, id, {name: 'Mia', verification: 'in-progress'});
  await expect(page.getByText('0x', {exact: true})).toBeVisible();
  await press(page, 'Official Rules');
  await expectScreen(page, 'DailyDropRules');
  await page.clock.fastForward('11:00');
  await expect(page.getByRole('timer', {includeHidden: true})).toHaveText('000000');
  await expectScreen(page, 'DailyDropRules');
  await press(page, 'Close');
  await expectScreen(page, 'DailyDropGame');
  await page.goBack();
  await expectScreen(page, 'Feed');
  await expect
    .poll(() => drawEvents(server))
    .toEqual(
      expect.arrayContaining([
        'no-friends_showpage',
        'no-friends_click_invite',
        'delayed-launch-invite-list_showpage',
        'delayed-launch-invite-list_click_rules',
      ]),
    );
});

test('whoever turns to something else meanwhile is not called to the draw', async ({
  page,
  server,
  signedInAs,
}) => {
  await page.clock.install();
  server.control.moveDraw({endsIn: 10, claimEndsIn: 20});
  const {id} = await signedInAs(student, {stored: drawIsOn});
  bringFriend(server, id);
  const invites = () =>
    server.log.after().filter(({path, status}) => path.endsWith('/invites') && status);
  const isLeftAlone = async (lead: () => Promise<unknown>) => {
    const stop = server.rule({path: '/benefits/*/invites', delayMs: 2000});
    const answered = invites().length;
    await lead();
    await page.evaluate("orvelOpenLink('orvel:///likes')");
    await expectScreen(page, 'Likes');
    await expect.poll(() => invites().length).toBeGreaterThan(answered);
    stop();
    await page.waitForTimeout(1000);
    await expectScreen(page, 'Likes');
    await goToTab(page, 'feed');
  };

  await openRoute(page, 'DailyDropJoin', {winners: []});
  await isLeftAlone(() => press(page, 'Join The Daily Draw'));
  await openRoute(page, 'DailyDrop');
  await expect(page.getByText('1x', {exact: true})).toBeVisible();
  await isLeftAlone(() => page.clock.fastForward('11:00'));
});

test("the channel's button leads to the home, and the rules to their link", async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs(student, {platform: 'ios', stored: drawIsOn});
  await openChat(page, '1');
  server.control.post(id, {meta: {buttonTitle: 'Play', buttonUrl: 'DailyDrop'}});
  await press(page, 'Play');
  await press(page, 'Official Rules for Daily Draws');
  await press(page, 'Boring legal document');
  await expectScreen(page, 'WebViewModal');
});

for (const platform of ['android', 'ios'] as const) {
  test(`invited friends on ${platform}`, async ({server, signedInAs}) => {
    const {page, id} = await signedInAs(student, {platform, stored: drawIsOn});
    await openRoute(page, 'DailyDropInvitedFriends');
    await expect(page.getByText('You have 0 VAD friends who')).toBeVisible();
    bringFriend(server, id, {name: 'Mia'});
    bringFriend(server, id, {name: 'Leo', verification: 'in-progress'});
    await expect(page.getByText('You have 1 VAD friend who')).toBeVisible();

    await press(page, 'being verified');
    await expectScreen(page, 'ProfileCheckInProgressModal');
    await page.goBack();
    await expectScreen(page, 'DailyDropInvitedFriends');
    server.rule({path: '/benefits/*/invites/code/**', status: 500});
    await press(page, 'Invite More Friends!');
    await closeAlert(page);
    await press(page, 'Mia');
    await expectScreen(page, 'ViewProfileModal');
    await expect
      .poll(() => drawEvents(server))
      .toEqual([
        'invited-friends_showpage',
        'invited-friends_click_verified-user',
        'popup-profile-under-review_shown',
        'invited-friends_close',
      ]);
  });
}
