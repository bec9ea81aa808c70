import type {UserEvent} from '@/api/adapters';
import {useHasChatWith} from '@/hooks/useHasChatWith';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';

/** What a like or visit said of its member when it came, and what has happened since. */
export const useRelation = (userId: string, event: UserEvent | undefined) => {
  const isLiked = useStore(context.myLikes.store, state => userId in state.myLikes);
  const isMatch = useStore(context.likes.store, state => state.matchesIds.get(userId));
  const isInContacts = useHasChatWith(userId, event?.payload?.['dialogs-known']);
  return {
    isLikedByMe: isLiked || Boolean(event?.payload?.['i-liked']),
    isInContacts,
    isMatch: Boolean(isMatch || event?.['user-details']?.isMatch),
  };
};
