type Value = string | number | boolean | null | undefined;
export type Query = Record<string, Value | Value[]>;

/** Query text: a list repeats its key, what has no value is left out. */
export const toQuery = (query: Query) =>
  Object.entries(query)
    .flatMap(([key, value]) =>
      (Array.isArray(value) ? value : [value]).map(one => [key, one] as const),
    )
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&');
