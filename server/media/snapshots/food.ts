/*
 * Builds four meals, and the table tops they lie on, as strings of SVG markup. Small pieces such
 * as a tomato or a fork are drawn once around the origin as constants, then moved and turned into
 * place wherever a dish needs them. The dish functions join their layers from the bottom up,
 * because later markup covers earlier markup. The generator passed in settles colours or starting
 * angles, so the order of those draws helps decide the picture; the tables take nothing from it.
 */
import {type Random, randomFrom} from '../random';
import type {Scene} from '../scenes';
import {circle, ellipse, gradient, group, leaf, line, path, rect, times, WIDTH} from '../shapes';

/** Meals are seen from above. */
const tableTop = (tones: [string, string], pattern: () => string): Scene => ({
  tones: [tones[0], '#e9c99c', tones[1]],
  light: '#fff6e2',
  shade: '#3b2a2a',
  blur: 0,
  background: () => gradient(tones) + pattern(),
});

/**
 * Seams stand 230 apart, from x = -90 to 1060, so the first lies outside the picture and five are
 * seen. The grain may start up to 200 above the top edge, which lets streaks enter the picture
 * already under way.
 */
const planks = () => {
  const random = randomFrom('planks');
  return (
    times(6, index => rect(index * 230 - 90, 0, 5, 1600, '#000', 'opacity="0.16"')).join('') +
    times(70, () =>
      line(
        `M${random.between(0, WIDTH)} ${random.between(-200, 1500)}q${random.between(-14, 14)} 160 0 340`,
        '#000',
        3,
        'opacity="0.05"',
      ),
    ).join('')
  );
};

/**
 * Returns a function because tableTop calls its pattern later. Stripes 70 wide repeat every 140
 * both ways; where two cross, their opacities combine to 1 - 0.7 * 0.7 = 0.51, which gives the
 * darker squares.
 */
const checks = (tone: string) => () =>
  times(
    12,
    index =>
      rect(index * 140, 0, 70, 1600, tone, 'opacity="0.3"') +
      rect(0, index * 140, WIDTH, 70, tone, 'opacity="0.3"'),
  ).join('');

export const TABLES = {
  oak: tableTop(['#d3a474', '#b9834f'], planks),
  walnut: tableTop(['#5f4439', '#41302c'], planks),
  redCloth: tableTop(['#fbf3e8', '#f1e2d2'], checks('#d4483f')),
  blueCloth: tableTop(['#f4f6f6', '#e2e9ee'], checks('#6f9fcb')),
};

/**
 * The rightmost transform works first: content is turned about its own origin, in degrees, and
 * only then moved. Pieces must therefore be drawn around 0 0, or they would swing away from x and
 * y.
 */
const at = (x: number, y: number, content: string, turn = 0) =>
  group(`translate(${x} ${y}) rotate(${turn})`, content);

/**
 * Three faint circles, shifted right and down, make a soft shadow without a filter. For a radius
 * of 110 they measure 124, 116 and 109, so the shade deepens in steps towards the dish.
 */
const disc = (radius: number, tone: string) =>
  [22, 14, 7]
    .map(spread => circle(8, 14, radius + spread - 8, '#2a1a14', 'opacity="0.08"'))
    .join('') + circle(0, 0, radius, tone);

const plate = (radius: number, tone = '#fdfaf4') =>
  disc(radius, tone) +
  circle(0, 0, radius * 0.8, '#000', 'opacity="0.05"') +
  circle(3, 5, radius * 0.78, tone);

/** Spread evenly over a round dish, the way seeds sit in a sunflower. */
const strewn = (count: number, radius: number, start: number, piece: string) =>
  times(count, index => {
    // A step of 2.4 radians, about 137.5 degrees, keeps pieces from lining up in spokes. The
    // square root spreads them evenly by area: 4 pieces on a radius of 100 land at about 35, 61,
    // 79 and 94.
    const [angle, far] = [start + index * 2.4, radius * Math.sqrt((index + 0.5) / count)];
    // The turn is in degrees, unlike the angle above, and only keeps copies of one piece from
    // looking alike.
    return at(far * Math.cos(angle), far * Math.sin(angle), piece, index * 83);
  }).join('');

/**
 * The handle comes after the saucer and before the cup, so that the cup covers its inner end.
 */
const latte =
  plate(150) +
  rect(90, -18, 76, 36, '#e9e2d6', 'rx="18"') +
  disc(110, '#fff') +
  circle(0, 0, 95, '#9c5f34') +
  circle(0, 0, 84, '#c48a52') +
  path('M0 60C-96 0 -50 -78 0 -32C50 -78 96 0 0 60Z', '#fff4e0') +
  line('M0 34C-54 0 -30 -42 0 -12C30 -42 54 0 0 34', '#d9a872', 4);

const drink = (tone: string) =>
  circle(10, 16, 104, '#2a1a14', 'opacity="0.14"') +
  circle(0, 0, 102, '#fff', 'opacity="0.6"') +
  circle(0, 0, 86, tone) +
  line('M-62 -28A68 68 0 0 1 -14 -66', '#fff', 9, 'opacity="0.55"');

const fork =
  line('M0 -40V210', '#c5c8cf', 20) +
  line('M-24 -170V-80Q0 -24 24 -80V-170M-8 -170V-60M8 -170V-60', '#c5c8cf', 9);
const basil = leaf(0, 0, 74, 0, '#3f8a4a') + leaf(0, 0, 58, 70, '#5aa65a');
const blueberry = circle(0, 0, 19, '#434a8a') + circle(-5, -5, 6, '#8c94cf');
const strawberry =
  path('M0 50C-60 10 -48 -44 0 -38C48 -44 60 10 0 50Z', '#e0404a') +
  path('M0 32C-34 4 -28 -26 0 -22C28 -26 34 4 0 32Z', '#f79a96') +
  ellipse(0, -2, 6, 20, '#ffe3dc');
const tomato = disc(30, '#dd4235') + circle(-9, -9, 8, '#fff', 'opacity="0.45"');

/**
 * The bubbles sit 308 from the centre, between the sauce at 284 and the edge of the dough at 330;
 * changing either radius means moving them too. Four cuts at 12, 57, 102 and 147 degrees run right
 * across and make eight slices. Basil follows the cuts and so lies over them.
 */
export const pizza = (random: Random) =>
  at(
    600,
    780,
    disc(362, '#b9834f') +
      disc(330, '#e8b468') +
      times(22, index =>
        at(0, 0, ellipse(0, 308, 9 + (index % 3) * 6, 7, '#9c5a2c', 'opacity="0.55"'), index * 49),
      ).join('') +
      circle(0, 0, 284, '#cf4630') +
      strewn(
        15,
        246,
        random.between(0, 6),
        path('M-52 -8C-50 -56 20 -58 44 -30C70 0 40 52 -4 48C-36 46 -54 24 -52 -8Z', '#fdeec6') +
          circle(10, 6, 11, '#eec27a'),
      ) +
      strewn(
        11,
        250,
        random.between(0, 6),
        circle(0, 0, 13, 'none', 'stroke="#3a2f33" stroke-width="10"'),
      ) +
      times(4, cut =>
        at(0, 0, line('M0 -326V326', '#7a2f1e', 4, 'opacity="0.4"'), 12 + cut * 45),
      ).join('') +
      strewn(7, 220, random.between(0, 6), basil),
  ) +
  at(830, 270, drink('#7d1f38')) +
  at(400, 290, tomato) +
  at(470, 240, tomato) +
  at(340, 250, basil, -50) +
  at(380, 1310, drink('#7d1f38')) +
  at(780, 1290, basil, 30) +
  at(850, 1340, tomato);

const egg =
  ellipse(0, 0, 62, 80, '#fff8ea') + circle(0, 10, 40, '#f7b733') + circle(0, 10, 26, '#f08f24');

export const ramen = (random: Random) =>
  at(
    600,
    780,
    at(-150, -250, rect(-70, -110, 150, 200, '#22382e', 'rx="6"'), -28) +
      disc(345, random.pick(['#2f5d7c', '#b8403a'])) +
      circle(0, 0, 318, '#f8efe0') +
      circle(0, 0, 288, '#d99a4a') +
      strewn(30, 275, 1, circle(0, 0, 8, '#f7d38a', 'opacity="0.6"')) +
      strewn(
        13,
        170,
        0,
        times(4, ring => {
          // Half an ellipse from left to right over the top: ring 0 runs from -50 to 50, ring 3
          // from -95 to 95. The end distance must stay twice the horizontal radius for an exact
          // half. The same curve is drawn 15 wide and then 10 wide, which leaves a darker edge of
          // 2.5 on both sides.
          const d = `M${-50 - ring * 15} 20a${50 + ring * 15} ${44 + ring * 15} 0 0 1 ${100 + ring * 30} 0`;
          return line(d, '#d9ac58', 15) + line(d, '#fbe3a0', 10);
        }).join(''),
      ) +
      at(-130, -170, rect(-70, -90, 140, 170, '#22382e', 'rx="6"'), -32) +
      [
        [-180, 30],
        [-140, 120],
        [-60, 180],
      ]
        .map(([x = 0, y = 0]) =>
          at(
            x,
            y,
            circle(0, 0, 82, '#a8623f') +
              circle(0, 0, 72, '#efc4a6') +
              line('M0 0c24 -8 26 30 -4 34c-50 0 -44 -78 8 -76c24 2 40 20 44 40', '#fbe6d4', 9),
          ),
        )
        .join('') +
      at(170, -60, egg, 30) +
      at(160, 100, egg, 70) +
      at(50, -190, strewn(20, 62, 0, rect(-10, -8, 20, 17, '#fbd03f', 'rx="7"'))) +
      strewn(22, 80, 2, circle(0, 0, 10, 'none', 'stroke="#5aa64f" stroke-width="7"')) +
      strewn(5, 110, 4, circle(0, 0, 9, 'none', 'stroke="#d9382f" stroke-width="6"')),
  ) +
  line('M300 1290L900 1170M306 1326L906 1226', '#e9cfa0', 15) +
  at(810, 280, disc(100, '#e9e2d2') + circle(0, 0, 82, '#a9b95a')) +
  at(
    420,
    270,
    plate(120) +
      strewn(6, 60, 0, ellipse(0, 0, 44, 14, '#6fae55') + ellipse(0, -3, 30, 5, '#9ccf7a')),
  );

/**
 * The three pancakes are shifted against each other so that the edges of the lower ones stay
 * visible. The sugar is strewn last to fall on fruit and butter alike.
 */
export const pancakes = (random: Random) =>
  at(
    590,
    800,
    plate(335, random.pick(['#fdfaf4', '#f6d9d4'])) +
      [
        [-22, 26],
        [18, 10],
        [0, -12],
      ]
        .map(([x = 0, y = 0]) => at(x, y, disc(218, '#f6d698') + circle(0, 0, 196, '#e0a253')))
        .join('') +
      path(
        'M-120 -70C-90 -170 60 -160 110 -90C170 -30 120 30 160 110C190 190 200 250 150 250C100 250 110 140 40 120C-60 130 -160 50 -120 -70Z',
        '#c9761f',
        'opacity="0.7"',
      ) +
      line('M-96 -60C-80 -110 -40 -126 0 -124', '#fff', 8, 'opacity="0.4"') +
      strewn(13, 280, random.between(0, 6), blueberry) +
      strewn(5, 190, random.between(0, 6), strawberry) +
      at(
        0,
        -16,
        rect(-38, -34, 76, 68, '#ffeaa0', 'rx="12"') + leaf(30, -20, 64, 50, '#4f9c5a'),
        14,
      ) +
      strewn(70, 250, 3, circle(0, 0, 2.6, '#fff', 'opacity="0.8"')),
  ) +
  at(770, 280, latte, 20) +
  at(380, 300, drink('#f9a633')) +
  at(620, 1270, fork, -75);

/**
 * The topping shares the origin of the slice and is not clipped, so it has to fit the crumb, which
 * spans -106 to 106 across and -156 to 156 down.
 */
const toast = (topping: string) =>
  rect(-114, -160, 240, 340, '#000', 'rx="84" opacity="0.12"') +
  rect(-120, -170, 240, 340, '#a8693a', 'rx="84"') +
  rect(-106, -156, 212, 312, '#efd09a', 'rx="72"') +
  topping +
  strewn(22, 105, 0, rect(-4, -2, 8, 4, '#b8352a'));

export const brunch = (random: Random) =>
  at(
    600,
    800,
    plate(350, random.pick(['#fdfaf4', '#bcd6d0'])) +
      at(
        -122,
        -24,
        toast(
          times(7, slice =>
            at(
              0,
              slice * 38 - 104,
              path(
                'M-96 14C-70 -54 70 -54 96 14C50 -2 -50 -2 -96 14Z',
                '#cfe08a',
                'stroke="#5f9a45" stroke-width="7" stroke-linejoin="round"',
              ),
            ),
          ).join(''),
        ),
        -10,
      ) +
      at(
        130,
        24,
        toast(
          rect(-94, -140, 188, 280, '#9cc461', 'rx="66"') +
            path(
              'M-90 -20C-96 -110 30 -126 76 -66C120 -10 90 96 10 104C-60 110 -86 50 -90 -20Z',
              '#fffdf6',
            ) +
            circle(0, -6, 44, '#f9ae2b') +
            circle(-14, -20, 10, '#fff', 'opacity="0.55"'),
        ),
        9,
      ) +
      at(-90, 236, tomato) +
      at(-20, 262, tomato) +
      at(-150, 210, basil, -70) +
      at(70, -220, basil, 30),
  ) +
  at(430, 270, latte, -30) +
  at(810, 290, plate(105) + strewn(12, 62, 0, blueberry)) +
  at(580, 1290, fork, 78);
