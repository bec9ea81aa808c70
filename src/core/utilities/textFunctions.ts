/** «A», «B» or «C»: without a closing mark the opening one closes, too. */
export const concatStringsWithSeparator = (
  texts: readonly string[],
  separator = ',',
  lastSeparator = 'or',
  openingMark = '',
  closingMark = '',
) => {
  const marked = texts.map(text => `${openingMark}${text}${closingMark || openingMark}`);
  const last = marked.pop() ?? '';
  return marked.length > 0 ? `${marked.join(`${separator} `)} ${lastSeparator} ${last}` : last;
};

export const detectDigitsInString = (text: string) =>
  Array.from(text.match(/[0-9]/g) ?? [], Number);

export const allowedDigitCountInString = (text: string, limit: number) =>
  detectDigitsInString(text).length <= limit;

/** A negative index counts from the end. */
export const insert = (text: string, piece: string, index: number) =>
  text.slice(0, index) + piece + text.slice(index);

export const removeSpaces = (text: string) => text.replace(/\s/g, '');
