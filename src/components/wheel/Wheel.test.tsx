import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {ScrollView} from 'react-native';
import {Wheel} from '.';
import {pickerItemHeight} from './geometry';

const ROWS = ['a', 'b', 'c', 'd'];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const list = () => screen.UNSAFE_getByType(ScrollView);
const grab = () => fireEvent(list(), 'scrollBeginDrag');
const scrollTo = (y: number) => fireEvent.scroll(list(), {nativeEvent: {contentOffset: {x: 0, y}}});

test('a row counts once the wheel has come to rest at it', () => {
  const onChange = jest.fn();
  render(<Wheel label="Letter" rows={ROWS} index={0} onChange={onChange} />);
  // By itself it may hesitate at a row on its way.
  scrollTo(pickerItemHeight);
  act(() => jest.advanceTimersByTime(1000));
  grab();
  scrollTo(pickerItemHeight * 1.5);
  act(() => jest.advanceTimersByTime(1000));
  // Between two rows a finger still holds it.
  expect(onChange).not.toHaveBeenCalled();
  scrollTo(pickerItemHeight * 2);
  act(() => jest.advanceTimersByTime(1000));
  expect(onChange.mock.calls).toEqual([[2]]);
});

test('who cannot see the wheel steps from row to row', () => {
  const onChange = jest.fn();
  render(<Wheel label="Letter" rows={ROWS} index={3} onChange={onChange} />);
  const wheel = screen.getByLabelText('Letter');
  expect(wheel).toHaveAccessibilityValue({text: 'd'});
  fireEvent(wheel, 'accessibilityAction', {nativeEvent: {actionName: 'increment'}});
  fireEvent(wheel, 'accessibilityAction', {nativeEvent: {actionName: 'decrement'}});
  expect(onChange.mock.calls).toEqual([[2]]);
});
