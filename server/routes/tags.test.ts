/*
 * Tests the tag routes together with the events and side effects that setting a tag brings.
 * Members sign in over HTTP, while their state is prepared or inspected directly on the server's
 * world. The server is reset before each test, so balances and tags start from the seeded values.
 */
import {WsEventType} from '@/api/realtime/wsEventType';
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';
import {PERSONA} from '../world/Persona';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
beforeEach(() => standIn.reset());
afterAll(() => standIn.close());

test('general tags are announced once, however often they are set', async () => {
  const {call, get, hear, id} = await signIn(standIn, 'anna');
  // Each request is made twice, and the repeat has to succeed without a second event.
  for (const method of ['PUT', 'PUT', 'DELETE', 'DELETE'] as const) {
    expect((await call(method, '/users/:me/tags/hidden', {})).status).toBe(200);
  }
  expect(await hear()).toMatchObject([
    {type: WsEventType.UserTagSet, payload: {'user-id': id, tag: 'hidden'}},
    {type: WsEventType.UserTagUnset, payload: {'user-id': id, tag: 'hidden'}},
  ]);
  expect(await get('/users/:me/tags')).not.toContain('hidden');
});

test('the end of the questionnaire brings all tags in one list', async () => {
  const {call, member, heard} = await signIn(standIn, 'dora');
  // Written to the member directly, so the list has a known start and no events come from the
  // preparation.
  member.tags = new Set(['credits.accounts.onboarding.granted']);
  // Has to come before onboarding.complete, because the event carries the tags as they stand at
  // that moment.
  await call('POST', '/users/:me/tags/experiments/e7.b.sub.without.voziz', {});
  await call('PUT', '/users/:me/tags/onboarding.complete', {});
  // Tags of other lists appear with the name of their list in front, as in campus:campus.test.
  expect(await heard(WsEventType.UserTagRegistrationCompleted)).toEqual([
    {
      tags: [
        'credits.accounts.onboarding.granted',
        'onboarding.complete',
        'experiments:e7.b.sub.without.voziz',
        'campus:campus.test',
      ],
    },
  ]);
});

test('lists of one tag are replaced whole', async () => {
  const {call, get, heard} = await signIn(standIn, 'dora');
  const list = '/users/:me/tags/welcome.bonus';
  expect(await get(list)).toEqual(['issued']);
  await call('PUT', list, ['received']);
  expect(await get(list)).toEqual(['received']);
  expect(await heard(WsEventType.UserWelcomeBonusTagReplaced)).toEqual([{tags: ['received']}]);
  // Taking the bonus sends one mail, which the server's log records as an entry of its own.
  expect(standIn.log.after().filter(entry => entry.method === 'MAIL')).toHaveLength(1);
  // A value outside the enumeration fails validation.
  expect((await call('PUT', list, ['spent'])).status).toBe(400);
});

test('a boost is used up, and only one runs at a time', async () => {
  const {call, get, member, heard} = await signIn(standIn, 'cleo');
  const boost = async () =>
    (await call('PUT', '/users/:me/owned/tags', {tag: 'users.boosted', ttl: '00:30:00'})).status;

  // The second request comes while the first boost is still running, so it is refused and costs
  // nothing.
  expect([await boost(), await boost()]).toEqual([200, 409]);
  // A minute less than the 30 asked for, to allow for the time that the test takes.
  expect(member.boostedUntil - Date.now()).toBeGreaterThan(29 * 60_000);
  expect(await heard(WsEventType.OwnedTagsChanged)).toEqual([
    {balance: 1, change: -1, ttl: '00:30:00'},
  ]);
  // Ends the boost by hand instead of waiting. Of two boosts the first left a balance of 1, this
  // one leaves 0, and the third request gets a 204.
  member.boostedUntil = 0;
  expect(await boost()).toBe(200);
  member.boostedUntil = 0;
  expect(await boost()).toBe(204);
  expect((await get('/users/:me/owned/tags')).ownedTags).toMatchObject([{Count: 0}]);
});

test('a newcomer whom few would suit has company once the questionnaire is finished', async () => {
  standIn.control.member({
    email: 'eve@orvel.test',
    birthday: '1948-01-01T00:00:00.000Z',
    tags: ['unapproved'],
  });
  const eve = await signIn(standIn, 'eve');
  const search = () => eve.get('/users/:me/search/orvel?age[min]=70&genderAtBirth=mal');
  // Nobody fits before the questionnaire is finished, so the full page of ten below has to come
  // from that step.
  expect(await search()).toEqual([]);
  await eve.call('PUT', '/users/:me/tags/onboarding.complete', {});
  expect(await search()).toHaveLength(10);
});

test('a man who is told that Veya has liked him has her like', async () => {
  // The like depends on the habits being on; with them off the tag would merely be set.
  standIn.control.setHabits(true);
  const {call, id} = await signIn(standIn, 'ben');
  await call('PUT', '/users/:me/tags/wl.mal.shown', {});
  expect(standIn.world.relations.likes(PERSONA, id)).toBe(true);
});
