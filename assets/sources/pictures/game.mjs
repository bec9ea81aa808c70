import {emoji} from '../emoji.mjs';
import {word} from '../letters.mjs';
import {at, box, circle, clip, gold, ink, jonquil, lavender, lilac, lilacLight, line, main, perfume, picture, white} from '../paint.mjs';
import {cast} from '../people.mjs';
import {face} from '../scenes.mjs';
import {badge, bubble, flame, ground, heart, spark, sparks} from '../things.mjs';

/** Places on a card's back, every second row moved by half a step. */
const grid = (columns, rows, stepX, stepY, draw) =>
  Array.from({length: columns * rows}, (_, i) => {
    const [column, row] = [i % columns, Math.floor(i / columns)];
    return draw(column * stepX + (row % 2) * (stepX / 2), row * stepY, i);
  }).join('');

/** A card's back, 174 by 222. */
const back = (color, drawing) =>
  picture(174, 222, clip('<rect width="174" height="222"/>', box(0, 0, 174, 222, 0, color) + drawing));

const tunnel = (colors, turn = 0) =>
  colors.map((color, i) => heart(87, 114, 214 - i * (190 / colors.length), color, turn + i * 7)).join('');

const frame = color => box(10, 10, 154, 202, 11, 'none', {stroke: color, 'stroke-width': 2});

const middle = (ground, drawing) => circle(87, 111, 34, ground) + drawing;

export const backs = {
  'card-game/card-shirts/card-shirt-1': back(lilacLight, tunnel([lilac, lilacLight, main, '#F08CB4', white], -18) + frame(ink)),
  'card-game/card-shirts/card-shirt-2': back(white, grid(5, 8, 40, 32, (x, y, i) => heart(x + 6, y + 2, 20, i % 3 ? perfume : main, -10)) + middle(white, circle(87, 111, 27, perfume) + heart(87, 113, 28, main, -10))),
  'card-game/card-shirts/card-shirt-3': back(perfume, Array.from({length: 9}, (_, i) => circle(87, 111, 150 - i * 15, i % 2 ? perfume : lilacLight)).join('') + spark(87, 111, 46, ink)),
  'card-game/card-shirts/card-shirt-4': back(ink, grid(5, 8, 42, 32, (x, y, i) => spark(x + 4, y + 2, i % 2 ? 14 : 22, i % 5 ? perfume : jonquil)) + middle(ink, heart(87, 113, 46, main, -10)) + frame(perfume)),
  'card-game/card-shirts/card-shirt-5': back(lilacLight, grid(6, 9, 34, 28, (x, y) => circle(x, y, 5, lavender)) + middle(lilacLight, circle(87, 111, 30, ink) + emoji('kiss-mark', 87, 111, 42, {turn: -8}))),
  'card-game/card-shirts/card-shirt-6': back(perfume, Array.from({length: 12}, (_, i) => line(`M${i * 40 - 150} 232L${i * 40 + 82} -10`, lilacLight, 14)).join('') + middle(perfume, circle(87, 111, 29, white) + heart(87, 113, 32, ink, -10)) + frame(white)),
  'card-game/card-shirts/card-shirt-7': back(ink, tunnel([lavender, ink, perfume, ink, lilacLight, main], 12)),
  'card-game/card-shirts/card-shirt-8': back(white, grid(5, 7, 42, 38, (x, y, i) => at(x + 4, y + 14, flame(i % 2 ? main : perfume, white), {scale: 0.2})) + middle(white, circle(87, 111, 29, ink) + at(87, 128, flame(main, jonquil), {scale: 0.36})) + frame(ink)),
};

/** A question of the game, 122 by 157. */
const question = (lines, color, text, accent) =>
  picture(
    122,
    157,
    box(0, 0, 122, 157, 14, color) + heart(22, 23, 18, accent, -10) + heart(100, 134, 18, accent, 170) + lines.map((row, i) => word(row, 61, 84 - (lines.length - 1) * 9.5 + i * 19, 14.5, text)).join(''),
  );

const small = (width, height, color, turn, sign = heart(0, 2, width * 0.5, white, -8)) =>
  `<g transform="rotate(${turn})">${box(-width / 2 - 2.5, -height / 2 - 2.5, width + 5, height + 5, 11, white)}${box(-width / 2, -height / 2, width, height, 9, color)}${sign}</g>`;

export const rules = {
  'card-game/card-rules-main': picture(
    209,
    243,
    ground(104, 124, 206, perfume, {squeeze: 1.12}) +
      at(59, 134, small(80, 112, ink, -20, spark(-14, -26, 34, jonquil))) +
      at(150, 134, small(80, 112, lavender, 20, at(15, -8, flame('#FF5A3C', gold), {scale: 0.36}))) +
      at(104, 128, small(88, 124, main, 0, heart(0, 2, 52, white, -8))) +
      sparks([[34, 52, 26], [180, 48, 20, main], [24, 212, 16, lavender]]),
  ),
  'card-game/card-rule-1': picture(110, 104, face(cast.mia, 38, 44, 58, jonquil) + at(76, 62, small(40, 54, main, 10)) + badge(92, 28, 26, ink, 'plus')),
  'card-game/card-rule-2': picture(110, 104, face(cast.kai, 72, 62, 58, lilacLight) + at(12, 10, bubble(62, 32, main, [18, 31, 44].map(x => circle(x, 16, 3.6, white)).join('')))),
  'card-game/card-rule-5': picture(110, 104, at(46, 54, small(48, 66, perfume, -10, heart(0, 2, 26, white))) + at(66, 52, small(48, 66, ink, 10, line('M-9 -9L9 9M9 -9L-9 9', white, 5)))),
  'card-game/card-examples/card-example-1': question(['What made', 'you smile', 'today?'], perfume, ink, main),
  'card-game/card-examples/card-example-2': question(['Your best', 'first date', 'ever?'], ink, white, main),
  'card-game/card-examples/card-example-3': question(['Sweet', 'or spicy?'], jonquil, ink, main),
  'card-game/card-examples/card-example-4': question(['A secret', 'only I may', 'know?'], main, white, jonquil),
  'card-game/card-examples/card-example-5-new': question(['Dare to', 'send me a', 'selfie?'], lilacLight, ink, lavender),
};
