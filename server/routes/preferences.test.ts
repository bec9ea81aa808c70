/*
 * Checks how stored settings react to partial and whole changes: what is merged, replaced,
 * forgotten or refused. The world is reset before each test, so none sees the changes of another.
 */
import {WsEventType} from '@/api/realtime/wsEventType';
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
beforeEach(() => standIn.reset());
afterAll(() => standIn.close());

test('a changed preference leaves the others, a whole new record replaces them', async () => {
  const {call, get, heard} = await signIn(standIn, 'anna');
  // A second session of the same member, to see who is told about a change.
  const otherDevice = await signIn(standIn, 'anna');
  const before = await get('/orvel/users/:me/preferences');
  // The unknown key is dropped without an error, so the expected record does not contain it.
  await call('PATCH', '/orvel/users/:me/preferences', {partner: true, unknown: 1});
  const changed = {...before, partner: true};
  expect(await get('/orvel/users/:me/preferences')).toEqual(changed);
  await call('PUT', '/users/:me/preferences', {desires: ['dates', 'hikes-custom']});
  const replaced = {desires: ['dates', 'hikes-custom']};
  expect(await get('/orvel/users/:me/preferences')).toEqual(replaced);
  // The session that made both changes hears nothing; the other one gets the full record each
  // time, not the difference.
  expect(await heard(WsEventType.UserPreferencesUpdated)).toEqual([]);
  expect(await otherDevice.heard(WsEventType.UserPreferencesUpdated)).toEqual([
    {'new-value': changed},
    {'new-value': replaced},
  ]);
});

test('filters are merged, and search parameters set to null are forgotten', async () => {
  const {call, get} = await signIn(standIn, 'anna');
  expect(await get('/users/:me/search-filters')).toEqual({});
  await call('PATCH', '/users/:me/search-filters', {age: {min: 20, max: 40}, maxDistance: 125});
  // The age is not sent again and has to survive.
  await call('PATCH', '/users/:me/search-filters', {maxDistance: 10});
  expect(await get('/users/:me/search-filters')).toEqual({
    age: {min: 20, max: 40},
    maxDistance: 10,
  });

  await call('PUT', '/users/:me/search-params', {partner: ['true'], isDemo: false});
  // Despite PUT this merges: null takes partner out, and isDemo is overwritten.
  await call('PUT', '/users/:me/search-params', {partner: null, isDemo: true});
  expect(await get('/users/:me/search-params')).toEqual({isDemo: true});
});

test.each([
  ['PATCH', '/orvel/users/:me/preferences', {'gender-identity': 'robot'}, 'gender-identity'],
  ['PATCH', '/ai/users/:me/preferences', {gender: 'robot'}, 'gender'],
  ['PATCH', '/users/:me/search-filters', {maxDistance: 'far'}, 'maxDistance'],
  ['PATCH', '/users/:me/search-filters', {lastLocations: [{city: 'Reno'}]}, 'formattedCity'],
  ['PUT', '/users/:me/interests', [{id: 'yoga-fan'}], 'interests'],
] as const)('%s %s refuses %j', async (method, path, change, src) => {
  const {call} = await signIn(standIn, 'anna');
  // For a nested value src names the innermost key at fault, thus formattedCity and not
  // lastLocations; for the body that is a list it is interests.
  expect(await call(method, path, change)).toMatchObject({status: 400, body: {src}});
});
