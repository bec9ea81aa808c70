import {languageTagOf} from './DeviceLocale';

test.each([
  {identifier: 'en_US', tag: 'en-US'},
  {identifier: 'de_DE_POSIX', tag: 'de-DE'},
  {identifier: 'sr_Latn_RS', tag: 'sr-Latn_RS'},
  {identifier: 'fr-CA', tag: 'fr-CA'},
  {identifier: '', tag: ''},
])('$identifier is $tag', ({identifier, tag}) => {
  expect(languageTagOf(identifier)).toBe(tag);
});
