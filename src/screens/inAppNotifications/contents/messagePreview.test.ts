/*
 * Checks the line of text and the picture that a message's preview yields. The messages go from
 * member 7 to member 9 through the real adapter, and differ in their `meta` or text.
 */
import {api, type ServerMessage} from '@/api';
import {wsMessageAdapter} from '@/stores/messages/messageAdapters';
import {getMediaSource, getMessageText} from './messagePreview';

const from7 = (meta: object, text = 'Hello') =>
  wsMessageAdapter({sender: '7', recipient: '9', text, meta} as ServerMessage, '9');

// An unknown game action must give an empty line: 'constructor' would be found as an inherited
// member by a plain object lookup. A reference that is not a string is passed over, and the
// message's own text shows.
test.each([
  {meta: {reference: 'sticker:///5'}, line: 'Sticker'},
  {meta: {reference: 'giphy:///https://gif.test/1'}, line: 'Gif'},
  {meta: {reference: 'photo-ai:/ai/a.jpg'}, line: 'Photo'},
  {meta: {game: {action: 'send'}}, line: 'It’s Their Turn!'},
  {meta: {game: {action: 'skip'}}, line: 'They Skipped the Card.'},
  {meta: {game: {action: 'answer'}}, line: 'Hello'},
  {meta: {game: {action: 'constructor'}}, line: ''},
  {meta: {reference: 5}, line: 'Hello'},
])('a message with $meta reads "$line"', ({meta, line}) => {
  expect(getMessageText(from7(meta))).toBe(line);
});

test('only an AI companion loses its stage directions', () => {
  const message = from7({}, '[smiles] Hello');
  expect([getMessageText(message, true), getMessageText(message)]).toEqual([
    'Hello',
    '[smiles] Hello',
  ]);
});

test.each([
  ['photo:///a.jpg', 'https://api.test/dialogs/usermedia/9/7/preview/a.jpg'],
  ['photo-ai:/ai/a.jpg', 'https://api.test/ai/a.jpg'],
  ['photo-ai:@evil.example/x', undefined],
  ['photo-ai:.evil.example/x', undefined],
  ['photo-ai://evil.example/x', undefined],
  ['photo:///../../identity', undefined],
  ['photograph', undefined],
])('the picture of %s is %s', (reference, uri) => {
  api.server = 'https://api.test';
  expect(getMediaSource(from7({reference}))?.uri).toBe(uri);
});

test("the reader's token goes to no path that the sender has freely chosen", () => {
  api.server = 'https://api.test';
  api.setCredentials('9', 'secret');
  const headers = expect.objectContaining({Authorization: expect.stringContaining('secret')});
  // The `photo-ai:` path comes whole from the reference, so it gets no headers. The last one keeps
  // them because a size such as `.100x100` is appended, and the address no longer ends in
  // `/identity`.
  expect(
    ['photo:///a.jpg', 'photo-ai:/identity', 'photo:////identity'].map(reference =>
      getMediaSource(from7({reference})),
    ),
  ).toEqual([
    {uri: expect.stringContaining('/dialogs/usermedia/9/7/'), headers},
    {uri: 'https://api.test/identity'},
    {uri: expect.stringMatching(/\/identity\.\d+x\d+$/), headers},
  ]);
});
