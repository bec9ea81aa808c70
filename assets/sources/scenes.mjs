import {at, circle, clip, ink, lavender, perfume, white} from './paint.mjs';
import {arm, person, portrait} from './people.mjs';
import {phone} from './things.mjs';

/** A telephone that shows somebody's photo, as many scenes hold one. */
export const photoPhone = (who, width, height, ground = perfume, more = '') =>
  phone(width, height, portrait(who, width * 0.91, height - width * 0.09, ground, {corner: 0}) + more);

/** An arm that reaches up with a telephone, for whoever takes a picture of themselves. */
export const selfieArm = (who, side = 1) =>
  arm([[side * 50, 96], [side * 92, 70], [side * 78, 8]], {skin: who.skin, color: who.top === 'straps' ? undefined : who.color}, 24) +
  at(side * 78 - 17, -50, phone(34, 62, circle(15, 15, 7, lavender), ink), {turn: side * 6});

/** Somebody in a circle with a ring around it, about 0,0. */
export const face = (who, x, y, size, ground, {ring = white, width = 5, turn = 0} = {}) =>
  at(x, y, clip(`<circle r="${size / 2}"/>`, circle(0, 0, size / 2, ground) + at(0, -size * 0.03, person(who), {scale: size / 156})) + circle(0, 0, size / 2, 'none', {stroke: ring, 'stroke-width': width}), {turn});

/** Somebody on a card with a white edge, about its middle, as a printed photo. */
export const print = (who, x, y, width, height, ground, {turn = 0, corner = 14, edge = 5, more = ''} = {}) =>
  at(
    x,
    y,
    `<rect x="${-width / 2 - edge}" y="${-height / 2 - edge}" width="${width + 2 * edge}" height="${height + 2 * edge}" rx="${corner + edge}" fill="${white}"/>` +
      at(-width / 2, -height / 2, portrait(who, width, height, ground, {corner}) + more),
    {turn},
  );
