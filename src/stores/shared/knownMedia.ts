import {context} from '../context';
import type {UserMediaSources} from './userMediaAdapter';

/** The stores that `getKnownMedia` reads. */
export const mediaStores = () => {
  const {contacts, likes, profileVisitors, feed, users} = context;
  return [contacts, likes, profileVisitors, feed, users].map(({store}) => store);
};

export type MediaHolder = 'contacts' | 'likes' | 'visitors' | 'feed' | 'users';

export const hasPhotos = (media?: UserMediaSources) =>
  Boolean(media?.thumbnailMedia || media?.restMedia.length);

/**
 * Another member's photos, from the first model that holds some. `prefer` names the model that the
 * screen shows the member from, whose photos may be newer than those of the others.
 */
export const getKnownMedia = (userId: string, prefer?: MediaHolder) => {
  const held = {
    contacts: context.contacts.store.getState().userMediaSources.get(userId),
    likes: context.likes.store.getState().userMediaSources.get(userId),
    visitors: context.profileVisitors.store.getState().userMediaSources.get(userId),
    feed: context.feed.store.getState().userMediaSources[userId],
    users: context.users.store.getState().userMediaSources[userId],
  };
  return (prefer && held[prefer]) ?? Object.values(held).find(hasPhotos);
};
