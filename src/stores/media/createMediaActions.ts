import {type ApiError, api, axiosErrorAdapter, MediaTag} from '@/api';
import {thumbnailFilter} from '@/api/adapters';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import {getUserId} from '../identity/getUserId';
import type {OwnMediaItem, TagOfItem} from './mediaState';

const result =
  <T>(request: Promise<unknown>, payload: T) =>
  (dispatch: Dispatch<T | undefined, ApiError>) => {
    request.then(
      () => dispatch(payload),
      error => dispatch(undefined, axiosErrorAdapter(error)),
    );
  };

export const createMediaActions = (key?: string) => {
  const user = () => api.user(getUserId(key));
  return {
    get: () => (dispatch: Dispatch<OwnMediaItem[] | undefined, ApiError>) => {
      const {photos} = user();
      (api.userId === getUserId(key) ? photos.origin : photos).get().then(
        ({data}) => dispatch(data.files),
        error => dispatch(undefined, axiosErrorAdapter(error)),
      );
    },

    /** Later than the call, so that it may come from inside another action's completion. */
    actualize: (item: OwnMediaItem) => (dispatch: Dispatch<OwnMediaItem>) => {
      setTimeout(() => dispatch(item), 0);
    },

    addPhotoTag: (basename: string, tag: string) =>
      result<TagOfItem>(user().photos.tags(basename).put(tag), {basename, tag}),
    removePhotoTag: (basename: string, tag: string) =>
      result<TagOfItem>(user().photos.tags(basename).delete(tag), {basename, tag}),

    /** The member's photos from now on, in order; the server deletes all others. */
    putPhotos: (basenames: string[]) => result(user().photos.put(basenames), basenames),
    putVideos: (basenames: string[]) => result(user().videos.put(basenames), basenames),

    /**
     * The former picture gives way only once the new one is accepted: the member is never left
     * without any. Completes when both is done, or with what failed.
     */
    updateThumbnail: (basename: string) => (dispatch: Dispatch<undefined, ApiError>) => {
      const {actions, selectors} = context.user.media;
      actions.addPhotoTag(basename, MediaTag.Thumbnail, failure => {
        const former = selectors.media?.find(
          item => item.basename !== basename && thumbnailFilter(item),
        );
        if (failure || !former) {
          dispatch(undefined, failure);
          return;
        }
        actions.removePhotoTag(former.basename, MediaTag.Thumbnail, error =>
          dispatch(undefined, error),
        );
      });
    },

    reset: () => (dispatch: Dispatch<void>) => dispatch(),
  };
};
