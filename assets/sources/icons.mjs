import {readFileSync} from 'node:fs';
import {at, ink, picture} from './paint.mjs';

/** Every line icon of the set has this width on its 24 by 24 grid, with round ends and corners. */
export const lineWidth = 1.8;

const folder = new URL('../../node_modules/lucide-static/icons/', import.meta.url);

/** A Lucide icon on a 24 by 24 grid, in one colour. */
export const glyph = (name, color = ink, {width = lineWidth, fill = 'none'} = {}) => {
  const source = readFileSync(new URL(`${name}.svg`, folder), 'utf8');
  const shapes = source.slice(source.indexOf('>', source.indexOf('<svg')) + 1, source.lastIndexOf('</svg>'));
  return `<g fill="${fill}" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${shapes.trim()}</g>`;
};

/** The same line width whatever the size the icon is drawn at. */
export const icon = (name, {size = 24, color = ink, inset = 0, fill} = {}) =>
  picture(size, size, at(inset, inset, glyph(name, color, {fill, width: (lineWidth * 24) / (size - 2 * inset)}), {
    scale: (size - 2 * inset) / 24,
  }));

let lastMask = 0;
/** A drawing with the white parts of another cut out, for filled icons that a screen may recolour. */
export const cut = (drawing, holes) => {
  lastMask += 1;
  return `<mask id="cut${lastMask}" maskUnits="userSpaceOnUse" x="-200" y="-200" width="600" height="600"><rect x="-200" y="-200" width="600" height="600" fill="#fff"/>${holes}</mask><g mask="url(#cut${lastMask})">${drawing}</g>`;
};
