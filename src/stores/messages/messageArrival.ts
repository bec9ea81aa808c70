import {MessagesError} from '@/api/adapters';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import type {ServerMessage} from '@/api/records';
import {type BaseStore, Flux} from '@/core/flux';
import {timeInterval} from '@/core/timeInterval';
import {context} from '../context';
import {getUserId} from '../identity/getUserId';
import {otherInDialog} from '../shared/otherMember';
import type {ChatMessage} from './chatMessage';
import {type Conversation, isOver, timeOnTop, withMessages} from './conversation';
import {wsMessageAdapter} from './messageAdapters';
import {type MessagesState, withConversation, withoutSendError} from './messagesState';
import {withSendError} from './sendSteps';
import {settleSentWith} from './settledMessages';
import {trackSentMessage} from './trackSentMessage';

const USUAL_DELAY = 1500;
/** Replies of an AI companion; at once they would not look written. */
const AI_REPLIES: unknown[] = ['botMessage', 'requestedPhoto'];

/** How far the time of a listed message can be ahead of the server's, beside a reply's delay. */
const ROUNDING = 2 * timeInterval.second;

/** The server's fields take the place of all others; only the file on this device stays. */
const merged = (known: ChatMessage | undefined, message: ChatMessage): ChatMessage => ({
  ...(known?._source && {_source: known._source}),
  ...(known?._preview && {_preview: known._preview}),
  ...message,
});

/**
 * Moves of a game count in the server's order: an own one stands above the move that has crossed it,
 * and otherwise where it was written.
 */
const timeInPlace = ({messages, messagesIds}: Conversation, known: ChatMessage) => {
  const {tag, timestamp, meta, isLocal} = known;
  const newer = isLocal && meta.game ? messagesIds.slice(0, messagesIds.indexOf(tag)) : [];
  const crossed = newer
    .map(other => messages.get(other))
    .find(other => other?.meta.game && !other.isLocal);
  return crossed ? crossed.timestamp + 1 : timestamp;
};

/** A message whose time is further off than `leeway` is not new: it was missed, or is repeated. */
const withListed = (
  conversation: Conversation,
  message: ChatMessage,
  leeway: number,
): Partial<Conversation> => {
  const {messages, messagesIds, wholeUpTo, allMessagesLoaded} = conversation;
  const known = messages.get(message.tag);
  const isOnServer = (tag: string) => !messages.get(tag)?.isLocal;
  const timeOf = (tag = '') => messages.get(tag)?.timestamp ?? 0;
  const isNew = message.timestamp > timeOf(messagesIds.find(isOnServer)) - leeway;
  if (!known && !isNew && wholeUpTo && !allMessagesLoaded) {
    if (message.timestamp < timeOf(messagesIds.findLast(isOnServer))) {
      // It belongs to an older page, which brings it together with its neighbours.
      return {};
    }
  }
  const placed = isNew ? timeOnTop(conversation, message.timestamp) : message.timestamp;
  const staysInPlace = known && Math.abs(known.timestamp - message.timestamp) < leeway;
  const timestamp = staysInPlace ? timeInPlace(conversation, known) : placed;
  return withMessages(conversation, [merged(known, {...message, timestamp})]);
};

const withArrival = (
  state: MessagesState,
  userId: string,
  message: ChatMessage,
  leeway: number,
): Partial<MessagesState> => {
  const {tag, status} = message;
  const conversation = state.users[userId];
  if (conversation && isOver(conversation, message, conversation.messages)) {
    return state;
  }
  return {
    // An answer that came too late may have left a failure of its own.
    ...(status === ApiMessageDeliveryStatus.Unpaid
      ? withSendError(state, {userId, tag}, {errorType: MessagesError.PaymentRequired})
      : withoutSendError(state, tag)),
    ...withConversation(state, userId, conversation => withListed(conversation, message, leeway)),
  };
};

/** A message of either member: a new one, or the server's form of one that was sent from here. */
export const receiveMessage = (store: BaseStore<MessagesState>, payload: ServerMessage) => {
  const ownId = getUserId();
  if (!ownId) {
    return;
  }
  const adapted = wsMessageAdapter(payload, ownId);
  const userId = otherInDialog(adapted.sender, adapted.recipient);
  const replyDelay = context.config.store.getState().aiUserResponseDelay ?? USUAL_DELAY;
  const delay = AI_REPLIES.includes(adapted.meta.type) ? replyDelay : 0;
  const message = {...adapted, timestamp: adapted.timestamp + delay};
  const leeway = ROUNDING + replyDelay;
  const list = () => store.setState(state => withArrival(state, userId, message, leeway));

  settleSentWith(ownId, userId, store.getState().users[userId]?.messages.get(message.tag));
  if (delay > 0 && message.status !== ApiMessageDeliveryStatus.Unpaid) {
    const isWanted = Flux.shared().followMember();
    setTimeout(() => isWanted() && list(), delay);
  } else {
    list();
  }
  if (message.outgoing) {
    trackSentMessage(message, userId);
  }
};
