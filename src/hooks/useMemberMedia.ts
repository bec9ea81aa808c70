/*
 * Joins two sources of a member's media: the own profile, which comes first for the current user,
 * and whatever the shared stores know of anyone.
 */
import {useSyncExternalStore} from 'react';
import {context} from '@/stores/context';
import {getKnownMedia, type MediaHolder, mediaStores} from '@/stores/shared/knownMedia';
import {type UserMediaSources, userMediaAdapter} from '@/stores/shared/userMediaAdapter';
import {useCurrentUserId} from './member';
import {useStore} from './useStore';

/**
 * A single object, so that a member without media gets the same reference at every render.
 */
const NO_MEDIA: UserMediaSources = {thumbnailMedia: null, hiddenMedia: [], restMedia: []};

/**
 * Stands outside the hook because React subscribes anew whenever it is given another function.
 */
const listen = (onChange: () => void) => {
  const ends = mediaStores().map(store => store.listen(onChange));
  return () => ends.forEach(end => end());
};

/** A member's photos, also the own ones, kept current; `prefer` as for `getKnownMedia`. */
export const useMemberMedia = (userId: string, prefer?: MediaHolder): UserMediaSources => {
  const isMe = useCurrentUserId() === userId;
  const own = useStore(context.user.profile.store, state => (isMe ? state.media : undefined));
  // React compares snapshots by identity, so this has to return the same object as long as the
  // stores have not changed.
  const known = useSyncExternalStore(listen, () => getKnownMedia(userId, prefer));
  const ownMedia = isMe ? userMediaAdapter({userId, media: own}) : undefined;
  return ownMedia ?? known ?? NO_MEDIA;
};
