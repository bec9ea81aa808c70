import {MessageDeliveryStatus, MessagesError} from '@/api/adapters';
import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import type {OutgoingMessage} from '@/api/namespaces/dialogs';
import type {ServerGameState} from '@/api/records';
import {ChatMessages} from './ChatMessages';
import type {ChatMessage} from './chatMessage';

export type Conversation = {
  /** By tag. */
  messages: ChatMessages;
  /** Tags, newest first. */
  messagesIds: readonly string[];
  /** A page is on its way. */
  isLoading?: boolean;
  /** The server has no older ones. */
  allMessagesLoaded?: boolean;
  /** Absent until it is known. */
  safeModeEnabled?: boolean;
  cardGameState?: ServerGameState;
};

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

/** What the server sends at once; also what stays of a chat that nobody looks at. */
export const MESSAGES_PAGE = 30;

const emptyConversation: Conversation = {messages: ChatMessages.none, messagesIds: []};

const withConversation = (
  state: MessagesState,
  userId: string,
  change: (conversation: Conversation) => Partial<Conversation>,
): Pick<MessagesState, 'users'> => {
  const conversation = state.users[userId] ?? emptyConversation;
  return {users: {...state.users, [userId]: {...conversation, ...change(conversation)}}};
};

const without = (ids: readonly string[], tag: string) => {
  const index = ids.indexOf(tag);
  return index < 0 ? ids : ids.slice(0, index).concat(ids.slice(index + 1));
};

/** The list is sorted, so a message's place is found without looking at all others. */
const withPlaced = (ids: readonly string[], messages: ChatMessages, tag: string) => {
  const timeOf = (id: string | undefined) => messages.get(id ?? '')?.timestamp ?? 0;
  const time = timeOf(tag);
  let place = 0;
  // Most often it is the newest.
  let end = timeOf(ids[0]) < time ? 0 : ids.length;
  while (place < end) {
    const middle = (place + end) >> 1;
    if (timeOf(ids[middle]) >= time) {
      place = middle + 1;
    } else {
      end = middle;
    }
  }
  // Joining whole lists is many times faster than adding single elements.
  return ids.slice(0, place).concat([tag], place ? ids.slice(place) : ids);
};

/** Each message takes the place of the one with its tag. */
export const withMessages = (
  {messages: former, messagesIds}: Conversation,
  added: readonly ChatMessage[],
): Pick<Conversation, 'messages' | 'messagesIds'> => {
  const messages = former.with(added);
  let ids = messagesIds;
  for (const {tag} of added) {
    const known = former.get(tag);
    if (known?.timestamp !== messages.get(tag)?.timestamp) {
      ids = withPlaced(known ? without(ids, tag) : ids, messages, tag);
    }
  }
  return {messages, messagesIds: ids};
};

/** What a step of sending, loading or changing messages brings. */
export type MessagesChange = {
  userId?: string;
  messages?: ChatMessage[];
  isLoading?: boolean;
  allMessagesLoaded?: boolean;
  /** The messages are the newest page. */
  isNewest?: boolean;
  failure?: {error: MessagesError; tag?: string} & Omit<SendError, 'errorType'>;
  /** The message that is being sent again. */
  retriedTag?: string;
  /** The message went out after all. */
  settledTag?: string;
  progress?: {tag: string; loaded: number; total: number};
};

const withoutKey = <Value>(map: Record<string, Value>, key: string) => {
  const {[key]: _removed, ...rest} = map;
  return rest;
};

/** On its way: the server has said nothing yet. */
const SENT = {
  status: ApiMessageDeliveryStatus.Unknown,
  deliveryStatus: MessageDeliveryStatus.Sent,
};
const FAILED = {
  status: ApiMessageDeliveryStatus.Failed,
  deliveryStatus: MessageDeliveryStatus.Failed,
};

type Which = {userId: string; tag: string};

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

type Step = (state: MessagesState, change: MessagesChange) => Partial<MessagesState>;

const NOT_DELIVERED: MessagesError[] = [
  MessagesError.SendMessageFailed,
  MessagesError.UploadFailed,
];

const withFailure: Step = (state, {userId = '', failure}) => {
  if (!failure) {
    return {};
  }
  const {error, tag, messageBody, mediaFormData} = failure;
  if (!tag) {
    return {error};
  }
  const isUndelivered = NOT_DELIVERED.includes(error);
  const status = state.users[userId]?.messages.get(tag)?.status;
  if (isUndelivered && status !== undefined && status !== SENT.status) {
    // Only the answer was lost: the server has sent the message back already.
    return {};
  }
  return {
    ...(isUndelivered && withChangedMessage(state, {userId, tag}, () => FAILED)),
    error,
    errorsByMessageTag: {
      ...state.errorsByMessageTag,
      [tag]: {errorType: error, messageBody, mediaFormData},
    },
  };
};

const withoutFailure: Step = (state, {userId = '', retriedTag, settledTag}) => {
  const tag = retriedTag ?? settledTag;
  return tag
    ? {
        ...(retriedTag && withChangedMessage(state, {userId, tag}, () => SENT)),
        errorsByMessageTag: withoutKey(state.errorsByMessageTag, tag),
      }
    : {};
};

const withProgress: Step = ({uploadProgress}, {progress}) => {
  if (!progress) {
    return {};
  }
  const {tag, ...bytes} = progress;
  return {uploadProgress: {...uploadProgress, [tag]: bytes}};
};

/**
 * The newest page may have nothing in common with what is known, after a long time without a
 * connection. What lies between is on no page, so the older ones have to be read again.
 */
const withoutGap = (conversation: Conversation, page: readonly ChatMessage[]) => {
  const {messages} = conversation;
  const newest = page[0]?.timestamp ?? 0;
  const hasGap = page.length === MESSAGES_PAGE && !page.some(({tag}) => messages.get(tag));
  return hasGap
    ? onlyWith(conversation, ({isLocal, timestamp}) => isLocal || timestamp > newest)
    : conversation;
};

const onlyWith = (
  {messages, messagesIds}: Conversation,
  isKept: (message: ChatMessage, index: number) => boolean | undefined,
) => {
  const kept = messagesIds.flatMap((tag, index) => {
    const message = messages.get(tag);
    return message && isKept(message, index) ? [message] : [];
  });
  return {messages: ChatMessages.none.with(kept), messagesIds: kept.map(({tag}) => tag)};
};

/** Nobody looks at the chat any more: its older pages go, but not what could not be sent. */
export const withNewestPage = (state: MessagesState, userId: string): Partial<MessagesState> =>
  (state.users[userId]?.messagesIds.length ?? 0) > MESSAGES_PAGE
    ? withConversation(state, userId, conversation => ({
        ...onlyWith(conversation, ({isLocal}, index) => index < MESSAGES_PAGE || isLocal),
        allMessagesLoaded: false,
      }))
    : state;

const withListed: Step = (state, change) => {
  const {userId, messages, isLoading, allMessagesLoaded, isNewest} = change;
  return userId && (messages || isLoading !== undefined)
    ? withConversation(state, userId, conversation => ({
        ...(messages &&
          withMessages(isNewest ? withoutGap(conversation, messages) : conversation, messages)),
        ...(isLoading !== undefined && {isLoading}),
        ...(allMessagesLoaded !== undefined && {allMessagesLoaded}),
      }))
    : {};
};

export const withChange = (
  state: MessagesState,
  change: MessagesChange | undefined,
): Partial<MessagesState> =>
  change
    ? [withFailure, withoutFailure, withProgress, withListed].reduce(
        (next, step) => ({...next, ...step(next, change)}),
        state,
      )
    : state;

const READ = {read: true, deliveryStatus: MessageDeliveryStatus.Seen};

export const withReadMessage = (state: MessagesState, which: Which) =>
  withChangedMessage(state, which, () => READ);

/** Marks the listed messages as read: all of them, or those that came in. */
export const withReadMessages = (
  state: MessagesState,
  userId: string,
  isMeant: (message: ChatMessage) => boolean = () => true,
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

const UNDELIVERED = [ApiMessageDeliveryStatus.Unpaid, ApiMessageDeliveryStatus.Failed];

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
    if (message && !isRead && !UNDELIVERED.includes(message.status) && isMeant(message)) {
      unread.push(message);
    }
  }
  return unread;
};

export const withoutMessages = (state: MessagesState, {userId}: {userId: string}) =>
  withConversation(state, userId, () => emptyConversation);

export const withoutMessage = (
  state: MessagesState,
  {userId, tag}: Which,
): Partial<MessagesState> =>
  state.users[userId]
    ? {
        errorsByMessageTag: withoutKey(state.errorsByMessageTag, tag),
        ...withConversation(state, userId, ({messages, messagesIds}) => ({
          messages: messages.without(tag),
          messagesIds: without(messagesIds, tag),
        })),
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
