import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from '@/components/texts';
import {Button, ImageButton, TouchableWrapper} from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const press = () => fireEvent.press(screen.getByText('Buy'));

test.each([
  {when: 'one press acts after 300 ms', rests: [300], calls: 1},
  {when: 'one press has not acted before', rests: [299], calls: 0},
  {when: 'two quick ones act once', rests: [200, 300], calls: 1},
  {when: 'and only after the second', rests: [200, 299], calls: 0},
  {when: 'two slow ones act twice', rests: [400, 300], calls: 2},
])('$when', ({rests, calls}) => {
  const onPress = jest.fn();
  render(<Button title="Buy" onPress={onPress} />);
  for (const rest of rests) {
    press();
    pass(rest);
  }
  expect(onPress).toHaveBeenCalledTimes(calls);
});

test('what was pressed happens although the button has gone', () => {
  const onPress = jest.fn();
  const {rerender, unmount} = render(<Button title="Buy" onPress={onPress} />);
  press();
  rerender(<Button title="Buy" disabled onPress={onPress} />);
  press();
  unmount();
  pass(300);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a loading button takes presses, one without a handler is no button', () => {
  const onPress = jest.fn();
  const {rerender} = render(<Button title="Buy" loading onPress={onPress} />);
  expect(screen.getByRole('button', {name: 'Buy', busy: true})).toBeTruthy();
  press();
  pass(300);
  expect(onPress).toHaveBeenCalledTimes(1);
  rerender(<Button title="Buy" />);
  expect(screen.queryByRole('button')).toBeNull();
});

test('a button that shows only its spinner has a name all the same', () => {
  render(<Button title="" loading onPress={() => {}} />);
  expect(screen.getByRole('button', {name: 'Base Button'})).toBeTruthy();
});

test('header buttons act at each press, a wrapper at the first of two', () => {
  const onHeader = jest.fn();
  const onWrapper = jest.fn();
  render(
    <>
      <ImageButton image={1} accessibilityLabel="Close" onPress={onHeader} />
      <TouchableWrapper onPress={onWrapper}>
        <Text>Card</Text>
      </TouchableWrapper>
    </>,
  );
  for (const rest of [100, 300, 0]) {
    fireEvent.press(screen.getByLabelText('Close'));
    fireEvent.press(screen.getByText('Card'));
    pass(rest);
  }
  expect(onHeader).toHaveBeenCalledTimes(3);
  expect(onWrapper).toHaveBeenCalledTimes(2);
});
