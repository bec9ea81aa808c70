/** A table of values by text key. */
export const makeStorage = <T>() => {
  const values = new Map<string, T>();
  return {
    load: (key: string) => values.get(key),
    store: (key: string, value: T) => {
      values.set(key, value);
    },
  };
};

/**
 * Wraps a factory so that it makes one instance for each distinct argument list. The key is the
 * list's JSON text, so `shared(7)` and `shared('7')` are two instances: keep ids in one type.
 */
export const singleton = <Args extends unknown[], T>(factory: (...args: Args) => T) => {
  const instances = makeStorage<T>();
  return (...args: Args): T => {
    const key = JSON.stringify(args);
    const known = instances.load(key);
    if (known) {
      return known;
    }
    const made = factory(...args);
    instances.store(key, made);
    return made;
  };
};
