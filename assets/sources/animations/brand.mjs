import {keys, thing} from '../lottie.mjs';
import {at, circle, gold, ink, jonquil, lavender, main, tint, white} from '../paint.mjs';
import {flame, gift, heart, spark} from '../things.mjs';
import {flyOff} from './motion.mjs';

/** The hearts of the mark from the rim inwards: place, width, turn and colour, as `mark` draws them. */
const rings = [
  [0, 4, 92, -26, tint(main, 0.26)],
  [1, 3, 69, -16, tint(main, 0.55)],
  [2, 3, 46, -6, tint(main, 0.82)],
  [3, 3, 24, 4, white],
];

/** Its first frame is the whole mark, because the loading screen shows that one standing. */
const logo = () => {
  const [x, y, size, end] = [78.5, 77, 1.22, 54];
  const sparkles = [[-66, -40, 20, main], [64, -50, 24, gold], [70, 34, 16, main], [-60, 52, 16, gold]];
  return {
    width: 157,
    height: 154,
    seconds: end / 30,
    things: [
      thing(circle(0, 0, 60, main), {at: [x, y], scale: keys([0, 122, 'out'], [8, 112], [24, 128], [34, 120], [42, 122])}),
      ...rings.map(([dx, dy, width, turn, color], i) => {
        const start = 2 + (rings.length - 1 - i) * 4;
        return thing(heart(0, 0, 100, color), {
          at: [x + dx * size, y + dy * size],
          turn: keys([start, turn, 'smooth'], [start + 30, turn + 360]),
          scale: keys([start, width * size, 'out'], [start + 10, width * size * 0.62], [start + 26, width * size * 1.1], [start + 34, width * size]),
        });
      }),
      ...sparkles.map(([dx, dy, width, color], i) =>
        thing(color === main ? 'pinkSpark' : 'spark', flyOff([x + dx * 0.8, y + dy * 0.8], [x + dx * 1.08, y + dy * 1.14], 28 + i * 2, 20, width)),
      ),
    ],
  };
};

/** Three reels that turn one after the other and stop together. */
const reels = colors => {
  const end = 48;
  const signs = [heart(0, 0, 34, colors[0]), spark(0, 0, 40, colors[1]), at(0, 17, flame(colors[2], colors[3]), {scale: 0.36})];
  return {
    width: 179,
    height: 67,
    seconds: end / 30,
    things: [0, 1, 2].flatMap(reel =>
      // The sign that leaves, the two that rush by, and the one that comes in its place.
      [0, 1, 2, 3].map(step => {
        const sign = signs[(reel + step) % 3];
        const from = 33.5 - step * 62;
        const start = reel * 5;
        const x = 32 + reel * 57.5;
        return thing(sign, {
          at: keys([start, [x, from], 'smooth'], [start + 30, [x, from + 186 + 5]], [start + 35, [x, from + 186]]),
        });
      }),
    ),
  };
};

const burst = () => {
  const middle = 45.5;
  return {
    width: 91,
    height: 91,
    seconds: 1.5,
    things: [
      thing(circle(0, 0, 31, 'none', {stroke: main, 'stroke-width': 2.4}), {at: [middle, middle], scale: keys([4, 96, 'out'], [26, 140]), opacity: keys([4, 90, 'linear'], [26, 0]), show: [4, 26]}),
      ...Array.from({length: 10}, (_, i) => {
        const turn = (i / 10) * Math.PI * 2 + 0.3;
        const place = reach => [middle + Math.cos(turn) * reach, middle + Math.sin(turn) * reach];
        const sign = ['spark', 'heart', 'pinkSpark', 'paleHeart'][i % 4];
        return thing(sign, flyOff(place(27), place(41), 4 + (i % 3) * 3, 28, i % 2 ? 9 : 13));
      }),
    ],
  };
};

/** The prize draw's button: a present on a disc, which jumps; with a prize it opens. */
const draw = (disc, hasPrize) => {
  const end = 60;
  const jump = keys([0, [19, 20.5]], [8, [19, 22], 'out'], [16, [19, 15], 'in'], [24, [19, 21.5], 'out'], [30, [19, 20.5]]);
  return {
    width: 38,
    height: 38,
    seconds: end / 30,
    things: [
      thing(disc, {at: [19, 19]}),
      ...(hasPrize ? [thing('coin', {at: keys([14, [19, 18], 'out'], [26, [19, 6], 'in'], [38, [19, 12]]), scale: keys([14, 0, 'spring'], [24, 30], [38, 25])})] : []),
      thing(gift(0, 0, 25, main, hasPrize ? gold : jonquil), {at: jump, turn: keys([8, 0], [12, -9], [18, 9], [24, -5], [30, 0]), scale: keys([0, 100], [8, 92], [16, 106], [24, 96], [30, 100])}),
      ...(hasPrize ? [thing(circle(0, 0, 5, '#00C376', {stroke: white, 'stroke-width': 1.6}), {at: [31, 8], scale: keys([0, 100], [30, 100, 'out'], [35, 140], [44, 100])})] : []),
      ...[[6, 9], [32, 28], [7, 29]].map(([x, y], i) => thing('spark', flyOff([19, 19], [x, y], 16 + i * 3, 24, 7))),
    ],
  };
};

const onLight = circle(0, 0, 19, '#F2DAF5');
const onDark = circle(0, 0, 18.4, white, {'fill-opacity': 0.24, stroke: white, 'stroke-opacity': 0.55, 'stroke-width': 1.2});

export default {
  logoAnimation: logo(),
  casinoLoading: reels([main, lavender, ink, '#F2DAF5']),
  casinoLoadingWhite: reels([white, white, white, '#B4B4B8']),
  buttonSparkAnimation: burst(),
  dailyDropIconAnimation: draw(onLight, false),
  dailyDropIconWithPrizeAnimation: draw(onLight, true),
  dailyDropIconInVLAnimation: draw(onDark, false),
  dailyDropIconWithPrizeInVLAnimation: draw(onDark, true),
};
