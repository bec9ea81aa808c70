import {
  allowedDigitCountInString,
  concatStringsWithSeparator,
  detectDigitsInString,
  insert,
  removeSpaces,
} from './textFunctions';

test.each([
  {texts: [], sentence: ''},
  {texts: ['A'], sentence: '«A»'},
  {texts: ['A', 'B'], sentence: '«A» or «B»'},
  {texts: ['A', 'B', 'C', 'D'], sentence: '«A», «B», «C» or «D»'},
])('$texts.length titles', ({texts, sentence}) => {
  expect(concatStringsWithSeparator(texts, ',', 'or', '«', '»')).toBe(sentence);
});

test('digits, insertions and spaces', () => {
  expect(detectDigitsInString('a1b20')).toEqual([1, 2, 0]);
  expect([3, 2].map(limit => allowedDigitCountInString('a1b20', limit))).toEqual([true, false]);
  expect([insert('abcd', '-', 1), insert('abcd', '-', -1)]).toEqual(['a-bcd', 'abc-d']);
  expect(removeSpaces(' a b\n\tc')).toBe('abc');
});
