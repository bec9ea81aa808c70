/*
 * Hooks through which a component reads the member's contacts, likes, visitors and location
 * filter, and recognises the official channel. Some hand out a whole store through `useStore`,
 * others a single selector's value through `useSelector`, and two join both by laying an unread
 * count over the store's fields. Nothing here loads or changes the data.
 */
import {useCallback} from 'react';
import {FilterLocation} from '@/api/enumerations';
import {context} from '@/stores/context';
import {useSelector} from './useSelector';
import {useStore} from './useStore';

export const useContacts = () => useStore(context.contacts.store);
export const useUnreadContacts = () => useSelector(context.contacts.selectors, 'unreadMessages');
export const useUnreadOutgoingContacts = () =>
  useSelector(context.contacts.selectors, 'unreadOutgoingMessages');

export const useLikes = () => {
  const likes = useStore(context.likes.store);
  const unreadCount = useSelector(context.likes.selectors, 'unreadCount');
  // Spread first, so that `unreadCount` wins over a field of the same name in the store.
  return {...likes, unreadCount};
};

/** The likes that the member has given. */
export const useMyLikes = () => useStore(context.myLikes.store);

export const useLikedMeIds = () => ({
  likedMeIds: useSelector(context.likes.selectors, 'likedMeIds'),
});
export const useMatchesIds = () => ({
  matchesIds: useSelector(context.likes.selectors, 'matchesIds'),
});

export const useProfileVisitors = () => {
  const visitors = useStore(context.profileVisitors.store);
  const unreadCount = useSelector(context.profileVisitors.selectors, 'unreadCount');
  return {...visitors, unreadCount};
};

export const useLocationFilter = () => {
  const locationFilter = useSelector(context.filters.selectors, 'locationFilter');
  return {
    locationFilter,
    isCurrentLocationFilter: locationFilter === FilterLocation.Current,
    isVirtualLocationFilter: locationFilter === FilterLocation.Virtual,
  };
};

/** Tells the official channel from members. */
export const useIsOrvelChat = () => {
  const operatorId = useSelector(context.orvelChat.selectors, 'operatorId');
  // The function stays the same until `operatorId` changes, so effects and memoized children that
  // depend on it do not run again at each render.
  const isOrvelChat = useCallback((id: string) => id === operatorId, [operatorId]);
  return {isOrvelChat};
};
