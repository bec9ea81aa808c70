export type Check = (data: unknown) => boolean;

// A proxy may put its own page or notice in an answer's place, with the status of a success.

const isNothing = (data: unknown) => data === '' || data === undefined || data === null;

const hasEntries = (data: unknown) => !isNothing(data) && Object.keys(data as object).length > 0;

/** All that is asked of the answer to a write, which nobody reads. */
export const isNoPage: Check = data => !(typeof data === 'string' && /^\s*</.test(data));

/** An answer without a body stands for an empty list or record. */
export const isList: Check = data => Array.isArray(data) || isNothing(data);
export const isRecord: Check = data =>
  (typeof data === 'object' && !Array.isArray(data)) || isNothing(data);

export const isFilledList: Check = data => isList(data) && hasEntries(data);
export const isRecordWith =
  (key: string): Check =>
  data =>
    isRecord(data) && hasEntries(data) && key in (data as object);

/** For a request of which only the headers are read. */
export const isAnything: Check = () => true;
