import {api} from '@/api';
import {logFailure} from '@/core/guard';
import {context} from '../context';
import {belowListed, type PagedList} from '../shared/paging';
import type {ChatMessage} from './chatMessage';
import {type ChatMessages, countOnServer, MESSAGES_PAGE, withPage} from './conversation';
import {rememberIncoming} from './incomingMessages';
import {apiMessageAdapter} from './messageAdapters';
import {withConversation} from './messagesState';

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
    return {rows, count: rows.length};
  },
  take: page =>
    context.messages.store.setState(state =>
      withConversation(state, userId, conversation => withPage(conversation, page)),
    ),
});
