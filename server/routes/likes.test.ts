/*
 * Tests likes, matches, daily limits and blocks, mostly from both members' points of view. One
 * member acts through HTTP, and the other's events, feed or tags show what arrived. Limits,
 * premium and verification are set directly in the server's world, which is reset before each
 * test.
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

const LIKE = {tag: 'like'};

test('a like that is returned is a match and opens a dialog for both', async () => {
  const [anna, cleo] = [await signIn(standIn, 'anna'), await signIn(standIn, 'cleo')];

  await anna.call('POST', '/users/targeted/:me/15/tags', LIKE);
  // At first Cleo only learns of the like; no message entry is expected before she returns it.
  expect(await cleo.heard(WsEventType.UserEventsAdded)).toMatchObject([
    {type: 'like.user', 'holder-id': '15', 'user-id': '9', stack: 1},
  ]);
  // Anna's own entry names Cleo as its holder, yet the details are those of Cleo, the member whom
  // Anna wants to see. The plus sign is escaped as %2B so that it does not arrive as a space.
  expect(await anna.get('/users/:me/events?types=%2Bmy.like.user&select=1')).toMatchObject([
    {'holder-id': '15', 'user-id': '9', 'user-details': {id: '15', isMatch: false}},
  ]);

  await cleo.call('POST', '/users/targeted/:me/9/tags', LIKE);
  expect(await cleo.get('/users/targeted/9/15/tags')).toEqual(['like', 'match']);
  expect(await anna.heard(WsEventType.UserEventsAdded)).toMatchObject([
    {type: 'like.user', 'user-id': '15'},
    {type: 'message', 'user-id': '15', payload: {'text-id': 'match-added'}},
  ]);
  // Cleo gets only the new dialog, because the like that made the match was her own.
  expect(await cleo.heard(WsEventType.UserEventsAdded)).toMatchObject([
    {type: 'message', 'user-id': '9'},
  ]);
});

test('a match of two who write to each other keeps their last message in the list', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  // Reads the entry for Ben in Anna's feed directly from the world, without a request.
  const contact = () => standIn.world.feed.find('9', 'message', '12')?.payload.text;
  const before = contact();
  await anna.call('POST', '/users/targeted/:me/12/tags', LIKE);
  await ben.call('POST', '/users/targeted/:me/9/tags', LIKE);
  // Without this check the next one would also pass if there were no text before or after the
  // match.
  expect(before).toMatch(/./);
  expect(contact()).toBe(before);
  expect(await anna.get('/users/targeted/12/9/tags')).toContain('match');
});

test('the day has 20 likes, premium 50, and bought ones come on top', async () => {
  const {world} = standIn;
  const ben = await signIn(standIn, 'ben');
  // Each like needs a new member, so that a refusal can only come from the limit and not from an
  // earlier like.
  const likeNext = async () => {
    const {id} = world.add({name: 'Next'});
    return (await ben.call('POST', `/users/targeted/:me/${id}/tags`, LIKE)).status;
  };
  const likeUntilRefused = async () => {
    let given = 0;
    while ((await likeNext()) === 200) {
      given += 1;
    }
    return given;
  };

  expect(await likeUntilRefused()).toBe(20);
  ben.member.boughtLikes = 2;
  // With the 20 of the day used up, exactly the two bought likes remain.
  expect(await likeUntilRefused()).toBe(2);
  world.premium.grant(ben.member, 1);
  // Premium raises the day's limit to 50, of which 20 are used. The remaining 30 show that the two
  // bought likes were not counted against it.
  expect(await likeUntilRefused()).toBe(30);
  const {id} = world.add();
  const refused = await ben.call('POST', `/users/targeted/:me/${id}/tags`, LIKE);
  // The reason tells this refusal from others with the same status, such as the one for popular
  // members.
  expect([refused.status, refused.body.reason]).toEqual([402, 'likesPerDay']);
});

test('a popular member can be liked back, or with premium', async () => {
  const ben = await signIn(standIn, 'ben');
  const like = () => ben.call('POST', '/users/targeted/:me/104/tags', LIKE);
  expect(await like()).toMatchObject({status: 402, body: {reason: 'popularUser'}});
  // Once 104 has liked Ben, the same request that was refused before goes through without premium.
  standIn.world.likes.accept(standIn.world.member('104'), ben.member);
  expect(await like()).toMatchObject({status: 200});
});

test('the like of an unverified member waits for the verification', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  anna.member.verification = 'required';

  await anna.call('POST', '/users/targeted/:me/12/tags', LIKE);
  expect((await anna.get('/users/:me/tags/likes/delayed')).users).toMatchObject([{userId: '12'}]);
  // Until the verification Ben notices nothing: he hears no event and finds no tag.
  expect(await ben.heard(WsEventType.UserEventsAdded)).toEqual([]);
  expect(await ben.get('/users/targeted/9/12/tags')).toEqual([]);

  standIn.world.reviews.setVerification(anna.member, 'verified');
  // The delayed like is delivered and leaves the waiting list, so it must not show up in both
  // places.
  expect((await anna.get('/users/:me/tags/likes/delayed')).users).toEqual([]);
  expect(await ben.heard(WsEventType.UserEventsAdded)).toHaveLength(1);
});

test('a block ends everything between the two', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  await ben.call('POST', '/users/targeted/:me/9/tags', LIKE);
  await anna.call('POST', '/dialogs/messages/9:12', {tag: '9_1', instant: 1, text: 'hi'});
  // Drops the events of the like and the message, so that only those of the block are looked at
  // below.
  await ben.hear();

  const block = () => anna.call('POST', '/users/targeted/:me/12/tags', {tag: 'blocked'});
  expect((await block()).status).toBe(200);
  // A second block of the same member is a conflict and does not pass silently.
  expect((await block()).status).toBe(409);

  const gone = await ben.heard(WsEventType.UserEventsRemoved);
  expect(gone).toContainEqual({type: 'message', 'holder-id': '12', 'user-id': '9'});
  expect(await anna.get('/dialogs/messages/9:12?select=30')).toEqual([]);
  // The block has to work in both directions: neither finds the other, although only Anna asked
  // for it.
  for (const {get, id} of [anna, ben]) {
    const found = await get('/users/:me/search/orvel?virtualLocation=current&maxDistance=0');
    expect(found.map((item: {userId: string}) => item.userId)).not.toContain(
      id === '9' ? '12' : '9',
    );
  }
  // For Ben the answer is the one for a member who does not exist, so it does not tell him of a
  // block.
  expect((await ben.call('POST', '/users/targeted/:me/9/tags', LIKE)).status).toBe(404);
});
