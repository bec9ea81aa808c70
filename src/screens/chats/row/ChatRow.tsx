/*
 * Joins one contact of the store to its row and to what can be done with it. Opening goes through
 * the safe mode check, while deleting, by swipe or by accessibility action, goes through one
 * shared function.
 */
import {memo} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {useIsOrvelChat} from '@/hooks/people';
import {useStore} from '@/hooks/useStore';
import {goToChatWithSafeModeCheck} from '@/screens/chat/goToChat';
import {chatParams} from '@/screens/chat/helpers/trackToRedevu';
import {type Contact, isDeleted} from '@/stores/contacts/contactsState';
import {context} from '@/stores/context';
import {deleteChat} from '../deletion/deleteChat';
import {ChatListItem} from './ChatListItem';
import {SwipeableRow} from './SwipeableRow';

/**
 * A contact without a user id opens nothing and is not tracked.
 */
const openChat = (contact: Contact) => {
  if (contact['user-id']) {
    goToChatWithSafeModeCheck(contact);
    Redevu.trackEvent(RedevuEvents.ChatsListClickChat, {
      chat_id: contact['event-id'],
      recipient_id: contact['user-id'],
    });
  }
};

/** Reads its own contact, so that a message draws one row and not the list. */
export const ChatRow = memo(({userId}: {userId: string}) => {
  const contact = useStore(context.contacts.store, state => state.contacts.get(userId));
  const isChannel = useIsOrvelChat().isOrvelChat(userId);
  // The contact can leave the store before the list drops its id; the row is then empty for that
  // moment.
  if (!contact) {
    return null;
  }

  // Neither the channel nor an AI chat can be deleted, so both the swipe and the accessibility
  // action are off.
  const canDelete = !isChannel && !contact['user-details']?.isAi;
  const remove = () => {
    // A chat that is already deleted has just its entry removed, and deleteChat then counts the
    // messages as gone.
    deleteChat(userId, {withMessages: !isDeleted(contact)});
    Redevu.trackEvent(RedevuEvents.ChatsListDeleteChat, chatParams(userId));
  };
  return (
    <SwipeableRow
      rowKey={userId}
      enabled={canDelete}
      onPress={remove}
      testID={`chat-row-${userId}`}
    >
      <ChatListItem
        data={contact}
        isChannel={isChannel}
        onSelect={openChat}
        onDelete={canDelete ? remove : undefined}
      />
    </SwipeableRow>
  );
});
