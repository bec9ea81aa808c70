import {convertToString} from './ConfigSharing';

test.each([
  {value: {a: 1, b: 'x'}, text: 'a::1;;b::x'},
  {value: {'^https://stage': ''}, text: '^https://stage::'},
  {value: ['x', false], text: '0::x;;1::'},
  {value: 0, text: ''},
  {value: null, text: ''},
  {value: 'abc', text: 'abc'},
  {value: true, text: 'true'},
])('$value is shared as "$text"', ({value, text}) => {
  expect(convertToString(value)).toBe(text);
});
