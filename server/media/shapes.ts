/*
 * Turns coordinates and colours into pieces of SVG text that callers join with a plus. The larger
 * pieces are composed of the basic ones, and those with irregular forms draw from a sequence
 * seeded by name, so they come out alike each time. The one state kept between calls is the
 * counter behind the gradient ids.
 */
import {randomFrom} from './random';

/** Pieces of scenery as SVG, on the 1200 x 1600 units of a scene. */
export const WIDTH = 1200;
/**
 * Scenes also write 1200 and 1600 out in their paths, so a change here would not resize them.
 */
export const HEIGHT = 1600;

/**
 * What is passed as more must be whole attributes, such as rx="12", and none that is already set
 * here: XML does not allow an attribute twice.
 */
export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  more = '',
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`;
export const circle = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;
export const path = (d: string, fill: string, more = '') =>
  `<path d="${d}" fill="${fill}" ${more}/>`;

/**
 * Across and down are radii, so the shape is twice as wide and as high.
 */
export const ellipse = (
  x: number,
  y: number,
  across: number,
  down: number,
  fill: string,
  more = '',
) => `<ellipse cx="${x}" cy="${y}" rx="${across}" ry="${down}" fill="${fill}" ${more}/>`;
/**
 * Without the fill of none, a bent line would be filled in between its ends.
 */
export const line = (d: string, tone: string, width: number, more = '') =>
  path(
    d,
    'none',
    `stroke="${tone}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}`,
  );
export const group = (transform: string, content: string, more = '') =>
  `<g transform="${transform}" ${more}>${content}</g>`;

/**
 * Counts on over all drawings, because two gradients with one id in the same picture would both be
 * painted with the same colours.
 */
let gradients = 0;
export const gradient = (stops: string[], y = 0, height = HEIGHT) => {
  gradients += 1;
  const id = `g${gradients}`;
  // Spreads the colours evenly: three lie at 0, 0.5 and 1. At least two are needed, as the last
  // index is the divisor.
  const marks = stops.map(
    (tone, index) => `<stop offset="${index / (stops.length - 1)}" stop-color="${tone}"/>`,
  );
  // The gradient spans the rectangle it fills, not the picture: a sky 900 high reaches its last
  // colour at 900.
  return `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${marks.join('')}</linearGradient>${rect(0, y, WIDTH, height, `url(#${id})`)}`;
};

/**
 * Gives a list; callers join it with an empty string, or commas would end up in the SVG.
 */
export const times = <T>(count: number, make: (index: number) => T) =>
  Array.from({length: count}, (_, index) => make(index));

/** Lights out of focus. */
export const lights = (
  seed: string,
  tones: string[],
  count: number,
  top: number,
  bottom: number,
  size = 46,
) => {
  // Top and bottom bound the centres only, so a light can reach beyond them by its radius.
  const random = randomFrom(seed);
  return times(count, () =>
    circle(
      random.between(0, WIDTH),
      random.between(top, bottom),
      random.between(size * 0.4, size),
      random.pick(tones),
      `opacity="${random.between(0.25, 0.75).toFixed(2)}"`,
    ),
  ).join('');
};

/**
 * The side circles make the crown almost three times as wide as size: 190 gives about 549.
 */
export const crown = (x: number, y: number, size: number, tone: string, bright: string) =>
  circle(x, y, size, tone) +
  circle(x - size * 0.7, y + size * 0.35, size * 0.72, tone) +
  circle(x + size * 0.72, y + size * 0.3, size * 0.75, tone) +
  circle(x - size * 0.25, y - size * 0.3, size * 0.55, bright, 'opacity="0.5"');

/**
 * The leaf is drawn upwards from its foot at 0, 0, then turned about that foot and only then
 * moved. With the two transforms swapped it would swing around the corner of the picture.
 */
export const leaf = (x: number, y: number, length: number, turn: number, tone: string) =>
  path(
    `M0 0C${length * 0.28} ${-length * 0.25} ${length * 0.28} ${-length * 0.75} 0 ${-length}C${-length * 0.28} ${-length * 0.75} ${-length * 0.28} ${-length * 0.25} 0 0Z`,
    tone,
    `transform="translate(${x} ${y}) rotate(${turn})"`,
  );

/**
 * The pot comes last and covers the point from which all the leaves grow.
 */
export const plant = (x: number, y: number, size: number, tones: [string, string], pot: string) =>
  [-62, -38, -16, 8, 30, 55]
    .map((turn, index) =>
      leaf(x, y, size * (index % 2 ? 1 : 0.82), turn, tones[index % 2] as string),
    )
    .join('') +
  path(
    `M${x - size * 0.26} ${y - 8}h${size * 0.52}l${-size * 0.07} ${size * 0.44}h${-size * 0.38}Z`,
    pot,
  );

export const skyline = (
  seed: string,
  base: number,
  tone: string,
  windows: string,
  tall: number,
) => {
  const random = randomFrom(seed);
  const houses: string[] = [];
  // There is no step in the header, since the width of a house is known only once it is drawn in
  // the body.
  for (let x = -20; x < WIDTH; ) {
    const width = random.between(90, 190);
    const height = random.between(tall * 0.45, tall);
    // Houses go on 400 units below the base, so that a nearer row or a sill can overlap them
    // without a gap.
    houses.push(rect(x, base - height, width, height + 400, tone));
    for (let row = base - height + 34; row < base - 20; row += 54) {
      // Stops 30 units before the right wall, so a window 20 wide keeps more than 10 of wall
      // beside it.
      for (let column = x + 20; column < x + width - 30; column += 42) {
        if (random.next() < 0.5) {
          houses.push(
            rect(
              column,
              row,
              20,
              28,
              windows,
              `opacity="${random.between(0.35, 0.95).toFixed(2)}"`,
            ),
          );
        }
      }
    }
    x += width + random.between(4, 26);
  }
  return houses.join('');
};

export const ridge = (seed: string, base: number, rise: number, tone: string) => {
  const random = randomFrom(seed);
  // Nine points, 150 apart, span the full width. Odd ones are peaks of at least 0.6 of the rise,
  // even ones valleys of at most 0.35, so the two cannot swap: a rise of 460 gives peaks from 276
  // and valleys up to 161.
  const points = times(
    9,
    index =>
      `L${index * 150} ${base - (index % 2 ? random.between(rise * 0.6, rise) : random.between(0, rise * 0.35))}`,
  );
  return path(`M0 ${HEIGHT}${points.join('')}L${WIDTH} ${HEIGHT}Z`, tone);
};

export const table = (tone: string, edge: string) =>
  rect(0, 1330, WIDTH, 300, tone) + rect(0, 1330, WIDTH, 16, edge);

/**
 * The height given is that of the rim. The body is painted over the ends of the handle, and the
 * inside over the top of the body.
 */
export const cup = (x: number, y: number, tone: string, inside: string) =>
  `<ellipse cx="${x}" cy="${y + 150}" rx="130" ry="20" fill="#000" opacity="0.14"/>` +
  path(`M${x + 78} ${y + 34}c70 -14 74 74 -8 74`, 'none', `stroke="${tone}" stroke-width="18"`) +
  path(`M${x - 88} ${y}h176c0 90 -24 146 -62 150h-52c-38 -4 -62 -60 -62 -150Z`, tone) +
  `<ellipse cx="${x}" cy="${y}" rx="88" ry="17" fill="${inside}"/>`;

export const pine = (x: number, y: number, height: number, tone: string) =>
  times(4, tier => {
    // Each tier starts 0.2 of the height above the last and is 0.4 tall, so they overlap by half
    // and the top one ends exactly at the full height. For 100, the half widths are 24, 19.2, 14.4
    // and 9.6.
    const [half, foot] = [height * (0.24 - tier * 0.048), y - tier * height * 0.2];
    return path(`M${x - half} ${foot}L${x} ${foot - height * 0.4}L${x + half} ${foot}Z`, tone);
  }).join('');

/**
 * The position is the left end of the flat underside, which is 200 units long at scale 1.
 */
export const cloud = (x: number, y: number, scale: number, opacity: number) =>
  path(
    'M0 0a30 30 0 0 1 22 -52a52 52 0 0 1 96 -22a40 40 0 0 1 66 24a26 26 0 0 1 16 50Z',
    '#fff',
    `opacity="${opacity}" transform="translate(${x} ${y}) scale(${scale})"`,
  );

/** Light that fades towards its edge. */
export const glow = (x: number, y: number, radius: number, tone: string) => {
  // Needs a colour that begins with "#". Glows of one colour share an id, which does no harm as
  // their definitions are identical and stretch to fit each circle.
  const id = `glow${tone.slice(1)}`;
  return `<radialGradient id="${id}"><stop offset="0" stop-color="${tone}" stop-opacity="0.7"/><stop offset="0.4" stop-color="${tone}" stop-opacity="0.25"/><stop offset="1" stop-color="${tone}" stop-opacity="0"/></radialGradient>${circle(x, y, radius, `url(#${id})`)}`;
};
