import {useLayoutEffect, useRef} from 'react';
import type {UseTextLines} from './types';

/** A page does not tell where it broke a text: each character is asked where it stands. */
const linesOf = (element: Node) => {
  const lines: string[] = [];
  const range = document.createRange();
  const pieces = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  let lineMiddle = -Infinity;
  for (let piece = pieces.nextNode(); piece; piece = pieces.nextNode()) {
    let offset = 0;
    for (const character of piece.textContent ?? '') {
      range.setStart(piece, offset);
      offset += character.length;
      range.setEnd(piece, offset);
      const {top, height} = range.getBoundingClientRect();
      if (height > 0 && top > lineMiddle) {
        lineMiddle = top + height / 2;
        lines.push('');
      }
      lines.push((lines.pop() ?? '') + character);
    }
  }
  return lines;
};

export const useTextLines: UseTextLines = onLines => {
  const element = useRef<unknown>(null);
  const report = () => {
    if (element.current instanceof Node) {
      onLines(linesOf(element.current));
    }
  };
  useLayoutEffect(report);
  const ref = (text: unknown) => {
    element.current = text;
  };
  // A font that comes late breaks the lines anew without a drawing.
  return {ref, onLayout: report};
};
