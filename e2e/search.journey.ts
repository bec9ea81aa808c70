import type {Page} from '@playwright/test';
import type {StandIn} from '../server/startServer';
import {WsEventType} from '../src/api/realtime/wsEventType';
import {expect, test} from './harness';
import {join} from './questionnaire';

const sent = ({log}: StandIn, method: string, path: RegExp) =>
  log.after().filter(request => request.method === method && path.test(request.path));

const searches = (server: StandIn) => sent(server, 'GET', /\/search\/orvel$/);
const demoSearches = (server: StandIn) => sent(server, 'GET', /\/attractive\/demo$/);
const places = (server: StandIn) => sent(server, 'PATCH', /^\/users\/\d+$/).map(({body}) => body);
const firstCard = (page: Page) => page.getByTestId(/^feed-card-/).first();

test('a newcomer gets filters and cards, however the server stumbles', async ({
  server,
  signedInAs,
}) => {
  server.rule({method: 'PATCH', path: '/users/*/search-filters', status: 500, times: 1});
  server.rule({method: 'GET', path: '/orvel/users/*/preferences', status: 500, times: 1});
  server.rule({method: 'POST', path: '/dialogs/messages/*/ai/available', silent: true});
  server.rule({method: 'GET', path: '/users/*/search/orvel', status: 500, times: 1});
  const {page} = await signedInAs({
    birthday: `${new Date().getUTCFullYear() - 30}-01-01T00:00:00.000Z`,
    preferences: {
      'gender-identity': 'woman',
      'looking-for': ['man'],
      'relationship-preference': 'monoamorous',
    },
  });
  await expect(firstCard(page)).toBeVisible({timeout: 30_000});

  const defaults = {
    'looking-for': ['man'],
    'looking-for-for-search': ['man'],
    'relationship-preference': ['monoamorous'],
    'relationship-goals': [],
    age: {min: 25, max: 40},
    height: {min: 90, max: 240},
    virtualLocation: 'virtual',
    'recently-online': false,
    maxDistance: 125,
  };
  const saves = sent(server, 'PATCH', /search-filters$/);
  expect(saves.map(({status}) => status)).toEqual([500, 200]);
  expect(saves[1]?.body).toEqual(defaults);
  expect(places(server)).toContainEqual({latitude: 'auto', longitude: 'auto'});
});

test('requests that get no answer hold the first cards up for moments only', async ({
  server,
  signedInAs,
}) => {
  server.rule({method: 'GET', path: '/users/search-filters/config/**', silent: true, times: 1});
  server.rule({method: 'PUT', path: '/users/*/tags/onboarding.search.available', silent: true});
  server.rule({method: 'DELETE', path: '/users/*/search/orvel', silent: true});
  const {page} = await signedInAs({tags: ['onboarding.complete']});
  // Each of them fails by itself after 30 seconds.
  await expect(firstCard(page)).toBeVisible({timeout: 28_000});
});

test('a waiting man sees the demo, and the real feed once he is approved', async ({
  server,
  signedInAs,
}) => {
  const {id} = await signedInAs(
    {gender: 'mal', waitlist: 'in-progress', tags: ['onboarding.complete', 'wl.mal.shown']},
    {platform: 'ios'},
  );
  await expect.poll(() => demoSearches(server)).toHaveLength(1);
  expect(searches(server)).toEqual([]);

  server.control.change(id, {waitlist: 'approved'});
  await expect.poll(() => searches(server).length).toBeGreaterThan(0);
  expect(demoSearches(server)).toHaveLength(1);
});

test('the next member on the phone passes gates of their own', async ({server, signedInAs}) => {
  const {page, id} = await signedInAs('anna@orvel.test');
  await expect(firstCard(page)).toBeVisible();
  server.control.event(id, WsEventType.UserSuspended);
  const next = server.control.member({
    gender: 'mal',
    email: 'next@mail.com',
    password: 'a good one',
  });
  await join(page, 'next@mail.com');
  await expect(firstCard(page)).toBeVisible();
  const paths = server.log.after().map(({path}) => path);
  const asked = paths.indexOf(`/dialogs/messages/${next.id}/ai/available`);
  expect(asked).toBeGreaterThan(0);
  expect(paths.indexOf(`/users/${next.id}/search/orvel`)).toBeGreaterThan(asked);
  expect(server.world.member(next.id).filters['looking-for']).toEqual(['woman']);
});

test('nothing is searched while a selfie is due', async ({server, signedInAs}) => {
  const {id} = await signedInAs({verification: 'required'});
  await expect.poll(() => sent(server, 'POST', /ai\/available$/)[0]?.status).toBe(200);
  await expect.poll(() => sent(server, 'PATCH', /search-filters$/)[0]?.status).toBe(200);
  expect(searches(server)).toEqual([]);

  server.control.change(id, {verification: 'in-progress'});
  await expect.poll(() => searches(server).length).toBeGreaterThan(0);
});

test('with the permission the search is nearby, and the place follows the phone', async ({
  context,
  server,
  signedInAs,
}) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({latitude: 37.78, longitude: -122.41});
  const {page, id} = await signedInAs({latitude: 34.05, longitude: -118.24});
  await expect(firstCard(page)).toBeVisible();
  expect(server.world.member(id).filters.virtualLocation).toBe('current');
  await expect
    .poll(() => places(server))
    .toEqual([{latitude: '37.7749', longitude: '-122.4194', city: 'San Francisco', country: 'US'}]);

  await context.clearPermissions();
  await expect.poll(() => places(server).at(-1)).toEqual({latitude: 'auto', longitude: 'auto'});
});
