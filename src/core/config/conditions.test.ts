/*
 * Checks how conditional values are chosen for two opposite sets of facts, and how dotted paths
 * are followed.
 */
import {type Facts, processConfig, valueByPath} from './conditions';

const android: Facts = {platform: 'android', language: 'de', tags: ['a', 'b'], vowels: ['o']};
const signedOut: Facts = {platform: 'ios', language: 'en', tags: [], vowels: []};

// `tags` asks for every listed value, `vowels` for one of them. With empty brackets `vowels`
// therefore fails and `without-tags` holds, which gives 2. Where two keys hold, the first wins; an
// unknown condition never holds, and without a default the result is undefined. An empty record is
// not conditional and stays.
test.each([
  {value: {'@default': false, '@platform(android)': true}, onAndroid: true, signedOutOnIos: false},
  {value: {'@tags(a,b)': 1, '@default': 0}, onAndroid: 1, signedOutOnIos: 0},
  {value: {'@tags(a,c)': 1, '@default': 0}, onAndroid: 0, signedOutOnIos: 0},
  {value: {'@tags(a) @platform(ios)': 1, '@default': 0}, onAndroid: 0, signedOutOnIos: 0},
  {value: {'@without-tags(a)@platform(ios)': 1}, onAndroid: undefined, signedOutOnIos: 1},
  {value: {'@vowels()': 1, '@without-tags()': 2}, onAndroid: 2, signedOutOnIos: 2},
  {value: {'@vowels(e,o)': 1, '@default': 0}, onAndroid: 1, signedOutOnIos: 0},
  {value: {'@languages(de,fr)': 'x', '@default': 'y'}, onAndroid: 'x', signedOutOnIos: 'y'},
  {value: {'@weather(rain)': 1, '@default': 0}, onAndroid: 0, signedOutOnIos: 0},
  {value: {'@tags(a)': 1, '@platform(android)': 2}, onAndroid: 1, signedOutOnIos: undefined},
  {value: {}, onAndroid: {}, signedOutOnIos: {}},
])('$value', ({value, onAndroid, signedOutOnIos}) => {
  expect(processConfig({group: {value}}, android)).toEqual({group: {value: onAndroid}});
  expect(processConfig({group: {value}}, signedOut)).toEqual({group: {value: signedOutOnIos}});
});

test('lists and chosen values are taken as they are', () => {
  // Looks conditional, yet must survive both inside a list and inside a chosen value, since
  // neither is searched further.
  const inner = {'@default': 1};
  const tree = {list: [inner], chosen: {'@default': {inner}}, zero: 0};
  expect(processConfig(tree, signedOut)).toEqual({list: [inner], chosen: {inner}, zero: 0});
});

// A path goes through own members of records and lists only, so null, text and inherited names
// such as `toString` end it.
test.each([
  {path: 'links.terms', value: '/terms'},
  {path: 'codes.1', value: 'b'},
  {path: 'links.prices.x', value: undefined},
  {path: 'links.terms.length', value: undefined},
  {path: 'links.toString', value: undefined},
])('"$path" leads to $value', ({path, value}) => {
  const tree = {links: {terms: '/terms', prices: null}, codes: ['a', 'b']};
  expect(valueByPath(tree, path)).toBe(value);
});
