/** Semantic Versioning 2.0.0: three numbers, then a pre-release and build metadata if there are any. */
const VERSION =
  /^(0|[1-9]\d*)\.(0|[1-9]\d*)\.(0|[1-9]\d*)(?:-([0-9A-Za-z-]+(?:\.[0-9A-Za-z-]+)*))?(?:\+[0-9A-Za-z-]+(?:\.[0-9A-Za-z-]+)*)?$/;

type Version = {numbers: number[]; preRelease: string[]};

const parseVersion = (text: string): Version | undefined => {
  const found = text.match(VERSION);
  return found
    ? {numbers: found.slice(1, 4).map(Number), preRelease: found[4]?.split('.') ?? []}
    : undefined;
};

export const isVersion = (text: unknown): text is string =>
  typeof text === 'string' && parseVersion(text) !== undefined;

const isNumber = (identifier: string) => /^\d+$/.test(identifier);

/** Numbers come before words. */
const compareIdentifiers = (a: string, b: string) => {
  if (isNumber(a) && isNumber(b)) {
    return Number(a) - Number(b);
  }
  return isNumber(a) ? -1 : isNumber(b) ? 1 : a < b ? -1 : a > b ? 1 : 0;
};

/** A pre-release comes before its release; of two that begin alike the longer one is later. */
const comparePreReleases = (a: string[], b: string[]) => {
  if (a.length === 0 || b.length === 0) {
    return b.length - a.length;
  }
  const place = a.findIndex(
    (identifier, index) =>
      index < b.length && compareIdentifiers(identifier, b[index] as string) !== 0,
  );
  return place === -1
    ? a.length - b.length
    : compareIdentifiers(a[place] as string, b[place] as string);
};

/** Whether the first version came out after the second. Both have to be versions. */
export const isLater = (first: string, second: string) => {
  const a = parseVersion(first);
  const b = parseVersion(second);
  if (!a || !b) {
    return false;
  }
  const place = a.numbers.findIndex((number, index) => number !== b.numbers[index]);
  return place === -1
    ? comparePreReleases(a.preRelease, b.preRelease) > 0
    : (a.numbers[place] ?? 0) > (b.numbers[place] ?? 0);
};
