import {
  profileCardIndexCache,
  profileCardMatchAnimationState,
  profileCardOffsetCache,
} from '@/core/state';
import {DisplayPlace} from '@/core/theme';

/** The cards of a list with new likes begin at their first photo again. */
export const resetCardCaches = () => {
  profileCardIndexCache.resetCache(DisplayPlace.Likes);
  profileCardOffsetCache.resetCache(DisplayPlace.Likes);
  profileCardMatchAnimationState.resetCache();
};
