/*
 * Checks that three spellings of a frame parse alike and that the message line before them yields
 * nothing.
 */
import {parseStack} from './parseStack';

test.each([
  '    at save (notes.js:3:7)',
  '    at save (address at notes.js:3:7)',
  'save@notes.js:3:7',
])('"%s" is a frame', line => {
  const frame = {method: 'save', file: 'notes.js', line: 3, column: 7};
  expect(parseStack(`Error: No ink\n${line}`)).toEqual([frame]);
});

test('a frame may lack a name', () => {
  // The colon of the scheme has to stay in the file.
  const file = 'https://orvel.test/index.js';
  expect(parseStack(`    at ${file}:1:22`)).toEqual([{method: '', file, line: 1, column: 22}]);
});
