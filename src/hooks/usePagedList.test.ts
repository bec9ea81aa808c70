/*
 * Plays a list of 20 rows on fake timers, with a `fetchPage` that only notes each request and its
 * `done`. The tests thereby decide when and how each page is answered, and step through the pause
 * before a request and the lingering after it.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {ApiError} from '@/api';
import {usePagedList} from './usePagedList';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

const show = (isComplete = false) => {
  const asked: {omit: number; done: (error?: ApiError) => void}[] = [];
  const {result} = renderHook(() =>
    usePagedList({
      fetchPage: ({omit}, done) => asked.push({omit, done}),
      rowCount: 20,
      isComplete,
      lingering: 600,
    }),
  );
  const call = (name: 'reload' | 'loadMore') => act(() => void result.current[name]());
  return {asked, result, call};
};

test('many signals of the end ask once, and a failed page can be asked for again', async () => {
  const {asked, result, call} = show();
  // The request goes out 750 ms after the first signal. The second signal comes at 700 ms, within
  // that pause, and is dropped.
  call('loadMore');
  await wait(700);
  call('loadMore');
  expect(asked).toEqual([]);
  await wait(1000);
  expect(asked).toMatchObject([{omit: 20}]);

  asked[0]?.done({status: 500} as ApiError);
  await wait(1);
  expect(result.current.nextPage).toBe('failed');
  call('loadMore');
  await wait(750);
  asked[1]?.done();
  await wait(599);
  expect(result.current.nextPage).toBe('loading');

  // The end of the page that has just come is not lost while the footer lingers.
  call('loadMore');
  // The lingering ends 1 ms into this wait, but its timer finds the next page already under way
  // and leaves the footer loading.
  await wait(750);
  expect(asked).toHaveLength(3);
  expect(result.current.nextPage).toBe('loading');
});

test('the later of two reloads decides when reloading is over; no page is asked for meanwhile', async () => {
  const {asked, result, call} = show();
  call('reload');
  call('reload');
  call('loadMore');
  // This answer belongs to the reload that was overtaken, so it must not end the newer one.
  asked[0]?.done();
  await wait(1000);
  expect(result.current.isReloading).toBe(true);
  asked[1]?.done();
  await wait(0);
  expect(result.current.isReloading).toBe(false);
  expect(asked).toMatchObject([{omit: 0}, {omit: 0}]);
});

test('a complete list asks for nothing', async () => {
  const {asked, call} = show(true);
  call('loadMore');
  await wait(1000);
  expect(asked).toEqual([]);
});
