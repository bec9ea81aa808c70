/*
 * Turns the server's flat sticker list into packs by category and an index by id. The reducer
 * builds both afresh from each configuration and takes over its load state, so built-in and server
 * stickers never mix.
 */
import {LoadState} from '@/api/enumerations';
import type {ServerSticker} from '@/api/records';

export type Sticker = {
  id: string;
  /** Path on the resources host. */
  basename: string;
  enabled: boolean;
  width: number;
  height: number;
};

export type StickerPack = {category: string; stickers: Sticker[]};

export type StickersState = {
  stickerPacks: StickerPack[];
  /** By id, with those that are no longer offered: earlier messages show them. */
  stickers: Record<string, Sticker>;
  stickersLoadState: LoadState;
};

export const initialStickersState = (): StickersState => ({
  stickerPacks: [],
  stickers: {},
  stickersLoadState: LoadState.Initial,
});

type Configuration = {stickers: ServerSticker[]; loadState: LoadState};

export const withStickersConfig = (
  state: StickersState,
  configuration: Configuration | undefined,
): Partial<StickersState> => {
  // The load was skipped because the list is here already.
  if (!configuration) {
    return state;
  }
  // A Map keeps the order in which categories first appear, and that becomes the order of the
  // packs.
  const packs = new Map<string, StickerPack>();
  const stickers: Record<string, Sticker> = {};
  for (const {stickerId, category, url, width, height, enabled = true} of configuration.stickers) {
    if (!category) {
      continue;
    }
    const sticker = {id: stickerId, basename: url, enabled, width, height};
    const pack = packs.get(category) ?? {category, stickers: []};
    packs.set(category, pack);
    // A disabled sticker is missing from its pack but still goes into the index below.
    if (enabled) {
      pack.stickers.push(sticker);
    }
    stickers[stickerId] = sticker;
  }
  return {
    stickerPacks: [...packs.values()],
    stickers,
    stickersLoadState: configuration.loadState,
  };
};
