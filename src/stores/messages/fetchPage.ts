import {api} from '@/api';
import {logFailure} from '@/core/guard';
import {context} from '../context';
import type {ChatMessage} from './chatMessage';
import {rememberIncoming} from './incomingMessages';
import {apiMessageAdapter} from './messageAdapters';
import {MESSAGES_PAGE} from './messagesState';

/** Messages that the server has never taken are listed, but it does not count them. */
const countOfLocal = (userId: string) => {
  const {messages, messagesIds = []} = context.messages.store.getState().users[userId] ?? {};
  return messagesIds.filter(tag => messages?.get(tag)?.isLocal).length;
};

/** The next messages behind the `listed` newest ones. */
export const fetchPage = async (userId: string, listed: number) => {
  const ownId = api.userId;
  const omit = listed > 0 ? Math.max(0, listed - countOfLocal(userId)) : 0;
  const {data} = await api.dialogs.messages(ownId, userId).get({select: MESSAGES_PAGE, omit});
  const messages: ChatMessage[] = (data ?? []).map(message => apiMessageAdapter(message, ownId));
  rememberIncoming(messages, ownId).catch(logFailure('Remembering incoming messages'));
  return {messages, allMessagesLoaded: messages.length < MESSAGES_PAGE};
};
