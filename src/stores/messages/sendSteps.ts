import {MessageDeliveryStatus, MessagesError} from '@/api/adapters';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import type {ChatMessage} from './chatMessage';
import {timeOnTop, withMessages} from './conversation';
import {
  type MessagesState,
  type SendError,
  type Which,
  withChangedMessage,
  withConversation,
  withoutSendError,
} from './messagesState';

/** What happens to a message on its way out. That it has arrived is told by the server's echo. */
export type SendStep =
  | {step: 'written'; userId: string; message: ChatMessage}
  | {step: 'uploading'; tag: string; loaded: number; total: number}
  | ({step: 'failed'; id: ChatMessage['id']; failure: SendError} & Which)
  | ({step: 'retried'} & Which);

/** On its way: the server has said nothing yet. */
const SENT = {
  status: ApiMessageDeliveryStatus.Unknown,
  deliveryStatus: MessageDeliveryStatus.Sent,
};
const FAILED = {
  status: ApiMessageDeliveryStatus.Failed,
  deliveryStatus: MessageDeliveryStatus.Failed,
};

const NOT_DELIVERED: MessagesError[] = [
  MessagesError.SendMessageFailed,
  MessagesError.UploadFailed,
];

export const withSendError = (
  state: MessagesState,
  {userId, tag}: Which,
  failure: SendError,
): Partial<MessagesState> => {
  const isUndelivered = NOT_DELIVERED.includes(failure.errorType);
  const status = state.users[userId]?.messages.get(tag)?.status;
  if (isUndelivered && status !== undefined && status !== SENT.status) {
    // Only the answer was lost: the server has sent the message back already.
    return state;
  }
  return {
    ...(isUndelivered && withChangedMessage(state, {userId, tag}, () => FAILED)),
    error: failure.errorType,
    errorsByMessageTag: {...state.errorsByMessageTag, [tag]: failure},
  };
};

export const withSendStep = (state: MessagesState, sent: SendStep): Partial<MessagesState> => {
  switch (sent.step) {
    case 'written':
      return withConversation(state, sent.userId, conversation => {
        const timestamp = timeOnTop(conversation, sent.message.timestamp);
        return {
          ...withMessages(conversation, [{...sent.message, timestamp}]),
          takenOut: conversation.takenOut?.filter(tag => tag !== sent.message.tag),
        };
      });
    case 'uploading': {
      const {tag, loaded, total} = sent;
      return {uploadProgress: {...state.uploadProgress, [tag]: {loaded, total}}};
    }
    case 'failed': {
      const {userId, id, tag, failure} = sent;
      // Another id: the server has told of it, or it was sent again since.
      const isLatestTry = state.users[userId]?.messages.get(tag)?.id === id;
      return isLatestTry ? withSendError(state, sent, failure) : state;
    }
    case 'retried':
      return {...withChangedMessage(state, sent, () => SENT), ...withoutSendError(state, sent.tag)};
  }
};
