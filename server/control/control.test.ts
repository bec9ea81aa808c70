/*
 * Drives a running server through its control requests, or through `standIn.control` in the same
 * process, and checks the outcome as a client would see it: in answers, realtime events, the log
 * and open sockets. One server serves the whole file and is reset before each test, so a test can
 * count on the seeded members but not on anything made by another test. Many tests sign in as
 * `anna`, the seeded member with id 9, and change her by that id.
 */
import {once} from 'node:events';
import {request} from 'node:http';
import WebSocket from 'ws';
import {WsEventType} from '@/api/realtime/wsEventType';
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';
import type {AccountFields} from './accountFields';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
beforeEach(() => standIn.reset());
afterAll(() => standIn.close());

/**
 * The body is sent without a JSON content type, so the server has to read it as JSON regardless.
 * Answers are parsed as JSON too, refusals included, which is why a control request without a
 * result returns an empty object.
 */
const send = async (method: string, path: string, body: unknown) => {
  const response = await fetch(`${standIn.url}/_control${path}`, {
    method,
    body: JSON.stringify(body),
  });
  return {status: response.status, body: await response.json()};
};

// What is given replaces the usual account field by field. No password is among it, so the account
// keeps the seeded one. The tag list stands in place of all the usual tags, hence the exact
// comparison below.
test('an account is made in the state that is asked for, and signed in', async () => {
  const {body} = await send('POST', '/members', {
    email: 'eve@orvel.test',
    name: 'Eve',
    tags: ['unapproved'],
    verification: 'required',
    balance: 70,
    photos: 1,
  });
  // Uses the token from the making of the account, before any sign-in.
  const own = await fetch(`${standIn.url}/users/private/${body.id}`, {
    headers: {authorization: `Token token="${body.token}"`},
  });
  // `toMatchObject` compares the length of arrays, so this also shows that one photo was made in
  // place of the usual three.
  expect(await own.json()).toMatchObject({name: 'Eve', media: [{mediaType: 'image/jpeg'}]});

  const eve = await signIn(standIn, 'eve');
  expect(await eve.get('/users/:me/tags')).toEqual(['unapproved']);
  expect(await eve.get('/users/:me/tags/verification')).toEqual(['required']);
  expect(await eve.get('/credits/accounts/:me/balance')).toEqual({balance: 70});
});

// Each row reaches another branch of the `onRequest` hook. The forwarded address fails the check
// of the machine; port 3000 and `null` differ from the host; `evil.test` agrees with its own
// origin and is stopped only by the check of the host name.
test.each([
  {when: 'a tool', headers: {}, status: 200},
  {when: 'the own page', headers: {origin: 'http://localhost:8787'}, status: 200},
  {when: 'another machine', headers: {'x-forwarded-for': '192.168.1.7'}, status: 403},
  {when: 'a page of another server here', headers: {origin: 'http://localhost:3000'}, status: 403},
  {when: 'a page without an address', headers: {origin: 'null'}, status: 403},
  {
    when: 'a page whose name leads here',
    headers: {host: 'evil.test:8787', origin: 'http://evil.test:8787'},
    status: 403,
  },
  {when: 'the same without an origin', headers: {host: 'evil.test:8787'}, status: 403},
])('$when gets $status, and no page may read it from elsewhere', async ({headers, status}) => {
  for (const [method, path] of [
    ['GET', '/log'],
    ['POST', '/reset'],
  ]) {
    // The Host header is set by hand because the hook compares it with the origin. It stands
    // before the spread, so that a row can replace it.
    const asked = request(`${standIn.url}/_control${path}`, {
      method,
      headers: {host: 'localhost:8787', ...headers},
    }).end();
    const [answer] = await once(asked, 'response');
    // The body is not needed, but has to be drained for the connection to be freed.
    answer.resume();
    expect(answer.statusCode).toBe(status);
    expect(Object.keys(answer.headers).join()).not.toMatch(/access-control|cross-origin/);
  }
});

// The two refusals come at different moments. The taken address is found after the member has been
// added, and `createControl` has to delete it again; the misspelt key is stopped before
// validation, when no member exists yet.
test('a refused account leaves nothing behind', async () => {
  const before = standIn.world.members.size;
  expect(await send('POST', '/members', {email: 'anna@orvel.test'})).toMatchObject({
    status: 400,
    body: {src: 'email'},
  });
  expect(await send('POST', '/members', {gendr: 'mal'})).toMatchObject({
    status: 400,
    body: {src: 'gendr'},
  });
  expect(standIn.world.members.size).toBe(before);
});

/**
 * Each row holds one change to member 9 and the full list of events it causes, in order. With
 * `photos: 0` the last-photo event comes first, since `setFiles` sends it before the shared
 * profile event. Asking for `subscription` sets `membership` as well, so two tags are heard.
 */
const changes: {fields: AccountFields; events: [WsEventType, unknown][]}[] = [
  {fields: {balance: 30}, events: [[WsEventType.CoinsChanged, {balance: 30}]]},
  {
    fields: {tags: {hidden: true}},
    events: [[WsEventType.UserTagSet, {'user-id': '9', tag: 'hidden'}]],
  },
  {
    fields: {verification: 'required'},
    events: [[WsEventType.UserVerificationTagReplaced, {tags: ['required']}]],
  },
  {
    fields: {waitlist: 'declined'},
    events: [[WsEventType.UserWaitListTagReplaced, {tags: ['declined']}]],
  },
  {
    fields: {photo: {baseName: '9-1', spicy: true}},
    events: [[WsEventType.ModerationProfileUpdated, {}]],
  },
  {
    fields: {photos: 0},
    events: [
      [WsEventType.ModerationLastPhotoRemoved, {}],
      [WsEventType.ModerationProfileUpdated, {}],
    ],
  },
  {
    fields: {tags: {subscription: true}},
    events: [
      [WsEventType.UserTagSet, {'user-id': '9', tag: 'subscription'}],
      [WsEventType.UserTagSet, {'user-id': '9', tag: 'membership'}],
    ],
  },
  {fields: {name: 'Ann'}, events: [[WsEventType.ModerationProfileUpdated, {}]]},
];
test.each(changes)('the member hears of $fields', async ({fields, events}) => {
  const anna = await signIn(standIn, 'anna');
  expect((await send('PATCH', '/members/9', fields)).status).toBe(200);
  // Compares the whole list, so an event too many or in another order fails as well.
  expect((await anna.hear()).map(event => [event.type, event.payload])).toEqual(events);
});

// Checks both halves of `suspend`: the open session is gone, so the old token gets 401, and the
// password is cleared, so a new sign-in gets 401 too.
test('a suspended member is signed out and cannot come back', async () => {
  const anna = await signIn(standIn, 'anna');
  standIn.control.change('9', {suspended: true});
  expect((await anna.call('GET', '/users/:me')).status).toBe(401);
  const credentials = Buffer.from('anna@orvel.test:orvel-local').toString('base64');
  const again = await fetch(`${standIn.url}/identity`, {
    headers: {authorization: `Basic ${credentials}`},
  });
  expect(again.status).toBe(401);
});

test('a rule with a query meets only the requests that match it', async () => {
  const anna = await signIn(standIn, 'anna');
  await send('POST', '/rules', {path: '/users/*/events', query: {omit: '2*'}, status: 500});
  // `%2B` is a plus sign; written bare in a query it would be read as a space.
  const statusOf = async (query: string) =>
    (await anna.call('GET', `/users/:me/events?types=%2Blike.user${query}`)).status;
  // The pattern `2*` fits 20 but not 0, and a request without `omit` does not match either, so
  // only the third meets the rule.
  expect([await statusOf(''), await statusOf('&omit=0'), await statusOf('&omit=20')]).toEqual([
    200, 200, 500,
  ]);
});

test('a rule breaks an answer off, or leaves its date out', async () => {
  await send('POST', '/rules', {path: '/users/*/videos/*', breakAfter: 1000, times: 1});
  // Status and headers arrive before the break, so the request itself succeeds with 200 and only
  // reading the body fails.
  const broken = await fetch(`${standIn.url}/users/262/videos/video-262`);
  expect(broken.status).toBe(200);
  await expect(broken.arrayBuffer()).rejects.toThrow('terminated');

  // Node adds a Date header to answers by itself, so its absence shows that the rule took effect.
  standIn.rule({path: '/null', headers: {Date: ''}});
  expect((await fetch(`${standIn.url}/null`)).headers.has('date')).toBe(false);
});

// Member 125 writes One and Two, then 9 writes Mine. Reading marks Mine, as it came from the other
// side. Deleting passes over Mine and takes Two; editing passes over both and turns One into
// First. The list comes back with the newest first.
test('a member reads, edits and deletes the last message that allows it', async () => {
  const anna = await signIn(standIn, 'anna');
  const {dialogs} = standIn.world;
  const act = (does: string, text?: string) =>
    send('POST', '/act', {member: '125', does, to: '9', text});
  // With no message to edit yet, the deed is refused rather than ignored.
  expect((await act('edit', 'Nothing yet')).status).toBe(404);
  await act('write', 'One');
  await act('write', 'Two');
  dialogs.write('9', '125', {text: 'Mine'});
  await act('read');
  await act('delete');
  await act('edit', 'First');
  expect(await anna.get('/dialogs/messages/9:125')).toMatchObject([
    {text: 'Mine', read: true},
    {meta: {deletedBy: '125'}},
    {text: 'First', meta: {edited: true}},
  ]);
});

// The number 2 becomes the text 2, and the entries of `data` lie beside the title instead of under
// a key of their own. The member becomes the path of the log entry.
test('a push goes to the log, all its fields as texts', async () => {
  await send('POST', '/pushes', {
    member: '9',
    title: 'Hi',
    badge: 2,
    data: {uri: 'orvel:///likes'},
  });
  expect(standIn.log.after().at(-1)).toMatchObject({
    method: 'PUSH',
    path: '9',
    body: {title: 'Hi', badge: '2', uri: 'orvel:///likes'},
  });
});

test('the times of the draw move, on the clocks of Los Angeles', async () => {
  // In July, Los Angeles is seven hours behind UTC, so this moment is 00:00:30 there. One minute
  // back gives 23:59:30 and ten minutes on give 00:10:30. The mock reaches the server because both
  // share a process, and it is lifted before the times are read.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-07-01T07:00:30Z'));
  await send('PUT', '/draw', {endsIn: -1, claimEndsIn: 10});
  now.mockRestore();
  expect(
    await (await fetch(`${standIn.url}/benefits/dailydrop/config/orvel`)).json(),
  ).toMatchObject({
    dailyDrawEndTime: '23:59:30',
    dailyDrawClaimTime: '00:10:30',
  });
});

// The counts are checked from the far end: 2000 likes without the first 1990 leave 10, and 10,000
// messages without the first 9995 leave 5.
test('a crowd likes a member, who has a long chat with one of them', async () => {
  const {id} = standIn.control.member({email: 'eve@orvel.test'});
  const {body} = await send('POST', '/crowd', {count: 2000, like: id});
  await send('POST', '/chats', {member: id, to: body.ids[0], messages: 10_000});
  const eve = await signIn(standIn, 'eve');
  expect(await eve.get('/users/:me/events?types=%2Blike.user&omit=1990')).toHaveLength(10);
  expect(await eve.get(`/dialogs/messages/${id}:${body.ids[0]}?omit=9995`)).toHaveLength(5);
});

describe('open sockets', () => {
  const connect = async () => {
    // Each call makes a member of its own, so the path in a rule fits this one socket.
    const {token} = standIn.control.member();
    const id = standIn.world.sessions.memberOf(token);
    // The token travels as a second subprotocol. It is encoded as base64url because the slash and
    // equals sign of plain base64 are not allowed in a subprotocol name.
    const socket = new WebSocket(`${standIn.url.replace('http', 'ws')}/events/${id}`, [
      'orvel',
      Buffer.from(token).toString('base64url'),
    ]);
    // Set up before anything is awaited, so that an early close is not missed.
    const closed = new Promise<string>(resolve => {
      socket.onclose = () => resolve('closed');
    });
    // Waits for a first message, not just for the opening, so the server is known to be sending on
    // this socket before a test goes on.
    await new Promise(resolve => {
      socket.onmessage = resolve;
    });
    return {path: `/events/${id}`, closed};
  };

  test('a rule breaks one off and lets the next one through', async () => {
    const {path, closed} = await connect();
    // The rule is added while the socket is already open, so it has to act on a running connection
    // and not just on new requests.
    standIn.rule({path, drop: true, times: 1});
    expect(await closed).toBe('closed');
    await connect();
  });

  test('a reset closes them, because nothing would arrive any more', async () => {
    const {closed} = await connect();
    standIn.reset();
    expect(await closed).toBe('closed');
  });
});
