/** The application's colours, as in src/core/theme/appTheme.ts, and the few that only pictures need. */
export const ink = '#101014';
export const main = '#DB2870';
export const lilac = '#E1AEE5';
export const lilacLight = '#F2DAF5';
export const mist = '#FAF2FC';
export const perfume = '#D9BBF9';
export const lavender = '#B385E4';
export const jonquil = '#F6FF94';
export const mint = '#A1F5A8';
export const sky = '#5BADFF';
export const white = '#FFFFFF';
export const grey = '#B4B4B8';
export const gold = '#FFCF4A';
export const amber = '#F29F2E';

const channels = color => [1, 3, 5].map(at => Number.parseInt(color.slice(at, at + 2), 16));

/** The way from one colour to another, 0 to 1. */
export const mix = (from, to, share) =>
  `#${channels(from)
    .map((value, at) => Math.round(value + (channels(to)[at] - value) * share))
    .map(value => value.toString(16).padStart(2, '0'))
    .join('')}`;

/** Darker colours turn a little towards plum, as everything in the set does in the shade. */
export const shade = (color, amount) => mix(color, '#4A0F3A', amount);
export const tint = (color, amount) => mix(color, white, amount);

const attributes = given =>
  Object.entries(given)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

export const path = (d, fill, more = {}) => `<path d="${d}" fill="${fill}"${attributes(more)}/>`;
export const line = (d, color, width, more = {}) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${attributes(more)}/>`;
export const circle = (cx, cy, r, fill, more = {}) =>
  `<circle cx="${cx}" cy="${cy}" r="${r}" fill="${fill}"${attributes(more)}/>`;
export const oval = (cx, cy, rx, ry, fill, more = {}) =>
  `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}"${attributes(more)}/>`;
export const box = (x, y, width, height, rx, fill, more = {}) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${rx}" fill="${fill}"${attributes(more)}/>`;

/** Puts a drawing at a place, scaled about its own 0,0 and turned. */
export const at = (x, y, drawing, {scale = 1, turn = 0, flip = false, opacity} = {}) => {
  const scaling = flip ? `${-scale} ${scale}` : scale;
  const transform = [
    `translate(${x} ${y})`,
    turn ? `rotate(${turn})` : '',
    scale !== 1 || flip ? `scale(${scaling})` : '',
  ];
  return `<g transform="${transform.filter(Boolean).join(' ')}"${attributes({opacity})}>${drawing}</g>`;
};

let lastId = 0;
const newId = () => `n${(lastId += 1)}`;

/** Shows only what lies inside the shape, a path or rectangle. */
export const clip = (shape, drawing) => {
  const id = newId();
  return `<clipPath id="${id}">${shape}</clipPath><g clip-path="url(#${id})">${drawing}</g>`;
};

/** Colours from (x1, y1) to (x2, y2) in shares of the filled shape; gives the fill to name and its definition. */
export const gradient = (stops, [x1, y1, x2, y2] = [0, 0, 0, 1]) => {
  const id = newId();
  const marks = stops.map(
    ([offset, color, opacity = 1]) =>
      `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`,
  );
  return {
    fill: `url(#${id})`,
    definition: `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${marks.join('')}</linearGradient>`,
  };
};

export const glow = (cx, cy, r, color, opacity = 1) => {
  const id = newId();
  return `<radialGradient id="${id}"><stop offset="0" stop-color="${color}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>${circle(cx, cy, r, `url(#${id})`)}`;
};

/** A picture of the given size in points; `drawing` uses the same units, or those of `view`. */
export const picture = (width, height, drawing, view = `0 0 ${width} ${height}`) => ({
  width,
  height,
  svg: `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${view}">${drawing}</svg>`,
});

/** Numbers that look random and are the same at every build. */
export const scatter = seed => {
  let state = seed;
  return (from, to) => {
    state = (state * 16807) % 2147483647;
    return from + (state / 2147483647) * (to - from);
  };
};
