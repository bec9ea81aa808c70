import {notHiddenNotSpicy, thumbnailNotHidden} from '@/api/adapters';
import {getMediaSource} from '@/core/utilities/getMediaSource';
import {imageCache} from '@/platform/imageCache';
import type {FeedUser} from './feedState';

type Pick = {userId: string; basename: string; tags?: string[]};

/** The very addresses that the feed's cards ask for: a stranger gets a spicy photo only blurred. */
const cachePhotos = (picks: Pick[]) =>
  imageCache.preload(
    picks
      .map(getMediaSource)
      .map(photo => (photo.isSpicy ? photo.feedScreenSourceBlurred : photo.feedScreenSource)),
  );

/**
 * Loads each member's first picture before the card shows. Where that is a video there is nothing
 * to load: no later picture comes in its place.
 */
export const preloadUserMedia = (users: readonly FeedUser[]) => {
  const picks = users.flatMap(({userId, media = []}): Pick[] => {
    const first = media.find(thumbnailNotHidden) ?? media.find(notHiddenNotSpicy);
    return first?.basename && first.mediatype.startsWith('image')
      ? [{userId, basename: first.basename, tags: first.tags}]
      : [];
  });
  if (picks.length > 0) {
    cachePhotos(picks);
  }
};
