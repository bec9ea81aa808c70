import isEqual from 'fast-deep-equal';

const PARTS = 1021;

type Entry<Value> = readonly [id: string, value: Value];
type Part<Value> = readonly Entry<Value>[];

/** Ids are mostly digits, and near one another: the remainder by a prime spreads them evenly. */
const partOf = (id: string) => {
  let hash = 0;
  for (let index = 0; index < id.length; index += 1) {
    hash = (hash * 10 + id.charCodeAt(index)) % PARTS;
  }
  return hash;
};

/**
 * The rows of a long list by their id. It never changes: each change gives a new one that shares all
 * but a small part with the former, so that a change costs the same among ten thousand rows. A row
 * that comes again unchanged stays the same object, and so does a map in which nothing has changed.
 */
export class IdMap<Value> {
  private static readonly none = new IdMap<never>(Array(PARTS).fill([]));

  static empty<Value>(): IdMap<Value> {
    return IdMap.none;
  }

  /** A sum over all rows that looks again only at the parts that have changed. */
  static sumOf<Value>(weigh: (value: Value) => number) {
    let counted: readonly Part<Value>[] = IdMap.none.parts;
    let sum = 0;
    // Taking each entry apart in the parameters would cost more than the weighing.
    const weighPart = (part: Part<Value> = []) =>
      part.reduce((weight, entry) => weight + weigh(entry[1]), 0);
    return ({parts}: IdMap<Value>) => {
      for (let index = 0; parts !== counted && index < PARTS; index += 1) {
        if (parts[index] !== counted[index]) {
          sum += weighPart(parts[index]) - weighPart(counted[index]);
        }
      }
      counted = parts;
      return sum;
    };
  }

  private constructor(private readonly parts: readonly Part<Value>[]) {}

  get(id: string): Value | undefined {
    return this.parts[partOf(id)]?.find(entry => entry[0] === id)?.[1];
  }

  with(id: string, value: Value) {
    return this.withAll([[id, value]]);
  }

  withAll(entries: readonly Entry<Value>[]): IdMap<Value> {
    let parts: Part<Value>[] | undefined;
    for (const entry of entries) {
      const [id, value] = entry;
      const index = partOf(id);
      const part = (parts ?? this.parts)[index] ?? [];
      if (!part.some(known => known[0] === id && isEqual(known[1], value))) {
        parts ??= this.parts.slice();
        parts[index] = part.filter(known => known[0] !== id).concat([entry]);
      }
    }
    return parts ? new IdMap(parts) : this;
  }

  without(id: string): IdMap<Value> {
    const index = partOf(id);
    return this.get(id) === undefined
      ? this
      : new IdMap(
          this.parts.map((part, at) => (at === index ? part.filter(([key]) => key !== id) : part)),
        );
  }

  /** Without the rows of all other ids. */
  only(ids: readonly string[]): IdMap<Value> {
    const kept = new Set(ids);
    const isKept = ([id]: Entry<Value>) => kept.has(id);
    const parts = this.parts.map(part => (part.every(isKept) ? part : part.filter(isKept)));
    return parts.every((part, index) => part === this.parts[index]) ? this : new IdMap(parts);
  }
}
