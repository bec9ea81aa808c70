/**
 * Whether a text is one of the stop words or has one among its words. Entries count as they are
 * listed; punctuation belongs to the word it touches.
 */
export const checkIfTextContainsStopWords = (text?: string, stopWords?: string[]) => {
  if (!text || !stopWords) {
    return false;
  }
  const lowerCase = text.toLowerCase();
  const words = new Set(lowerCase.split(' ').filter(Boolean)).add(lowerCase.trim());
  return stopWords.some(entry => words.has(entry));
};

const isWordCharacter = (character: string | undefined) => /^\w$/.test(character ?? '');

const hasPhrase = (text: string, phrase: string) => {
  if (!phrase) {
    return false;
  }
  let position = text.indexOf(phrase);
  while (position !== -1) {
    const end = position + phrase.length;
    if (!isWordCharacter(text[position - 1]) && !isWordCharacter(text[end])) {
      return true;
    }
    position = text.indexOf(phrase, end);
  }
  return false;
};

/** Whether a text has one of the phrases standing by itself, not inside a longer word. */
export const checkIfTextContainsStopPhrase = (text: string | undefined, phrases: string[]) => {
  const lowerCase = text?.toLowerCase();
  return !!lowerCase && phrases.some(phrase => hasPhrase(lowerCase, phrase.toLowerCase()));
};
