/*
 * Checks that `keepOnDisk` shares results beyond one module's memory but not failures, and that
 * `whenFree` limits how many tasks run together.
 */
import {randomUUID} from 'node:crypto';
import {keepOnDisk, whenFree} from './keepOnDisk';

test('what one server has drawn, the next one reads; a failure is not kept', async () => {
  const key = randomUUID();
  await expect(keepOnDisk(key, () => Promise.reject(new Error('No ink')))).rejects.toThrow(
    'No ink',
  );
  await keepOnDisk(key, async () => Buffer.from('first'));

  // A freshly loaded module has nothing in memory, so `first` must come from outside it.
  jest.resetModules();
  const next: typeof import('./keepOnDisk') = require('./keepOnDisk');
  expect(String(await next.keepOnDisk(key, async () => Buffer.from('second')))).toBe('first');
});

test('two drawings run at a time, also after one has failed', async () => {
  let [running, most] = [0, 0];
  const results = await Promise.allSettled(
    [0, 1, 2, 3, 4, 5].map(index =>
      whenFree(async () => {
        running += 1;
        most = Math.max(most, running);
        // Without this pause each task would end before another could overlap it.
        await new Promise(resolve => setImmediate(resolve));
        running -= 1;
        if (index < 2) {
          throw new Error('No ink');
        }
      }),
    ),
  );
  expect([most, results.filter(({status}) => status === 'fulfilled').length]).toEqual([2, 4]);
});
