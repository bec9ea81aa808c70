import {type ApiError, api, MediaTag, MediaType} from '@/api';
import {thumbnailFilter} from '@/api/adapters';
import {type Dispatch, finished} from '@/core/flux';
import {context} from '../context';
import {getUserId} from '../identity/getUserId';
import {fromRequest} from '../shared/fromRequest';
import type {OwnMediaItem} from './mediaState';

/**
 * An entry without a name is left out. One that has a name stays whatever else it lacks: the server
 * deletes what a later list of the photos does not hold.
 */
const soundFiles = (files: OwnMediaItem[]): OwnMediaItem[] =>
  files
    .filter(file => Boolean(file?.basename))
    .map(file => ({...file, mediatype: file.mediatype ?? MediaType.Image}));

export const createMediaActions = (key?: string) => {
  const user = () => api.user(getUserId(key));
  return {
    get: () => {
      const {photos} = user();
      const list = api.userId === getUserId(key) ? photos.origin : photos;
      return fromRequest(list.get(), ({data}) => data?.files && soundFiles(data.files));
    },

    /** Later than the call, so that it may come from inside another action's completion. */
    actualize: (item: OwnMediaItem) => (dispatch: Dispatch<OwnMediaItem>) => {
      setTimeout(() => dispatch(item), 0);
    },

    addPhotoTag: (basename: string, tag: string) =>
      fromRequest(user().photos.tags(basename).put(tag), () => ({basename, tag})),
    removePhotoTag: (basename: string, tag: string) =>
      fromRequest(user().photos.tags(basename).delete(tag), () => ({basename, tag})),

    /** The member's photos from now on, in order; the server deletes all others. */
    putPhotos: (basenames: string[]) => fromRequest(user().photos.put(basenames), () => basenames),
    putVideos: (basenames: string[]) => fromRequest(user().videos.put(basenames), () => basenames),

    /**
     * The former picture gives way only once the new one is accepted: the member is never left
     * without any. There may be several of them when an earlier change has failed halfway. Completes
     * when all is done, with what failed.
     */
    updateThumbnail: (basename: string) => (dispatch: Dispatch<undefined, ApiError>) => {
      const {actions, selectors} = context.user.media;
      actions.addPhotoTag(basename, MediaTag.Thumbnail, failure => {
        const former = selectors.media?.filter(
          item => !failure && item.basename !== basename && thumbnailFilter(item),
        );
        const removals = former?.map(item =>
          finished(done => actions.removePhotoTag(item.basename, MediaTag.Thumbnail, done)),
        );
        Promise.all(removals ?? []).then(
          () => dispatch(undefined, failure),
          error => dispatch(undefined, error),
        );
      });
    },
  };
};
