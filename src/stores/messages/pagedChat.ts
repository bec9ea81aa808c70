import {api} from '@/api';
import {logFailure} from '@/core/guard';
import {context} from '../context';
import {belowListed, type PagedList} from '../shared/paging';
import {type ChatMessage, isUndelivered} from './chatMessage';
import {type ChatMessages, countOnServer, MESSAGES_PAGE, withPage} from './conversation';
import {rememberIncoming} from './incomingMessages';
import {apiMessageAdapter} from './messageAdapters';
import {withConversation} from './messagesState';
import {settledMessages, settleSentWith} from './settledMessages';

/** Without what the member has done with. What the server lists no more need not be remembered. */
const withoutSettled = async (
  rows: ChatMessage[],
  {ownId, userId, isWholeChat}: {ownId: string; userId: string; isWholeChat: boolean},
) => {
  const settled = await settledMessages.inChat(ownId, userId);
  const gone = settled.filter(tag => !rows.some(row => row.tag === tag));
  if (isWholeChat && gone.length > 0) {
    settledMessages.forget(ownId, userId, gone);
  }
  return rows.filter(row => !isUndelivered(row) || !settled.includes(row.tag));
};

export const pagedChat = (userId: string): PagedList<ChatMessage[], ChatMessages> => ({
  pageSize: MESSAGES_PAGE,
  now: () => {
    const chat = context.messages.selectors.getConversation(userId);
    return (
      chat && {
        bookmark: belowListed(chat.bookmark, countOnServer(chat)),
        listed: chat.messages,
        length: chat.messagesIds.length,
        isComplete: Boolean(chat.allMessagesLoaded),
      }
    );
  },
  fetch: async omit => {
    const ownId = api.userId;
    const {data} = await api.dialogs.messages(ownId, userId).get({select: MESSAGES_PAGE, omit});
    const rows = (data ?? []).map(message => apiMessageAdapter(message, ownId));
    rememberIncoming(rows, ownId).catch(logFailure('Remembering incoming messages'));
    const listed = context.messages.selectors.getConversation(userId)?.messages;
    rows
      .filter(row => !isUndelivered(row))
      .forEach(({tag}) => settleSentWith(ownId, userId, listed?.get(tag)));
    const isWholeChat = omit === 0 && rows.length < MESSAGES_PAGE;
    return {
      rows: await withoutSettled(rows, {ownId, userId, isWholeChat}),
      count: rows.length,
    };
  },
  take: page =>
    context.messages.store.setState(state =>
      withConversation(state, userId, conversation => withPage(conversation, page)),
    ),
});
