/*
 * Drives one animation loader through a fetch that keeps failing and then one that works, by
 * switching the mocked file between an error and its real content.
 */
import {animations} from './animations';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use only outer variables whose
 * names begin with `mock`.
 */
let mockIsOnline = false;
jest.mock('./assets/animations/fire.json', () => {
  if (!mockIsOnline) {
    throw new Error('Could not load');
  }
  return jest.requireActual('./assets/animations/fire.json');
});

test('a file that could not be fetched is asked for again, and kept once it is there', async () => {
  jest.useFakeTimers();
  const first = animations.fireAnimation().catch(() => 'failed');
  await jest.runAllTimersAsync();
  expect(await first).toBe('failed');

  mockIsOnline = true;
  expect(await animations.fireAnimation()).toHaveProperty('layers');
  expect(animations.fireAnimation()).toBe(animations.fireAnimation());
});
