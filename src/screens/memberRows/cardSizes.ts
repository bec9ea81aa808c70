import {scaleSize} from '@/core/theme';

/** Where a card stands: its row in the list and its column in the row's strip. */
export type CardPlace = {rowIndex: number; columnIndex: number};

const sizeClass = (
  width: number,
  height: number,
  spacer: number,
  down: number,
  across: number,
) => ({
  card: {width: scaleSize(width), height: scaleSize(height)},
  spacer: {width: scaleSize(spacer), height: scaleSize(height)},
  padding: {paddingVertical: scaleSize(down), paddingHorizontal: scaleSize(across)},
});

const SMALL = sizeClass(130, 180, 23, 18, 12);
const MEDIUM = sizeClass(142, 204, 36, 25, 16);
const LARGE = sizeClass(150, 210, 43, 33, 19);

const CLASSES = [SMALL, MEDIUM, LARGE];
/** The class that each of five rows begins with; from there the classes take turns. */
const FIRST_CLASS = [2, 0, 2, 1, 0];

const classOf = (rowIndex: number, columnIndex: number) =>
  CLASSES[((FIRST_CLASS[rowIndex % 5] ?? 0) + columnIndex) % 3] ?? LARGE;

export const getCardSizeStyle = (rowIndex: number, columnIndex: number) =>
  classOf(rowIndex, columnIndex).card;
export const getCardSizePaddingStyle = (rowIndex: number, columnIndex: number) =>
  classOf(rowIndex, columnIndex).padding;
export const getEmptyCardSizeStyle = (rowIndex: number, columnIndex: number) =>
  classOf(rowIndex, columnIndex).spacer;

export const smallCardSize = SMALL.card;
export const largeCardSize = LARGE.card;
export const cardRadius = 18;
export const cardGap = scaleSize(11);
/** What rows and banners keep free at both sides, on every screen. */
export const sideInset = 20;
