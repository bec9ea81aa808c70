/** A copy brought to a length with empty places, before the items or after them. */
export const fillArrayWithUndefined = <T>(
  items: readonly T[],
  length: number,
  atStart = true,
): (T | undefined)[] => {
  const empty = Array.from<undefined>({length: Math.max(0, length - items.length)});
  return atStart ? [...empty, ...items] : [...items, ...empty];
};
