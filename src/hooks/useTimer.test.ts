import {renderHook} from '@testing-library/react-native';
import {act} from 'react';
import {timeLeft} from './timeLeft';
import {useTimer} from './useTimer';

const now = new Date(2026, 0, 31, 12);

test.each([
  {end: new Date(2026, 1, 3, 17, 0, 9), left: '03 77 00 09'},
  {end: new Date(2026, 0, 31, 11), left: '00 00 00 00'},
  {end: new Date(2026, 2, 1, 12), left: '29 696 00 00'},
])('until $end there remain $left', ({end, left}) => {
  expect(Object.values(timeLeft(now, end)).join(' ')).toBe(left);
});

test('the end is told once, though every render brings a new date', () => {
  jest.useFakeTimers({now});
  const onFinish = jest.fn();
  const {result, rerender} = renderHook(() =>
    useTimer({endTime: new Date(now.getTime() + 2500), onFinish: () => onFinish()}),
  );
  expect(result.current.seconds).toBe('02');
  for (let second = 0; second < 6; second += 1) {
    act(() => jest.advanceTimersByTime(1000));
    rerender({});
  }
  expect(result.current.seconds).toBe('00');
  expect(onFinish).toHaveBeenCalledTimes(1);
});
