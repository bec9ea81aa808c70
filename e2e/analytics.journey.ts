import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {expect, test} from './harness';

type Call = {service: string; call: string; details: unknown[]};

/** What Firebase Analytics was asked to do with the member's data. */
const firebaseSettings = (page: Page) =>
  page.evaluate(() =>
    (globalThis as {orvelCalls?: Call[]}).orvelCalls
      ?.filter(({service, call}) => service === 'firebaseAnalytics' && /^set(Ana|Con)/.test(call))
      .map(({details}) => details[0]),
  );

const events = (server: StandIn) =>
  server.log
    .after()
    .filter(({path}) => path.startsWith('/redevu/'))
    .map(({path, body}) => ({name: path.slice('/redevu/'.length), body}));

const consentEvents = (server: StandIn) =>
  events(server)
    .map(({name}) => name)
    .filter(name => name.startsWith('Orvel_consent_'));

test('in a listed country a member is asked until there is a decision', async ({
  server,
  signedInAs,
}) => {
  server.rule({path: '/location', body: {country: 'DE', city: 'Berlin'}});
  const {page} = await signedInAs({});
  const layer = page.getByRole('dialog', {name: 'Orvel asks for your consent'});
  await layer.getByLabel('Close').click();
  await layer.getByLabel('Measure how I use it').check();
  await layer.getByText('Save my choice').click();
  await expect(layer).toBeHidden();
  await expect
    .poll(() => consentEvents(server))
    .toEqual([
      'Orvel_consent_showpage',
      'Orvel_consent_close',
      'Orvel_consent_showpage',
      'Orvel_consent_accept-partial',
      'Orvel_consent_close',
    ]);
  const denied = {ad_storage: false, ad_user_data: false, ad_personalization: false};
  expect(await firebaseSettings(page)).toEqual([{analytics_storage: true, ...denied}]);

  await page.reload();
  await expect.poll(() => firebaseSettings(page)).toEqual([true]);
  await expect(layer).toBeHidden();
});

test('elsewhere nobody is asked', async ({server, signedInAs}) => {
  const {page} = await signedInAs({});
  const granted = {ad_storage: true, ad_user_data: true, ad_personalization: true};
  await expect
    .poll(() => firebaseSettings(page))
    .toEqual([true, {analytics_storage: true, ...granted}]);
  expect(consentEvents(server)).toEqual([]);
});

test('events from before the sign-in follow the first one after it', async ({
  server,
  signedInAs,
}) => {
  // Showing the consent layer is an event of the member.
  server.rule({path: '/location', body: {country: 'DE', city: 'Berlin'}});
  const names = ['first', 'second', 'third'];
  const waiting = names.map((event, index) => ({
    event,
    payload: {place: event, timestamp: 'replaced'},
    timestamp: index,
    uuid: 'device',
  }));
  const {page, id} = await signedInAs({}, {stored: {redevu: waiting}});
  await expect.poll(() => events(server).length).toBeGreaterThan(3);
  const [newest, ...others] = events(server);
  expect(names).not.toContain(newest?.name);
  expect(others.filter(({name}) => names.includes(name))).toEqual(
    names.map((name, timestamp) => ({
      name,
      body: {place: name, currentUserId: id, timestamp, uuid: 'device'},
    })),
  );
  expect(await page.evaluate(() => localStorage.getItem('redevu'))).toBe('null');
});
