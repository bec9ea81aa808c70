/*
 * Tests the event feed through the routes that list, count, mark and clear it. `feedOf` signs a
 * member in and adds helpers for reading the feed, and events are caused by other members'
 * requests or directly in the server's world. Each test starts from a reset server, so numbers
 * such as `stack` begin from the seeded state.
 */
import {WsEventType} from '@/api/realtime/wsEventType';
import type {ServerUserEvent} from '@/api/records';
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
beforeEach(() => standIn.reset());
afterAll(() => standIn.close());

const feedOf = async (name: string) => {
  const client = await signIn(standIn, name);
  const page = (types: string, rest = ''): Promise<ServerUserEvent[]> =>
    client.get(`/users/:me/events?types=${encodeURIComponent(types)}${rest}`);
  // Uses the same address as `page`; the Accept header alone makes the server answer with a number
  // instead of entries.
  const count = async (types: string) => {
    const accept = 'application/json+vnd.qzt.numeric';
    return (await client.get(`/users/:me/events?types=${encodeURIComponent(types)}`, accept)).value;
  };
  return {...client, page, count};
};

const users = (events: ServerUserEvent[]) => events.map(event => event['user-id']);

test('entries come newest first, or nearest first', async () => {
  const {id} = standIn.control.member({email: 'eve@orvel.test'});
  standIn.control.act({member: '123', does: 'like', to: id});
  standIn.control.act({member: '136', does: 'visit', to: id});
  standIn.control.act({member: '131', does: 'like', to: id, text: 'Coffee?'});
  const {page} = await feedOf('eve');
  // The visit of 136 is missing because only likes are asked for, and the later like of 131 comes
  // before that of 123.
  expect(await page('+like.user')).toMatchObject([
    {'user-id': '131', payload: {meta: {'message-text': 'Coffee?'}}},
    {'user-id': '123'},
  ]);
  expect(users(await page('+user.examined+like.user', '&orderByExpr=nearLikes'))).toEqual([
    '123',
    '131',
    '136',
  ]);
});

test('a repeated visit raises its entry, which is seen and removed by its id', async () => {
  const [anna, ben] = [await feedOf('anna'), await feedOf('ben')];
  const visit = () => ben.call('POST', '/users/:me/actions/users.examined', {user: '9'});
  await visit();
  // Another visitor comes between Ben's two visits. Without this, Ben would be first even if his
  // second visit did not raise the entry.
  standIn.world.habits.act({member: '128', does: 'visit', to: '9'});
  await visit();

  const [newest, ...others] = await anna.page('+user.examined');
  expect(newest).toMatchObject({
    'user-id': '12',
    stack: 2,
    stale: false,
    'user-details': {id: '12'},
  });
  // The second visit must move the entry and not add another one, so Ben may not appear twice.
  expect(users(others)).not.toContain('12');

  // Takes out what Anna has heard so far, so that the last check sees only the events caused from
  // here on.
  await anna.hear();
  const entry = `/users/:me/events/${newest?.['event-id']}`;
  await anna.call('PUT', entry, {stale: true});
  expect((await anna.page('+user.examined'))[0]).toMatchObject({stack: 0, stale: true});
  // Ben is not the holder of the entry, so his request must leave it in Anna's feed.
  await ben.call('DELETE', entry);
  expect(users(await anna.page('+user.examined'))).toContain('12');
  await anna.call('DELETE', entry);
  // Removing the entry twice is harmless, and the check below expects a single removal event for
  // both requests.
  await anna.call('DELETE', entry);
  expect(users(await anna.page('+user.examined'))).not.toContain('12');
  expect((await anna.hear()).map(({type}) => type)).toEqual([
    WsEventType.UserEventsStaled,
    WsEventType.UserEventsRemoved,
  ]);
});

test('a long list comes in pages, newest first', async () => {
  const {world} = standIn;
  const {page, count, member} = await feedOf('anna');
  // Seeded likes are counted first, so the test does not depend on their exact number.
  const before = await count('+like.user');
  const likers = Array.from({length: 45}, () => world.add({name: 'Fan'}));
  likers.forEach(liker => world.likes.accept(liker, member));

  expect(await count('+like.user')).toBe(before + 45);
  const pages = [0, 20, 40].map(omit => page('+like.user', `&omit=${omit}&select=20`));
  const listed = (await Promise.all(pages)).map(users);
  // Of the `before` + 45 entries the first two pages take 40, which leaves `before` + 5. This
  // holds as long as no more than 15 likes are seeded, since a page ends at 20.
  expect(listed.map(ids => ids.length)).toEqual([20, 20, before + 5]);
  // The likes were given in the order of the array, so newest first means reversed; the seeded
  // ones follow after the first 45.
  expect(listed.flat().slice(0, 45)).toEqual(likers.map(({id}) => id).reverse());
});

test('clearing the feed leaves the other sides as they are', async () => {
  const [anna, ben] = [await feedOf('anna'), await feedOf('ben')];
  await anna.call('POST', '/dialogs/messages/9:12', {tag: '9_1', instant: 1, text: 'hi'});
  await anna.call('DELETE', '/users/:me/events/orvel');

  expect(await anna.page('+message+like.user+my.like.user+user.examined')).toEqual([]);
  expect(await anna.get('/dialogs/messages/9:12?select=30')).toEqual([]);
  // Ben keeps both his feed entry and the messages, because only Anna's side was cleared.
  expect(users(await ben.page('+message'))).toContain('9');
  expect(await ben.get('/dialogs/messages/9:12?select=30')).not.toEqual([]);
});
