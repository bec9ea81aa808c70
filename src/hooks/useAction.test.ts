/*
 * Checks that `useAction` lets one press through at a time, whether the work succeeds, fails or is
 * dropped. Each case holds the work open, ends it by hand and presses once more.
 */
import {act, renderHook} from '@testing-library/react-native';
import {DROPPED} from '@/core/dropped';
import {useAction} from './useAction';

const failure = new Error('refused');

test.each([
  {ending: 'a success', error: undefined, told: []},
  {ending: 'a failure', error: failure, told: [[failure]]},
  {ending: 'a drop', error: DROPPED, told: []},
])('a double press runs once, and after $ending it can be pressed again', async ({error, told}) => {
  let end = () => {};
  const work = jest.fn(
    (_note: string) =>
      new Promise<void>((resolve, reject) => {
        end = () => (error ? reject(error) : resolve());
      }),
  );
  const onFailure = jest.fn();
  const {result} = renderHook(() => useAction(work, onFailure));
  const {run} = result.current;

  act(() => {
    // Both calls fall between two renders, where the `isRunning` state is still false for each;
    // only the ref can stop the second.
    run('first');
    run('second');
  });
  expect(result.current.isRunning).toBe(true);

  await act(async () => end());
  expect(result.current.isRunning).toBe(false);
  expect(onFailure.mock.calls).toEqual(told);
  act(() => run('third'));
  expect(work.mock.calls).toEqual([['first'], ['third']]);
});
