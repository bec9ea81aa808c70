import {act, renderHook} from '@testing-library/react-native';
import {systemKeyboard} from '@/platform/keyboard';
import {likelyHeight, useKeyboard, useSavedKeyboardHeight} from './keyboard';

test('panels keep the height of the keyboard that has gone', () => {
  let show = (_height: number) => {};
  jest.spyOn(systemKeyboard, 'onHeightChange').mockImplementation(listener => {
    show = listener;
    return () => {};
  });
  const {result} = renderHook(() => ({now: useKeyboard(), saved: useSavedKeyboardHeight()}));
  expect(result.current).toEqual({now: 0, saved: 346});
  act(() => show(300));
  expect(result.current).toEqual({now: 300, saved: 300});
  act(() => show(0));
  expect(result.current).toEqual({now: 0, saved: 300});
});

test.each([
  {stored: null, last: 0, height: 346},
  {stored: 310, last: 0, height: 310},
  {stored: 310, last: 300, height: 300},
  {stored: 50, last: 300, height: 346},
])('$stored at the start, then $last: $height', ({stored, last, height}) => {
  expect(likelyHeight(stored, last)).toBe(height);
});
