/*
 * Draws the pieces that scenes name as strings and collects them in `parts`, from which
 * `index.mjs` makes the documents. Each has its own box and a point in it that counts as 0,0: the
 * middle for those from `still`, near the foot for the crown, flame and town. The ringed faces
 * refer to a person by name, so one drawing serves both.
 */
import {part, partsByName, thing} from '../lottie.mjs';
import {at, box, circle, gold, jonquil, lavender, lilac, lilacLight, main, mint, path, perfume, white} from '../paint.mjs';
import {cast, person} from '../people.mjs';
import {badge, bubble, coin, crown, flame, gift, ground, heart, spark, words} from '../things.mjs';

/**
 * Only curves, no arcs, so every number belongs to an x and y pair, as `shift` needs.
 */
const circlePath = r => `M0 ${-r}C${r * 0.5523} ${-r} ${r} ${-r * 0.5523} ${r} 0C${r} ${r * 0.5523} ${r * 0.5523} ${r} 0 ${r}C${-r * 0.5523} ${r} ${-r} ${r * 0.5523} ${-r} 0C${-r} ${-r * 0.5523} ${-r * 0.5523} ${-r} 0 ${-r}Z`;

/**
 * Takes the numbers as x and y by turns: 'M0 -76' moved by 76 and 84 becomes 'M76 8'. H, V or A
 * would break the count. `path` is a string here and hides the import.
 */
const shift = (path, dx, dy) => {
  let isX = true;
  return path.replaceAll(/-?\d+(\.\d+)?/g, number => {
    const moved = Number(number) + (isX ? dx : dy);
    isX = !isX;
    return `${moved}`;
  });
};

/**
 * Also the list of people: a name added here needs an entry in `cast`, and gets a plain and a
 * ringed part.
 */
const hues = {mia: jonquil, ivy: lilac, nia: lilacLight, leo: jonquil, max: lilac, sam: lilacLight, ash: jonquil, ada: lilac, kai: lilacLight, eva: perfume, veya: '#F7B3CF'};

const people = Object.keys(hues);
/** Where a person's 0,0 lies in the part's own box. */
const [personX, personY] = [76, 80];

const still = (width, height, drawing) => part(width, height, [width / 2, height / 2], [thing(drawing, {at: [width / 2, height / 2]})]);

const town = [44, 70, 52]
  .map((tall, i) => {
    const windows = [8, 19].flatMap(y => [5, 12].map(x => box(i * 22 - 33 + x, -tall + y, 4, 5, 1, lavender)));
    return box(i * 22 - 33, -tall, 20, tall, 3, i % 2 ? lilacLight : white) + windows.join('');
  })
  .join('');

/**
 * Ten points, 44 and 22 from the centre by turns, from the top on. Adding 3 balances the star in
 * its box: it reaches from -41 to about 39.
 */
const starPath = `M${Array.from({length: 10}, (_, i) => {
  const [turn, reach] = [(i / 10) * Math.PI * 2 - Math.PI / 2, i % 2 ? 22 : 44];
  return `${(Math.cos(turn) * reach).toFixed(1)} ${(Math.sin(turn) * reach + 3).toFixed(1)}`;
}).join('L')}Z`;

/**
 * The face's mask is in the person's own units: radius 76 at 64 per cent is about 48.6, so the
 * white ring, from 47 to 53, covers the cut edge. The extra 4 brings the mask's centre close to
 * the ring's: 51 + 2.56.
 */
export const parts = partsByName({
  ...Object.fromEntries(people.map(name => [name, part(152, 204, [personX, personY], [thing(person(cast[name]), {at: [personX, personY]})])])),
  // Somebody in a ring, 100 across.
  ...Object.fromEntries(
    people.map(name => [
      `${name}Round`,
      part(108, 108, [54, 54], [
        thing(circle(0, 0, 50, hues[name]), {at: [54, 54]}),
        thing(name, {at: [54, 51], scale: 64, mask: shift(circlePath(76), personX, personY + 4)}),
        thing(circle(0, 0, 50, 'none', {stroke: white, 'stroke-width': 6}), {at: [54, 54]}),
      ]),
    ]),
  ),
  heart: still(104, 92, heart(0, 0, 100, main)),
  paleHeart: still(104, 92, heart(0, 0, 100, lavender)),
  whiteHeart: still(104, 92, heart(0, 0, 100, white)),
  spark: still(100, 100, spark(0, 0, 100, gold)),
  pinkSpark: still(100, 100, spark(0, 0, 100, main)),
  coin: still(64, 68, coin(0, 0, 60)),
  crown: part(116, 96, [58, 90], [thing(crown(), {at: [58, 90]})]),
  flame: part(84, 104, [42, 102], [thing(flame('#FF5A3C', gold), {at: [42, 102]})]),
  town: part(70, 72, [35, 72], [thing(town, {at: [35, 72]})]),
  gift: part(96, 110, [48, 62], [thing(gift(0, 0, 100), {at: [48, 62]})]),
  star: still(104, 100, path(starPath, gold, {stroke: gold, 'stroke-width': 8, 'stroke-linejoin': 'round'})),
  plus: still(36, 36, badge(0, 0, 33, main, 'plus')),
  check: still(36, 36, badge(0, 0, 33, main, 'check')),
  ground: still(200, 170, ground(0, 0, 196, perfume)),
});

export const paperColors = [main, jonquil, lavender, mint, gold];

/** A white row of a list, about its middle. */
export const plate = (width, height, fill = white) => box(-width / 2, -height / 2, width, height, 18, fill);

/** A speech bubble with two lines, about its middle. */
export const say = (width, height, fill, lines, side) =>
  at(-width / 2, -height / 2, bubble(width, height, fill, words(16, height / 2 - 9, lines, fill === white ? lilac : white, 6, 12), side));
