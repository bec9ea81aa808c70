import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import type {ChatMessage} from './chatMessage';

/** The review prompt only has to know whether there were a few. */
const ENOUGH = 10;

/** Remembers messages that people have sent to the member, for the review prompt. */
export const rememberIncoming = async (messages: readonly ChatMessage[], ownId: string) => {
  const tags = messages
    .filter(({outgoing, channelMessageId}) => !outgoing && !channelMessageId)
    .map(({tag}) => tag);
  if (tags.length === 0) {
    return;
  }
  const chats = Persistence.shared(PersistenceScopes.Chats, ownId);
  const known = (await chats.loadAsync(PersistenceKeys.IncomingMessages)) ?? [];
  if (known.length < ENOUGH) {
    await chats.storeAsync(PersistenceKeys.IncomingMessages, [...new Set([...known, ...tags])]);
  }
};
