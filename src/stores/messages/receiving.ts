import {isOwnId} from '@/api/adapters';
import type {RealtimePayloads} from '@/api/realtime/realtimeEvents';
import type {WsEventType} from '@/api/realtime/wsEventType';
import {otherInDialog} from '../shared/otherMember';
import {afterMissedChange} from '../shared/paging';
import {apiMetaAdapter, getType, updatedMeta} from './messageAdapters';
import {
  type MessagesState,
  withChangedMessage,
  withConversation,
  withoutMessages,
  withReadMessages,
  withSafeMode,
} from './messagesState';

type Payload<Type extends keyof RealtimePayloads> = RealtimePayloads[Type];

/** The recipient has read what the other one wrote. */
export const withSeen = (
  state: MessagesState,
  {sender, recipient}: Payload<typeof WsEventType.MessagesSeen>,
) =>
  withReadMessages(
    state,
    otherInDialog(sender, recipient),
    ({outgoing}) => outgoing !== isOwnId(recipient),
  );

export const withUpdated = (
  state: MessagesState,
  {tag, text = '', meta, ...dialog}: Payload<typeof WsEventType.MessageUpdated>,
) => {
  const userId = otherInDialog(dialog['sender-id'], dialog['recipient-id']);
  const conversation = state.users[userId];
  if (conversation && !conversation.messages.get(tag)) {
    return withConversation(state, userId, ({bookmark}) => ({
      bookmark: afterMissedChange(bookmark),
    }));
  }
  return withChangedMessage(state, {userId, tag}, message => {
    const adapted = apiMetaAdapter(meta);
    const {outgoing} = message;
    return {...getType({meta: adapted, text, outgoing}), meta: updatedMeta(message.meta, adapted)};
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
