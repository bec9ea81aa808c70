/** Room for the dots and the link behind them, in UTF-16 code units. */
const ROOM = 6;

// Texts, not literals: the bundler rewrites a literal, and its source could not be joined.
const FLAG = '[\\u{1F1E6}-\\u{1F1FF}]{2}';
/** Accents, variation selectors, the key cap, skin tones, flag tags, and whatever is joined on. */
const ADDITION =
  '[\\u0300-\\u036F]|\\uFE0E|\\uFE0F|\\u20E3|[\\u{1F3FB}-\\u{1F3FF}]|[\\u{E0020}-\\u{E007F}]|\\u200D[^]';
/** What a reader takes for one character. The phones' script engine has no `Intl.Segmenter`. */
const CHARACTER = new RegExp(`${FLAG}|[^](?:${ADDITION})*`, 'gu');

const wholeCharactersWithin = (text: string, length: number) => {
  let kept = '';
  for (const character of text.match(CHARACTER) ?? []) {
    if (kept.length + character.length > length) {
      break;
    }
    kept += character;
  }
  return kept;
};

/** The first two lines of a paragraph, the second shortened and ended with dots. */
export const cutToTwoLines = ([first = '', second = '']: readonly string[]) => {
  const start = /\s$/.test(first) ? first : `${first} `;
  return `${start}${wholeCharactersWithin(second, second.length - ROOM).trim()}... `;
};
