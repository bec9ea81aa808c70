/*
 * Checks that shortening the second line never splits a character made of several code units.
 */
import {cutToTwoLines} from './cutToTwoLines';

test.each([
  ['words', 'who likes long walks', 'who likes long'],
  ['an emoji', 'sun 😀 days', 'sun'],
  ['an emoji that fits', 'sun 😀 today', 'sun 😀'],
  ['a skin tone', 'hi 👋🏽 you', 'hi'],
  ['a family', 'we 👩‍👩‍👧 do', 'we'],
  ['a flag', 'to 🇫🇷🇮🇹 now', 'to 🇫🇷'],
  ['an empty line', '\n', ''],
])('a cut through %s leaves whole characters', (_, second, kept) => {
  // "sun 😀 days" has 11 code units, so 5 may stay; the emoji would make 6 and is dropped whole.
  expect(cutToTwoLines(['Somebody ', second, 'and more'])).toBe(`Somebody ${kept}... `);
});
