// Joining whole lists is many times faster than adding or filtering single elements.

/** How many ids at the head of a sorted list stand above something, without looking at all. */
const countAbove = (ids: readonly string[], isAbove: (id: string) => boolean) => {
  let count = 0;
  // Most often it is the newest.
  let end = ids[0] !== undefined && isAbove(ids[0]) ? ids.length : 0;
  while (count < end) {
    const middle = (count + end) >> 1;
    if (isAbove(ids[middle] as string)) {
      count = middle + 1;
    } else {
      end = middle;
    }
  }
  return count;
};

export const withoutId = (ids: readonly string[], id: string) => {
  const index = ids.indexOf(id);
  return index < 0 ? ids : ids.slice(0, index).concat(ids.slice(index + 1));
};

/**
 * Puts an id below all that are above it. For one that is listed already, `wasAbove` tells where to
 * look for it, so that it leaves its former place.
 */
export const withPlacedId = (
  ids: readonly string[],
  id: string,
  isAbove: (other: string) => boolean,
  wasAbove?: (other: string) => boolean,
): readonly string[] => {
  const place = countAbove(ids, isAbove);
  const placed = ids.slice(0, place).concat([id], place ? ids.slice(place) : ids);
  if (wasAbove) {
    const near = ids.indexOf(id, countAbove(ids, wasAbove));
    const former = near < 0 ? ids.indexOf(id) : near;
    if (former >= 0) {
      placed.splice(former < place ? former : former + 1, 1);
    }
  }
  return placed;
};
