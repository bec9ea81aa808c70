/*
 * Checks chats between two members: delivery, prices, editing, vanishing photos, emptying, paging
 * and safe mode. Clients act over HTTP, while standIn.world is used directly to prepare a
 * situation or to look at a chat from the other side. Events are read with hear and heard, and
 * several tests call hear early just to get older events out of the way. The server is shared, and
 * the world is reset before each test.
 */
import {ApiMessageDeliveryStatus as Status} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {ServerMessage} from '@/api/records';
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
beforeEach(() => standIn.reset());
afterAll(() => standIn.close());

type Client = Awaited<ReturnType<typeof signIn>>;

/**
 * The smaller id comes first, compared as numbers: 12 and 9 give 9:12, whereas sorting as text
 * would give 12:9, which the server refuses.
 */
const addressOf = (a: string, b: string) =>
  `/dialogs/messages/${[a, b].sort((x, y) => Number(x) - Number(y)).join(':')}`;

/**
 * Runs on across the tests and is not reset, so that written messages get different tags. A
 * repeated tag stands for the same message sent again.
 */
let tags = 0;
const write = (from: Client, to: string, body: object = {text: 'hi'}) => {
  tags += 1;
  const tag = `${from.id}_${tags}`;
  // The body comes last, so a test can replace the tag or any other default with its own.
  return from.call('POST', addressOf(from.id, to), {tag, instant: 1, text: '', ...body});
};
/**
 * Pages begin with the latest message, so one entry with nothing omitted is the newest. For an
 * empty chat the result is undefined, whatever the type says.
 */
const newest = async (reader: Client, other: string): Promise<ServerMessage> =>
  (await reader.get(`${addressOf(reader.id, other)}?select=1&omit=0`))[0];

test('a message reaches both under its tag, and counts as unread for the recipient alone', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  await write(anna, '12', {tag: '9_1709650000000', text: 'hi'});

  const sent = {
    tag: '9_1709650000000',
    sender: '9',
    recipient: '12',
    read: false,
    status: 1,
    text: 'hi',
  };
  // Both get the same message, but the event about the contact differs: for Ann's side the stack
  // of unread messages stays 0, for Ben's it grows to 1.
  const [toAnna, toBen] = [await anna.hear(), await ben.hear()];
  expect(toAnna).toMatchObject([
    {type: WsEventType.Message, payload: sent},
    {type: WsEventType.UserEventsAdded, payload: {'user-id': '12', stale: true, stack: 0}},
  ]);
  expect(toBen).toMatchObject([
    {type: WsEventType.Message, payload: sent},
    {type: WsEventType.UserEventsAdded, payload: {'user-id': '9', stale: false, stack: 1}},
  ]);

  const message = await newest(ben, '9');
  // The event gives the time in whole seconds, the HTTP answer in milliseconds.
  expect(toBen[0]?.payload).toMatchObject({timestamp: Math.floor(message.timestamp / 1000)});

  await ben.call('PUT', `${addressOf('9', '12')}/${message.id}`, {read: true});
  // Reading is reported to the sender; Ben, who did the reading, hears nothing.
  expect(await anna.heard(WsEventType.MessagesSeen)).toEqual([{sender: '9', recipient: '12'}]);
  expect(await ben.hear()).toEqual([]);
});

describe('what a message of Ben costs', () => {
  const stranger = '106';
  // Written through the world and not over HTTP, so that preparing a case does not touch Ben's
  // balance.
  const answered = () => standIn.world.dialogs.write(stranger, '12', {text: 'hey'});
  // Her message comes first, which makes the chat an answered one. Without it, the price for a
  // first message to a stranger would get in the way of the count.
  const inARow = (count: number) => {
    answered();
    for (let index = 0; index < count; index += 1) {
      standIn.world.dialogs.write('12', stranger, {text: 'still there?'});
    }
  };

  // The cases lie on both sides of the limit: after 6 messages the next is the seventh and free,
  // after 7 it is the eighth and costs 100. The preparations are functions because standIn has no
  // value yet when this table is built.
  test.each([
    {when: 'it is the first to a stranger', cost: 50},
    {
      when: 'she liked him',
      cost: 0,
      before: () => standIn.world.relations.put(stranger, '12', 'like'),
    },
    {when: 'the two match', cost: 0, before: () => standIn.world.relations.match(stranger, '12')},
    {when: 'she has written', cost: 0, before: answered},
    {when: 'it is the seventh in a row', cost: 0, before: () => inARow(6)},
    {when: 'it is the eighth in a row', cost: 100, before: () => inARow(7)},
    {
      when: 'it is the eighth, but answers a card',
      cost: 0,
      before: () => inARow(7),
      body: {text: 'Dogs', meta: {game: {action: 'answer'}}},
    },
    {
      when: 'the two are partners',
      cost: 0,
      before: () => {
        inARow(7);
        standIn.world.member('12').partners.add(stranger);
      },
    },
  ])('$when: $cost', async ({cost, before, body}) => {
    const ben = await signIn(standIn, 'ben');
    // Has to run inside the test, after the reset, or the prepared chat would be wiped out again.
    before?.();
    await write(ben, stranger, body);
    // A failed or unpaid message would cost nothing either, so the status shows that a price of 0
    // really belongs to a delivered one.
    expect((await newest(ben, stranger)).status).toBe(Status.Delivered);
    expect(ben.member.balance).toBe(200 - cost);
  });

  test('moves of the card game and held-back videos do not count', async () => {
    const ben = await signIn(standIn, 'ben');
    // Six messages count, the card move and the video do not, so the last one is the seventh and
    // free. Had either counted, it would be at least the eighth and cost 100.
    inARow(6);
    await write(ben, stranger, {meta: {game: {action: 'start'}}});
    await write(ben, stranger, {text: 'Video', meta: {isVideoTry: true}});
    await write(ben, stranger);
    expect(ben.member.balance).toBe(200);
  });
});

test('an unpaid message is seen by its sender alone, and is paid for once when it is sent again', async () => {
  const ben = await signIn(standIn, 'ben');
  // Less than the 50 that a first message to a stranger costs.
  ben.member.balance = 20;
  const body = {tag: '12_7', text: 'hello'};
  await write(ben, '106', body);
  expect(await ben.hear()).toMatchObject([
    {type: WsEventType.Message, payload: {status: Status.Unpaid}},
  ]);
  // Read from the recipient's side, where the unpaid message must not appear.
  expect(standIn.world.dialogs.page('106', '12')).toEqual([]);

  ben.member.balance = 500;
  // The same tag marks the same message. The first repetition pays 50 out of 500, the second finds
  // it paid, so 450 remain and the chat holds one message.
  await write(ben, '106', body);
  await write(ben, '106', body);
  expect(ben.member.balance).toBe(450);
  expect(standIn.world.dialogs.page('106', '12')).toMatchObject([
    {tag: '12_7', status: Status.Delivered},
  ]);
});

test('messages to somebody who blocked the sender or is gone fail', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  await anna.call('POST', '/users/targeted/:me/12/tags', {tag: 'blocked'});
  // Takes away the events of the blocking itself, so that the empty list at the end speaks of
  // Ben's message alone.
  await anna.hear();
  await write(ben, '9');
  await write(ben, '7777');
  expect(await newest(ben, '9')).toMatchObject({status: Status.Failed});
  expect(await newest(ben, '7777')).toMatchObject({status: Status.Failed});
  expect(await anna.hear()).toEqual([]);
});

test('only the sender edits a message; either of the two deletes it', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  await write(anna, '12', {text: 'hi'});
  const path = `${addressOf('9', '12')}/${(await newest(anna, '12')).id}`;
  await ben.hear();

  expect((await ben.call('PATCH', path, {text: 'changed', meta: {}})).status).toBe(403);
  await anna.call('PATCH', path, {text: 'hi there', meta: {edited: true}});
  // A deletion is an edit that names its author in meta, which is why Ben may send this although
  // he may not change the text.
  await ben.call('PATCH', path, {meta: {edited: true, deletedBy: '12'}});
  // The message is marked and not removed, so its text is still in the second event. That event
  // carries the author under both spellings, deletedBy and deleted-by.
  expect(await ben.heard(WsEventType.MessageUpdated)).toMatchObject([
    {text: 'hi there', meta: {edited: true}, 'is-last': true},
    {text: 'hi there', meta: {deletedBy: '12', 'deleted-by': '12'}},
  ]);
});

test('a vanishing photo is gone for both once the recipient has opened it', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  await write(ben, '9', {reference: 'photo:///a.jpg', meta: {deleteAfter: 0}});
  const {id, meta} = await newest(anna, '12');
  const path = `/dialogs/messages/media/disappear/9:12/${id}`;
  // The photo's address lies in meta once the message is stored. Sending null for it reports the
  // photo as opened.
  const opened = {meta: {...meta, reference: null}};

  // The sender cannot use up the photo; opening it is left to the recipient.
  expect((await ben.call('PATCH', path, opened)).status).toBe(403);
  await anna.call('PATCH', path, opened);
  expect(await ben.heard(WsEventType.MessageUpdated)).toMatchObject([{meta: {deleteAfter: 0}}]);
  // The address is gone for Ben as well, and the remaining 0 still shows that this was a vanishing
  // photo.
  expect((await newest(ben, '9')).meta).toEqual({deleteAfter: 0});

  // Here deleteAfter is null and not 0. The null has to survive storing, and the address stays
  // because nobody has opened the photo.
  await write(ben, '9', {reference: 'photo:///b.jpg', meta: {deleteAfter: null}});
  expect((await newest(anna, '12')).meta).toEqual({deleteAfter: null, reference: 'photo:///b.jpg'});
});

test('an emptied chat is empty for both; clearing the own activity leaves the other side alone', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  // Clears Anna's own view, so Ben still finds the message until the chat itself is emptied below.
  await anna.call('DELETE', '/users/:me/events/orvel');
  expect(await newest(anna, '12')).toBeUndefined();
  expect(await newest(ben, '9')).toBeDefined();

  await anna.call('DELETE', `${addressOf('9', '12')}/period?deleteAll=true`);
  expect(await ben.heard(WsEventType.MessagesRemoved)).toEqual([
    {'sender-id': '9', 'recipient-id': '12', 'delete-all': true},
  ]);
  expect(await newest(ben, '9')).toBeUndefined();
  // %2B stands for a plus sign, which would be read as a space if it stood bare in a query. The
  // contact stays in Ben's list, with nothing unread and a mark that the messages were deleted.
  const [contact] = await ben.get('/users/:me/events?types=%2Bmessage&omit=0&select=1');
  expect(contact).toMatchObject({'user-id': '9', stack: 0, payload: {meta: {deleted: true}}});
});

test('a long chat is read page by page', async () => {
  const anna = await signIn(standIn, 'anna');
  standIn.world.dialogs.seed('9', '123', 1000);
  const seen = new Set<string>();
  // The steps go from 0 to 990, that is 34 pages, the last with 10 messages. Collecting tags in a
  // set uncovers gaps and overlaps, as either would leave fewer than 1000.
  for (let omit = 0; omit <= 1000; omit += 30) {
    const page: ServerMessage[] = await anna.get(`/dialogs/messages/9:123?select=30&omit=${omit}`);
    page.forEach(({tag}) => seen.add(tag));
  }
  expect(seen.size).toBe(1000);
});

// Anna is 9 in each of these. Her tags have to begin with her own id, the smaller id has to come
// first in the path, and she cannot name Ben as the one who deleted a message.
test.each([
  ['POST', '9:12', {text: 'hi'}, 'tag'],
  ['POST', '9:12', {tag: '12_1', text: 'hi'}, 'tag'],
  ['POST', '9:12', {tag: '9_1', text: ' '}, 'text'],
  ['POST', '9:12', {tag: '9_1', text: '', meta: {game: {action: 'fly'}}}, 'meta.game.action'],
  [
    'POST',
    '9:12',
    {tag: '9_1', text: '', reference: 'photo:///a', meta: {deleteAfter: -1}},
    'meta.deleteAfter',
  ],
  ['POST', '9:12', {tag: '9_1', text: '', reference: 'file:///etc'}, 'reference'],
  ['POST', '12:9', {tag: '9_1', text: 'hi'}, 'dialog'],
  ['PUT', '9:12/first', {read: true}, 'id'],
  ['PATCH', '9:12/1', {meta: {deletedBy: '12'}}, 'meta.deletedBy'],
] as const)('%s %s %j is refused by its field', async (method, path, body, src) => {
  const anna = await signIn(standIn, 'anna');
  expect(await anna.call(method, `/dialogs/messages/${path}`, body)).toMatchObject({
    status: 400,
    body: {src},
  });
});

test('a chat is nobody else’s', async () => {
  const cleo = await signIn(standIn, 'cleo');
  expect((await cleo.call('GET', '/dialogs/messages/9:12')).status).toBe(403);
});

test('safe mode ends for both when she switches it off, and only she can', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  const off = {enabled: false};
  // Safe mode is on in this chat before anybody has touched it, and Ben's attempt to end it must
  // leave it so.
  expect(await ben.get('/users/dialogs/:me/9/safemode')).toEqual({enabled: true});
  expect((await ben.call('PUT', '/users/dialogs/:me/9/safemode', off)).status).toBe(403);
  await anna.call('PUT', '/users/dialogs/:me/12/safemode', off);
  expect(await ben.get('/users/dialogs/:me/9/safemode')).toEqual(off);
  expect(await ben.heard(WsEventType.SafeModeUpdated)).toEqual([
    {'sender-id': '9', enabled: false},
  ]);
  // With member 15 it is off although nobody switched it here, so the starting value depends on
  // the chat.
  expect(await anna.get('/users/dialogs/:me/15/safemode')).toEqual(off);
});
