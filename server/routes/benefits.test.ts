/*
 * Checks purchases with Voziz, benefit codes, promotions and staff gifts against a running server.
 * Requests go through signed-in clients, and the results are read from the answers, from the
 * member's state and from the events the client heard. The server is started once, and the world
 * is reset before each test, so the balances in the expectations are starting values plus what the
 * test itself does.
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

const BUY = '/benefits/:me/packages/purchase';

test('a package is paid for in Voziz, and only when there are enough', async () => {
  const ben = await signIn(standIn, 'ben');

  // Ben has 200 and a boost costs 50, so five would need 250. The refusal must leave the balance,
  // the boosts and the event stream as they were.
  expect((await ben.call('POST', BUY, {id: 'boost-orvel', count: 5})).status).toBe(400);
  expect(ben.member).toMatchObject({balance: 200, boosts: 0});
  expect(await ben.hear()).toEqual([]);

  // Two boosts take 200 down to 100, the likes take another 50. Both purchases announce the
  // balance, but the likes add no event about owned tags.
  expect((await ben.call('POST', BUY, {id: 'boost-orvel', count: 2})).status).toBe(200);
  expect((await ben.call('POST', BUY, {id: 'like-orvel', count: 1})).status).toBe(200);
  expect(ben.member).toMatchObject({balance: 50, boosts: 2, boughtLikes: 30});
  expect((await ben.hear()).map(event => [event.type, event.payload])).toEqual([
    [WsEventType.CoinsChanged, {balance: 100}],
    [WsEventType.OwnedTagsChanged, {balance: 2, change: 2, ttl: '00:30:00'}],
    [WsEventType.CoinsChanged, {balance: 50}],
  ]);
});

test.each([
  {when: 'a negative count', body: {id: 'like-orvel', count: -1}, status: 400, src: 'count'},
  {when: 'no package', body: {count: 1}, status: 400, src: 'id'},
  {when: 'an unknown package', body: {id: 'moon', count: 1}, status: 404, src: 'package'},
  {
    when: 'one that is paid on sending',
    body: {id: 'followup-orvel', count: 1},
    status: 409,
    src: 'id',
  },
])('$when is refused and costs nothing', async ({body, status, src}) => {
  // The balance is compared with Cleo's full 500 afterwards, so a purchase that is charged before
  // it is checked would fail here.
  const cleo = await signIn(standIn, 'cleo');
  expect(await cleo.call('POST', BUY, body)).toMatchObject({status, body: {src}});
  expect(cleo.member.balance).toBe(500);
});

test('each code gives once', async () => {
  const anna = await signIn(standIn, 'anna');
  const apply = async (type: string) =>
    (await anna.call('PUT', '/benefits/codes/:me', {type})).status;

  expect(await apply('review2voziz')).toBe(200);
  // The refused second try must not pay again: the balance of 50 below comes from the first one
  // alone.
  expect(await apply('review2voziz')).toBe(409);
  expect(await apply('3ornlgxgxfmkgi')).toBe(200);
  // Each plain JavaScript object inherits a toString, so a careless lookup in a table of codes
  // would find something under this name.
  expect(await apply('toString')).toBe(404);
  expect(anna.member.balance).toBe(50);
  expect([...anna.member.tags]).toEqual(expect.arrayContaining(['subscription', 'membership']));
  // Two codes were accepted; the repeated and the unknown one must not be listed.
  expect((await anna.get('/benefits/codes/:me')).benefits).toHaveLength(2);

  const promotion = {id: 'SUB1MON'};
  expect((await anna.call('POST', '/benefits/:me/promocode', promotion)).body).toMatchObject({
    benefits: {tags: [{ttl: '30.00:00:00'}]},
  });
  // A promotion is used up in the same way, and its length of 30 days is written as 30.00:00:00.
  expect((await anna.call('POST', '/benefits/:me/promocode', promotion)).status).toBe(409);
});

test('gifts of the staff add up until they are announced', async () => {
  const anna = await signIn(standIn, 'anna');
  // Two separate changes, so that the history has to combine them, while the events below still
  // arrive one for each gift.
  standIn.control.change(anna.id, {gift: {days: 7}});
  standIn.control.change(anna.id, {gift: {voziz: 40}});

  expect(await anna.heard(WsEventType.BenefitsGranted)).toEqual([
    {subscription: '7.00:00:00'},
    {voziz: 40},
  ]);
  expect(await anna.get('/users/:me/benefits/history')).toEqual({
    subscription: '7.00:00:00',
    voziz: 40,
  });
  // Marks the gifts as announced. What Anna was given stays out of the history afterwards, which
  // falls back to null and 0.
  await anna.call('DELETE', '/users/:me/benefits/history');
  expect(await anna.get('/users/:me/benefits/history')).toEqual({subscription: null, voziz: 0});
});
