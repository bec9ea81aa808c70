import {ignoreFailure, logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import type {ChatMessage} from './chatMessage';

/** By the other member's id. */
export type Settled = Record<string, string[] | undefined>;

const KEY = PersistenceKeys.SettledMessages;
const storedFor = (ownId: string) => Persistence.shared(PersistenceScopes.Chats, ownId);

/** One change after another: each begins with what the former has stored. */
let lastChange: Promise<unknown> = Promise.resolve();

const change = (ownId: string, userId: string, next: (tags: string[]) => string[]) => {
  lastChange = lastChange
    .then(async () => {
      const settled = await storedFor(ownId).loadAsync(KEY);
      const tags = next(settled?.[userId] ?? []);
      const {[userId]: _former, ...others} = settled ?? {};
      await storedFor(ownId).storeAsync(
        KEY,
        tags.length > 0 ? {...others, [userId]: tags} : others,
      );
    })
    .catch(logFailure('Storing settled messages'));
};

/** Undelivered messages that the member has done with: deleted, or sent as part of another one. */
export const settledMessages = {
  add: (ownId: string, userId: string, tags: readonly string[]) =>
    change(ownId, userId, former => [...new Set([...former, ...tags])]),
  forget: (ownId: string, userId: string, tags: readonly string[]) =>
    change(ownId, userId, former => former.filter(tag => !tags.includes(tag))),
  inChat: async (ownId: string, userId: string): Promise<string[]> => {
    await lastChange;
    const settled = await storedFor(ownId).loadAsync(KEY).catch(ignoreFailure);
    return settled?.[userId] ?? [];
  },
};

/**
 * The server has taken a message, and with it the texts that it replaces. Its answer, an event or a
 * page may be the first to tell.
 */
export const settleSentWith = (
  ownId: string,
  userId: string,
  message: Pick<ChatMessage, '_sentWith'> | undefined,
) => {
  if (message?._sentWith?.length) {
    settledMessages.add(ownId, userId, message._sentWith);
  }
};
