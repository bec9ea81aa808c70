import type {Page} from '@playwright/test';
import {startServer} from '../server/startServer';
import {allow, makePhoto} from './device';
import {expect, joinButton, test} from './harness';
import {button} from './memberLists';
import {expectScreen, LOADING} from './screens';

const stored = {'application.developer-mode': true};

const openTools = async (page: Page) => {
  await joinButton(page).click(LOADING);
  await button(page, 'Change endpoint button').click();
};

for (const platform of ['android', 'ios'] as const) {
  test(`${platform}: another server is chosen, and the old one's token is cleared there`, async ({
    page,
    open,
    server,
  }) => {
    const other = await startServer();
    try {
      const remote = {vazevidi__features__external_token_storage_enabled: 'true'};
      await open({platform, stored: {...stored, 'remote-config': remote}});
      await openTools(page);
      const choose = async (address: string) => {
        await button(page, 'Api Endpoint').click();
        await page.getByPlaceholder('Search or type an address').fill(address);
        await page.getByRole('radio', {name: address, exact: true}).click();
      };
      await choose('nowhere');
      await button(page, 'Save button').click();
      await expect(page.getByRole('alertdialog')).toContainText('Something went wrong');
      await button(page, 'OK').click();

      await choose(other.url);
      await page.getByRole('checkbox', {name: 'Waiting List'}).click();
      server.log.clear();
      await Promise.all([page.waitForEvent('load'), button(page, 'Save button').click()]);
      const cleared = {method: 'PATCH', body: {token: null}};
      expect(server.log.after()).toContainEqual(expect.objectContaining(cleared));

      const toOldHost: string[] = [];
      page.on('request', request => {
        if (request.resourceType() === 'xhr' && request.url().startsWith(server.url)) {
          toOldHost.push(request.url());
        }
      });
      const {token} = other.control.member({gender: 'mal', waitlist: null});
      await expect(joinButton(page)).toBeVisible(LOADING);
      await page.evaluate(
        password =>
          localStorage.setItem(
            'secure.session',
            JSON.stringify({username: 'user-token', password}),
          ),
        token,
      );
      await page.reload();
      await expect(page.getByTestId(/^feed-card-/).first()).toBeVisible(LOADING);
      await expectScreen(page, 'Feed');
      expect(toOldHost).toEqual([]);
      expect(other.log.after()).not.toContainEqual(expect.objectContaining(cleared));
    } finally {
      await other.close();
    }
  });

  test(`${platform}: a test member is made and signed in`, async ({
    page,
    context,
    open,
    server,
  }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    await open({platform, stored, bars: true});
    await openTools(page);
    await button(page, 'Test members').click();
    await page.getByRole('switch', {name: 'Are they Female?'}).click();
    await expect(page.getByLabel('Email 1')).toHaveValue(/\+mal/);
    const email = await page.getByLabel('Email 1').inputValue();
    await button(page, 'Close').click();
    await button(page, 'Test members').click();
    await button(page, 'Base Info').click();
    await expect(page.getByText(String(new Date().getFullYear() - 19))).toBeInViewport();
    await button(page, 'Preferences').click();
    await button(page, 'Looking For').click();
    await page.getByRole('checkbox', {name: 'Man', exact: true}).click();

    await button(page, 'Create with a photo').click();
    if (platform === 'ios') {
      const photo = await makePhoto(300, 400);
      page.on('filechooser', chooser => chooser.setFiles(photo));
      await button(page, 'Pick from my Gallery').click();
      await allow(page);
    } else {
      await button(page, 'Take photo using Camera').click();
      await allow(page);
      await button(page, 'Take a Photo').click();
    }
    await expect(page.getByRole('alertdialog')).toContainText(
      `Successfully created users: ${email}`,
      LOADING,
    );
    expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(email);
    expect(server.world.byEmail(email)?.preferences['looking-for']).toHaveLength(5);
    await button(page, 'Ok').click();
    await expectScreen(page, 'Feed', LOADING);
  });
}
