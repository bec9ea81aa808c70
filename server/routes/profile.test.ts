/*
 * Follows a member's profile from accepted and refused changes to its deletion, looking at the
 * result through the sessions of anna and ben. Each test starts from a reset world.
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

// A birthday of today is a valid date and still refused. 91 lies beyond the 90 degrees of a
// latitude, and a coordinate without its partner, or "auto" beside a number, is refused as well.
test.each([
  [{height: 'tall'}, 'height'],
  [{name: '  '}, 'name'],
  [{gender: 'x'}, 'gender'],
  [{birthday: 'yesterday'}, 'birthday'],
  [{birthday: new Date().toISOString()}, 'birthday'],
  [{latitude: '91', longitude: '0'}, 'latitude'],
  [{latitude: '10'}, 'longitude'],
  [{latitude: 'auto', longitude: '10'}, 'latitude'],
])('a change to %j is refused as a whole and names %s', async (change, src) => {
  const anna = await signIn(standIn, 'anna');
  const before = await anna.get('/users/private/:me');
  // Eve is a valid name, sent along to show that nothing of a refused change is stored; the row
  // with a blank name overrides it.
  const {status, body} = await anna.call('PATCH', '/users/:me', {name: 'Eve', ...change});
  expect([status, body.src]).toEqual([400, src]);
  // lastOnline may move between the two requests, so both sides get the same value.
  expect({...(await anna.get('/users/private/:me')), lastOnline: 0}).toEqual({
    ...before,
    lastOnline: 0,
  });
});

test('a birthday also comes as an HTTP date, and a place is announced', async () => {
  const anna = await signIn(standIn, 'anna');
  await anna.call('PATCH', '/users/:me', {birthday: 'Sun, 02 Feb 1992 00:00:00 GMT'});
  await anna.call('PATCH', '/users/:me', {
    latitude: '37.80',
    longitude: '-122.27',
    city: 'Oakland',
  });
  // The state was not sent and has to follow from the place. The coordinates went out as text and
  // come back as numbers.
  expect(await anna.get('/users/private/:me')).toMatchObject({
    birthday: '1992-02-02T00:00:00.000Z',
    state: 'California',
    latitude: 37.8,
  });
  // One event for two changes: the birthday announces no place.
  expect(await anna.heard(WsEventType.UserLocationUpdated)).toEqual([
    {city: 'Oakland', country: 'US', latitude: 37.8, longitude: -122.27},
  ]);
});

test('others do not see hidden photos', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  anna.member.files[1]?.tags.push('hidden');
  expect((await anna.get('/users/private/:me')).media).toHaveLength(3);
  expect((await ben.get('/users/9')).media).toHaveLength(2);
});

test('nothing of a deleted account can be found', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  await anna.call('POST', '/users/targeted/:me/12/tags', {tag: 'like'});
  await anna.call('POST', '/dialogs/messages/9:12', {tag: '9_1', instant: 1, text: 'hi'});
  await ben.hear();

  expect((await anna.call('DELETE', '/users/:me')).status).toBe(200);

  expect((await anna.call('GET', '/users/:me')).status).toBe(401);
  expect((await ben.call('GET', '/users/9')).status).toBe(404);
  // Names without an upload are otherwise drawn, so the 404 shows that the photos went with the
  // account.
  expect((await fetch(`${standIn.url}/users/9/photos/9-1.60x60`)).status).toBe(404);
  expect(await ben.heard(WsEventType.MessagesRemoved)).toHaveLength(1);
  // %2B is a plus sign; written plainly it would be read as a space in a query.
  const feed = await ben.get('/users/:me/events?types=%2Bmessage%2Blike.user&select=50');
  expect(feed.filter((event: {'user-id': string}) => event['user-id'] === '9')).toEqual([]);
});
