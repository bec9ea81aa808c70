/*
 * Draws six landscapes as scenes whose backgrounds are SVG strings, painted from the sky forward
 * to the nearest things. Helpers draw what recurs, such as ripples, stars or birds, and what one
 * place repeats, such as towers, houses or balloons. Scattered details get their numbers from
 * generators made inside the helpers with fixed words, so a background needs no argument. The
 * scenes serve twice: sharp as photos of places, and, for five of them, enlarged and blurred as
 * backdrops. Many coordinates are matched by hand between layers, so moving one part often means
 * moving its neighbours.
 */
import {randomFrom} from '../random';
import type {Scene} from '../scenes';
import {
  circle,
  cloud,
  crown,
  ellipse,
  glow,
  gradient,
  group,
  line,
  path,
  pine,
  rect,
  ridge,
  times,
  WIDTH,
} from '../shapes';

/**
 * Ripples lengthen towards the viewer: at the top edge they are 30 to 70 wide, and 400 further
 * down 88 is added. The top edge is part of the generator's word, so waters that start at
 * different heights have different words. A smaller spread gathers the ripples around the middle,
 * as under the bridge's sun.
 */
const ripples = (top: number, bottom: number, tone: string, middle = 600, spread = 600) => {
  const random = randomFrom(`ripples ${top}`);
  return times(46, () => {
    const y = random.between(top, bottom);
    const width = random.between(30, 70) + (y - top) * 0.22;
    return rect(
      middle + random.between(-spread, spread) - width / 2,
      y,
      width,
      5,
      tone,
      `rx="3" opacity="${random.between(0.2, 0.6)}"`,
    );
  }).join('');
};

const stars = (count: number, bottom: number) => {
  const random = randomFrom('stars');
  return times(count, () =>
    circle(
      random.between(0, WIDTH),
      random.between(0, bottom),
      random.between(1.2, 3.8),
      '#fff',
      `opacity="${random.between(0.35, 1)}"`,
    ),
  ).join('');
};

/**
 * The given point is the left wing tip of the first bird; the other two are placed relative to it.
 */
const birds = (x: number, y: number, tone: string) =>
  [
    [0, 0],
    [70, -44],
    [128, 14],
  ]
    .map(([right = 0, down = 0]) =>
      line(`M${x + right} ${y + down}q12 -14 22 2q10 -16 22 -2`, tone, 4),
    )
    .join('');

const RUST = '#cf4a35';

/**
 * The origin lies at the height of the road, with the top 670 above it. Crossbeams come first so
 * that the legs cover their ends. Each leg widens from 24 at the top to 38 at the foot, and
 * multiplying by side mirrors it.
 */
const tower = (x: number, y: number, scale: number) =>
  group(
    `translate(${x} ${y}) scale(${scale})`,
    [-640, -510, -370, -210, 70].map(top => rect(-50, top, 100, 36, '#b23c2e')).join('') +
      [-1, 1]
        .map(side =>
          path(
            `M${side * 42} -670h${side * 24}l${side * 12} 870h${side * -38}Z`,
            side < 0 ? '#e8654a' : RUST,
          ),
        )
        .join('') +
      rect(-96, 190, 192, 34, '#7d5060', 'rx="6"'),
  );

/** Hangs from the top of the near tower towards one side, with the ropes that hold the road. */
const cable = (from: [number, number], bend: [number, number], to: [number, number]) => {
  // The formula of a quadratic curve, the same one that Q draws below, so the ropes start exactly
  // on the cable. Halfway along the bridge's first cable it gives x = 257.5 and y = 766.25.
  const at = (part: number, axis: 0 | 1) =>
    (1 - part) ** 2 * from[axis] + 2 * part * (1 - part) * bend[axis] + part ** 2 * to[axis];
  const ropes = times(16, index => {
    const [x, y] = [at((index + 1) / 17, 0), at((index + 1) / 17, 1)];
    // The lower end follows the slope of the road: 1030 at x = 0 and 934 at x = 1200. Both lie
    // inside the road's band, which is painted later and hides the ends. A change to the road's
    // path needs a change here.
    return `M${x} ${y}V${1030 - x * 0.08}`;
  });
  // An array put into a template is joined by commas, so the points become 470,335 and the like,
  // which path data accepts.
  return line(ropes.join(''), RUST, 2.5) + line(`M${from}Q${bend} ${to}`, RUST, 8);
};

const bridge: Scene = {
  tones: ['#8aa6d4', '#fbc9a0', '#4a6f95'],
  light: '#ffe2bd',
  shade: '#34406b',
  blur: 0,
  // The cables meet the towers by matching numbers: the near tower's top is at 995 - 670 = 325 and
  // its cables start at 335. The water begins at 1100, ten above the end of the sky, so no gap
  // opens between them.
  background: () =>
    gradient(['#6f95cf', '#c9b2d6', '#fbc19c', '#ffe6b8'], 0, 1110) +
    glow(760, 800, 420, '#fff3cf') +
    circle(760, 800, 70, '#fff8e2') +
    cloud(250, 250, 1.3, 0.5) +
    cloud(780, 420, 0.9, 0.45) +
    path('M0 960C160 820 330 850 520 960C760 900 960 780 1200 860V1110H0Z', '#b493b3') +
    path('M560 1110C760 1010 960 900 1200 940V1110Z', '#86739f') +
    gradient(['#e9b5a2', '#6f8db4', '#2f5079'], 1100, 500) +
    ripples(1115, 1560, '#ffeccb', 720, 330) +
    cable([470, 335], [300, 860], [-40, 1010]) +
    cable([470, 335], [720, 1130], [900, 625]) +
    cable([900, 625], [1010, 880], [1240, 920]) +
    tower(900, 965, 0.52) +
    tower(470, 995, 1) +
    path('M0 1018L1200 926V944L0 1056Z', '#a5382d') +
    cloud(130, 1130, 1.5, 0.4) +
    cloud(800, 1090, 1.2, 0.4) +
    birds(690, 270, '#54507d') +
    path('M690 1300v-110l64 110ZM682 1300v-84l-42 84Z', '#fff8ee') +
    path('M630 1308h134l-20 22h-98Z', '#2c3a5e'),
};

const lighthouse: Scene = {
  tones: ['#4b5596', '#f0a48e', '#2b3f63'],
  light: '#ffd9b0',
  shade: '#262c55',
  blur: 0,
  background: () => {
    const band = (top: number, bottom: number, tone: string) => {
      // Half the tower's width at a given height: 52 at 520 and about 91 at 1035. Wall and red
      // bands share it, so the bands end flush with the sloping sides. The shaded strip further
      // down repeats this slope in its own numbers and must be adapted with it.
      const half = (y: number) => 52 + (y - 520) * 0.075;
      return path(
        `M${620 - half(top)} ${top}H${620 + half(top)}L${620 + half(bottom)} ${bottom}H${620 - half(bottom)}Z`,
        tone,
      );
    };
    // The beams and the glow start at 620 455, inside the lamp room, and come before the tower so
    // that it stands in front of them.
    return (
      gradient(['#2f3b7d', '#7f6cad', '#f19c8f', '#ffd9a3'], 0, 1080) +
      stars(60, 420) +
      cloud(180, 760, 1.2, 0.3) +
      cloud(800, 660, 1, 0.3) +
      gradient(['#d79a9a', '#5a6a9f', '#25385f'], 1070, 530) +
      ripples(1085, 1580, '#ffe3c4') +
      path('M620 455L0 300V590ZM620 455L1200 330V570Z', '#fff3c4', 'opacity="0.22"') +
      glow(620, 455, 260, '#fff0b8') +
      path('M300 1330L370 1130L470 1040H1200V1420L760 1400Z', '#3d3757') +
      path('M300 1330L370 1130L470 1040L520 1170L470 1350Z', '#5d4f70') +
      path('M420 1085C470 990 640 975 1200 960V1090C900 1060 640 1120 420 1085Z', '#4d7468') +
      rect(720, 915, 190, 110, '#f3e4d8') +
      path('M700 920l44 -66h142l44 66Z', '#b8483f') +
      rect(760, 945, 36, 44, '#ffd27a') +
      rect(836, 945, 36, 44, '#ffd27a') +
      band(520, 1035, '#fdf3e7') +
      band(620, 720, '#d9534a') +
      band(820, 920, '#d9534a') +
      path('M640 520h32l39 515h-58Z', '#2c2c5a', 'opacity="0.18"') +
      path('M598 1035v-52a22 22 0 0 1 44 0v52Z', '#3d3757') +
      rect(609, 750, 22, 38, '#3d3757', 'rx="11"') +
      rect(580, 415, 80, 85, '#fff0b8') +
      line('M580 415v85M620 415v85M660 415v85M552 470h136M552 470v34M688 470v34', '#33304f', 5) +
      rect(544, 500, 152, 22, '#33304f', 'rx="6"') +
      path('M566 418C574 356 666 356 674 418Z', '#c4483f') +
      circle(620, 362, 9, '#33304f') +
      line('M270 1335q100 34 210 22q140 52 290 50q220 30 430 16', '#fff', 9, 'opacity="0.55"') +
      birds(300, 660, '#3d3757')
    );
  },
};

const TRIM = '#fffaf1';

const house = (x: number, y: number, wall: string, accent: string) => {
  // left and top mark the glass; the frame reaches 6 beyond it on all sides.
  const pane = (left: number, top: number, width = 44) =>
    rect(left - 6, top - 6, width + 12, 112, TRIM, 'rx="4"') +
    rect(left, top, width, 100, '#5f84a6') +
    path(`M${left} ${top}h${width}L${left} ${top + 70}Z`, '#fff', 'opacity="0.25"') +
    rect(left, top + 48, width, 4, TRIM);
  // The origin is the left end of the eaves, with the gable above it and 640 of wall below. Each
  // step is 4 wider than the one above and starts 2 further left, which keeps the stairs centred
  // on the door at x = 186.
  return group(
    `translate(${x} ${y})`,
    path('M0 0L122 -150L244 0V640H0Z', wall) +
      times(24, row => rect(0, 14 + row * 24, 244, 2, '#000', 'opacity="0.06"')).join('') +
      path('M22 -8L122 -130L222 -8Z', accent) +
      line('M-6 4L122 -152L250 4', TRIM, 16) +
      circle(122, -52, 26, TRIM) +
      circle(122, -52, 18, '#5f84a6') +
      [0, 196, 390]
        .map(
          top => rect(-2, top, 248, 14, TRIM) + rect(0, top + 14, 244, 9, '#000', 'opacity="0.12"'),
        )
        .join('') +
      [28, 100, 172].map(left => pane(left, 58)).join('') +
      pane(24, 252, 38) +
      pane(80, 252, 38) +
      path('M150 392V280a36 36 0 0 1 72 0V392Z', TRIM) +
      path('M159 392V282a27 27 0 0 1 54 0V392Z', accent) +
      times(8, step => rect(148 - step * 2, 404 + step * 22, 76 + step * 4, 18, TRIM)).join('') +
      crown(66, 510, 46, '#5c9468', '#8fbf7c') +
      times(6, index => circle(24 + index * 17, 492 + ((index * 23) % 46), 7, '#f58fa6')).join(''),
  );
};

const HOUSES = [
  ['#f3c3c0', '#c8666e'],
  ['#f7dc92', '#d9913f'],
  ['#a9d3cb', '#3f8580'],
  ['#c9bde6', '#7462a8'],
  ['#f6b89a', '#c45f45'],
] as const;

const street: Scene = {
  tones: ['#8ccbee', '#e8d3c0', '#79ad68'],
  light: '#fff6dc',
  shade: '#3f5f6e',
  blur: 0,
  // Houses 244 wide stand 250 apart and climb 36 each, close to the slope of the pavement. The
  // pavement is painted after them and hides the bottoms of walls and stairs, so the houses need
  // not end exactly on it.
  background: () =>
    gradient(['#62b2e8', '#b9e2f5', '#fdf1dc'], 0, 1100) +
    cloud(230, 290, 1.3, 0.9) +
    cloud(760, 180, 0.9, 0.8) +
    birds(740, 340, '#3f6685') +
    HOUSES.map(([wall, accent], index) =>
      house(index * 250 - 22, 690 - index * 36, wall, accent),
    ).join('') +
    path('M0 1260L1200 1090V1600H0Z', '#e6dccd') +
    path('M0 1296L1200 1126V1600H0Z', '#8b8a99') +
    line('M0 1350L1200 1180', '#fff', 6, 'stroke-dasharray="60 50" opacity="0.7"') +
    path('M0 1400C400 1330 800 1300 1200 1240V1600H0Z', '#86bb6e') +
    path('M0 1500C400 1420 800 1480 1200 1400V1600H0Z', '#6ba560'),
};

/**
 * Kept apart from the scene because the lake uses it twice, upright and as a reflection. The pines
 * grow towards both sides, from roughly 77 to 113 near the middle to about 259 at the left edge,
 * and leave the view of the mountains open.
 */
const peaks =
  path('M-60 900L200 520L330 660L590 300L800 610L930 470L1260 900Z', '#8fa3c7') +
  path('M590 300L800 610L930 470L1260 900H660L560 640L630 500Z', '#6d82ad') +
  path(
    'M590 300L700 462L650 446L622 510L574 440L520 490L490 438ZM930 470L1000 562L946 546L916 584L872 532ZM200 520L262 586L206 578L176 606L150 592Z',
    '#fff7f0',
  ) +
  path('M0 900V760C200 720 380 850 600 880C820 850 1000 720 1200 750V900Z', '#4f7f80') +
  times(30, index =>
    pine(
      index * 42,
      904,
      70 + Math.abs(index - 14.5) * 13 + (index % 3) * 18,
      index % 2 ? '#2f5d5a' : '#264e50',
    ),
  ).join('');

const lake: Scene = {
  tones: ['#a9d2ea', '#6d8fa8', '#2f8791'],
  light: '#fff1dc',
  shade: '#1f4a58',
  blur: 0,
  // The reflection maps a height y to 1620 - 0.8 * y. The shore at 900 stays where it is, while
  // the summit at 300 lands at 1380. If the shore moves, 1620 has to become 1.8 times its new
  // height.
  background: () =>
    gradient(['#7dbbe6', '#cfe6f0', '#fde6cf'], 0, 900) +
    cloud(220, 280, 1, 0.8) +
    cloud(770, 330, 0.8, 0.7) +
    peaks +
    gradient(['#8fd3cf', '#3b9aa3', '#1f6675'], 900, 700) +
    group('translate(0 1620) scale(1 -0.8)', peaks, 'opacity="0.3"') +
    ripples(915, 1580, '#fff') +
    ellipse(600, 1168, 230, 20, '#123f4d', 'opacity="0.3"') +
    line('M590 1040L690 1190', '#7a4b32', 9) +
    path('M548 1130c0 -90 76 -90 76 0Z', '#f2b63f') +
    circle(586, 1036, 24, '#5a3a2c') +
    ellipse(586, 1024, 40, 9, '#f6e7c8') +
    path('M564 1024a22 22 0 0 1 44 0Z', '#f6e7c8') +
    path(
      'M380 1090C480 1130 720 1130 820 1090C810 1150 770 1170 720 1170H480C430 1170 390 1150 380 1090Z',
      '#d9503f',
    ) +
    line('M380 1090C480 1130 720 1130 820 1090', '#fbe3c4', 7),
};

const camp: Scene = {
  tones: ['#161d47', '#3c4f86', '#2a2a3c'],
  light: '#ffc98a',
  shade: '#141833',
  blur: 0,
  // The ground starts at 1050 and covers the feet of the pines at 1070. The pines are lowest
  // around the ninth, at 230, and rise to about 600 at the sides, which frames the tent and the
  // fire.
  background: () =>
    gradient(['#0f1538', '#27346f', '#5d6aa5', '#c98fa0'], 0, 1050) +
    stars(260, 820) +
    glow(790, 330, 220, '#c9d4ff') +
    path('M800 262a70 70 0 1 0 58 104a58 58 0 0 1 -58 -104Z', '#fff6dc') +
    line('M330 250l130 62', '#fff', 3, 'opacity="0.7"') +
    ridge('camp', 960, 270, '#333d73') +
    times(17, index =>
      pine(
        index * 76,
        1070,
        170 + Math.abs(index - 8) * 52 + (index % 3) * 30,
        index % 2 ? '#1a2448' : '#141c3b',
      ),
    ).join('') +
    gradient(['#232b4a', '#12162b'], 1050, 550) +
    glow(620, 1130, 460, '#ff9d4d') +
    path('M500 810L700 836L830 1110L680 1140Z', '#e07f35') +
    path('M500 810L680 1140H320Z', '#ffb752') +
    path('M500 880L580 1140H420Z', '#fff0bd') +
    line('M500 810L250 1150M500 810v-26', '#ffd9a0', 4) +
    glow(760, 1210, 190, '#ffc46b') +
    line('M695 1275L825 1245M695 1245L825 1275', '#5a3426', 22) +
    path(
      'M760 1252c-80 -10 -62 -78 -30 -108c2 22 12 26 16 26c-8 -40 8 -66 28 -84c-2 56 84 146 -14 166Z',
      '#ff7a33',
    ) +
    path('M760 1250c-42 -10 -26 -54 4 -84c4 30 44 72 -4 84Z', '#ffe08a'),
};

/**
 * The stripes are one outline squeezed to ever smaller widths in alternating tones, so the second
 * tone ends up in the middle. Ropes and basket come first, and the balloon hides the upper ends of
 * the ropes.
 */
const balloon = (x: number, y: number, scale: number, tones: [string, string]) =>
  group(
    `translate(${x} ${y}) scale(${scale})`,
    line('M-36 210L-24 278M36 210L24 278', '#6b4636', 4) +
      rect(-30, 274, 60, 46, '#8a5a3c', 'rx="9"') +
      [1, 0.74, 0.44, 0.15]
        .map((part, index) =>
          path(
            'M0 -190C250 -190 230 60 40 214H-40C-230 60 -250 -190 0 -190Z',
            tones[index % 2] as string,
            `transform="scale(${part} 1)"`,
          ),
        )
        .join('') +
      path(
        'M0 -190C250 -190 230 60 40 214H14C160 50 180 -150 0 -190Z',
        '#5a2a4a',
        'opacity="0.16"',
      ) +
      rect(-42, 206, 84, 16, '#6b4636', 'rx="6"'),
  );

const balloons: Scene = {
  tones: ['#a9c4e6', '#fbd0b4', '#a3626a'],
  light: '#fff0d2',
  shade: '#6b3d5c',
  blur: 0,
  background: () =>
    gradient(['#8db6e2', '#efc9cf', '#ffd9a8', '#fff0c9'], 0, 1250) +
    glow(380, 1080, 420, '#fffbe6') +
    circle(380, 1080, 64, '#fffdf2') +
    cloud(720, 260, 1.1, 0.55) +
    cloud(140, 760, 1.2, 0.5) +
    path('M0 1150C200 1060 380 1180 600 1120S1000 1020 1200 1100V1600H0Z', '#e9ac9c') +
    path('M0 1230C260 1300 420 1160 700 1220S1040 1270 1200 1190V1600H0Z', '#c9838a') +
    path('M0 1380C240 1270 520 1400 760 1350S1060 1300 1200 1340V1600H0Z', '#955c78') +
    balloon(850, 860, 0.42, ['#3f9c9a', '#fff3dc']) +
    balloon(320, 290, 0.3, ['#f2b13f', '#fff3dc']) +
    balloon(690, 1020, 0.2, ['#8b6aa6', '#fbd9e0']) +
    balloon(1080, 480, 0.36, ['#5d88b5', '#fff3dc']) +
    balloon(110, 560, 0.24, ['#e3788a', '#fff3dc']) +
    balloon(570, 580, 1.08, ['#e2554b', '#fff1d6']),
};

/**
 * The keys become the names of the place snapshots, so a scene added here turns into a photo as
 * well. The backdrops below are a separate list.
 */
export const PLACES = {bridge, lighthouse, street, lake, camp, balloons};

/** The place from nearer and out of focus, so that its landmark stands beside a head. */
const behindSomebody = (place: Scene, zoom = 1, up = 0): Scene => ({
  ...place,
  blur: 5,
  // Scaling works first, from the upper left corner, and the shift after it. The bridge's near
  // tower moves from x = 470 to 846, right of the middle but within the 740 units a card shows. To
  // keep the lower edge filled, up must not exceed 1600 * (zoom - 1): the street at 1.2 allows 320
  // and uses 280.
  background: () => group(`translate(0 ${-up}) scale(${zoom})`, place.background()),
});

export const PLACES_AS_BACKDROPS = [
  behindSomebody(bridge, 1.8, 440),
  behindSomebody(lighthouse, 1.4, 300),
  behindSomebody(street, 1.2, 280),
  behindSomebody(lake, 1.3, 200),
  behindSomebody(balloons, 1.45, 520),
];
