/*
 * Describes scenes as plain records of width, height, `seconds` and `things`, all built when the
 * module is imported. Frames run at 30 a second, so a scene's last frame has to agree with its
 * `seconds`. `keys` sets values over frames, `show` bounds a thing's time on screen, and later
 * things lie over earlier ones. Names such as 'heart' point to drawings from `parts.mjs`, which
 * `index.mjs` supplies when it turns the records into documents.
 */
import {keys, thing} from '../lottie.mjs';
import {at, box, circle, ink, jonquil, lilac, lilacLight, main, mix, perfume, scatter, white} from '../paint.mjs';
import {bolt, bubble, heart, words} from '../things.mjs';
import {beat, flyOff, pop, sway} from './motion.mjs';

/**
 * Picked by index modulo, so repeats are weights: three in five are 'heart'. `veya` writes the
 * length out as `i % 5`, so it has to change with this list.
 */
const signs = ['heart', 'paleHeart', 'heart', 'whiteHeart', 'heart'];

/** Hearts that rise from the lower edge and fade near the top; nothing is there at first. */
const rising = (width, height, count, seconds, seed) => {
  const random = scatter(seed);
  const end = seconds * 30;
  return Array.from({length: count}, (_, i) => {
    const start = Math.round(random(0, end * 0.42));
    // The latest start, 0.42, and the longest life, 0.58, add up to the whole scene, so the limit
    // trims no more than rounding.
    const stop = Math.min(end, Math.round(start + random(end * 0.46, end * 0.58)));
    const half = Math.round((start + stop) / 2);
    // Each heart has its own strip, which keeps them spread out: 335 / 18 is about 18.6 wide, so
    // the first lands between 2 and 17.
    const x = Math.round(((i + random(0.1, 0.9)) / count) * width);
    const drift = Math.round(random(-34, 34));
    const top = Math.round(random(height * 0.06, height * 0.4));
    // The fade begins 14 frames before `stop`, so a life must be longer than that. At 78 frames
    // the shortest is about 36; a scene of a second could put the keys out of order.
    return thing(signs[i % signs.length], {
      at: keys([start, [x, height + 40], 'linear'], [half, [x + drift, (height + top) / 2], 'linear'], [stop, [x - drift / 2, top]]),
      scale: Math.round(random(24, 66)),
      turn: keys([start, random(-24, 0)], [stop, random(0, 24)]),
      opacity: keys([start, 100], [stop - 14, 100, 'linear'], [stop, 0]),
      show: [start, stop],
    });
  });
};

const falling = () => {
  const random = scatter(515);
  const end = 96;
  const [width, height] = [375, 812];
  return Array.from({length: 30}, (_, i) => {
    const start = Math.round(random(0, 44));
    // 44 + 52 is 96, so even the latest heart is out below by the scene's end, and none needs a
    // fade.
    const stop = Math.min(end, start + Math.round(random(40, 52)));
    const x = Math.round(((i % 10) + random(0.1, 0.9)) * (width / 10));
    const drift = Math.round(random(-40, 40));
    return thing(signs[i % signs.length], {
      at: keys([start, [x, -44], 'linear'], [stop, [x + drift, height + 44]]),
      scale: Math.round(random(24, 70)),
      turn: keys([start, random(-40, 40), 'linear'], [stop, random(-80, 80)]),
      show: [start, stop],
    });
  });
};

/**
 * The bolt strikes the middle at frame 13, and the rings and hearts wait until 14 or later, so
 * that they seem to come from the blow. Everything is gone by frame 54 of 60.
 */
const flash = () => {
  const [x, y] = [187, 380];
  const sign = bolt(0, 0, 100, jonquil, 0, ink);
  return {
    width: 375,
    height: 812,
    seconds: 2,
    things: [
      ...[0, 6].map(late => thing(circle(0, 0, 60, 'none', {stroke: late ? jonquil : main, 'stroke-width': 8}), {at: [x, y], scale: keys([14 + late, 60, 'out'], [40 + late, 330]), opacity: keys([14 + late, 90, 'linear'], [40 + late, 0]), show: [14 + late, 40 + late]})),
      ...Array.from({length: 14}, (_, i) => {
        const turn = (i / 14) * Math.PI * 2;
        // An oval, since the screen is tall: at 170 across, the outermost pieces stop at x 17 and
        // 357 of 375, while 250 lets them go further up and down.
        const place = (reach, tall) => [Math.round(x + Math.cos(turn) * reach), Math.round(y + Math.sin(turn) * tall)];
        return thing(['heart', 'spark', 'paleHeart', 'pinkSpark'][i % 4], flyOff(place(40, 40), place(170, 250), 14 + (i % 3) * 2, 34, 34 + (i % 3) * 10));
      }),
      thing(sign, {
        at: keys([0, [x + 90, -120], 'in'], [13, [x, y], 'out'], [17, [x, y - 12]], [22, [x, y]]),
        scale: keys([0, 190], [13, 250, 'out'], [17, 220], [24, 240], [44, 240, 'in'], [54, 0]),
        turn: keys([0, 16], [13, 0], [17, -8], [22, 5], [28, 0]),
        show: [0, 54],
      }),
    ],
  };
};

/** Flames along the lower edge that never stand still, and sparks that leave them. */
const fire = () => {
  const end = 120;
  const row = (y, size, places, opacity) =>
    places.map((x, i) => {
      const [low, high] = [size * (0.92 + (i % 3) * 0.06), size * (1.08 + (i % 2) * 0.08)];
      // First and last beat are the same, so the loop has no jump, and neighbours move against
      // each other. At size 300 the second flame goes 294, 348, 294, 348, 294 while the first
      // starts at 324.
      const beats = i % 2 ? [low, high, low, high, low] : [high, low, high, low, high];
      return thing('flame', {
        at: [x, y],
        scale: keys(...beats.map((tall, step) => [step * 30, [size * (i % 2 ? -1 : 1), tall]])),
        turn: sway(i % 2 ? 3 : -3, end),
        opacity,
      });
    });
  // The flames' feet lie at 840 and 850, below the 812 edge, so they stay hidden. The last spark
  // starts at 70 and lives 50 frames, ending just at 120.
  return {
    width: 375,
    height: 812,
    seconds: 4,
    things: [
      ...row(850, 460, [40, 200, 350], 30),
      ...row(840, 300, [-6, 108, 214, 322, 392], 60),
      ...row(840, 190, [44, 140, 238, 336], 100),
      ...[[60, 0], [130, 40], [210, 16], [286, 56], [336, 28], [96, 70]].map(([x, start], i) =>
        thing(i % 2 ? 'spark' : 'heart', {at: keys([start, [x, 640], 'linear'], [start + 50, [x + (i % 2 ? 26 : -26), 300 + i * 20]]), scale: keys([start, 10], [start + 14, 24], [start + 50, 12]), opacity: keys([start, 0], [start + 8, 90], [start + 36, 90, 'linear'], [start + 50, 0]), show: [start, start + 50]}),
      ),
    ],
  };
};

const review = (name, ground) => {
  const end = 75;
  return {
    width: 327,
    height: 300,
    seconds: end / 30,
    things: [
      thing('ground', {at: [163, 158], scale: [164, 160]}),
      thing(circle(0, 0, 78, ground), {at: [163, 178], scale: keys([0, 94, 'spring'], [14, 100])}),
      thing(`${name}Round`, {at: [163, 178], scale: keys([0, 146, 'spring'], [14, 160])}),
      thing(at(0, 0, box(-134, -34, 268, 68, 34, main)), {at: [163, 62], scale: keys([4, 0, 'spring'], [18, 100]), show: [4, end]}),
      ...[0, 1, 2, 3, 4].map(i => {
        // Stars come five frames apart once the bar is nearly open; the last settles at 48, before
        // the first hops at 50.
        const start = 16 + i * 5;
        const x = 67 + i * 48;
        return thing('star', {at: keys([start, [x, 62]], [50 + i * 2, [x, 62], 'out'], [54 + i * 2, [x, 54], 'in'], [60 + i * 2, [x, 62]]), scale: keys([start, 0, 'spring'], [start + 12, 46]), turn: keys([start, -70, 'out'], [start + 12, 0]), show: [start, end]});
      }),
      ...[[40, 170, 'heart'], [286, 150, 'paleHeart'], [60, 252, 'pinkSpark'], [276, 246, 'spark']].map(([x, y, sign], i) => thing(sign, {at: [x, y], scale: pop(40 + i * 4, 34), show: [40 + i * 4, end], turn: i % 2 ? 12 : -12})),
    ],
  };
};

/** Veya's page behind the start-dating screen, wider than any phone so that it follows the height. The first frame is whole, for it stands until the screen is ready. */
const veya = () => {
  const end = 90;
  const [width, height] = [481, 812];
  const [x, y] = [240, 392];
  // The paper and the photo share these keys; with separate ones the photo would slide about on
  // its card.
  const card = keys([0, [x, y]], [8, [x, y + 6], 'out'], [18, [x, y - 16], 'in'], [28, [x, y + 4], 'out'], [34, [x, y]]);
  const photo = 'M-86 -92H86A18 18 0 0 1 104 -74V106H-104V-74A18 18 0 0 1 -86 -92Z';
  return {
    width,
    height,
    seconds: 3,
    things: [
      thing(box(0, 0, width, height, 0, lilacLight)),
      ...[1000, 760, 540].map((size, i) => thing(heart(0, 0, 100, mix(lilacLight, perfume, 0.3 + i * 0.3)), {at: [x, y + 12], scale: keys([0, size], [30, size * 1.04], [60, size], [end, size]), turn: keys([0, -18 + i * 8], [end, -10 + i * 8])})),
      thing(box(-112, -154, 224, 312, 26, white) + words(-92, 126, [96], lilac, 10) + box(-104, -146, 208, 262, 20, '#F7B3CF'), {at: card}),
      thing('veya', {at: card, scale: 152, mask: shifted(photo)}),
      thing(at(0, 0, bubble(96, 46, main, words(18, 15, [60, 40], white, 6, 12))), {at: [x + 62, y - 176], scale: keys([20, 0, 'spring'], [34, 100]), show: [20, end]}),
      thing('check', {at: [x + 92, y + 138], scale: beat(36, end, 120, 30)}),
      ...[[109, 300, 40], [375, 420, 34], [101, 500, 28], [371, 250, 30]].map(([sx, sy, size], i) => thing(i % 2 ? 'pinkSpark' : 'spark', {at: [sx, sy], scale: beat(14 + i * 12, end, size, 20)})),
      ...Array.from({length: 8}, (_, i) => thing(signs[i % 5], flyOff([x - 90 + i * 26, y + 120], [83 + i * 45, 180 + (i % 3) * 50], 24 + i * 4, 36, 34 + (i % 3) * 12))),
    ],
  };
};

/** The photo's edge in the units of the person that it cuts off: scaled back, and moved to their own box. */
function shifted(edge) {
  // These repeat `personX` and `personY` in `parts.mjs` and the scale of 152 given to 'veya'; a
  // change there has to be made here too.
  const [personX, personY, scale] = [76, 80, 1.52];
  let isX = true;
  let skip = 0;
  return edge.replaceAll(/[A-Z]|-?\d+(\.\d+)?/g, token => {
    if (/[A-Z]/.test(token)) {
      // A letter starts the count anew: what follows is an x, except after V. Only capital
      // commands are recognised, so the path has to use absolute ones.
      isX = token !== 'V';
      skip = token === 'A' ? 5 : 0;
      return token;
    }
    if (skip > 0) {
      skip -= 1;
      // An arc opens with five values that are no position: its two radii are scaled, its rotation
      // and two flags kept. 'A18 18 0 0 1 104 -74' thus ends at 144.4 31.3.
      return skip >= 3 ? `${Number(token) / scale}` : token;
    }
    const moved = Number(token) / scale + (isX ? personX : personY);
    isX = !isX;
    return `${moved.toFixed(1)}`;
  });
}

/**
 * The keys become document names. `matchHearts` states its size and seconds twice, and both must
 * agree; 3.2 seconds stands for the 96 frames in `falling`.
 */
export default {
  matchHearts: {width: 335, height: 560, seconds: 2.6, things: rising(335, 560, 18, 2.6, 8)},
  chatFlashMessage: flash(),
  fireAnimation: fire(),
  fallingHeartsAnimation: {width: 375, height: 812, seconds: 3.2, things: falling()},
  partners: {
    width: 343,
    height: 460,
    seconds: 2.8,
    things: [
      ...[[30, 60, 190, -18], [316, 150, 230, 16], [40, 400, 210, 12], [310, 420, 150, -14]].map(([x, y, size, turn], i) => thing(heart(0, 0, 100, i % 2 ? lilacLight : '#F9EEFB'), {at: [x, y], scale: beat(6 + i * 6, 84, size, 20), turn})),
      // They burst from behind the two faces and stay above the words.
      ...Array.from({length: 12}, (_, i) => {
        const turn = (i / 11) * Math.PI;
        const to = [Math.round(171 - Math.cos(turn) * 142), Math.round(112 - Math.sin(turn) * 84)];
        return thing(signs[i % signs.length], {...flyOff([171, 100], to, 10 + (i % 4) * 9, 42, 26 + (i % 3) * 10), turn: -24 + i * 4});
      }),
    ],
  },
  writeAReviewFem: review('mia', jonquil),
  writeAReviewMal: review('leo', jonquil),
  veyaProfile: veya(),
};
