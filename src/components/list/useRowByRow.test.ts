/*
 * Puts the hook through one change of rows on fake timers and collects what it hands out, frame by
 * frame, until it is whole. Rows are single letters, so a frame reads as a string.
 */
import {act, renderHook} from '@testing-library/react-native';
import {useRowByRow} from './useRowByRow';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** What the list is handed in each frame after the change, until it has all. */
const framesOf = (before: string, after: string) => {
  const {result, rerender} = renderHook(useRowByRow<string>, {initialProps: [...before]});
  rerender([...after]);
  const frames = [result.current.rows.join('')];
  while (!result.current.isWhole) {
    act(() => jest.advanceTimersToNextTimer());
    frames.push(result.current.rows.join(''));
  }
  return frames;
};

// In the first case `c` to `f` come singly, then `ghi` at once.
test.each([
  ['a next page', 'ab', 'abcdefghi', ['ab', 'abc', 'abcd', 'abcde', 'abcdef', 'abcdefghi']],
  ['a short last page', 'ab', 'abcd', ['ab', 'abc', 'abcd']],
  ['a first page', '', 'abc', ['abc']],
  ['a new first row', 'ab', 'xab', ['xab']],
  ['a removal', 'abc', 'ab', ['ab']],
])('%s', (_, before, after, frames) => {
  expect(framesOf(before, after)).toEqual(frames);
});
