import {ApiMessageDeliveryStatus} from '@/api/enumerations';
import type {ServerGameState} from '@/api/records';
import {IdMap} from '../shared/IdMap';
import {type Bookmark, newBookmark, type Page} from '../shared/paging';
import {withoutId, withPlacedId} from '../shared/sortedIds';
import {type ChatMessage, isUndelivered} from './chatMessage';

/** By tag. */
export type ChatMessages = IdMap<ChatMessage>;

export type Conversation = {
  messages: ChatMessages;
  /** Tags, newest first. */
  messagesIds: readonly string[];
  bookmark: Bookmark;
  /**
   * The newest message that a page has brought. Below it the chat is whole; above it messages may
   * have been missed, whatever has come through the realtime channel.
   */
  wholeUpTo?: string;
  /** Tags that have left the chat on this device since it was opened. The server lists them on. */
  takenOut?: readonly string[];
  /** A page is on its way. */
  isLoading?: boolean;
  /** The server has no older ones. */
  allMessagesLoaded?: boolean;
  /** Absent until it is known. */
  safeModeEnabled?: boolean;
  cardGameState?: ServerGameState;
};

export type Listed = Pick<Conversation, 'messages' | 'messagesIds'>;

/** 0 is the newest, -1 the oldest that is loaded. */
export const messageAt = ({messages, messagesIds}: Listed, position: number) =>
  messages.get(messagesIds.at(position) ?? '');

/** What the server sends at once; also what stays of a chat that nobody looks at. */
export const MESSAGES_PAGE = 30;

export const emptyConversation = (): Conversation => ({
  messages: IdMap.empty(),
  messagesIds: [],
  bookmark: newBookmark(),
  wholeUpTo: undefined,
});

/** Each message takes the place of the one with its tag. */
export const withMessages = (listed: Listed, added: readonly ChatMessage[]): Listed => {
  let {messages, messagesIds} = listed;
  for (const message of added) {
    const {tag, timestamp} = message;
    const former = messages;
    const known = former.get(tag);
    if (known?.timestamp !== timestamp) {
      const isAbove = (other: string) => (former.get(other)?.timestamp ?? 0) >= timestamp;
      messagesIds = withPlacedId(known ? withoutId(messagesIds, tag) : messagesIds, tag, isAbove);
    }
    messages = former.with(tag, message);
  }
  return {messages, messagesIds};
};

/**
 * The time that puts a new message above all others. Its own may be too early: the server's clock
 * and realtime events tell whole seconds only.
 */
export const timeOnTop = ({messages, messagesIds}: Listed, timestamp: number) =>
  Math.max(timestamp, (messages.get(messagesIds[0] ?? '')?.timestamp ?? 0) + 1);

const messagesOf = ({messages, messagesIds}: Listed) =>
  messagesIds.flatMap(tag => messages.get(tag) ?? []);

const only = ({messages}: Listed, kept: readonly ChatMessage[]): Listed => {
  const messagesIds = kept.map(({tag}) => tag);
  return {messages: messages.only(messagesIds), messagesIds};
};

/** Messages that the server has never taken are listed, but it does not count them. */
export const countOnServer = (listed: Listed) =>
  messagesOf(listed).filter(({isLocal}) => !isLocal).length;

/** What has changed in a message since its page was asked for is newer than the page. */
const withLaterChanges = (
  row: ChatMessage,
  asked?: ChatMessage,
  now?: ChatMessage,
): ChatMessage => {
  if (!now || asked === now || now.isLocal) {
    return row;
  }
  // Of one that was on its way then, all has come from the server since.
  const known = asked?.isLocal ? undefined : asked;
  const changes = Object.entries(now).filter(
    ([field, value]) => value !== known?.[field as keyof ChatMessage],
  );
  return {...row, ...Object.fromEntries(changes), timestamp: row.timestamp};
};

/**
 * The newest page joins the older messages if it reaches down to where the chat is whole. If not,
 * what lies between is on no page: the older ones go, and paging brings them again.
 */
const withNewestPage = (
  conversation: Conversation,
  page: Page<ChatMessage[], ChatMessages>,
  before: ChatMessages,
): Partial<Conversation> => {
  const {rows, bookmark, isLast} = page;
  const paged = new Set(rows.map(({tag}) => tag));
  const isJoined = paged.has(conversation.wholeUpTo ?? '');
  const isRecent = ({tag}: ChatMessage) => before.get(tag)?.isLocal ?? !before.get(tag);
  const kept = messagesOf(conversation).filter(
    message => isJoined || paged.has(message.tag) || isRecent(message),
  );
  // What came while the page was on its way is newer than the page, also within its last second.
  const newest = rows[0]?.timestamp ?? 0;
  const lifted = kept
    .filter(({tag}) => !paged.has(tag) && !before.get(tag))
    .reverse()
    .map((message, index) => ({
      ...message,
      timestamp: Math.max(message.timestamp, newest + 1 + index),
    }));
  const listed = withMessages(only(conversation, kept), [...lifted, ...rows]);
  return {
    ...listed,
    bookmark: isJoined ? {...bookmark, omit: countOnServer(listed)} : bookmark,
    wholeUpTo: rows[0]?.tag,
    allMessagesLoaded: isLast || (isJoined && Boolean(conversation.allMessagesLoaded)),
  };
};

/**
 * What is sent again keeps its latest words and state, whatever the server still tells of an earlier
 * try. Only with the same words, and until it has arrived, nothing tells the two apart. `before` is
 * what was listed when the server was asked.
 */
export const isOver = (
  conversation: Conversation,
  {tag, status, placeholder}: ChatMessage,
  before?: ChatMessages,
) => {
  if (!isUndelivered({status})) {
    return false;
  }
  const listed = conversation.messages.get(tag);
  const isSentAgain =
    listed?._sentWith && (listed !== before?.get(tag) || listed.placeholder !== placeholder);
  return (
    isSentAgain ||
    listed?.status === ApiMessageDeliveryStatus.Delivered ||
    conversation.takenOut?.includes(tag) ||
    messagesOf(conversation).some(({_sentWith}) => _sentWith?.includes(tag))
  );
};

export const withPage = (
  conversation: Conversation,
  page: Page<ChatMessage[], ChatMessages>,
): Partial<Conversation> => {
  const {before, bookmark, isLast} = page;
  const {messages} = conversation;
  const rows = page.rows
    .map(row => (before ? withLaterChanges(row, before.get(row.tag), messages.get(row.tag)) : row))
    .filter(row => !isOver(conversation, row, before));
  return before
    ? withNewestPage(conversation, {...page, rows}, before)
    : {...withMessages(conversation, rows), bookmark, allMessagesLoaded: isLast};
};

/** Nobody looks at the chat any more: its older pages go, but not what could not be sent. */
export const withoutOlderPages = (conversation: Conversation): Partial<Conversation> => {
  const kept = messagesOf(conversation).filter(
    ({isLocal}, index) => index < MESSAGES_PAGE || isLocal,
  );
  const listed = only(conversation, kept);
  return {
    ...listed,
    bookmark: newBookmark(Math.min(conversation.bookmark.omit, countOnServer(listed))),
    allMessagesLoaded: false,
  };
};
