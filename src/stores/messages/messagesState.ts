import {MessageDeliveryStatus, type MessagesError, MessageType} from '@/api/adapters';
import type {OutgoingMessage} from '@/api/namespaces/dialogs';
import type {ServerGameState} from '@/api/records';
import {afterRemoval} from '../shared/paging';
import {withoutId} from '../shared/sortedIds';
import {type ChatMessage, isUndelivered} from './chatMessage';
import {
  type Conversation,
  emptyConversation,
  MESSAGES_PAGE,
  withMessages,
  withoutOlderPages,
} from './conversation';

/** Why a message has not gone out, and what is needed to try again. */
export type SendError = {
  errorType: MessagesError;
  messageBody?: OutgoingMessage;
  mediaFormData?: FormData;
};

export type MessagesState = {
  /** By the other member's id. */
  users: Record<string, Conversation>;
  uploadProgress: Record<string, {loaded: number; total: number}>;
  errorsByMessageTag: Record<string, SendError>;
  /** The last failure. */
  error?: MessagesError;
};

export const initialMessagesState = (): MessagesState => ({
  users: {},
  uploadProgress: {},
  errorsByMessageTag: {},
  error: undefined,
});

export const withConversation = (
  state: MessagesState,
  userId: string,
  change: (conversation: Conversation) => Partial<Conversation>,
): Pick<MessagesState, 'users'> => {
  const conversation = state.users[userId] ?? emptyConversation();
  return {users: {...state.users, [userId]: {...conversation, ...change(conversation)}}};
};

export const withoutSendError = ({errorsByMessageTag}: MessagesState, tag: string) => {
  const {[tag]: removed, ...rest} = errorsByMessageTag;
  return {errorsByMessageTag: removed ? rest : errorsByMessageTag};
};

export type Which = {userId: string; tag: string};

/** Changes a message that is known. */
export const withChangedMessage = (
  state: MessagesState,
  {userId, tag}: Which,
  change: (message: ChatMessage) => Partial<ChatMessage>,
): Partial<MessagesState> => {
  const message = state.users[userId]?.messages.get(tag);
  return message
    ? withConversation(state, userId, conversation =>
        withMessages(conversation, [{...message, ...change(message)}]),
      )
    : state;
};

export type Loading = {userId: string; isLoading: boolean};

/** A load may end after its chat is gone. */
export const withLoading = (state: MessagesState, {userId, isLoading}: Loading) =>
  isLoading || state.users[userId] ? withConversation(state, userId, () => ({isLoading})) : state;

export const withLeftChat = (state: MessagesState, userId: string): Partial<MessagesState> => {
  const {messagesIds = [], takenOut} = state.users[userId] ?? {};
  return messagesIds.length > MESSAGES_PAGE || takenOut
    ? withConversation(state, userId, conversation => ({
        ...(messagesIds.length > MESSAGES_PAGE && withoutOlderPages(conversation)),
        takenOut: undefined,
      }))
    : state;
};

export type Edit = (Which & {content: string}) | {error: MessagesError};

/** Only the text changes: the message may have been read while the request was on its way. */
export const withEdit = (state: MessagesState, edit: Edit | undefined): Partial<MessagesState> =>
  edit && 'content' in edit
    ? withChangedMessage(state, edit, ({meta}) => ({
        content: edit.content,
        meta: {...meta, edited: true},
      }))
    : (edit ?? state);

export type Deletion = Which & {deletedBy: string};

export const withDeletion = (state: MessagesState, deletion: Deletion | undefined) =>
  deletion
    ? withChangedMessage(state, deletion, ({meta}) => ({
        type: MessageType.Deleted,
        meta: {...meta, deletedBy: deletion.deletedBy},
      }))
    : state;

const READ = {read: true, deliveryStatus: MessageDeliveryStatus.Seen};

export const withReadMessage = (state: MessagesState, which: Which) =>
  withChangedMessage(state, which, () => READ);

/** Marks the listed messages of one member as read. */
export const withReadMessages = (
  state: MessagesState,
  userId: string,
  isMeant: (message: ChatMessage) => boolean,
): Partial<MessagesState> => {
  const unread = unreadIn(state.users[userId], isMeant);
  return unread.length > 0
    ? withConversation(state, userId, conversation =>
        withMessages(
          conversation,
          unread.map(message => ({...message, ...READ})),
        ),
      )
    : state;
};

/**
 * Who reads a message has read those before it, so the search ends where a page of them is read.
 * What did not reach the other member cannot have been read.
 */
export const unreadIn = (
  conversation: Conversation | undefined,
  isMeant: (message: ChatMessage) => boolean,
): ChatMessage[] => {
  const unread: ChatMessage[] = [];
  let readInARow = 0;
  for (const tag of conversation?.messagesIds ?? []) {
    const message = conversation?.messages.get(tag);
    const isRead = message?.read && message.deliveryStatus === READ.deliveryStatus;
    readInARow = isRead ? readInARow + 1 : 0;
    if (readInARow === MESSAGES_PAGE) {
      break;
    }
    if (message && !isRead && !isUndelivered(message) && isMeant(message)) {
      unread.push(message);
    }
  }
  return unread;
};

export const withoutMessages = (state: MessagesState, {userId}: {userId: string}) =>
  withConversation(state, userId, emptyConversation);

export const withoutMessage = (
  state: MessagesState,
  {userId, tag}: Which,
): Partial<MessagesState> =>
  state.users[userId]
    ? {
        ...withoutSendError(state, tag),
        ...withConversation(state, userId, conversation => {
          const {messages, messagesIds, bookmark, wholeUpTo, takenOut = []} = conversation;
          const older = messagesIds.slice(messagesIds.indexOf(tag) + 1);
          return {
            messages: messages.without(tag),
            messagesIds: withoutId(messagesIds, tag),
            bookmark: messages.get(tag)?.isLocal ? bookmark : afterRemoval(bookmark),
            wholeUpTo:
              wholeUpTo === tag ? older.find(other => !messages.get(other)?.isLocal) : wholeUpTo,
            takenOut: [...takenOut, tag],
          };
        }),
      }
    : state;

export const withBoughtMessage = (state: MessagesState, which: Which | undefined) =>
  which
    ? withChangedMessage(state, which, ({meta}) => ({
        meta: {...meta, tariffication: {...meta.tariffication, paid: true, cost: null}},
      }))
    : state;

export const withSafeMode = (
  state: MessagesState,
  safeMode: {userId: string; enabled: boolean} | undefined,
) =>
  safeMode
    ? withConversation(state, safeMode.userId, () => ({safeModeEnabled: safeMode.enabled}))
    : state;

export const withCardGame = (
  state: MessagesState,
  game: {userId: string; cardGameState: ServerGameState} | undefined,
) =>
  game
    ? withConversation(state, game.userId, ({cardGameState}) => ({
        cardGameState: {...cardGameState, ...game.cardGameState},
      }))
    : state;
