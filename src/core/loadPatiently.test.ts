/*
 * Runs the retry helpers on fake timers against a load that fails a set number of times.
 */
import {loadPatiently, loadUntilThere} from './loadPatiently';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** A network that is back at the given attempt. */
const backAt = (attempt: number) => {
  let attempts = 0;
  return async () => {
    attempts += 1;
    if (attempts < attempt) {
      throw new Error('No network');
    }
    return 'there';
  };
};

test('a short gap is waited for; a long one is told, except for what the start needs', async () => {
  const loads = Promise.allSettled([
    loadPatiently(backAt(3)),
    loadPatiently(backAt(8)),
    loadUntilThere(backAt(8)),
  ]);
  // Attempts are 1, 2, 4 and 8 s apart, so the second load gives up after 15 s; the third then
  // begins a new round and succeeds at 18 s.
  await jest.advanceTimersByTimeAsync(60_000);
  expect((await loads).map(({status}) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled']);
});
