/*
 * Checks how packs of several sizes are cut into rows, and that no sticker is lost or moved.
 */
import type {Sticker} from '@/stores/stickers/stickersState';
import {stickerRows} from './stickerRows';

// A large row holds two stickers, so 10 become 4 + 4 + 2.
test.each([
  {count: 0, rows: ''},
  {count: 10, rows: '4 4 large'},
  {count: 13, rows: '4 4 4 1'},
  {count: 57, rows: '4 4 4 large large 4 4 large large 4 4 large large 4 4 large 4 3'},
])('a pack of $count stickers', ({count, rows}) => {
  const stickers = Array.from({length: count}, (_, id) => ({id: String(id)}) as Sticker);
  const made = stickerRows({category: 'pack', stickers});
  expect(made.map(row => (row.isLarge ? 'large' : row.stickers.length)).join(' ')).toBe(rows);
  expect(made.flatMap(row => row.stickers)).toEqual(stickers);
});
