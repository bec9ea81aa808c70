import type {Page} from '@playwright/test';
import {expect, joinButton, suspend, test} from './harness';
import {LOADING} from './screens';

const tab = (page: Page, name: string) => page.getByTestId(`${name}-screen-tab`);
const alert = (page: Page) => page.getByText('No Internet');

for (const platform of ['android', 'ios'] as const) {
  test(`each change of state moves the member at once, on ${platform}`, async ({
    signedInAs,
    server,
  }) => {
    const {page, id} = await signedInAs({tags: []}, {platform});
    await server.control.change(id, {tags: {'onboarding.search.available': true}});
    await expect(page).toHaveTitle('Orvel · NameQuestion');

    await server.control.change(id, {tags: {'onboarding.complete': true}});
    for (const name of ['feed', 'profile-visitors', 'likes', 'chats', 'account']) {
      await expect(tab(page, name)).toBeVisible();
    }

    await suspend(server, id);
    await expect(joinButton(page)).toBeVisible();
    await expect(tab(page, 'feed')).toBeHidden();
  });
}

test('whoever has finished is not asked again, whatever a proxy and the device say', async ({
  server,
  signedInAs,
}) => {
  server.rule({path: '/users/*/tags', status: 200, body: 'We will be back soon', times: 1});
  const step = 'registration-quiz.quiz-step';
  const {page} = await signedInAs('anna@orvel.test', {stored: {[step]: 'BirthdayQuestion'}});
  await expect(page).toHaveTitle('Orvel · Feed', LOADING);
  await expect(page.getByTestId(/^feed-card-/).first()).toBeVisible();
  expect(await page.evaluate(key => localStorage.getItem(key), step)).toBe('null');
});

test('a refused token is forgotten without a word', async ({open, server}) => {
  const page = await open({token: 'an-old-one'});
  await expect(joinButton(page)).toBeVisible();
  await expect(alert(page)).toBeHidden();
  expect(await page.evaluate(() => localStorage.getItem('secure.session'))).toBeNull();
  expect(server.log.after().some(({path}) => path === '/identity')).toBe(true);
});

test.describe('when the server fails at the start', () => {
  for (const {request, path} of [
    {request: 'the identity', path: '/identity'},
    {request: 'the tags', path: '/users/*/tags'},
  ]) {
    test(`the member is told of ${request}, and may try again`, async ({server, signedInAs}) => {
      const mend = server.rule({path, status: 500});
      const {page} = await signedInAs({});
      await expect(alert(page)).toBeVisible();
      await page.getByText('Close').click();
      await expect(alert(page)).toBeVisible({timeout: 15_000});
      mend();
      if (path === '/identity') {
        await page.getByText('Close').click();
      }
      await expect(tab(page, 'feed')).toBeVisible({timeout: 15_000});
      await expect(alert(page)).toBeHidden();
    });
  }

  test('a man whose every request fails once gets to his place without a word', async ({
    server,
    signedInAs,
  }) => {
    const paths = ['private/*', '*/tags', '*/tags/waitlist', '*/tags/adv.company'];
    paths.forEach(path => server.rule({path: `/users/${path}`, status: 500, times: 1}));
    const {page} = await signedInAs({gender: 'mal', waitlist: 'in-progress'});
    const wasTold = alert(page)
      .waitFor()
      .then(
        () => true,
        () => false,
      );
    await expect(page).toHaveTitle(/WaitingList/);
    await page.close();
    expect(await wasTold).toBe(false);
  });

  test('a member whose every request is lost once is let in without waiting it out', async ({
    server,
    signedInAs,
  }) => {
    for (const path of ['/identity', '/users/private/*', '/users/*/tags']) {
      server.rule({method: 'GET', path, silent: true, times: 1});
    }
    const {page} = await signedInAs({});
    // Each of them gives up after thirty seconds.
    await expect(tab(page, 'feed')).toBeVisible({timeout: 15_000});
  });

  test('a first start does not wait for a silent place', async ({open, server}) => {
    server.rule({path: '/location', silent: true});
    const page = await open();
    // The request itself gives up after ten seconds.
    await expect(page.getByText('Rabbit Hole')).toBeVisible({timeout: 7000});
  });

  test('an entry of the secure store that cannot be read counts as no token', async ({
    open,
    page,
  }) => {
    await page.addInitScript(() => localStorage.setItem('secure.session', '{"username'));
    await expect(joinButton(await open())).toBeVisible();
  });
});

test('tab buttons fill the bar also above an iPhone’s home bar', async ({signedInAs}) => {
  const {page} = await signedInAs({}, {path: '/?bars=on', platform: 'ios'});
  expect((await tab(page, 'likes').boundingBox())?.height).toBeGreaterThan(70);
});

test('the back arrow says its name', async ({signedInAs}) => {
  const {page} = await signedInAs({}, {path: '/?link=orvel:///daily-drop'});
  await page.getByLabel('Back button').click();
  await expect(page).toHaveTitle('Orvel · Feed');
});
