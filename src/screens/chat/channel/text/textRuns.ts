import {replaceNameInText} from '@/core/utilities/textMarkup';

export type TextRun = {text: string; url?: string};

// Neither part holds a line break, which "." leaves out by itself.
const LINK = /\[link=(.*?)\](.*?)\[\/link\]/;

/** Cuts a post's text at its links. The name comes in afterwards, so it cannot make or break one. */
export const textRuns = (text: string, name?: string): TextRun[] => {
  // Plain text, address, link text, plain text, and so on.
  const pieces = text.split(LINK).map(piece => replaceNameInText(piece, name));
  return pieces.flatMap((piece, place): TextRun[] => {
    if (place % 3 === 0) {
      return piece ? [{text: piece}] : [];
    }
    return place % 3 === 2 ? [{text: piece, url: pieces[place - 1]}] : [];
  });
};
