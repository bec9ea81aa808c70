import {memberIdFrom, parseAddress} from './address';
import {parseDeepLink} from './DeepLinkedRouting';
import {emailConfirmationToken, passwordResetToken} from './fragment';

test.each([
  {address: 'orvel:///people/42/abc', path: '/people/42/abc', query: '', fragment: ''},
  {address: 'orvel://people/42', path: '/42', query: '', fragment: ''},
  {
    address: 'https://host:81/app?chats&42#x=1#2',
    path: '/app',
    query: 'chats&42',
    fragment: 'x=1#2',
  },
  {address: '', path: '', query: '', fragment: ''},
])('parts of "$address"', ({address, ...parts}) => {
  expect(parseAddress(address)).toEqual(parts);
});

test('a web address routes without its first part', () => {
  expect(parseDeepLink('https://any.test/mobile/likes')?.components).toEqual(['', 'likes']);
  expect(parseDeepLink('orvel:')).toBeNull();
});

test('only digits are a member id', () => {
  const texts = ['42', '42/../1', '..%2F1', '', ' 42', '٤٢', undefined, 42];
  expect(texts.filter(memberIdFrom)).toEqual(['42']);
});

test.each([
  {fragment: 'overlay,password&token=a', reset: 'a', confirmation: undefined},
  {fragment: 'overlay,password&token=', reset: '', confirmation: undefined},
  {
    fragment: 'emit=command.notifications.email.confirm&token=b',
    reset: undefined,
    confirmation: 'b',
  },
  {
    fragment: 'emit=command.notifications.email.confirm&overlay,password&token=c',
    reset: 'c',
    confirmation: undefined,
  },
])('tokens of "#$fragment"', ({fragment, reset, confirmation}) => {
  const address = `https://host/#${fragment}`;
  expect(passwordResetToken(address)).toBe(reset);
  expect(emailConfirmationToken(address)).toBe(confirmation);
});
