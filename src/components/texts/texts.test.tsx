import {fireEvent, render, screen} from '@testing-library/react-native';
import {LabelText, LinkButton} from '.';
import {countFitting} from './CalculatedText';
import {parseLabel, parseTitle} from './markup';

/** Parts as one text, with the tag that each got before it. */
const told = (text: string | null) =>
  parseLabel(text).map(part => (part.tag ? `${part.tag}:` : '') + part.text);

test.each([
  {text: 'Only $9 (<del>$19</del>) per month', parts: ['Only $9 (', 'del:$19', ') per month']},
  {text: '<b>One</b><b>two</b>', parts: ['b:One', 'b:two']},
  {text: '1. <b>Invite:</b>\nthen play', parts: ['1. ', 'b:Invite:', '\nthen play']},
  {text: '<b>open\nuntil</b> and <b>bold</b>', parts: ['<b>open\nuntil</b> and ', 'b:bold']},
  {text: '<b>a <del>b</del> c</b>', parts: ['b:a <del>b</del> c']},
  {text: '<b>one</del>, <B>two</B>, <b>three', parts: ['<b>one</del>, <B>two</B>, <b>three']},
  {text: '<b></b>', parts: ['b:']},
  {text: '', parts: []},
  {text: null, parts: []},
  {text: {} as string, parts: []},
])('label "$text"', ({text, parts}) => {
  expect(told(text)).toEqual(parts);
});

test.each([
  {text: 'Meet <b>Ann</b> now', parts: ['Meet ', 'Ann', ' now']},
  {text: 'One <b>two</b> three <b>four</b> five', parts: ['One ', 'two', ' three ']},
  {text: 'Open <b>to the end', parts: ['Open ', 'to the end', '']},
  {text: 'No </b> tag <del>here</del>', parts: ['No </b> tag <del>here</del>', '', '']},
])('title "$text"', ({text, parts}) => {
  expect(Object.values(parseTitle(text))).toEqual(parts);
});

test('the style of the caller beats the bold of a part', () => {
  const {rerender} = render(<LabelText text="A <b>word</b>" />);
  expect(screen.getByText('word')).toHaveStyle({fontWeight: '600'});
  rerender(<LabelText text="A <b>word</b>" style={{fontWeight: '500'}} />);
  expect(screen.getByText('word')).toHaveStyle({fontWeight: '500'});
});

test('a link acts at once and each time', () => {
  const onPress = jest.fn();
  render(<LinkButton title="Terms" onPress={onPress} />);
  fireEvent.press(screen.getByText('Terms'));
  fireEvent.press(screen.getByText('Terms'));
  expect(onPress).toHaveBeenCalledTimes(2);
});

test.each([
  {line: 100, fitting: 3},
  {line: 89, fitting: 2},
  {line: 69, fitting: 1},
  {line: 10, fitting: 1},
])('$fitting of three titles fit into $line points', ({line, fitting}) => {
  expect(countFitting([30, 30, 30], line, 10)).toBe(fitting);
});
