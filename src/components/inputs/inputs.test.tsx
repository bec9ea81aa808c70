import {fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from '@/components/texts';
import {Collapse, TextInput, ToggleSwitch} from '.';

const isHidden = () => screen.getByPlaceholderText('Password').props.secureTextEntry;

test.each([
  {given: true, eye: 'Show text'},
  {given: false, eye: 'Hide text'},
])('secureTextEntry $given only says how the field starts', ({given, eye}) => {
  const {rerender} = render(<TextInput placeholder="Password" secureTextEntry={given} />);
  expect(isHidden()).toBe(given);
  rerender(<TextInput placeholder="Password" secureTextEntry={!given} />);
  expect(isHidden()).toBe(given);
  fireEvent.press(screen.getByLabelText(eye));
  expect(isHidden()).toBe(!given);
});

test('a field without it has no eye; the style of the caller beats the error', () => {
  render(<TextInput placeholder="Password" error style={{borderColor: 'blue'}} />);
  expect(screen.queryByRole('button')).toBeNull();
  expect(screen.getByPlaceholderText('Password')).toHaveStyle({borderColor: 'blue'});
});

test('a switch reports presses and stays as it is told', () => {
  const onToggle = jest.fn();
  const {rerender} = render(<ToggleSwitch isOn onToggle={onToggle} />);
  fireEvent.press(screen.getByRole('switch', {checked: true}));
  expect(onToggle.mock.calls).toEqual([[false]]);
  rerender(<ToggleSwitch isOn disabled onToggle={onToggle} />);
  fireEvent.press(screen.getByRole('switch', {checked: true}));
  expect(onToggle).toHaveBeenCalledTimes(1);
});

test('a card opens with its header and closes with a press on its content', () => {
  render(
    <Collapse label="Details">
      <Text>Inside</Text>
    </Collapse>,
  );
  expect(screen.queryByText('Inside')).toBeNull();
  fireEvent.press(screen.getByRole('button', {name: 'Details', expanded: false}));
  fireEvent.press(screen.getByText('Inside'));
  expect(screen.queryByText('Inside')).toBeNull();
});
