export type Point = {x: number; y: number};
export type Size = {width: number; height: number};

/** The number of the square, as wide as the brush, in which a point lies; none outside the view. */
export const cellAt = ({x, y}: Point, {width, height}: Size, brushWidth: number) =>
  x >= 0 && x < width && y >= 0 && y < height
    ? Math.floor(y / brushWidth) * Math.ceil(width / brushWidth) + Math.floor(x / brushWidth)
    : undefined;

/** The squares that the right and the lower edge cut off count as whole ones. */
export const percentOf = (cells: number, {width, height}: Size, brushWidth: number) =>
  (100 * cells) / (Math.ceil(width / brushWidth) * Math.ceil(height / brushWidth));
