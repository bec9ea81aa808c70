/*
 * Checks the plain functions behind a channel post in tables: which parts its bubble holds, where
 * its text stands beside the button, how the text is cut at links and how a button's address is
 * parsed. No component is rendered.
 */
import type {ChannelMessage} from '@/stores/orvelChat/orvelChatState';
import {parseButtonUrl} from './button/parseButtonUrl';
import {hasPart, partOrder, sideOfText} from './postParts';
import {textRuns} from './text/textRuns';

const button = {buttonTitle: 'Go', buttonUrl: 'MyProfile'};
const postWith = (fields: object, meta: object) => ({text: '', ...fields, meta}) as ChannelMessage;
const whole = {text: 'Hi', reference: 'https://orvel.test/photo'};

// partOrder gives the order and hasPart drops what cannot be shown, such as the unknown 'Poll'. A
// moderated post without an order of its own has no parts, since the usual order is not used for
// it.
test.each([
  [whole, {...button, winners: []}, ['Text', 'Photo', 'Video', 'Button', 'WinnersList']],
  [{}, {buttonTitle: 'Go'}, []],
  [whole, {...button, componentsOrder: ['Button', 'Poll', 'Photo']}, ['Button', 'Photo']],
  [whole, {...button, aiDecision: 'spicy'}, []],
  [whole, {aiDecision: 'spicy', componentsOrder: ['Photo', 'Video', 'Text']}, ['Text']],
])('the bubble of %j with %j holds %j', (fields, meta, parts) => {
  const post = postWith(fields, meta);
  expect(partOrder(post).filter(part => hasPart(post, part))).toEqual(parts);
});

// In ['Text', 'Photo', 'Button'] a post without a reference shows no photo, so the text two steps
// up counts as touching. With 'approved' the photo leaves the order and the button moves from 2 to
// 1, right below the text.
test.each([
  [whole, ['Text', 'Button'], undefined, 'above'],
  [whole, ['Text', 'Photo', 'Button'], undefined, undefined],
  [{text: 'Hi'}, ['Text', 'Photo', 'Button'], undefined, 'above'],
  [{text: 'Hi'}, ['Text', 'Button', 'Video', 'Text'], undefined, 'below'],
  [{}, ['Text', 'Button'], undefined, undefined],
  [whole, ['Text', 'Photo', 'Button'], 'approved', 'above'],
])('the text of %j in %j, decided %s, is %s its button', (fields, order, aiDecision, side) => {
  const post = postWith(fields, {...button, componentsOrder: order, aiDecision});
  expect(sideOfText(post, partOrder(post).indexOf('Button'))).toBe(side);
});

// A link without its closing tag, or with a line break, stays plain text. The name goes in after
// the cut, so a name that looks like a link does not become one, and '$&' is kept as written.
test.each([
  ['a [link=x]b[/link] c', '', [{text: 'a '}, {text: 'b', url: 'x'}, {text: ' c'}]],
  [
    '[link=]b[/link][link=y][/link]',
    '',
    [
      {text: 'b', url: ''},
      {text: '', url: 'y'},
    ],
  ],
  ['[link=x]open', '', [{text: '[link=x]open'}]],
  ['[link=x]a\nb[/link]', '', [{text: '[link=x]a\nb[/link]'}]],
  ['{Name} and {Name}', '', [{text: 'User and User'}]],
  ['[link=x]{Name}[/link]', '$&', [{text: '$&', url: 'x'}]],
  ['Hi {Name}', '[link=x]y[/link]', [{text: 'Hi [link=x]y[/link]'}]],
])('%j for the name %j', (text, name, runs) => {
  expect(textRuns(text, name)).toEqual(runs);
});

// Only the first two pieces between slashes count, so id=6 is lost. In the last row b has no '='
// and is dropped, a=4 replaces a=1, and c keeps only what stands before its second '='.
test.each([
  ['//', undefined, {}],
  ['/MyProfile/', 'MyProfile', {}],
  ['Chat//id=5/id=6', 'Chat', {id: '5'}],
  ['Go/a=1&b&c=2=3&a=4&&d=%20', 'Go', {a: '4', c: '2', d: '%20'}],
])('the button address %j', (url, route, params) => {
  expect(parseButtonUrl(url)).toEqual({route, params});
});
