/*
 * Joins the sticker state, its one action and the selectors. Packs serve for choosing a sticker,
 * the lookup by id for showing one.
 */
import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {createStickersActions} from './createStickersActions';
import {initialStickersState, withStickersConfig} from './stickersState';

export const StickersModel = defineModel({
  name: 'stickers',
  state: initialStickersState,
  actions: createStickersActions,
  on: {fetchStickersConfig: withStickersConfig},
});

/** The chat's stickers. They are the same for every member and stay after sign-out. */
export const createStickersModel = () => {
  const {store, actions} = Flux.shared().get(StickersModel);
  const selectors = selectorsOf(store, {stickerPacks: byValue(state => state.stickerPacks)});
  return {
    store,
    actions,
    selectors: Object.assign(selectors, {
      // Reads the store at the moment of the call and also finds disabled stickers, which the
      // packs leave out; an unknown id gives null.
      getStickerById: (id: string) => store.getState().stickers[id] ?? null,
    }),
  };
};
