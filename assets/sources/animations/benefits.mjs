import {eachKey, keys, thing} from '../lottie.mjs';
import {word} from '../letters.mjs';
import {at, circle, grey, lilac, line, main, white} from '../paint.mjs';
import {pin, plane, words} from '../things.mjs';
import {again, beat, bob, flyOff, sway} from './motion.mjs';
import {plate, say} from './parts.mjs';

const [width, height] = [375, 327];
const seconds = 4;
const end = 120;

/** A phone's clock, island and battery lie over the upper 60 points, so only the ground reaches there. */
const share = 0.88;
const lowered = ({at = [0, 0], scale = 100, ...rest}) => ({
  ...rest,
  at: eachKey(at, ([x, y]) => [width / 2 + (x - width / 2) * share, height - 8 + (y - height) * share]),
  scale: eachKey(scale, size => (Array.isArray(size) ? size.map(one => one * share) : size * share)),
});

const scene = things => ({width, height, seconds, things: [thing('ground', {at: [187, 166], scale: 176}), ...things.map(lowered)]});

/** Whom a member of each kind meets. */
const company = {Man: ['mia', 'ivy', 'nia'], Woman: ['leo', 'max', 'sam'], Other: ['ash', 'ada', 'kai']};
const self = {Man: 'leo', Woman: 'mia', Other: 'ash'};
const round = name => `${name}Round`;

const popular = ([first, second, third]) =>
  scene([
    thing('flame', {at: [187, 200], scale: keys([0, 146], [15, 154], [30, 144], [45, 156], [60, 146], [75, 154], [90, 144], [105, 156], [end, 146])}),
    thing(round(second), {at: bob(82, 196, 8, end), scale: 84}),
    thing(round(third), {at: bob(293, 196, -8, end), scale: 84}),
    thing(round(first), {at: [187, 196], scale: beat(24, end, 138, 6)}),
    thing('crown', {at: keys([0, [187, 132]], [16, [187, 132], 'out'], [26, [187, 112], 'in'], [36, [187, 132], 'out'], [41, [187, 127]], [46, [187, 132]], [end, [187, 132]]), scale: 74, turn: keys([0, 0], [16, 0], [26, -9], [36, 0], [end, 0])}),
    thing('heart', flyOff([130, 196], [76, 70], 30, 54, 34)),
    thing('paleHeart', flyOff([244, 196], [304, 76], 40, 54, 30)),
    thing('heart', flyOff([187, 220], [338, 148], 58, 50, 22)),
    thing('spark', {at: [50, 104], scale: beat(60, end, 30, 14)}),
    thing('pinkSpark', {at: [330, 236], scale: beat(80, end, 20, 12)}),
  ]);

const lastSeen = people =>
  scene(
    people.flatMap((name, row) => {
      const y = 82 + row * 84;
      const x = keys([0, [187, y]], [10 + row * 8, [187, y], 'out'], [18 + row * 8, [193, y]], [32 + row * 8, [187, y]], [end, [187, y]]);
      const green = circle(0, 0, 9, '#00C376', {stroke: white, 'stroke-width': 3.5});
      return [
        thing(at(0, 0, plate(236, 70) + words(-42, -14, [row === 1 ? 84 : 104, 60], lilac, 8, 18)), {at: x}),
        thing(round(name), {at: [106, y], scale: 52}),
        thing(circle(0, 0, 9, grey, {stroke: white, 'stroke-width': 3.5}), {at: [126, y + 20]}),
        thing(circle(0, 0, 9, '#00C376'), {at: [126, y + 20], scale: keys([14 + row * 14, 100, 'out'], [44 + row * 14, 260]), opacity: keys([14 + row * 14, 60, 'linear'], [44 + row * 14, 0]), show: [14 + row * 14, 44 + row * 14]}),
        thing(green, {at: [126, y + 20], scale: row === 2 ? keys([0, 0], [42, 0, 'spring'], [54, 100], [end - 8, 100, 'in'], [end, 0]) : beat(14 + row * 14, end, 100, 34)}),
      ];
    }),
  );

const tick = color => line('M-13 1L-6 8L7 -7M-1 6L1 8L14 -7', color, 4);

const readStatus = (people, self) =>
  scene([
    thing(round(people.find(name => name !== self)), {at: bob(74, 112, 5, end), scale: 74}),
    thing(say(150, 58, white, [104, 70]), {at: bob(200, 98, 4, end)}),
    thing(round(self), {at: bob(304, 214, -5, end), scale: 74}),
    thing(say(160, 66, main, [104, 72], 'right'), {at: [170, 206], scale: beat(22, end, 100, 5)}),
    thing(circle(0, 0, 23, white), {at: [98, 246], scale: beat(22, end, 100, 22)}),
    thing(tick(grey), {at: [98, 246], opacity: keys([0, 100], [22, 100, 'hold'], [24, 0, 'hold'], [end - 4, 0, 'linear'], [end, 100])}),
    thing(tick(main), {at: [98, 246], scale: keys([22, 40, 'spring'], [36, 100], [end, 100]), opacity: keys([0, 0, 'hold'], [22, 100], [end - 6, 100, 'linear'], [end, 0])}),
    thing('heart', flyOff([98, 232], [64, 168], 34, 44, 24)),
    thing('spark', {at: [330, 74], scale: beat(50, end, 32, 14)}),
  ]);

const cities = ([first, second, third]) => {
  const hop = (x, y, start) => keys([0, [x, y]], [start, [x, y], 'out'], [start + 8, [x, y - 16], 'in'], [start + 16, [x, y]], [end, [x, y]]);
  const mark = (name, x, y, start) => [
    thing(pin(0, 0, 96, main, ''), {at: hop(x, y, start)}),
    thing(round(name), {at: hop(x, y - 59, start), scale: 48}),
  ];
  return scene([
    thing('town', {at: [78, 250]}),
    thing('town', {at: [190, 264], scale: [-116, 116]}),
    thing('town', {at: [300, 246], scale: [-96, 96]}),
    thing(line('M82 128C130 40 250 40 298 122', white, 3.4, {'stroke-dasharray': '1 9'})),
    ...mark(first, 78, 202, 4),
    ...mark(second, 190, 206, 44),
    ...mark(third, 300, 198, 74),
    thing(plane(0, 0, 46, white), {
      at: keys([0, [82, 104], 'in'], [20, [120, 66], 'linear'], [38, [187, 48], 'linear'], [56, [254, 64], 'linear'], [74, [298, 100], 'out'], [end, [298, 100]]),
      turn: keys([0, -6], [38, 30], [74, 62], [end, 62]),
      opacity: keys([0, 0, 'linear'], [8, 100], [68, 100, 'linear'], [78, 0], [end, 0]),
    }),
    thing('spark', {at: [42, 92], scale: beat(70, end, 28, 14)}),
  ]);
};

const voziz = (_, self) =>
  scene([
    thing(round(self), {at: [187, 158], scale: beat(30, end, 150, 5)}),
    ...[[70, 92, 92, 0], [308, 96, 104, 8], [62, 214, 78, 16], [316, 220, 88, 24]].map(([x, y, size, start]) =>
      thing('coin', {at: bob(x, y, 14, end, start), scale: size, turn: sway(12, end)}),
    ),
    ...[[120, 12], [160, 22], [214, 16], [256, 28]].map(([x, start], i) =>
      thing('coin', {at: keys([start, [x, 78], 'in'], [start + 22, [x, 268], 'out'], [start + 28, [x, 256], 'in'], [start + 34, [x, 268]], [end, [x, 268]]), scale: keys([start, 0, 'spring'], [start + 10, 84]), turn: i * 14 - 20, opacity: keys([0, 100], [end - 12, 100, 'linear'], [end, 0]), show: [start, end]}),
    ),
    thing('spark', {at: [130, 66], scale: beat(44, end, 30, 16)}),
    thing('pinkSpark', {at: [252, 52], scale: beat(64, end, 22, 12)}),
  ]);

const extraLikes = () =>
  scene([
    ...[['mia', 84, 110, 84], ['leo', 290, 104, 84], ['nia', 72, 224, 74], ['sam', 304, 220, 78], ['ash', 187, 78, 70]].flatMap(([name, x, y, size], i) => [
      thing(round(name), {at: bob(x, y, i % 2 ? 6 : -6, end), scale: size}),
      thing('plus', {at: [x + size * 0.38, y + size * 0.36], scale: again(8 + i * 6, 30 + i * 10, 94)}),
    ]),
    thing(circle(0, 0, 52, main) + word('+30', -1, 15, 42, white), {at: [187, 190], scale: beat(24, end, 100, 14)}),
    thing(circle(0, 0, 52, 'none', {stroke: main, 'stroke-width': 5}), {at: [187, 190], scale: keys([26, 100, 'out'], [58, 170]), opacity: keys([26, 80, 'linear'], [58, 0]), show: [26, 58]}),
  ]);

const scenes = {PopularUsers: popular, LastSeen: lastSeen, ReadStatus: readStatus, Cities: cities, Voziz: voziz};

export default {
  ...Object.fromEntries(
    Object.entries(scenes).flatMap(([benefit, draw]) => Object.entries(company).map(([kind, people]) => [`benefit${benefit}${kind}`, draw(people, self[kind])])),
  ),
  benefitExtraLikes: extraLikes(),
};
