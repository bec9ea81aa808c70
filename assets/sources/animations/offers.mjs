/*
 * Builds looping scenes for a timer, sales and premium passes, each put on a common ground by
 * `base`. They are made once, at import, and each one's `end` has to be its seconds times 30.
 * Movements return at `end` to where they began, or run out before it like the pieces from
 * `flyOff`, so that the loop shows no seam.
 */
import {emoji} from '../emoji.mjs';
import {keys, thing} from '../lottie.mjs';
import {word} from '../letters.mjs';
import {at, box, circle, gold, ink, jonquil, lavender, line, main, oval, path, scatter, white} from '../paint.mjs';
import {crown, glassFrame, glassPath, sandColor} from '../things.mjs';
import {beat, bob, flyOff, sway} from './motion.mjs';
import {paperColors} from './parts.mjs';

/**
 * The ground grows with the height: 300 gives a vertical scale of about 168, 360 about 201.
 * Callers that leave out `seconds` must end at frame 120.
 */
const base = (things, seconds = 4, height = 300) => ({
  width: 375,
  height,
  seconds,
  things: [thing('ground', {at: [187, height / 2 + 2], scale: [176, (height / 170) * 95]}), ...things],
});

/** Coloured paper that keeps falling: each piece leaves below as another comes in above. */
export const fallingPaper = (seed, count, width, height, end) => {
  const random = scatter(seed);
  return Array.from({length: count}, (_, i) => {
    const x = Math.round(random(10, width - 10));
    const drift = Math.round(random(-24, 24));
    const from = Math.round(random(0, height));
    const turn = Math.round(random(0, 180));
    // It falls past the lower edge, comes back above the upper one and ends where it began.
    const turnAt = Math.max(2, Math.round(end * (1 - from / height) * 0.98));
    // 'hold' keeps the piece below the edge until the next frame, so its jump to the top is not
    // seen. With `from` 150, height 300 and `end` 120, `turnAt` is 59: it falls 158 in 59 frames
    // and 158 more in the last 60, at nearly one speed. The 0.98 leaves room for the key after
    // `turnAt`, and the least value of 2 keeps it past frame 0.
    return thing(box(-5, -2.5, 10, 5, 2, paperColors[i % paperColors.length]), {
      at: keys([0, [x, from], 'linear'], [turnAt, [x + drift, height + 8], 'hold'], [turnAt + 1, [x, -8], 'linear'], [end, [x, from]]),
      turn: keys([0, turn, 'linear'], [end, turn + 360]),
    });
  });
};

/** "Time left:" and the timer lie on the middle, almost as wide as the screen: the ground bears them without a frame. */
const sandClock = () => {
  const end = 120;
  const [x, y, size] = [187, 56, 46];
  // Turns per cent of the glass into a scale for each axis: `part(62, 30)` gives 28.52 and 13.8.
  const part = (wide, high) => [(wide * size) / 100, (high * size) / 100];
  // Both sand shapes are drawn upwards from y 0, so scaling makes the upper one sink to the neck
  // and the lower one grow from its foot. The sand runs until frame 96; the last 24 frames bring
  // it back for the loop, with the stream faded out for most of them.
  return base([
    thing(oval(0, 0, 50, 6, lavender), {at: [x, 107]}),
    thing(path(glassPath, white, {stroke: main, 'stroke-width': 6}), {at: [x, y], scale: size}),
    thing(path('M-50 -60H50C44 -34 12 -22 9 0H-9C-12 -22 -44 -34 -50 -60Z', sandColor), {at: [x, y], scale: keys([0, part(100, 100), 'linear'], [96, part(62, 30)], [end, part(100, 100)])}),
    thing(path('M-58 0C-50 -26 -16 -34 0 -40C16 -34 50 -26 58 0Z', sandColor), {at: [x, y + 42], scale: keys([0, part(96, 50), 'linear'], [96, part(96, 140)], [end, part(96, 50)])}),
    thing(line('M0 2V70', sandColor, 6, {'stroke-dasharray': '2 10'}), {at: keys([0, [x, y - 1], 'linear'], [end, [x, y + 4]]), scale: size, opacity: keys([0, 100], [94, 100, 'linear'], [100, 0], [end - 6, 0, 'linear'], [end, 100])}),
    thing(glassFrame(main), {at: [x, y], scale: size}),
    thing('coin', {at: bob(92, 72, 8, end), scale: 74, turn: sway(10, end)}),
    thing('coin', {at: bob(246, 294, -8, end), scale: 84, turn: sway(-10, end)}),
    thing('spark', {at: [284, 78], scale: beat(40, end, 34, 16)}),
    thing('pinkSpark', {at: [116, 288], scale: beat(70, end, 24, 12)}),
  ], 4, 360);
};

const tag = (color, text) =>
  path('M-88 0L-48 -46H82A12 12 0 0 1 94 -34V34A12 12 0 0 1 82 46H-48Z', color) + circle(-54, 0, 9, white) + word(text, 25, 15, 43, white);

const sale = () => {
  const end = 120;
  // The front tag rests at -7 degrees, and its shake and its swelling both start at frame 20.
  return base([
    ...fallingPaper(19, 12, 375, 300, end),
    thing(tag(ink, ''), {at: [196, 168], turn: sway(3, end, 9)}),
    thing(tag(main, '-50%'), {at: [187, 146], turn: keys([0, -7], [20, -7, 'out'], [27, 5], [35, -11], [43, -3], [50, -7], [end, -7]), scale: beat(20, end, 118, 12)}),
    thing('spark', {at: [62, 74], scale: beat(30, end, 40, 18)}),
    thing('pinkSpark', {at: [318, 232], scale: beat(60, end, 28, 14)}),
    thing('heart', flyOff([120, 200], [54, 110], 34, 50, 26)),
    thing('paleHeart', flyOff([260, 190], [328, 96], 42, 50, 28)),
  ]);
};

const personalOffer = () => {
  const end = 120;
  // The gift squats at 18, peaks at 28 and lands at 38, its width and height changing against each
  // other. The three pieces fly off from 28 on, and the badge beats at 46, once the gift is at
  // rest.
  return base([
    ...fallingPaper(29, 10, 375, 300, end),
    thing('miaRound', {at: bob(68, 110, 7, end), scale: 70}),
    thing('kaiRound', {at: bob(308, 118, -7, end), scale: 70}),
    thing('gift', {at: keys([0, [187, 186]], [18, [187, 192], 'out'], [28, [187, 160], 'in'], [38, [187, 190], 'out'], [46, [187, 186]], [end, [187, 186]]), scale: keys([0, [178, 178]], [18, [188, 164]], [28, [172, 186]], [38, [188, 166]], [46, [178, 178]], [end, [178, 178]]), turn: keys([0, 0], [18, 0], [28, -6], [38, 0], [end, 0])}),
    thing(circle(0, 0, 34, ink) + word('1/2', 0, 10, 27, jonquil), {at: [262, 210], scale: beat(46, end, 100, 18), turn: 8}),
    ...[[130, 60], [187, 40], [244, 62]].map(([x, y], i) => thing(i === 1 ? 'heart' : 'spark', flyOff([187, 140], [x, y], 28 + i * 4, 48, i === 1 ? 34 : 30))),
  ]);
};

const trialOffer = () => {
  const end = 120;
  const cake = emoji('shortcake', 0, 0, 170);
  // Cake and crown both start from frame 20: the cake swells by 25 while the crown hops until 31
  // and dips 2 too low at 42 before it rests.
  return base([
    thing(path('M-104 0H104C96 22 60 30 0 30C-60 30 -96 22 -104 0Z', white), {at: [187, 228]}),
    thing(cake, {at: [187, 156], scale: beat(20, end, 100, 5)}),
    thing('crown', {at: keys([0, [196, 92]], [20, [196, 92], 'out'], [31, [196, 66], 'in'], [42, [196, 94], 'out'], [48, [196, 92]], [end, [196, 92]]), scale: 66, turn: keys([0, 8], [20, 8], [31, -4], [42, 10], [48, 8], [end, 8])}),
    thing('heart', flyOff([130, 130], [72, 66], 30, 54, 32)),
    thing('paleHeart', flyOff([246, 140], [316, 84], 38, 54, 30)),
    thing('spark', {at: [62, 168], scale: beat(44, end, 34, 16)}),
    thing('pinkSpark', {at: [320, 190], scale: beat(70, end, 26, 12)}),
  ]);
};

/** The present jumps and a crown comes out of it. */
const freePremium = () => {
  // 132 frames are the 4.4 seconds passed to `base`.
  const end = 132;
  // The crown is listed before the gift and so lies behind it: at frame 10 it is small and down at
  // y 180, hidden by the box, then springs up.
  return base(
    [
      ...fallingPaper(7, 12, 375, 330, end),
      thing('crown', {at: keys([0, [187, 132]], [10, [187, 180], 'spring'], [30, [187, 112]], [end - 20, [187, 114]], [end, [187, 132]]), scale: keys([0, 104], [10, 40, 'spring'], [30, 116], [end - 20, 112], [end, 104]), turn: sway(5, end)}),
      thing('gift', {at: [187, 226], scale: keys([0, [170, 170]], [10, [184, 148], 'out'], [18, [160, 186]], [28, [174, 164]], [36, [170, 170]], [end, [170, 170]])}),
      ...[[92, 90], [132, 44], [244, 44], [286, 92]].map(([x, y], i) => thing(['heart', 'spark', 'pinkSpark', 'paleHeart'][i], flyOff([187, 170], [x, y], 14 + i * 2, 60, i % 3 ? 30 : 40))),
    ],
    4.4,
    330,
  );
};

/**
 * The arcs of radius 16 run the other way from the corners', which bites a notch into each side as
 * on a ticket. All is drawn about 0,0, so the pass sways around its middle.
 */
const pass =
  path('M-101 -66H101A14 14 0 0 1 115 -52V-16A16 16 0 0 0 115 16V52A14 14 0 0 1 101 66H-101A14 14 0 0 1 -115 52V16A16 16 0 0 0 -115 -16V-52A14 14 0 0 1 -101 -66Z', main) +
  line('M52 -50V50', white, 3, {'stroke-dasharray': '1 9'}) + word('VIP', -34, 20, 58, white) + word('7 DAYS', -34, 44, 15, jonquil, {spacing: 2}) + at(83, 14, crown(gold, white), {scale: 0.42});

const beforeDelete = () => {
  const end = 120;
  // `sway(4, end, -7)` tilts the pass between -11 and -3 degrees.
  return base([
    thing(pass, {at: bob(187, 156, 12, end), turn: sway(4, end, -7), scale: 108}),
    thing('heart', flyOff([110, 190], [50, 96], 10, 56, 32)),
    thing('paleHeart', flyOff([264, 180], [330, 88], 30, 56, 30)),
    thing('spark', {at: [60, 220], scale: beat(40, end, 36, 16)}),
    thing('pinkSpark', {at: [318, 230], scale: beat(70, end, 26, 12)}),
  ]);
};

export default {
  sandClockAnimation: sandClock(),
  saleAnimation: sale(),
  personalOfferAnimation: personalOffer(),
  trialOfferAnimation: trialOffer(),
  freePremium: freePremium(),
  freePremiumBeforeDeleteAnimation: beforeDelete(),
};
