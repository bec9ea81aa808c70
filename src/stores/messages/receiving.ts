import {MessagesError} from '@/api/adapters';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import type {RealtimePayloads} from '@/api/realtime/realtimeEvents';
import type {WsEventType} from '@/api/realtime/wsEventType';
import {otherInDialog} from '../shared/otherMember';
import type {ChatMessage} from './chatMessage';
import {apiMetaAdapter, getType} from './messageAdapters';
import {
  type MessagesChange,
  type MessagesState,
  withChangedMessage,
  withoutMessages,
  withReadMessages,
  withSafeMode,
} from './messagesState';

const SECOND = 1000;

/**
 * Realtime events tell whole seconds. Within one second the messages stay in the order in which
 * they came, and one that was sent from here keeps its own time.
 */
export const exactTime = (
  {timestamp}: ChatMessage,
  known: ChatMessage | undefined,
  newest: ChatMessage | undefined,
) => {
  const isWithin = (time: number | undefined) =>
    time !== undefined && time >= timestamp && time < timestamp + SECOND;
  if (known && isWithin(known.timestamp)) {
    return known.timestamp;
  }
  return newest && newest !== known && isWithin(newest.timestamp)
    ? newest.timestamp + 1
    : timestamp;
};

/** The server's fields take the place of all others; only the file on this device stays. */
export const merged = (known: ChatMessage | undefined, message: ChatMessage): ChatMessage => ({
  ...(known?._source && {_source: known._source}),
  ...(known?._preview && {_preview: known._preview}),
  ...message,
});

export const arrivalOf = (userId: string, message: ChatMessage): MessagesChange => ({
  userId,
  messages: [message],
  ...(message.status === ApiMessageDeliveryStatus.Unpaid && {
    failure: {error: MessagesError.PaymentRequired, tag: message.tag},
  }),
});

type Payload<Type extends keyof RealtimePayloads> = RealtimePayloads[Type];

export const withSeen = (
  state: MessagesState,
  {sender, recipient}: Payload<typeof WsEventType.MessagesSeen>,
) => withReadMessages(state, otherInDialog(sender, recipient));

export const withUpdated = (
  state: MessagesState,
  {tag, text = '', meta, ...dialog}: Payload<typeof WsEventType.MessageUpdated>,
) => {
  const userId = otherInDialog(dialog['sender-id'], dialog['recipient-id']);
  return withChangedMessage(state, {userId, tag}, message => {
    const adapted = apiMetaAdapter(meta);
    const {outgoing} = message;
    return {...getType({meta: adapted, text, outgoing}), meta: {...message.meta, ...adapted}};
  });
};

export const withRemoved = (
  state: MessagesState,
  dialog: Payload<typeof WsEventType.MessagesRemoved>,
) => {
  const userId = otherInDialog(dialog['sender-id'], dialog['recipient-id']);
  return dialog['delete-all'] && state.users[userId] ? withoutMessages(state, {userId}) : state;
};

export const withSafeModeEvent = (
  state: MessagesState,
  {'sender-id': userId, enabled}: Payload<typeof WsEventType.SafeModeUpdated>,
) => withSafeMode(state, {userId, enabled});
