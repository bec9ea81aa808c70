type Value = string | number | boolean | undefined;
export type SearchRecord = Record<string, Value | readonly string[] | {min: number; max: number}>;

const entries = (key: string, value: SearchRecord[string]): [string, Value][] => {
  if (Array.isArray(value)) {
    return [[key, value.join(',')]];
  }
  return typeof value === 'object'
    ? Object.entries(value).map(([name, part]) => [`${key}[${name}]`, part])
    : [[key, value as Value]];
};

/** Lists are joined by commas, ranges get a key for each end, what has no value is left out. */
export const toSearchQuery = (record: SearchRecord) =>
  Object.entries(record)
    .flatMap(([key, value]) => entries(key, value))
    .filter(([, value]) => value !== undefined && value !== '')
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&');
