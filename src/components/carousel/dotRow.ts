type DotStyle = {size: number; opacity: number};

const ACTIVE = {size: 6, opacity: 1};
const INACTIVE = {size: 6, opacity: 0.5};
const MEDIUM = {size: 3.75, opacity: 0.5};
const SMALL = {size: 2.25, opacity: 0.5};
const EMPTY = {size: 2.5, opacity: 0};
/** What a dot grows from when the row first shows. */
export const SEED = {size: 3, opacity: 0.2};

export const DOT_MARGIN = 2.5;
export const LONGEST_ROW = 84;
/** From so many pages on the row is a window that moves. */
const MANY = 5;

const getDotStyle = (index: number, page: number, count: number): DotStyle => {
  if (index === page) {
    return ACTIVE;
  }
  if (count < MANY) {
    return INACTIVE;
  }
  // Three dots have the full size; this is the last of them.
  const lastFull = Math.max(2, page);
  const beyond = Math.max(index - lastFull, lastFull - 2 - index);
  if (page <= 3 && index > lastFull + 2) {
    return EMPTY;
  }
  return beyond <= 0 ? INACTIVE : beyond === 1 ? MEDIUM : SMALL;
};

/** The dots for a page, the room at both ends, and how far the row is moved in its window. */
export const dotRow = (page: number, count: number, ratio: number) => {
  const dots = Array.from({length: count}, (_, index) => getDotStyle(index, page, count));
  const lengthOf = ({size}: DotStyle) => (size + 2 * DOT_MARGIN) * ratio;
  const padding = count < MANY ? 0 : 2 * lengthOf(EMPTY);
  const length = dots.reduce((sum, dot) => sum + lengthOf(dot), 2 * padding);
  const wanted = 12.5 + (page - 4) * 6.25 * ratio;
  return {dots, padding, offset: Math.max(0, Math.min(wanted, length - LONGEST_ROW * ratio))};
};
