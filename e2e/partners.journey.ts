import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {closeAlert} from './device';
import {expect, test} from './harness';
import {goToTab} from './memberLists';
import {eventsSent} from './memberRequests';
import {expectScreen, LOADING} from './screens';
import {secondPhone} from './secondPhone';

const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).last();
const press = (page: Page, name: string) => button(page, name).click();

const openAccount = async (page: Page) => {
  await expectScreen(page, 'Feed', LOADING);
  await goToTab(page, 'account');
};

/** Completes the share sheet, and gives the link as a path of the application. */
const copyLink = async (page: Page) => {
  const link = await page.getByText(/deep_link_value=/).innerText();
  await press(page, 'Copy');
  return `/${new URL(link).search}`;
};

const invitationPath = ({control, world}: StandIn) => {
  const {id} = control.member({name: 'Cleo'});
  const code = world.invites.create(world.member(id), 'partner');
  return {id, path: `/?deep_link_value=invite-partner&code=${code}&userId=${id}`};
};

const storedInvitation = (page: Page) =>
  page.evaluate(() => localStorage.getItem('partners.partner-invite-data'));

const PHONES = [
  {platform: 'android', other: 'ios', parts: 'inviter'},
  {platform: 'ios', other: 'android', parts: 'guest'},
] as const;

for (const {platform, other, parts} of PHONES) {
  test(`two become partners by a link, and the ${parts} ends it (${platform})`, async ({
    browser,
    server,
    signedInAs,
  }) => {
    test.slow();
    const inviter = server.control.member({name: 'Anna', gender: 'fem'});
    const anna = await secondPhone(browser, server, inviter.id, other);
    await openAccount(anna);
    await press(anna, 'Pair Up with My Partner');
    await press(anna, 'Share Invite Link');
    const path = await copyLink(anna);
    await expect(anna.getByText('Confirming')).toBeVisible();
    await expect(button(anna, 'Continue')).toBeVisible();

    const {page: ben, id} = await signedInAs({name: 'Ben'}, {platform, path});
    await expect(ben.getByText('Anna Invites You to Be Partners')).toBeVisible(LOADING);
    // The news of the partnership overtakes the answer.
    await ben.route('**/benefits/*/invites', async route => {
      const response = await route.fetch();
      await expectScreen(ben, 'PartnersWithUserModal');
      await route.fulfill({response});
    });
    await button(ben, 'Accept and Continue').dblclick();
    await expect.poll(() => storedInvitation(ben)).toBeNull();
    await expect(ben.getByText('You and Anna Are Now Partners!')).toBeVisible();
    await press(ben, 'Yes!');
    expect(
      server.log.after().filter(({method, path}) => method === 'PUT' && path.endsWith('/invites')),
    ).toMatchObject([{path: `/benefits/${id}/invites`, body: {type: 'partner'}}]);
    await openAccount(ben);
    await press(ben, 'Manage My Partners');

    await expect(anna.getByText('Ben Accepted Your Invitation to become partners!')).toBeVisible();
    await press(anna, 'Close');
    await expectScreen(anna, 'ManagePartners');

    const [phone, partner] = parts === 'inviter' ? [anna, 'Ben'] : [ben, 'Anna'];
    await press(phone, `Delete ${partner}`);
    await phone
      .getByRole('dialog')
      .getByRole('button', {name: `Delete ${partner}`})
      .click();
    await expectScreen(anna, 'AddNewPartner');
    await expectScreen(ben, 'AddNewPartner');
    expect(server.world.member(id).partners.size).toBe(0);
    await press(anna, 'Back button');
    await expect(button(anna, 'Pair Up with My Partner')).toBeVisible();
    await expect
      .poll(() => eventsSent(server, 'Orvel_invite-from-partner-accepted_close'))
      .toHaveLength(1);
    await expect
      .poll(() => eventsSent(server, 'Orvel_invite-to-partner-accepted_click_next'))
      .toHaveLength(1);
    expect(eventsSent(server, 'Orvel_invite-to-partner-accepted_close')).toHaveLength(0);
    await expect
      .poll(() => server.log.after().map(({body}) => body))
      .toContainEqual(expect.objectContaining({triggerPlace: 'partner-added'}));
    await anna.context().close();
  });

  test(`a student invites a student (${platform})`, async ({browser, server, signedInAs}) => {
    test.slow();
    const student = {campus: ['campus:usc']};
    const inviter = server.control.member(student);
    const first = await secondPhone(browser, server, inviter.id, other);
    await openAccount(first);
    await press(first, 'Invite Friends');
    const path = await copyLink(first);

    const refreshed = first.waitForResponse(/invites\?types=students/, LOADING);
    const {id} = await signedInAs(student, {platform, path});
    expect(await (await refreshed).json()).toMatchObject({invites: [{userId: id}]});
    await first.context().close();
  });
}

test('an invitation outlasts a failed acceptance and a restart, but not a no', async ({
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs({}, {platform: 'ios', path: invitationPath(server).path});
  server.rule({method: 'PUT', path: '/benefits/*/invites', status: 500});
  await button(page, 'Accept and Continue').click(LOADING);
  await closeAlert(page);
  await expectScreen(page, 'InvitedToBePartner');

  await page.goto(`${server.url}/?platform=ios`);
  await button(page, 'Not this Time').click(LOADING);
  await expectScreen(page, 'Feed');
  await expect.poll(() => storedInvitation(page)).toBeNull();
});

for (const {status, alert, isKept} of [
  {status: 404, alert: /deleted/i, isKept: false},
  {status: 500, alert: /Something Went Wrong/, isKept: true},
]) {
  test(`an inviter who answers ${status} leaves no empty page`, async ({server, signedInAs}) => {
    const {id, path} = invitationPath(server);
    server.rule({method: 'GET', path: `/users/${id}`, status});
    const {page} = await signedInAs({}, {platform: 'ios', path});
    await expect(page.getByRole('alertdialog')).toContainText(alert, LOADING);
    await closeAlert(page);
    await expectScreen(page, 'Feed');
    expect((await storedInvitation(page)) !== null).toBe(isKept);
  });
}
