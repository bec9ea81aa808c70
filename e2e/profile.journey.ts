import type {Page} from '@playwright/test';
import {WinkType} from '@/api/enumerations';
import type {StandIn} from '../server/startServer';
import {closeAlert} from './device';
import {swipe} from './gestures';
import {expect, test} from './harness';
import {expectScreen, openRoute, outlastDoubleTap} from './screens';

const LIKE = '/users/targeted/*/*/tags';
const HOUR = 3_600_000;
const MIDDLE = {x: 195, y: 380};

const hoursAgo = (hours: number) => new Date(Date.now() - hours * HOUR).toISOString();

const popup = (page: Page) => page.getByTestId('profile-popup').last();
const button = (page: Page, name: string) => popup(page).getByRole('button', {name, exact: true});
const text = (page: Page, shown: string | RegExp) =>
  popup(page).getByText(shown, {exact: true}).and(page.locator(':not([aria-hidden=true] *)'));
const expectPage = (page: Page, label: string) =>
  expect(popup(page).getByRole('img', {name: `Page ${label}`})).toBeVisible();

/** Until the card stands still. */
const settled = async (page: Page) => {
  await popup(page)
    .getByRole('img', {name: /^Page /})
    .scrollIntoViewIfNeeded();
};

const openProfile = async (page: Page, path: string) => {
  await expect(page).toHaveTitle('Orvel · Feed');
  await expect(popup(page)).toHaveCount(0);
  await page.evaluate(
    link => (window as unknown as {orvelOpenLink: (link: string) => void}).orvelOpenLink(link),
    `orvel:///people/${path}`,
  );
  await settled(page);
};

const backdrop = (page: Page) => page.touchscreen.tap(195, 60);
const drag = (page: Page, x: number, y: number) =>
  swipe(page, MIDDLE, {x: MIDDLE.x + x, y: MIDDLE.y + y});

const requests = (server: StandIn, end: string) =>
  server.log.after().filter(({path, method}) => method === 'POST' && path.endsWith(end));

/** A woman of 31 with three photos who has liked the member. */
const admirer = (server: StandIn, of: string) => {
  const birthday = hoursAgo(31.5 * 365 * 24);
  const {id} = server.control.member({name: 'Anna', gender: 'fem', birthday, photos: 3});
  server.control.act({member: id, does: 'like', to: of});
  return id;
};

test('presence shows to subscribers alone', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs('cleo@orvel.test');
  const away = (hours: number) =>
    server.control.member({name: 'Kim', lastOnline: hoursAgo(hours)}).id;
  const companion = server.control.member({name: 'Kim', isAi: true, lastOnline: hoursAgo(500)}).id;
  const recent = away(70 / 60);
  const anyPresence = /^(Online|.* ago|Last seen .*)$/;

  const expectPresence = async (member: string, pill: string[], details: string[]) => {
    await openProfile(page, member);
    await expect(text(page, 'Kim')).toBeVisible();
    await expect(text(page, anyPresence)).toHaveText(pill);
    await expect(text(page, 'AI')).toHaveCount(member === companion ? 1 : 0);
    await expect(button(page, 'Verified')).toHaveCount(member === companion ? 0 : 1);
    await text(page, 'Kim').tap();
    await expect(text(page, `User ID ${member}`)).toBeVisible();
    await expect(text(page, anyPresence)).toHaveText(details);
    await backdrop(page);
  };

  await expectPresence(recent, ['1 h ago'], ['Last seen less than 2 hours ago']);
  await expectPresence(away(25), ['1 day ago'], ['Last seen yesterday']);
  await expectPresence(away(8 * 24), [], ['Last seen more than a week ago']);
  await expectPresence(companion, ['Online'], ['Online']);

  server.control.change(id, {tags: {subscription: false}});
  await page.reload();
  await expectPresence(recent, [], []);
  await expectPresence(companion, [], []);
});

for (const platform of ['android', 'ios'] as const) {
  test.describe(platform, () => {
    test.use({contextOptions: {reducedMotion: 'no-preference'}});

    test('a returned like turns the card, a failed one does not', async ({server, signedInAs}) => {
      const {page, id} = await signedInAs({gender: 'mal'}, {platform});
      const anna = admirer(server, id);
      await openProfile(page, anna);
      await expectPage(page, '1 of 4');

      server.rule({method: 'POST', path: LIKE, status: 500, delayMs: 1000, times: 1});
      await button(page, 'Like').tap();
      await expect(button(page, 'Chat')).toBeHidden();
      await closeAlert(page);
      await expect(button(page, 'Chat')).toBeVisible();
      await expect(text(page, 'It’s Mutual!')).toBeHidden();

      // The second click comes where the buttons were.
      await button(page, 'Like').dblclick({delay: 60});
      await expect(text(page, 'It’s Mutual!')).toBeVisible();
      await expect(text(page, 'Anna, 31')).toBeVisible();
      await expectPage(page, '1 of 5');
      // The back face has given way to the first page.
      await expect(popup(page).getByText('It’s Mutual!')).toHaveCount(1);
      await drag(page, -150, 0);
      await expectPage(page, '2 of 5');

      await backdrop(page);
      await page.reload();
      await openProfile(page, anna);
      await expectPage(page, '1 of 5');
      await button(page, 'Go to Chat').tap();
      await expect(page).toHaveTitle('Orvel · Chat');
    });

    test('the slides follow a finger, and the details scroll before a drag closes', async ({
      server,
      signedInAs,
    }) => {
      const {page} = await signedInAs('anna@orvel.test', {platform});
      await openProfile(page, '265');
      await drag(page, 150, 0);
      if (platform === 'ios') {
        await expect(popup(page).getByRole('img', {name: /^Page (\d+) of \1$/})).toBeVisible();
        await drag(page, -150, 0);
      }
      await expectPage(page, '1 of');
      await drag(page, -150, 0);
      await expectPage(page, '2 of');

      const idLine = text(page, 'User ID 265');
      await expect(idLine).not.toBeInViewport();
      await swipe(page, {x: 195, y: 580}, {x: 195, y: 60}, 30);
      await expect(idLine).toBeInViewport();
      await swipe(page, {x: 195, y: 180}, {x: 195, y: 800}, 30);
      await expect(text(page, /^\d+ · .*/)).toBeInViewport();
      await expect(page).toHaveTitle(/ViewProfileModal/);

      await drag(page, 0, 200);
      await expect(page).toHaveTitle('Orvel · Feed');
      await expect
        .poll(() => requests(server, 'Orvel_profile-popup_close').map(({body}) => body))
        .toMatchObject([{source_from: 'push'}]);
    });
  });
}

test('a match is kept when the popup closes early or the hearts never end', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({gender: 'mal'});
  const [first, second] = [admirer(server, id), admirer(server, id)];
  await page.route(/match-hearts/, route => route.abort());

  await openProfile(page, first);
  await button(page, 'Like').tap();
  await button(page, 'Go to Chat').tap();
  await expect(page).toHaveTitle('Orvel · Chat');
  await page.goBack();
  server.rule({method: 'GET', path: '/users/targeted/**', silent: true});
  await openProfile(page, first);
  await expectPage(page, '1 of 5');
  await backdrop(page);

  await openProfile(page, second);
  await button(page, 'Like').tap();
  await expectPage(page, '1 of 5');
  await expect(popup(page).getByText('It’s Mutual!')).toHaveCount(1);
  await drag(page, -150, 0);
  await expectPage(page, '2 of 5');
});

test('a returned like turns the card, also when nobody knew yet of the first', async ({
  server,
  open,
}) => {
  const {id, token} = server.control.member({gender: 'mal'});
  const anna = admirer(server, id);
  server.rule({path: '/users/*/events', silent: true});
  server.rule({method: 'GET', path: `/users/targeted/${anna}/*/tags`, holdMs: 3000, times: 1});
  const page = await open({token});
  await openProfile(page, anna);
  await button(page, 'Like').tap();
  await expect(text(page, 'It’s Mutual!')).toBeVisible();
});

test('a contact sees spicy photos and writes for free, wherever the popup came from', async ({
  server,
  signedInAs,
}) => {
  const {page, id} = await signedInAs({gender: 'mal', balance: 0});
  await openProfile(page, '206');
  await expect(text(page, 'Little Too Hot!')).toBeVisible();

  server.control.chat(id, '206', 2);
  await page.reload();
  await openProfile(page, '206');
  await expect(popup(page).getByRole('button', {name: /^Photo of/})).toBeVisible();
  await expect(text(page, 'Little Too Hot!')).toBeHidden();
  await button(page, 'Chat').tap();
  await expect(page).toHaveTitle('Orvel · Chat');
});

test('a link opens on its photo, and a partner takes the place of the popup', async ({
  context,
  server,
  signedInAs,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const {page} = await signedInAs({});
  const robin = server.control.member({name: 'Robin', photos: 1}).id;
  const kim = server.control.member({name: 'Kim', photos: 3, partners: [robin]}).id;

  await openProfile(page, `${kim}/${kim}-2`);
  await expectPage(page, '3 of 4');
  await popup(page).getByRole('button', {name: 'Photo of Kim'}).tap();
  await expect(page).toHaveTitle('Orvel · MediaGallery');
  await page.goBack();
  await settled(page);

  await drag(page, 150, 0);
  await text(page, `User ID ${kim}`).click({delay: 700});
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(kim);

  await popup(page)
    .getByRole('button', {name: /^Robin/})
    .dblclick();
  await expectPage(page, '1 of 2');
  await expect(page.getByTestId('profile-popup')).toHaveCount(1);
  await expect(page).toHaveTitle(/ViewProfileModal/);
  await page.goBack();
  await expect(page).toHaveTitle('Orvel · Feed');
});

test('a partner met in a gallery has a gallery of their own', async ({server, signedInAs}) => {
  const {page} = await signedInAs({});
  const robin = server.control.member({name: 'Robin', photos: 2}).id;
  const kim = server.control.member({name: 'Kim', partners: [robin]}).id;
  await openProfile(page, kim);
  await button(page, 'Photo of Kim').tap();
  const gallery = page.getByTestId('media-gallery').last();
  await gallery.getByRole('button', {name: 'Hide'}).tap({trial: true});
  await drag(page, -180, 0);
  // The browser takes a tap that follows a fling closely for the end of that fling.
  await outlastDoubleTap(page);
  await gallery.getByRole('button', {name: /^Robin/}).click();
  await button(page, 'Photo of Robin').tap();
  await expect(gallery.getByText('1 of 3')).toBeVisible();
  await page.goBack();
  await expect(text(page, 'Robin')).toBeVisible();
});

test('the popup of a notice fills in when the network returns, and has an arrow', async ({
  context,
  server,
  signedInAs,
}) => {
  const {page} = await signedInAs({});
  // The browser needs the popup's script while it is online.
  await openProfile(page, '261');
  await backdrop(page);
  const kim = server.control.member({name: 'Kim'}).id;

  await context.setOffline(true);
  await openRoute(page, 'ViewProfileModal', {userId: kim, isFromInApp: true, sourceFrom: 'feed'});
  await button(page, 'Like').tap();
  await closeAlert(page);
  await context.setOffline(false);
  await expect(text(page, 'Kim')).toBeVisible();

  await button(page, 'Back button').tap();
  await expectScreen(page, 'Feed');
  await expect
    .poll(() => requests(server, 'Orvel_profile-popup_close').at(-1)?.body)
    .toMatchObject({source_from: 'feed'});
});

test('a look is a visit, but not at oneself or at the own partner', async ({
  server,
  signedInAs,
}) => {
  const partner = server.control.member({name: 'Robin'}).id;
  const {page, id} = await signedInAs({name: 'Me', partners: [partner]});

  await openProfile(page, id);
  await expect(text(page, 'Me')).toBeVisible();
  await expect(button(page, 'Like')).toBeHidden();
  await backdrop(page);
  for (const member of [partner, '261', '261']) {
    await openProfile(page, member);
    await expect(button(page, 'Like')).toBeVisible();
    await backdrop(page);
  }
  expect(requests(server, `/${WinkType.ExamineUser}`).map(({body}) => body)).toEqual([
    {user: '261'},
  ]);
});
