/*
 * Builds the places in which photos are set, as SVG text put together from the shapes. Each
 * builder takes a palette and returns a scene whose colours can be read at once, while its
 * background is drawn only when called. Placeholders need just the three tones, which channelsOf
 * splits into numbers. Inside a background the order of the pieces is the order of painting: what
 * comes later covers what came before.
 */
import {randomFrom} from './random';
import {
  circle,
  crown,
  cup,
  gradient,
  leaf,
  lights,
  path,
  plant,
  rect,
  ridge,
  skyline,
  table,
  times,
  WIDTH,
} from './shapes';

/** Where a photo was taken, drawn on 1200 x 1600. */
export type Scene = {
  /** Colours at the top, in the middle and at the bottom. */
  tones: [string, string, string];
  /** Colour of the light that falls on the person, and of the shade on the other side. */
  light: string;
  shade: string;
  /** How far the background lies out of focus. */
  blur: number;
  /**
   * In the scenes below, each call makes new gradient ids, so two results for one scene differ as
   * text although they look the same.
   */
  background: () => string;
  /** Something that stands before the person. */
  front?: () => string;
};

/** Red, green and blue of "#rrggbb". */
export const channelsOf = (colour: string) =>
  [1, 3, 5].map(at => Number.parseInt(colour.slice(at, at + 2), 16));

/**
 * Serves both the beach by day and the sunset; only the palette differs.
 */
const beach = (
  sky: string[],
  sea: [string, string],
  sand: [string, string],
  sun: string,
  light: string,
  shade: string,
): Scene => ({
  tones: [sky[0] as string, sea[0], sand[0]],
  light,
  shade,
  blur: 9,
  // The sea starts at 840 and hides the last 60 units of sky, and it runs on to 1260, below the
  // edge of the sand, so no gap opens. The foam has the curve of the sand, 30 units higher, which
  // leaves a white rim. The glints are scattered by arithmetic: index 3 lies at x = 60 + 993 % 900
  // = 153 and y = 982.
  background: () =>
    gradient(sky, 0, 900) +
    circle(930, 470, 190, sun, 'opacity="0.35"') +
    circle(930, 470, 104, sun) +
    path(
      'M120 300c60 -50 130 -40 160 0c60 -30 130 0 130 50h-350c-20 -30 20 -60 60 -50Z',
      '#fff',
      'opacity="0.55"',
    ) +
    gradient(sea, 840, 420) +
    times(9, index =>
      rect(60 + ((index * 331) % 900), 880 + index * 34, 200, 7, '#fff', 'opacity="0.35" rx="3"'),
    ).join('') +
    path('M1010 840l0 -150l78 150Z M1000 840l0 -120l-56 120Z', '#fff', 'opacity="0.9"') +
    path('M0 1220C320 1150 700 1270 1200 1180V1600H0Z', '#fff', 'opacity="0.7"') +
    path('M0 1250C320 1180 700 1300 1200 1210V1600H0Z', sand[0]) +
    path('M0 1420C420 1350 800 1450 1200 1380V1600H0Z', sand[1]),
});

const park = (
  sky: string[],
  far: [string, string],
  near: [string, string],
  grass: string[],
  light: string,
  shade: string,
): Scene => ({
  tones: [sky[0] as string, near[0], grass[0] as string],
  light,
  shade,
  blur: 13,
  // The trunks come after the grass, so that they stand on it, and before their crowns, which hide
  // the tops: a crown at 560 reaches down to 750, and its trunk begins at 720.
  background: () =>
    gradient(sky, 0, 1100) +
    times(8, index => crown(index * 170, 760 + (index % 3) * 36, 150, far[0], far[1])).join('') +
    gradient(grass, 1000, 600) +
    [70, 330, 930, 1180]
      .map(
        (x, index) =>
          rect(x - 22, 720, 44, 420, '#6b4f3f') +
          crown(x, 560 + (index % 2) * 90, 190, near[0], near[1]),
      )
      .join('') +
    lights('park', ['#ffffff', light], 16, 150, 900, 40),
});

const mountains = (
  sky: string[],
  ridges: [string, string, string],
  light: string,
  shade: string,
): Scene => ({
  tones: [sky[0] as string, ridges[0], ridges[2]],
  light,
  shade,
  blur: 7,
  // Ridges go from far to near, since each is filled down to the bottom and covers the one behind.
  // The trees have the colour of the nearest ridge and their feet inside it, so only tips above
  // its edge stand out. Tree 5 has its foot at 1382 and is 170 + 30 = 200 tall.
  background: () =>
    gradient(sky) +
    circle(300, 420, 90, '#fff', 'opacity="0.8"') +
    ridge('far', 900, 460, ridges[0]) +
    ridge('middle', 1080, 330, ridges[1]) +
    ridge('near', 1280, 240, ridges[2]) +
    times(16, index =>
      path(
        `M${index * 80} ${1330 + (index % 3) * 26}l46 -${170 + (index % 4) * 30}l46 ${170 + (index % 4) * 30}Z`,
        ridges[2],
      ),
    ).join(''),
});

/**
 * The middle tone is the third colour of the sky; a sky of only two colours falls back to the far
 * houses.
 */
const city = (
  sky: string[],
  far: string,
  near: string,
  windows: string,
  light: string,
  shade: string,
): Scene => ({
  tones: [sky[0] as string, sky[2] ?? far, near],
  light,
  shade,
  blur: 10,
  // The two rows need different seeds, or their houses would have the same widths and gaps.
  background: () =>
    gradient(sky) +
    skyline('far', 1000, far, windows, 620) +
    skyline('near', 1240, near, windows, 460) +
    lights('city', [windows, '#ff9f7a', '#ffffff'], 26, 900, 1560, 54),
});

const cafe = (
  wall: [string, string],
  wood: [string, string],
  glow: string,
  shade: string,
): Scene => ({
  tones: [wall[0], wall[1], wood[0]],
  light: glow,
  shade,
  blur: 11,
  background: () =>
    gradient(wall) +
    [430, 690].map(y => rect(0, y, WIDTH, 24, wood[1])).join('') +
    times(13, index => {
      // Thirteen jars, 92 units apart, stand by turns on the lower and the upper shelf.
      const x = 30 + index * 92;
      // Heights vary from 84 to 153 without a random draw. Jar 3 is 84 + 111 % 70 = 125 tall, so
      // on the shelf at 430 its top is at 305.
      const tall = 84 + ((index * 37) % 70);
      return rect(
        x,
        (index % 2 ? 430 : 690) - tall,
        48,
        tall,
        ['#e9c46a', '#f4e9dc', '#7fa99b', '#d98b6a'][index % 4] as string,
        'rx="12"',
      );
    }).join('') +
    plant(1090, 660, 190, ['#5f8f6f', '#83ad7f'], '#f3e3d2') +
    [210, 900]
      .map(
        x =>
          rect(x - 3, 0, 6, 170, '#3b2d2a') +
          path(`M${x - 80} 250c0 -110 160 -110 160 0Z`, '#3b2d2a') +
          circle(x, 262, 40, '#fff3cf') +
          circle(x, 262, 150, glow, 'opacity="0.28"'),
      )
      .join('') +
    rect(0, 1000, WIDTH, 600, wood[0]) +
    lights('cafe', [glow, '#fff3cf'], 14, 100, 1000, 40),
  // The cup's foot is at 1240 + 150 = 1390, some way down the table top that begins at 1330.
  // Moving one means moving the other.
  front: () => table(wood[1], wood[0]) + cup(900, 1240, '#fbf6ee', '#7a4b32'),
});

const home = (
  wall: [string, string],
  floor: string,
  accent: string,
  light: string,
  shade: string,
): Scene => ({
  tones: [wall[0], wall[1], floor],
  light,
  shade,
  blur: 6,
  // The pot ends at about 1297, just above the floor at 1300. The plant's height and size have to
  // change together to keep it standing there.
  background: () =>
    gradient(wall) +
    rect(90, 210, 270, 350, '#fffaf2', 'rx="6"') +
    circle(225, 385, 82, accent) +
    rect(420, 150, 190, 240, '#fffaf2', 'rx="6"') +
    path('M445 360l60 -110l46 70l22 -34l20 74Z', shade, 'opacity="0.6"') +
    path('M860 0H1200V900H860Z', light, 'opacity="0.22"') +
    plant(1020, 1120, 420, ['#4f8068', '#7aa889'], '#f6efe4') +
    rect(0, 1300, WIDTH, 300, floor),
});

const windowSeat = (
  frame: string,
  sky: string[],
  town: [string, string],
  light: string,
  shade: string,
): Scene => ({
  tones: [sky[0] as string, sky[1] as string, frame],
  light,
  shade,
  blur: 8,
  // The sill from 1160 hides the lower parts of the houses, so it must follow the skyline. The
  // second town colour is not used for the town but for the curtains, which hang over the frame.
  background: () =>
    gradient(sky) +
    skyline('window', 1150, town[0], '#ffffff', 560) +
    rect(0, 1160, WIDTH, 440, frame) +
    [0, 585, 1160].map(x => rect(x, 0, 40, 1200, frame)).join('') +
    rect(0, 300, WIDTH, 26, frame) +
    path('M0 0H190C150 420 230 820 130 1240H0Z', town[1], 'opacity="0.92"') +
    path('M1200 0H1010C1050 420 970 820 1070 1240H1200Z', town[1], 'opacity="0.92"'),
});

const leaves = (
  wall: [string, string],
  tones: [string, string, string],
  light: string,
  shade: string,
): Scene => ({
  tones: [tones[0], wall[1], tones[1]],
  light,
  shade,
  blur: 5,
  background: () => {
    // Made inside the function, so that each call starts the sequence afresh and draws the same
    // leaves. Shared between calls, it would go on where the last drawing stopped.
    const random = randomFrom('leaves');
    return (
      gradient(wall) +
      times(34, index => {
        // Even leaves grow at the left and turn clockwise, odd ones at the right and turn the
        // other way, so both lean towards the middle.
        const side = index % 2;
        // The four numbers are drawn in the order of the arguments; swapping two draws gives other
        // leaves.
        return leaf(
          side ? random.between(900, 1250) : random.between(-50, 300),
          random.between(100, 1700),
          random.between(260, 430),
          (side ? -1 : 1) * random.between(20, 100),
          tones[index % 3] as string,
        );
      }).join('')
    );
  },
});

const studio = (wall: [string, string], disc: string, light: string, shade: string): Scene => ({
  tones: [wall[0], disc, wall[1]],
  light,
  shade,
  blur: 0,
  // The disc leaves 100 units free at either side of the picture.
  background: () => gradient(wall) + circle(600, 800, 500, disc, 'opacity="0.55"'),
});

/**
 * The list of backdrops for portraits is made from these values in this order and indexed by
 * member and photo, so adding or moving a scene changes where people stand. Placeholders are
 * remembered by the scene object itself, which is why each is built once here. Colours that become
 * tones need six digits: channelsOf would read "#fff" as 255, 15 and NaN.
 */
export const SCENES = {
  beach: beach(
    ['#8fd0ea', '#d6eff5'],
    ['#3fa5b8', '#7fcfcf'],
    ['#f6dfb4', '#efcf9c'],
    '#fff6d8',
    '#fff1cf',
    '#2d6a86',
  ),
  cafe: cafe(['#6d4a3f', '#9b6b52'], ['#5b3b30', '#8a5b43'], '#ffc97a', '#4a2a2a'),
  park: park(
    ['#cfeaf2', '#eef6dc'],
    ['#a8cf9b', '#c9e2a8'],
    ['#6fa873', '#a5cd80'],
    ['#b4d88a', '#7fb56a'],
    '#fff7cf',
    '#3f6f58',
  ),
  city: city(
    ['#2b2d5b', '#7a4a7f', '#f08a72', '#ffc78a'],
    '#5a3f72',
    '#35294f',
    '#ffd98a',
    '#ffb27a',
    '#2c2350',
  ),
  rose: studio(['#f6c9bb', '#f09f92'], '#fde4d6', '#fff3ea', '#b85a5a'),
  mountains: mountains(
    ['#f9d3b4', '#f6e6d0', '#d9e6ea'],
    ['#a9b9cf', '#7d95ad', '#4f6d7a'],
    '#ffe9cf',
    '#3c5468',
  ),
  home: home(['#e7ddcf', '#d6c6b2'], '#b98f6c', '#e0896b', '#fff6e2', '#7a5f52'),
  sunset: beach(
    ['#f7a17c', '#fbd3a0', '#fde9c4'],
    ['#c9788a', '#f0b08f'],
    ['#dba57f', '#c48a6c'],
    '#fff0c0',
    '#ffd7a0',
    '#7a3f5c',
  ),
  leaves: leaves(['#dfeadf', '#bcd6c4'], ['#3f7a62', '#5f9c7a', '#8fbf95'], '#f5ffe6', '#2c5546'),
  window: windowSeat(
    '#f4efe8',
    ['#a9cfe6', '#dcecf2', '#f3f0e4'],
    ['#b3c3d2', '#e9ddd0'],
    '#ffffff',
    '#5f7486',
  ),
  blue: studio(['#bcd7e8', '#86b0cd'], '#e3f0f6', '#ffffff', '#3f6685'),
  autumn: park(
    ['#fbe3c0', '#fdf1dc'],
    ['#efb36a', '#f6cd8a'],
    ['#d9804f', '#f0aa62'],
    ['#e8c07a', '#c99a5a'],
    '#fff0c9',
    '#8a4a35',
  ),
  greenRoom: home(['#9fb8b0', '#7d9c94'], '#d8b894', '#f2c36b', '#fffbe8', '#3f5b57'),
};
