import {cloneElement, isValidElement, type ReactElement, type ReactNode} from 'react';

type TextValue = string | number | null | undefined;

const PLACEHOLDER = /\{(\d+)\}/;

/**
 * Fills "{0}", "{1}" and so on. Texts and numbers give one text; with a component among the values
 * the result is the sentence in pieces, to be put as the children of one text.
 */
export function formatString(text: string | undefined, ...values: TextValue[]): string;
export function formatString(
  text: string | undefined,
  ...values: (TextValue | ReactElement)[]
): ReactNode[];
export function formatString(
  text = '',
  ...values: (TextValue | ReactElement)[]
): string | ReactNode[] {
  // Splitting by a pattern with a group puts the groups, here the indexes, at the odd places.
  const pieces = text
    .split(PLACEHOLDER)
    .map((piece, place) => (place % 2 ? (values[Number(piece)] ?? '') : piece));
  return pieces.some(isValidElement)
    ? pieces
        .filter(piece => piece !== '')
        .map((piece, place) => (isValidElement(piece) ? cloneElement(piece, {key: place}) : piece))
    : pieces.join('');
}
