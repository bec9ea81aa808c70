/*
 * Ties the media requests to the stored list: the result of each action goes to the handler of the
 * same name, which makes the next state from it.
 */
import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {createMediaActions} from './createMediaActions';
import {initialMediaState, onlyThese, withItem, withItemTag, withoutItemTag} from './mediaState';

export const UserMediaModel = defineModel({
  name: 'user-media',
  isPerMember: true,
  state: initialMediaState,
  actions: createMediaActions,
  on: {
    // An answer without files leaves the list as it was. An empty list is a result too and
    // replaces it.
    get: (state, media) => (media ? {media} : state),
    actualize: withItem,
    addPhotoTag: withItemTag,
    removePhotoTag: withoutItemTag,
    putPhotos: onlyThese('image'),
    putVideos: onlyThese('video'),
  },
  loads: {get: state => state.media},
});

/** The signed-in member's own photos and videos. */
export const createMediaModel = () => {
  const {store, actions} = Flux.shared().get(UserMediaModel);
  return {store, actions, selectors: selectorsOf(store, {media: byValue(state => state.media)})};
};
