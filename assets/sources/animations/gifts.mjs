import {emoji} from '../emoji.mjs';
import {keys, thing} from '../lottie.mjs';
import {box, circle, gold, line, main, path, shade, white} from '../paint.mjs';
import {heart} from '../things.mjs';
import {beat, bob, flyOff, sway} from './motion.mjs';
import {fallingPaper} from './offers.mjs';

const end = 120;
const base = things => ({width: 375, height: 330, seconds: 4, things: [thing('ground', {at: [187, 168], scale: [176, 178]}), ...things]});

/** Coins that fly from one place to others and fade, as from something that gives them. */
const fountain = (from, places, start, size = 70) =>
  places.map(([x, y], i) =>
    thing('coin', {
      at: keys([start + i * 4, from, 'out'], [start + i * 4 + 20, [(from[0] + x) / 2, Math.min(from[1], y) - 60], 'in'], [start + i * 4 + 42, [x, y]]),
      scale: keys([start + i * 4, 20, 'out'], [start + i * 4 + 14, size]),
      turn: keys([start + i * 4, 0, 'linear'], [start + i * 4 + 42, i % 2 ? 200 : -200]),
      opacity: keys([start + i * 4 + 34, 100, 'linear'], [start + i * 4 + 42, 0]),
      show: [start + i * 4, start + i * 4 + 42],
    }),
  );

const wide = [[60, 250], [316, 254], [100, 290], [276, 292], [40, 200], [336, 204]];

/** A purse that opens its mouth. */
const purse = base([
  ...fountain([187, 176], wide, 14),
  ...fountain([187, 176], wide.toReversed(), 56),
  thing(
    path('M-78 -30H78C96 10 92 78 60 86H-60C-92 78 -96 10 -78 -30Z', main) + path('M0 -30H78C96 10 92 78 60 86H0Z', shade(main, 0.12)) + box(-84, -44, 168, 22, 11, gold) + heart(0, 32, 52, white, -8),
    {at: [187, 216], scale: keys([0, [100, 100]], [10, [108, 90], 'out'], [18, [94, 108]], [28, [100, 100]], [52, [108, 90], 'out'], [60, [94, 108]], [70, [100, 100]], [end, [100, 100]])},
  ),
  thing(circle(-12, 0, 12, gold) + circle(12, 0, 12, shade(gold, 0.14)), {at: keys([0, [187, 164]], [14, [187, 154]], [40, [187, 164]], [56, [187, 154]], [82, [187, 164]], [end, [187, 164]])}),
  thing('spark', {at: [70, 76], scale: beat(30, end, 40, 18)}),
  thing('pinkSpark', {at: [308, 70], scale: beat(60, end, 28, 14)}),
]);

/** A stack that grows by one coin after the other. */
const stack = base([
  ...[[118, 4], [187, 6], [256, 3]].flatMap(([x, count], pile) =>
    Array.from({length: count}, (_, i) => {
      const y = 262 - i * 22;
      const start = 6 + pile * 5 + i * 7;
      return thing(box(-34, -11, 68, 22, 9, i % 2 ? gold : '#F7B93C') + line('M-20 -4V4M-7 -4V4M7 -4V4M20 -4V4', shade(gold, 0.2), 3), {
        at: keys([0, [x, y]], [start, [x, y], 'out'], [start + 6, [x, y - 20 - i * 2], 'in'], [start + 12, [x, y]], [end, [x, y]]),
      });
    }),
  ),
  thing('coin', {at: keys([0, [187, 108]], [48, [187, 108], 'out'], [58, [187, 70], 'in'], [70, [187, 112], 'out'], [76, [187, 108]], [end, [187, 108]]), scale: 106, turn: keys([0, 0], [48, 0], [70, 360], [end, 360])}),
  thing('spark', {at: [84, 112], scale: beat(20, end, 40, 18)}),
  thing('pinkSpark', {at: [296, 130], scale: beat(52, end, 30, 14)}),
  thing('heart', flyOff([118, 170], [64, 62], 40, 56, 30)),
  thing('paleHeart', flyOff([256, 190], [318, 70], 52, 56, 30)),
]);

/** A shower of coins under an umbrella. */
const shower = base([
  ...[[58, 0], [104, 46], [150, 20], [226, 62], [272, 10], [318, 36], [188, 84]].map(([x, start], i) => {
    const bottom = i % 3 === 1 ? 300 : 286;
    const half = Math.round((end - start) * 0.7);
    return thing('coin', {
      at: keys([start, [x, -36], 'in'], [start + Math.min(34, half), [x, bottom], 'out'], [start + Math.min(34, half) + 7, [x + (i % 2 ? 10 : -10), bottom - 26], 'in'], [start + Math.min(34, half) + 14, [x + (i % 2 ? 16 : -16), bottom]]),
      scale: 72 + (i % 3) * 12,
      turn: keys([start, 0, 'linear'], [start + 48, i % 2 ? 180 : -180]),
      opacity: keys([end - 14, 100, 'linear'], [end, 0]),
      show: [start, end],
    });
  }),
  thing(emoji('umbrella', 0, 0, 216), {at: bob(206, 128, 5, end), turn: sway(2, end, 4)}),
  thing('mia', {at: [180, 206], scale: 96}),
  thing('spark', {at: [52, 150], scale: beat(40, end, 34, 16)}),
]);

/** The present that gives Voziz. */
const present = base([
  ...fallingPaper(23, 10, 375, 330, end),
  ...fountain([187, 150], [[70, 226], [304, 226], [106, 286], [268, 288]], 20, 84),
  thing('coin', {at: keys([0, [187, 108]], [10, [187, 160], 'spring'], [28, [187, 84]], [end - 16, [187, 88]], [end, [187, 108]]), scale: keys([0, 130], [10, 50, 'spring'], [28, 150], [end - 16, 146], [end, 130]), turn: sway(8, end)}),
  thing('gift', {at: [187, 226], scale: keys([0, [166, 166]], [10, [180, 146], 'out'], [18, [156, 182]], [28, [170, 160]], [36, [166, 166]], [end, [166, 166]])}),
  thing('spark', {at: [70, 92], scale: beat(30, end, 40, 18)}),
  thing('pinkSpark', {at: [306, 110], scale: beat(56, end, 30, 14)}),
]);

/** Coins come by rocket post. */
const post = base([
  thing(line('M40 276C110 262 150 222 178 180', white, 5, {'stroke-dasharray': '1 12'}), {at: [0, 0], opacity: 80}),
  thing(emoji('rocket', 0, 0, 150), {at: keys([0, [206, 146]], [16, [190, 162], 'out'], [34, [232, 118]], [70, [206, 146]], [end, [206, 146]]), turn: sway(3, end)}),
  ...[[132, 226, 12], [98, 250, 20], [68, 266, 28], [112, 282, 34]].map(([x, y, start]) =>
    thing('coin', {at: keys([start, [176, 180], 'out'], [start + 24, [x, y]], [end, [x - 12, y + 8]]), scale: keys([start, 10, 'spring'], [start + 20, 80]), opacity: keys([end - 16, 100, 'linear'], [end, 0]), show: [start, end]}),
  ),
  thing('spark', {at: [78, 88], scale: beat(20, end, 42, 18)}),
  thing('pinkSpark', {at: [308, 230], scale: beat(50, end, 30, 14)}),
  thing('heart', {at: bob(296, 62, 8, end), scale: 36, turn: 12}),
]);

/** Coins that fly round a photo: its place, 150 across, stays free in the middle. */
const aroundPhoto = () => {
  const last = 75;
  const middle = 150;
  const place = (turn, reach) => [middle + Math.cos(turn) * reach, middle + Math.sin(turn) * reach];
  return {
    width: 300,
    height: 300,
    seconds: last / 30,
    things: [
      thing(circle(0, 0, 86, 'none', {stroke: main, 'stroke-width': 5}), {at: [middle, middle], scale: keys([0, 88, 'out'], [16, 104], [26, 100]), opacity: keys([0, 0, 'linear'], [6, 100])}),
      ...Array.from({length: 8}, (_, i) => {
        const turn = (i / 8) * Math.PI * 2 - Math.PI / 2;
        const start = 6 + i * 3;
        return thing('coin', {
          at: keys([start, place(turn - 0.9, 70), 'out'], [start + 12, place(turn - 0.35, 118), 'out'], [start + 24, place(turn, 116)]),
          scale: keys([start, 0, 'spring'], [start + 20, i % 2 ? 62 : 84]),
          turn: keys([start, -120, 'out'], [start + 26, i % 2 ? 12 : -12]),
          show: [start, last],
        });
      }),
      ...Array.from({length: 6}, (_, i) => {
        const turn = (i / 6) * Math.PI * 2 - 1.1;
        return thing(['spark', 'heart', 'pinkSpark'][i % 3], flyOff(place(turn, 100), place(turn, 140), 34 + i * 3, 26, 20));
      }),
    ],
  };
};

/** The draw's Voziz: a big coin between falling ones. */
const drawVoziz = base([
  ...fallingPaper(61, 12, 375, 330, end),
  ...fountain([187, 170], wide, 24, 78),
  thing(circle(0, 0, 104, white, {'fill-opacity': 0.5}), {at: [187, 164], scale: beat(20, end, 100, 10)}),
  thing('coin', {at: bob(187, 164, 10, end), scale: beat(20, end, 260, 22), turn: sway(6, end)}),
  thing('coin', {at: bob(84, 122, -10, end), scale: 96, turn: sway(-10, end)}),
  thing('coin', {at: bob(298, 116, 12, end), scale: 104, turn: sway(10, end)}),
  thing('spark', {at: [110, 56], scale: beat(34, end, 42, 18)}),
  thing('pinkSpark', {at: [282, 256], scale: beat(60, end, 32, 14)}),
]);

export default {
  freeVoziz: aroundPhoto(),
  freeVoziz1: purse,
  freeVoziz2: stack,
  freeVoziz3: shower,
  freeVoziz4: present,
  freeVoziz5: post,
  dailyDropVozizAnimation: drawVoziz,
};

