import {guard} from '@/core/guard';

type Answer<Results extends unknown[]> = (...results: Results) => void;

/** Callbacks that wait for the request running under a key. */
const waiting = new Map<string, Answer<never>[]>();

/**
 * Runs one request per key at a time. Whoever asks for the same key meanwhile gets the running
 * request's results; an exclusive call is then left out. `request` has to answer on every path.
 */
export const coalesceRequests = <Results extends unknown[]>(
  key: string,
  request: (answer: Answer<Results>) => void,
  callback?: Answer<Results>,
  isExclusive = false,
) => {
  const running = waiting.get(key);
  if (running) {
    if (callback && !isExclusive) {
      running.push(callback);
    }
    return;
  }
  const callbacks: Answer<Results>[] = callback ? [callback] : [];
  waiting.set(key, callbacks);
  const free = () => waiting.get(key) === callbacks && waiting.delete(key);
  try {
    request((...results) => {
      // First of all: a callback may ask again.
      if (free()) {
        callbacks.forEach(answer => guard(`Answer to "${key}"`, () => answer(...results)));
      }
    });
  } catch (error) {
    free();
    throw error;
  }
};
