import type {Sticker, StickerPack} from '@/stores/stickers/stickersState';

export type StickerRow = {key: string; stickers: Sticker[]; isLarge: boolean};

/** How many stickers the first rows of a pack take. */
const PATTERN = [4, 4, 4, 2, 2, 4, 4, 2, 2, 4, 4, 2, 2, 4, 4, 2];
const USUAL_LENGTH = 4;

/** Any row of two is large, also the end of a pack. */
export const stickerRows = ({category, stickers}: StickerPack) => {
  const rows: StickerRow[] = [];
  const left = [...stickers];
  while (left.length > 0) {
    const row = left.splice(0, PATTERN[rows.length] ?? USUAL_LENGTH);
    rows.push({key: `${category} ${rows.length}`, stickers: row, isLarge: row.length === 2});
  }
  return rows;
};
