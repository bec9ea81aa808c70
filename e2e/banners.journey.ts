import {swipe} from './gestures';
import {expect, test} from './harness';
import {goToTab, stored as usual} from './memberLists';
import {eventsSent} from './memberRequests';
import {expectScreen, LOADING} from './screens';

test.use({reducedMotion: 'no-preference'});

// A banner that goes has then been sent away, and none runs out while a busy machine loads pictures.
const stored = {
  ...usual,
  'remote-config': {vazevidi__notifications__display_time__default: '120000'},
};

for (const platform of ['android', 'ios'] as const) {
  test(`${platform}: each banner shows and leads where it should`, async ({
    context,
    server,
    signedInAs,
  }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    const {page, id} = await signedInAs('anna@orvel.test', {platform, stored, bars: true});
    const {act, member} = server.control;
    const banner = page.getByTestId('banner');
    const bannerWith = (text: RegExp) => banner.getByRole('button', {name: text});
    const asked = () => server.log.after().map(({path}) => path);
    const kim = member({name: 'Kim', photos: 1}).id;
    await expect(page.getByTestId('feed-card-261')).toBeVisible(LOADING);

    act({member: '12', does: 'write', to: id, text: 'Coffee at five?'});
    act({member: '121', does: 'write', to: id, text: 'Too late for a banner'});
    await expect(bannerWith(/Ben Coffee at five\?/)).toBeVisible();
    await bannerWith(/Ben/).dblclick();
    await expectScreen(page, 'Chat');
    await expect(banner).toHaveCount(0);
    await page.goBack();
    await expectScreen(page, 'Feed');

    act({member: kim, does: 'like', to: id});
    await bannerWith(/Kim Added You!/).tap();
    await expect(page.getByTestId(`like-card-${kim}`)).toBeInViewport();
    await expect(banner).toHaveCount(0);

    await goToTab(page, 'chats');
    act({member: '12', does: 'write', to: id, meta: {reference: 'photo:///photo-cat.jpg'}});
    await expect(bannerWith(/Ben Photo/)).toBeVisible();
    await expect.poll(asked).toContain(`/dialogs/usermedia/${id}/12/preview/photo-cat.jpg`);
    await bannerWith(/Ben/).tap({trial: true});
    await swipe(page, {x: 200, y: 150}, {x: 200, y: 70});
    await expect(banner).toHaveCount(0, {timeout: 3000});
    await expectScreen(page, 'Contacts');

    // A broken avatar holds no banner up.
    const lee = member({name: 'Lee', photos: 1}).id;
    server.rule({path: `/users/${lee}/photos/**`, status: 500});
    act({member: lee, does: 'online', to: id});
    await bannerWith(/Lee is online/).tap();
    await expectScreen(page, 'ViewProfileModal');
    expect(asked()).toContain(`/notifications/skip/${id}/${lee}`);
    await expect
      .poll(() => eventsSent(server, 'Orvel_Inapp-user-is-online_click'))
      .toMatchObject([{source_from: 'chats'}]);

    await page.getByRole('button', {name: 'Photo of Lee'}).tap({trial: true});
    await swipe(page, {x: 300, y: 400}, {x: 60, y: 400});
    await Promise.all([
      page.waitForFunction(() => document.body.innerText.includes('Copied!')),
      page.getByText(`User ID ${lee}`).click({delay: 700}),
    ]);
    await expect(banner).toHaveCount(0);
  });
}
