import {MessageType} from '@/api/adapters';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import type {ServerMessage} from '@/api/records';
import {finished} from '@/core/flux';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';
import type {ChatMessage} from './chatMessage';
import {settledMessages} from './settledMessages';

const standIn = startStandIn();

/** What the chat shows, newest first. */
const shown = (userId: string): ChatMessage[] => {
  const {messages, messagesIds = []} = context.messages.selectors.getConversation(userId) ?? {};
  return messagesIds.map(tag => messages?.get(tag) as ChatMessage);
};

const PRICE = 100;
const chatPath = (me: string, other: string) => `/dialogs/messages/${me}:${other}`;

/** A member without Voziz, whose next message to somebody has a price. */
const meetUnanswered = () => {
  const {control} = standIn.server;
  const me = control.member({gender: 'fem', balance: 0});
  const other = control.member({gender: 'mal'}).id;
  signIn(standIn.server, me);
  context.messages.actions.reset();
  for (let n = 1; n <= 7; n += 1) {
    control.act({member: me.id, does: 'write', to: other, text: `Line ${n}`});
  }
  const balance = () => standIn.server.world.member(me.id).balance;
  return {me: me.id, other, balance, pay: () => control.change(me.id, {balance: 1000})};
};
const send = (userId: string, content: string, returned: string[] = []) =>
  finished(done =>
    context.messages.actions.sendMessage(
      {userId, message: {type: MessageType.Text, content}, returned},
      done,
    ),
  );
/** As the chat's screen does with what cannot be paid for. */
const sendInVain = async (userId: string, content: string, returned: string[] = []) => {
  await send(userId, content, returned);
  const {tag, status} = shown(userId)[0] as ChatMessage;
  expect(status).toBe(ApiMessageDeliveryStatus.Unpaid);
  context.messages.actions.removeMessage({userId, tag});
  return tag;
};
const reload = (userId: string) =>
  completed(done => context.messages.actions.fetchMessages({userId}, done), 2);
/** After a restart. */
const reopen = (userId: string) => {
  context.messages.actions.reset();
  return reload(userId);
};
const contents = (userId: string) =>
  shown(userId)
    .map(({content}) => content)
    .filter(content => !content.startsWith('Line'));

test('texts that came back unpaid are sent and paid once, also when two go out as one', async () => {
  const {other, balance, pay} = meetUnanswered();
  const one = await sendInVain(other, 'one');
  const two = await sendInVain(other, 'two');
  expect(await sendInVain(other, 'two', [two])).toBe(two);
  await reload(other);
  expect(contents(other)).toEqual([]);

  pay();
  await send(other, 'one and two', [two, one]);
  await send(other, 'three', [two, one]);
  await reload(other);
  expect(contents(other)).toEqual(['three', 'one and two']);
  await reopen(other);
  expect(contents(other)).toEqual(['three', 'one and two']);
  expect(balance()).toBe(1000 - 2 * PRICE);
});

test('they keep their later wording when the next try fails, and come back after a restart', async () => {
  const {me, other, pay} = meetUnanswered();
  const returned = [await sendInVain(other, 'one'), await sendInVain(other, 'two')];
  pay();
  standIn.server.rule({method: 'POST', path: chatPath(me, other), status: 500, times: 1});
  await send(other, 'both', returned);
  await reload(other);
  expect(contents(other)).toEqual(['both']);
  await reopen(other);
  expect(contents(other)).toEqual(['two', 'one']);
});

test('they stay away once they are deleted', async () => {
  const {me, other} = meetUnanswered();
  await send(other, 'one');
  const {tag} = shown(other)[0] as ChatMessage;
  context.messages.actions.discardMessage({userId: other, tag});
  await reopen(other);
  expect(contents(other)).toEqual([]);

  standIn.server.world.dialogs.clear(me, other);
  await reopen(other);
  await until(async () => (await settledMessages.inChat(me, other)).length === 0);
});

test.each([{told: 'an event'}, {told: 'the next page'}])(
  'a text whose answer was lost has taken others along, as $told tells',
  async ({told}) => {
    const {me, other, balance, pay} = meetUnanswered();
    const returned = [await sendInVain(other, 'one'), await sendInVain(other, 'two')];
    pay();
    const hear = jest.spyOn(realtimeEvents, 'emit');
    if (told === 'the next page') {
      hear.mockReturnValue(undefined as never);
    }
    standIn.server.rule({method: 'POST', path: chatPath(me, other), breakAfter: 0, times: 1});
    await send(other, 'both', returned);
    hear.mockRestore();
    await reload(other);
    await reopen(other);
    expect(contents(other)).toEqual(['both']);
    expect(balance()).toBe(1000 - PRICE);
  },
);

test('a page from before a text was sent again does not bring it back', async () => {
  const {me, other, pay} = meetUnanswered();
  const tag = await sendInVain(other, 'one');
  pay();
  const path = chatPath(me, other);
  const body = structuredClone(standIn.server.world.dialogs.page(me, other));
  standIn.server.rule({method: 'GET', path, status: 200, body, delayMs: 50, times: 1});
  standIn.server.rule({method: 'POST', path, delayMs: 150, times: 1});
  const loading = reload(other);
  const sending = send(other, 'one', [tag]);
  await loading;
  expect(shown(other)[0]).toMatchObject({tag, status: ApiMessageDeliveryStatus.Unknown});
  await sending;
  expect(shown(other)[0]).toMatchObject({tag, status: ApiMessageDeliveryStatus.Delivered});
});

/** Milliseconds. What is older than the second try comes before that has arrived, or after. */
const ARRIVAL = 120;
const MOMENTS = [40, 200];

test.each(
  MOMENTS.flatMap(page => MOMENTS.flatMap(event => MOMENTS.map(answer => ({page, event, answer})))),
)('no older news changes a text that was sent again: %j', async ({page, event, answer}) => {
  const {me, other, pay} = meetUnanswered();
  const {log, rule, world} = standIn.server;
  const path = chatPath(me, other);
  rule({method: 'POST', path, holdMs: answer, breakAfter: 0, times: 1});
  const older = [send(other, 'one')];
  await until(() => shown(other)[0]?.status === ApiMessageDeliveryStatus.Unpaid);
  const [unpaid] = structuredClone(world.dialogs.page(me, other, 0, 1)) as [ServerMessage];
  const {tag, timestamp} = unpaid;
  context.messages.actions.removeMessage({userId: other, tag});
  pay();
  rule({method: 'GET', path, holdMs: page, times: 1});
  older.push(reload(other).then(() => {}));
  await until(() => log.after().some(entry => entry.method === 'GET' && entry.path === path));

  rule({method: 'POST', path, delayMs: ARRIVAL, times: 1});
  const sending = send(other, 'one more', [tag]);
  await until(() => shown(other)[0]?.tag === tag);
  const seen = new Set<string>();
  const watch = context.messages.store.rxState().subscribe(({users}) => {
    const {content, status = 0} = users[other]?.messages.get(tag) ?? {};
    seen.add(`${content}: ${ApiMessageDeliveryStatus[status]}`);
  });
  await new Promise(resolve => setTimeout(resolve, event));
  const payload = {...unpaid, timestamp: Math.floor(timestamp / 1000)};
  realtimeEvents.emit(WsEventType.Message, payload);
  await Promise.all([...older, sending]);
  watch.unsubscribe();
  expect([...seen]).toEqual(['one more: Unknown', 'one more: Delivered']);
  expect(context.messages.selectors.errorsByMessageTag).toEqual({});
});

test('who deletes a text that did not go out has done with all that it was made of', async () => {
  const {me, other, pay} = meetUnanswered();
  const returned = [await sendInVain(other, 'one'), await sendInVain(other, 'two')];
  pay();
  standIn.server.rule({method: 'POST', path: chatPath(me, other), status: 500, times: 1});
  await send(other, 'both', returned);
  context.messages.actions.discardMessage({userId: other, tag: shown(other)[0]?.tag ?? ''});
  await reopen(other);
  expect(contents(other)).toEqual([]);
});
