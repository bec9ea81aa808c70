import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import type {ChatMessage} from './chatMessage';
import {withMessages} from './conversation';
import {
  initialMessagesState,
  type MessagesState,
  withConversation,
  withLeftChat,
  withReadMessages,
} from './messagesState';

const message = (tag: string, timestamp: number, fields: Partial<ChatMessage> = {}) =>
  ({tag, timestamp, ...fields}) as ChatMessage;

const listing = (state: MessagesState, messages: ChatMessage[]) => ({
  ...state,
  ...withConversation(state, '9', chat => withMessages(chat, messages)),
});
const tags = (state: MessagesState) => state.users['9']?.messagesIds;
const page = (from: number) =>
  Array.from({length: 30}, (_, index) => message(`t${from - index}`, from - index));

test('messages stand newest first; equal times keep the order in which they came', () => {
  let state = listing(initialMessagesState(), [message('b', 20), message('a', 10)]);
  state = listing(state, [message('d', 20), message('c', 15), message('e', 30)]);
  expect(tags(state)).toEqual(['e', 'b', 'd', 'c', 'a']);
  // One that comes again takes the former's place, or moves with its time.
  state = listing(state, [message('b', 20, {read: true}), message('e', 5)]);
  expect(tags(state)).toEqual(['b', 'd', 'c', 'a', 'e']);
  expect(state.users['9']?.messages.get('b')?.read).toBe(true);
});

test('an earlier state keeps what it had', () => {
  const before = listing(initialMessagesState(), [message('a', 10)]);
  listing(before, [message('a', 10, {read: true}), message('b', 20)]);
  expect(before.users['9']?.messages.get('a')?.read).toBeUndefined();
  expect(before.users['9']?.messages.get('b')).toBeUndefined();
});

test('a chat that nobody reads keeps its newest page and what was not sent', () => {
  const unsent = message('mine', 1, {isLocal: true});
  const state = listing(initialMessagesState(), [...page(100), ...page(60), unsent]);
  const left = {...state, ...withLeftChat(state, '9')};
  expect(tags(left)).toEqual([...page(100).map(({tag}) => tag), 'mine']);
  expect(left.users['9']?.messages.get('t60')).toBeUndefined();
});

test('a chat that was read leaves out what did not reach the other member', () => {
  const {Delivered, Failed} = ApiMessageDeliveryStatus;
  const messages = [
    message('sent', 30, {status: Delivered, outgoing: true}),
    message('failed', 20, {status: Failed, outgoing: true}),
    message('received', 10, {status: Delivered}),
  ];
  const state = listing(initialMessagesState(), messages);
  const after = {...state, ...withReadMessages(state, '9', () => true)};
  const read = messages.filter(({tag}) => after.users['9']?.messages.get(tag)?.read);
  expect(read.map(({tag}) => tag)).toEqual(['sent', 'received']);
  expect(withReadMessages(after, '9', () => true)).toBe(after);
});
