import {context} from '@/stores/context';
import {type UserMediaSources, userMediaAdapter} from '@/stores/shared/userMediaAdapter';
import {useCurrentUserId} from './member';
import {useStore} from './useStore';

const NO_MEDIA: UserMediaSources = {thumbnailMedia: null, hiddenMedia: [], restMedia: []};

export type MediaHolder = 'contacts' | 'likes' | 'visitors' | 'feed' | 'users';

export const hasPhotos = (media?: UserMediaSources) =>
  Boolean(media?.thumbnailMedia || media?.restMedia.length);

/**
 * A member's photos from whichever model holds them, kept current. `prefer` names the model that
 * the screen shows the member from, whose photos may be newer than those of the others.
 */
export const useMemberMedia = (userId: string, prefer?: MediaHolder): UserMediaSources => {
  const isMe = useCurrentUserId() === userId;
  const own = useStore(context.user.profile.store, state => (isMe ? state.media : undefined));
  const held = {
    contacts: useStore(context.contacts.store, state => state.userMediaSources.get(userId)),
    likes: useStore(context.likes.store, state => state.userMediaSources.get(userId)),
    visitors: useStore(context.profileVisitors.store, state => state.userMediaSources.get(userId)),
    feed: useStore(context.feed.store, state => state.userMediaSources[userId]),
    users: useStore(context.users.store, state => state.userMediaSources[userId]),
  };
  const ownMedia = isMe ? userMediaAdapter({userId, media: own}) : undefined;
  return ownMedia ?? (prefer && held[prefer]) ?? Object.values(held).find(hasPhotos) ?? NO_MEDIA;
};
