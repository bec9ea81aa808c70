import {MessagesError} from '@/api/adapters';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import type {ServerMessage} from '@/api/records';
import {type BaseStore, Flux} from '@/core/flux';
import {timeInterval} from '@/core/timeInterval';
import {context} from '../context';
import {getUserId} from '../identity/getUserId';
import {otherInDialog} from '../shared/otherMember';
import type {ChatMessage} from './chatMessage';
import {wsMessageAdapter} from './messageAdapters';
import {type Conversation, type MessagesState, withChange} from './messagesState';
import {trackSentMessage} from './trackSentMessage';

const USUAL_DELAY = 1500;
/** Replies of an AI companion; at once they would not look written. */
const AI_REPLIES: unknown[] = ['botMessage', 'requestedPhoto'];

/**
 * Realtime events tell whole seconds. What was sent from here keeps its own time, and messages of
 * one second stay in the order in which they came.
 */
const timeOf = ({tag, timestamp}: ChatMessage, {messages, messagesIds}: Conversation) => {
  const known = messages.get(tag);
  if (known && Math.abs(known.timestamp - timestamp) < 2 * timeInterval.second) {
    return known.timestamp;
  }
  const newest = messages.get(messagesIds[0] ?? '')?.timestamp ?? 0;
  const isSameSecond = newest >= timestamp && newest < timestamp + timeInterval.second;
  return isSameSecond ? newest + 1 : timestamp;
};

/** The server's fields take the place of all others; only the file on this device stays. */
const merged = (known: ChatMessage | undefined, message: ChatMessage): ChatMessage => ({
  ...(known?._source && {_source: known._source}),
  ...(known?._preview && {_preview: known._preview}),
  ...message,
});

const withArrival = (state: MessagesState, userId: string, message: ChatMessage) => {
  const {tag, status} = message;
  const isUnpaid = status === ApiMessageDeliveryStatus.Unpaid;
  return withChange(state, {
    userId,
    messages: [message],
    // An answer that came too late may have left a failure of its own.
    ...(!isUnpaid && state.errorsByMessageTag[tag] && {settledTag: tag}),
    ...(isUnpaid && {failure: {error: MessagesError.PaymentRequired, tag}}),
  });
};

/** A message of either member: a new one, or the server's form of one that was sent from here. */
export const receiveMessage = (store: BaseStore<MessagesState>, payload: ServerMessage) => {
  const ownId = getUserId();
  if (!ownId) {
    return;
  }
  const adapted = wsMessageAdapter(payload, ownId);
  const userId = otherInDialog(adapted.sender, adapted.recipient);
  const isReply = AI_REPLIES.includes(adapted.meta.type);
  const delay = isReply ? (context.config.store.getState().aiUserResponseDelay ?? USUAL_DELAY) : 0;
  const conversation = store.getState().users[userId];
  const time = conversation ? timeOf(adapted, conversation) : adapted.timestamp;
  const known = conversation?.messages.get(adapted.tag);
  const message = merged(known, {...adapted, timestamp: time + delay});
  const list = () => store.setState(state => withArrival(state, userId, message));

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
