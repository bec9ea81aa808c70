import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {PixelRatio, ScrollView} from 'react-native';
import type {Wheel as WheelType} from '.';

jest.mock('@/platform/device', () => ({
  ...jest.requireActual<object>('@/platform/device'),
  isAndroid: true,
  isIOS: false,
}));

/** Many phones have it; few lengths are whole pixels there. */
const DENSITY = 2.625;

test('a wheel that Android brings to rest far down has chosen that row', () => {
  jest.useFakeTimers();
  jest.spyOn(PixelRatio, 'get').mockReturnValue(DENSITY);
  const {Wheel}: {Wheel: typeof WheelType} = require('.');
  const onChange = jest.fn();
  const rows = Array.from({length: 100}, (_, row) => `${row}`);
  render(<Wheel label="Number" rows={rows} index={0} onChange={onChange} />);

  const list = screen.UNSAFE_getByType(ScrollView);
  fireEvent(list, 'scrollBeginDrag');
  // As Android's scroll view works it out, in pixels.
  const interval = Math.trunc(Math.fround(list.props.snapToInterval) * DENSITY);
  fireEvent.scroll(list, {nativeEvent: {contentOffset: {x: 0, y: (70 * interval) / DENSITY}}});
  act(() => jest.advanceTimersByTime(1000));
  expect(onChange.mock.calls).toEqual([[70]]);
  jest.useRealTimers();
});
