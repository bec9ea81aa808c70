/*
 * Takes a member through the account tab, the profile editor, the photo gallery and the partner
 * settings, in a browser against a local server. The tests act through the roles and names on the
 * screen, then compare what it shows with the requests in server.log and the state in
 * server.world. Failures and delays come from rules given to the server, which must be set before
 * the request they are meant for.
 */
import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {closeAlert, makePhoto, pickFromLibrary} from './device';
import {swipe} from './gestures';
import {expect, test} from './harness';
import {goToTab} from './memberLists';
import {eventsSent} from './memberRequests';
import {expectScreen, LOADING, outlastDoubleTap} from './screens';

/**
 * If several match, the last in the document is used, as Playwright would refuse to click on more
 * than one. A string must match in full; a regular expression decides for itself.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', {name, exact: true}).last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const wheel = (page: Page, name: string) => page.getByRole('slider', {name, exact: true});
const choose = (page: Page, role: 'radio' | 'checkbox', name: string) =>
  page.getByRole(role, {name, exact: true}).click();
/**
 * Tiles for adding count as well: three photos make four tiles, with the photos at 1 to 3.
 */
const tiles = (page: Page) =>
  page.getByTestId('account-strip').getByRole('button', {name: /^(Add a photo|Photo)$/});

const sent = ({log}: StandIn, method: string, path: RegExp) =>
  log.after().filter(request => request.method === method && path.test(request.path));

const openAccount = async (page: Page) => {
  await expectScreen(page, 'Feed', LOADING);
  await goToTab(page, 'account');
  await expect(page.getByText('My Profile', {exact: true})).toBeVisible(LOADING);
};

/** Saves, and waits for the list to show the row. */
const saveAs = async (page: Page, row: string) => {
  await press(page, 'Save');
  await expectScreen(page, 'EditAccount');
  await expect(button(page, row)).toBeVisible();
};

const MIA = {
  name: 'Mia',
  gender: 'fem' as const,
  birthday: '1995-03-01T00:00:00Z',
  height: 170,
  interests: ['digital-art', 'chess'],
  preferences: {
    'gender-identity': 'woman',
    'sexual-orientation': 'straight',
    'relationship-preference': 'monoamorous',
    'looking-for': ['man'],
    partner: false,
  },
} satisfies Parameters<StandIn['control']['member']>[0];

test('what comes late is edited as it was, not as if there were nothing', async ({
  server,
  signedInAs,
}) => {
  const paths = ['/users/private/*', '/users/*/interests', '/orvel/users/*/preferences'];
  // Set before the member signs in, or the application could already have the answers.
  for (const path of paths) {
    server.rule({method: 'GET', path, status: 500});
  }
  const {page, id} = await signedInAs(MIA);
  await openAccount(page);
  await press(page, 'Edit Profile');
  for (const row of ['Name', /^What Are You Looking For/]) {
    await expect(button(page, row)).toBeDisabled();
  }
  // These rows do open, but show progress and no Save, so an empty form cannot replace the stored
  // values.
  for (const row of ['Date of Birth', 'Height', 'Your Lifestyle']) {
    await expectScreen(page, 'EditAccount');
    await outlastDoubleTap(page);
    await press(page, row);
    await expect(page.getByRole('progressbar').last()).toBeVisible();
    await expect(button(page, 'Save')).toBeHidden();
    // The last screen stays open: it has to fill itself once the answers come.
    if (row !== 'Your Lifestyle') {
      await page.goBack();
    }
  }

  // Without a status the paths answer normally again, and the page is not reloaded.
  for (const path of paths) {
    server.rule({method: 'GET', path});
  }
  await choose(page, 'checkbox', 'Touch Lover');
  await press(page, 'Save');
  await expect(button(page, /^Your Lifestyle: .*Touch Lover/)).toBeVisible();
  // Had the editor started from nothing, only touch-lover would be left.
  await expect
    .poll(() => server.world.member(id).interests)
    .toEqual(['digital-art', 'chess', 'touch-lover']);
});

for (const platform of ['android', 'ios'] as const) {
  test.describe(`${platform}, west of Greenwich`, () => {
    // The birthday of MIA is midnight UTC, which is 16:00 on 28 February in Los Angeles. Read in
    // local time it would show as 02.28.1995 and not as 03.01.1995. The two platforms also cover
    // both settings of reduced motion.
    test.use({
      timezoneId: 'America/Los_Angeles',
      contextOptions: {reducedMotion: platform === 'ios' ? 'no-preference' : 'reduce'},
    });

    test('every field is edited, and the preview agrees', async ({server, signedInAs}) => {
      test.slow();
      const {page, id} = await signedInAs(MIA, {platform});
      await openAccount(page);
      await press(page, 'Edit Profile');
      await expect(button(page, 'Who Are You?: Woman')).toBeDisabled();

      await press(page, 'Name: Mia');
      const name = page.getByPlaceholder('Name');
      await expect(button(page, 'Save')).toBeDisabled();
      // This name can be submitted; only then is the field marked, and the screen stays for
      // another try.
      await name.fill('Mia BadWord');
      await press(page, 'Save');
      await expect(name).toHaveAttribute('aria-invalid', 'true');
      // Digits and punctuation go at once, while spaces stay until saving: the field holds " Zoe
      // ", the saved row "Zoe".
      await name.fill(' Zo3e! ');
      await expect(name).toHaveValue(' Zoe ');
      // The second click must neither save again nor close the editor behind this screen.
      await button(page, 'Save').dblclick();
      await expect(button(page, 'Name: Zoe')).toBeVisible();
      await expectScreen(page, 'EditAccount');

      await press(page, 'Date of Birth: 03.01.1995');
      await expect(wheel(page, 'Day')).toHaveAttribute('aria-valuetext', '1');
      await expect(button(page, 'Save')).toBeDisabled();
      // ArrowUp moves to the entry before, here from 1995 to 1994. ArrowDown moves to the next, as
      // with the height from 170 to 171.
      await wheel(page, 'Year').press('ArrowUp');
      await saveAs(page, 'Date of Birth: 03.01.1994');

      await press(page, /^What Are You Looking For/);
      await page.getByPlaceholder('Few words').fill('Long walks ');
      await saveAs(page, 'What Are You Looking For?: Long walks');

      await press(page, 'Relationship Status: Single');
      await expect(button(page, 'Pair Up with My Partner')).toBeDisabled();
      await choose(page, 'radio', 'I Have a Partner / Partners');
      await saveAs(page, 'Relationship Status: With Partner');

      await press(page, /^Your Lifestyle/);
      // Digital Art is among the interests of MIA, so this press takes it away, while the next
      // adds one.
      await choose(page, 'checkbox', 'Digital Art');
      await choose(page, 'checkbox', 'Touch Lover');
      await saveAs(page, 'Your Lifestyle: Touch Lover');

      await press(page, 'Relationship Preference: Monoamorous');
      await choose(page, 'radio', 'Polyamorous');
      await saveAs(page, 'Relationship Preference: Polyamorous');

      await press(page, 'Describe Your Sexuality: Straight');
      await choose(page, 'radio', 'Queer');
      await saveAs(page, 'Describe Your Sexuality: Queer');

      await press(page, 'Sexual Identity: Add');
      const identity = page.getByRole('checkbox').first();
      // Read from the page, so the test does not depend on which option comes first.
      const identityText = await identity.innerText();
      await identity.click();
      await saveAs(page, `Sexual Identity: ${identityText}`);

      await press(page, `Height: 5'7"`);
      await wheel(page, 'Unit').press('ArrowUp');
      // 170 cm are 66.9 inches, shown as 5'7". A change of unit alone gives 170 again and is
      // nothing to save.
      await expect(wheel(page, 'Height')).toHaveAttribute('aria-valuetext', '170');
      await expect(button(page, 'Save')).toBeDisabled();
      await wheel(page, 'Height').press('ArrowDown');
      await saveAs(page, 'Height: 171 cm');

      // Only the year differs from before. Midnight in Los Angeles would have been sent as 08:00
      // UTC.
      const birthday = '1994-03-01T00:00:00.000Z';
      const bodies = (method: string, path: RegExp) =>
        sent(server, method, path).map(({body}) => body);
      expect(bodies('PATCH', /^\/users\/\d+$/).slice(-3)).toEqual([
        {name: 'Zoe'},
        {birthday},
        {height: 171},
      ]);
      // Name and birthday go to a second path too. The height was saved after them and is not
      // among the last two here, so it is not sent there.
      expect(bodies('PATCH', /\/ai\//).slice(-2)).toEqual([{name: 'Zoe'}, {birthday}]);
      // One that the questionnaire does not offer is kept.
      await expect.poll(() => server.world.member(id).interests).toEqual(['chess', 'touch-lover']);
      // One for the refused name and one for the double click, whose second click adds none.
      await expect
        .poll(() => eventsSent(server, 'Orvel_Profile-edit-name_click_save'))
        .toHaveLength(2);

      await press(page, 'Preview My Profile');
      const card = page.getByTestId('profile-popup');
      await expect(card).toContainText(/Zoe.*Queer · With Partner/);
      // A trial checks that the button can be reached and is not covered, without pressing it.
      await card.getByRole('button', {name: 'Verified'}).click({trial: true});
      await swipe(page, {x: 320, y: 400}, {x: 80, y: 400});
      for (const text of ['Long walks', 'Touch Lover', 'Polyamorous', identityText, '171 cm']) {
        await expect(card).toContainText(text);
      }
    });
  });

  test(`a save that fails says so, also that of the AI consent (${platform})`, async ({
    server,
    signedInAs,
  }) => {
    const {page, id} = await signedInAs(MIA, {platform});
    // The server keeps a refusal as a tag, so giving consent means deleting it.
    const isRefusing = () => [...server.world.member(id).tags].includes('ai.disabled');
    // Takes the state that the switch must have before the press. Calling it twice with false thus
    // shows that the failed save left the consent off.
    const flipConsent = async (checked: boolean) => {
      await outlastDoubleTap(page);
      await press(page, 'AI Users');
      await expect(page.getByRole('switch')).toBeChecked({checked});
      await expect(button(page, 'Save')).toBeDisabled();
      await page.getByRole('switch').click();
      await press(page, 'Save');
      await expectScreen(page, 'Account');
    };
    await openAccount(page);
    // A straight woman begins without the companion.
    await expect.poll(isRefusing).toBe(true);
    // The rule is used up by one request, so the same change fails first and then succeeds.
    server.rule({method: 'DELETE', path: '/users/*/tags/ai.disabled', status: 500, times: 1});
    await flipConsent(false);
    await closeAlert(page);
    await flipConsent(false);
    await expect.poll(isRefusing).toBe(false);
    await flipConsent(true);
    await expect.poll(isRefusing).toBe(true);

    await press(page, 'Edit Profile');
    await press(page, 'Name: Mia');
    await page.getByPlaceholder('Name').fill('Zoe');
    // Here no answer comes at all, unlike the status 500 above, and the row must show the old name
    // again.
    await page.context().setOffline(true);
    await press(page, 'Save');
    await closeAlert(page);
    await expect(button(page, 'Name: Mia')).toBeVisible();
  });

  test(`the photo in view is the one that is removed (${platform})`, async ({
    server,
    signedInAs,
  }) => {
    const {page, id} = await signedInAs({...MIA, photos: 3}, {platform});
    await openAccount(page);
    await expect(tiles(page)).toHaveCount(4);
    const photos = () => server.world.member(id).files.map(({basename}) => basename);
    const [first, second] = photos();
    const gallery = page.getByTestId('account-gallery');
    const remove = async () => {
      await gallery.getByRole('button', {name: 'Photo options'}).click();
      await press(page, 'Remove Photo');
    };

    // Index 0 adds a photo, so index 3 is the third. Once it is gone, the gallery moves to the new
    // last one.
    await tiles(page).nth(3).click();
    await expect(gallery).toContainText('3 of 3');
    await remove();
    await expect(gallery).toContainText('2 of 2');
    expect(photos()).toEqual([first, second]);

    // Beyond the last comes the first.
    await swipe(page, {x: 340, y: 400}, {x: 40, y: 400});
    await expect(gallery).toContainText('1 of 2');
    await remove();
    await expect(gallery).toContainText('1 of 1');
    // The swipe had brought the first photo into view, so the second is the one that stays.
    expect(photos()).toEqual([second]);

    await swipe(page, {x: 200, y: 300}, {x: 200, y: 600});
    await expect(gallery).toBeHidden();
    await expect(tiles(page)).toHaveCount(3);
    await expect(tiles(page).nth(1)).toHaveAccessibleName('Add a photo');
    // With one photo left there are still three tiles, two of them for adding, so the photo is at
    // index 2. Removing it leaves nothing to show, and the gallery closes.
    await tiles(page).nth(2).click();
    await remove();
    await expect(gallery).toBeHidden();
    expect(photos()).toEqual([]);
  });
}

test('the tab follows the account, and a new photo comes first', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs({...MIA, photos: 4, balance: 0});
  await openAccount(page);
  await expect(button(page, 'My Balance: 0 Voziz')).toBeVisible();
  await expect(button(page, 'Become a Premium Member')).toBeVisible();
  await expect(button(page, 'Pair Up with My Partner')).toBeVisible();

  await press(page, 'Add a photo');
  await pickFromLibrary(page, await makePhoto(600, 800));
  // Four photos, the new one and the tile for adding make six.
  await expect(tiles(page)).toHaveCount(6, LOADING);
  await tiles(page).nth(1).click();
  await expect(page.getByText('1 of 5')).toBeVisible();
  const before = server.world.member(id).files.map(({basename}) => basename);
  await press(page, 'Photo options');
  await press(page, 'Remove Photo');
  await expect(page.getByText('1 of 4')).toBeVisible();
  // Names that begin with the member's id belong to the photos the account was made with. The list
  // must equal these alone, which shows that the photo at the front was the new one.
  expect(server.world.member(id).files.map(({basename}) => basename)).toEqual(
    before.filter(name => name.startsWith(`${id}-`)),
  );
  await press(page, 'Close');

  await press(page, 'Contact Support');
  await press(page, 'support@orvel.test');
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(Reflect.get(window, 'orvelCalls'))))
    .toContain(
      `mailto:support@orvel.test?subject=Request+from+${id}+to+Orvel+Customer+Service&body=version+1%0Aandroid`,
    );
  await page.goBack();

  // The change is made on the server while the page is open, and the row must follow without a
  // reload.
  await server.control.change(id, {tags: {subscription: true}});
  await expect(button(page, 'Orvel Premium: Active membership')).toBeVisible();
});

test('only a press on "single" ends invitations, and partners are asked about', async ({
  server,
  open,
}) => {
  const {world, control} = server;
  const {id, token} = await control.member(MIA);
  const invite = () => world.invites.create(world.member(id), 'partner');
  const deletions = () => sent(server, 'DELETE', /\/invites\//);
  const page = await open({token});
  // Reloads, because invitations and partners are made directly in the server's world. It then
  // chooses the partner option without saving, so the row reads "Single" again at the next call.
  const openStatus = async () => {
    await page.reload();
    await openAccount(page);
    await expect(button(page, 'Manage My Partners')).toBeVisible();
    await press(page, 'Edit Profile');
    await press(page, 'Relationship Status: Single');
    await choose(page, 'radio', 'I Have a Partner / Partners');
    await expect(button(page, 'Manage My Partners')).toBeEnabled();
  };

  const code = invite();
  await openStatus();
  // Choosing the partner option has deleted nothing, though an invitation is open.
  expect(deletions()).toEqual([]);
  await choose(page, 'radio', "I'm Single");
  await expect(button(page, 'Pair Up with My Partner')).toBeDisabled();
  expect(deletions()).toMatchObject([{path: `/benefits/${id}/invites/code/${code}/partner`}]);

  // Each partner accepts an invitation of their own. Member 12 has a fixed id, so that the rule
  // below delays that deletion alone.
  for (const partner of ['12', control.member().id]) {
    world.invites.accept(world.member(partner), invite(), 'partner');
  }
  invite();
  await openStatus();
  await expect(page.getByRole('dialog')).toBeHidden();
  // The two leave one after the other.
  server.rule({method: 'DELETE', path: '/benefits/12/invites/*/*/partner', delayMs: 1000});
  await choose(page, 'radio', "I'm Single");
  // With partners, the press on "single" has to be confirmed. Above, with only an open invitation,
  // the deletion went out without an answer.
  await press(page, /^Delete/);
  await expect(button(page, 'Pair Up with My Partner')).toBeDisabled();
  await expect(page.getByRole('dialog')).toBeHidden();
  // One from the first part, one for each of the two partners, and one for the invitation that
  // nobody had accepted.
  expect(deletions()).toHaveLength(4);
  expect(world.member(id).partners.size).toBe(0);
});
