/*
 * Joins what several hooks and stores hold about one member into a single object for the chat
 * screen. Whether the chat is Orvel's is settled before the messages are read, as useMessages
 * takes it as an argument. The flags come last, since they are worked out from the messages, the
 * contact and the kind of member found above them.
 */
import type {User} from '@/api/adapters';
import {useIsMyPartner} from '@/hooks/member';
import {useIsOrvelChat} from '@/hooks/people';
import {useMessages} from '@/hooks/useMessages';
import {useStore} from '@/hooks/useStore';
import {useUser} from '@/hooks/useUser';
import {context} from '@/stores/context';
import {chatFlags} from './chatFlags';
import {useSafeModeState} from './safeMode/useSafeModeState';

/** The other member of a chat, as far as they are known yet. */
export type Peer = Partial<User> & {id: string};

/** All that the screen shows of the chat with a member. `given` is the opener's record of them. */
export const useChat = (id: string, given?: User) => {
  const {user: known} = useUser(id);
  // Later spreads win: the opener's record overrides the loaded one, and the id is the argument
  // even when both records are missing.
  const user: Peer = {...known, ...given, id};
  const isAIUser = Boolean(user.isAi);
  const isOrvelChat = useIsOrvelChat().isOrvelChat(id);
  const {messages, messagesIds, allMessagesLoaded, hasFailed, reload} = useMessages(
    id,
    isOrvelChat,
  );
  const {safeModeEnabled, safeModeType} = useSafeModeState({userId: id});
  const isMyPartner = useIsMyPartner(id);
  const {isMatch, likedMe} = useStore(context.likes.store, state => ({
    isMatch: Boolean(state.matchesIds.get(id)),
    likedMe: Boolean(state.likedMeIds.get(id)),
  }));
  // Stays false until the contacts are complete, so a list that is still loading is not taken for
  // a missing contact.
  const hasNoContact = useStore(
    context.contacts.store,
    state => state.isComplete && !state.contacts.get(id),
  );
  const flags = chatFlags({
    messages,
    messagesIds,
    allMessagesLoaded,
    hasNoContact,
    isOrvelChat,
    isUnlimited: isMyPartner || isAIUser,
  });
  return {
    user,
    isAIUser,
    isOrvelChat,
    isMatch,
    likedMe,
    messages,
    messagesIds,
    allMessagesLoaded,
    hasFailed,
    reload,
    safeModeEnabled,
    safeModeType,
    ...flags,
  };
};

export type Chat = ReturnType<typeof useChat>;
