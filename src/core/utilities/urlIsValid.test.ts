import {urlIsValid} from './urlIsValid';

test.each([
  {text: 'https://orvel.test/rules?a=1', isValid: true},
  {text: 'http://localhost:8787', isValid: true},
  {text: 'javascript:alert(1)', isValid: false},
  {text: 'orvel:///likes', isValid: false},
  {text: 'https://', isValid: false},
  {text: 'no address', isValid: false},
])('$text', ({text, isValid}) => {
  expect(urlIsValid(text)).toBe(isValid);
});
