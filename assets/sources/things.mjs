import {amber, at, box, circle, clip, gold, ink, jonquil, lilacLight, line, main, path, perfume, shade, tint, white} from './paint.mjs';

/** A heart 100 wide about its middle. */
export const heartPath =
  'M0 42C-10 36 -50 12 -50 -14C-50 -32 -37 -42 -24 -42C-13 -42 -4 -36 0 -27C4 -36 13 -42 24 -42C37 -42 50 -32 50 -14C50 12 10 36 0 42Z';
export const heart = (x, y, size, fill, turn = 0, more = {}) =>
  at(x, y, path(heartPath, fill, more), {scale: size / 100, turn});

/** The four-pointed spark that decorates the whole set, 100 high. */
const sparkPath = 'M0 -50C4 -14 14 -4 50 0C14 4 4 14 0 50C-4 14 -14 4 -50 0C-14 -4 -4 -14 0 -50Z';
export const spark = (x, y, size, fill, turn = 0) =>
  at(x, y, path(sparkPath, fill), {scale: size / 100, turn});

/** Orvel's mark about 0,0 and 120 across: a ring whose hole is a heart that leads ever deeper. */
export const mark = () =>
  [
    circle(0, 0, 60, main),
    heart(0, 4, 92, tint(main, 0.26), -26),
    heart(1, 3, 69, tint(main, 0.55), -16),
    heart(2, 3, 46, tint(main, 0.82), -6),
    heart(3, 3, 24, white, 4),
  ].join('');

/** A flame 100 high that stands on 0,0. */
export const flame = (outer = '#FF5A3C', inner = gold) =>
  path(
    'M2 -100C10 -82 36 -66 38 -36C40 -12 22 0 0 0C-24 0 -40 -14 -38 -38C-37 -52 -30 -62 -22 -70C-20 -60 -16 -54 -10 -52C-14 -70 -10 -88 2 -100Z',
    outer,
  ) + path('M4 -52C8 -42 20 -36 20 -20C20 -8 12 0 0 0C-12 0 -20 -8 -20 -20C-20 -30 -14 -36 -10 -42C-6 -36 -4 -34 0 -34C0 -40 0 -46 4 -52Z', inner);

/** A crown 100 wide that stands on 0,0. */
export const crown = (color = gold, gem = main) =>
  [
    path('M-44 -8L-50 -54C-50 -58 -46 -59 -44 -57L-24 -38L-3 -72C-2 -74 2 -74 3 -72L24 -38L44 -57C46 -59 50 -58 50 -54L44 -8Z', color),
    path('M0 -74C1 -74 2 -73 3 -72L24 -38L44 -57C46 -59 50 -58 50 -54L44 -8L0 -8Z', shade(color, 0.12)),
    circle(-49, -58, 6, color),
    circle(0, -75, 7, gem),
    circle(49, -58, 6, shade(color, 0.12)),
    box(-44, -14, 88, 14, 5, shade(color, 0.2)),
    circle(0, -28, 6, gem),
  ].join('');

/** Soft ground that most scenes stand before, 196 wide and as far to the left of 0,0 as to the right. */
const groundPath =
  'M-95 18C-107 -26 -81 -78 -31 -82C1 -85 17 -70 45 -66C85 -60 105 -24 95 14C87 48 69 76 23 80C-5 82 -25 74 -49 70C-73 66 -89 42 -95 18Z';
export const ground = (x, y, width, fill = lilacLight, {turn = 0, flip = false, squeeze = 1} = {}) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${(flip ? -width : width) / 196} ${(width / 196) * squeeze})">${path(groundPath, fill)}</g>`;

/** The ground with somebody before it, who ends where the ground ends and may rise above it. */
export const groundWith = (x, y, width, fill, drawing, {flip = false, squeeze = 1} = {}) => {
  const transform = `translate(${x} ${y}) scale(${(flip ? -width : width) / 196} ${(width / 196) * squeeze})`;
  return (
    `<path d="${groundPath}" fill="${fill}" transform="${transform}"/>` +
    clip(`<path d="${groundPath}" transform="${transform}"/><rect x="${x - width}" y="${y - 2 * width}" width="${2 * width}" height="${2 * width}"/>`, drawing)
  );
};

/** Voziz, the application's money, 60 across about 0,0. */
export const coin = (x, y, size, turn = 0) =>
  at(
    x,
    y,
    circle(0, 2.5, 30, shade(amber, 0.15)) +
      circle(0, 0, 30, gold) +
      circle(0, 0, 23.5, amber, {opacity: 0.45}) +
      heart(0.6, 1, 29, white, -14),
    {scale: size / 60, turn},
  );

/** A telephone with its left upper corner at 0,0. `screen` is drawn inside, in points of the telephone. */
export const phone = (width, height, screen, ground = white) => {
  const edge = width * 0.045;
  const corner = width * 0.15;
  const [w, h] = [width - 2 * edge, height - 2 * edge];
  return (
    box(0, 0, width, height, corner, ink) +
    at(edge, edge, clip(`<rect width="${w}" height="${h}" rx="${corner - edge}"/>`, box(0, 0, w, h, 0, ground) + screen)) +
    box(width / 2 - width * 0.13, edge * 2, width * 0.26, edge * 1.5, edge, ink)
  );
};

/** A speech bubble with its left upper corner at 0,0; the tail is at the lower left or right. */
export const bubble = (width, height, fill, content = '', side = 'left') => {
  const tail =
    side === 'left'
      ? `M6 ${height - 18}C7 ${height - 4} 3 ${height + 5} -5 ${height + 9}C8 ${height + 10} 18 ${height + 5} 24 ${height - 3}Z`
      : `M${width - 6} ${height - 18}C${width - 7} ${height - 4} ${width - 3} ${height + 5} ${width + 5} ${height + 9}C${width - 8} ${height + 10} ${width - 18} ${height + 5} ${width - 24} ${height - 3}Z`;
  return path(tail, fill) + box(0, 0, width, height, Math.min(height / 2, 20), fill) + content;
};

/** Lines that stand for words. */
export const words = (x, y, widths, color, height = 6, gap = 12) =>
  widths.map((width, row) => box(x, y + row * gap, width, height, height / 2, color)).join('');

/** A round mark with a sign on it. */
const signs = {
  check: 'M-6.5 0.5L-2 5L7 -5',
  cross: 'M-5.5 -5.5L5.5 5.5M5.5 -5.5L-5.5 5.5',
  plus: 'M0 -7V7M-7 0H7',
  play: 'M-3.5 -6V6L6 0Z',
};
export const badge = (x, y, size, fill, sign = 'check', color = white) =>
  at(x, y, circle(0, 0, 15, fill, {stroke: white, 'stroke-width': 3}) + line(signs[sign], color, 3.4), {scale: size / 33});

export const bolt = (x, y, size, fill = jonquil, turn = 0, edge = 'none') =>
  at(x, y, path('M8 -50L-34 8L-6 8L-14 50L32 -14L4 -14L18 -50Z', fill, {stroke: edge, 'stroke-width': 5, 'stroke-linejoin': 'round'}), {scale: size / 100, turn});

export const cloud = (x, y, width, fill = white, opacity = 1) =>
  at(x, y, path('M-46 22C-62 22 -64 0 -48 -4C-48 -20 -28 -26 -18 -16C-12 -34 18 -36 24 -14C40 -20 54 -10 50 2C64 4 62 22 48 22Z', fill), {scale: width / 112, opacity});

/** A padlock 70 by 90 about its middle whose keyhole is a heart. */
export const padlock = (body = main, bow = ink) =>
  line('M-20 -8V-24C-20 -38 -11 -44 0 -44C11 -44 20 -38 20 -24V-8', bow, 9) +
  box(-35, -12, 70, 56, 15, body) +
  path('M0 -12H20A15 15 0 0 1 35 3V29A15 15 0 0 1 20 44H0Z', shade(body, 0.14)) +
  heart(0, 15, 26, white);

export const shieldShape = 'M0 -50C14 -40 28 -36 42 -36C44 6 32 36 0 52C-32 36 -44 6 -42 -36C-28 -36 -14 -40 0 -50Z';
export const shield = (x, y, size, fill = main, inside = '') =>
  at(x, y, path(shieldShape, fill) + path('M0 -50C14 -40 28 -36 42 -36C44 6 32 36 0 52Z', shade(fill, 0.14)) + inside, {scale: size / 102});

/** A place mark 100 high whose point is at 0,0. */
export const pin = (x, y, size, fill = main, inside = circle(0, -62, 15, white)) =>
  at(x, y, path('M0 0C-10 -18 -38 -34 -38 -62C-38 -86 -21 -100 0 -100C21 -100 38 -86 38 -62C38 -34 10 -18 0 0Z', fill) + inside, {scale: size / 100});

export const envelope = (x, y, width, {turn = 0, color = perfume, letter = ''} = {}) =>
  at(
    x,
    y,
    box(-50, -34, 100, 68, 10, shade(color, 0.12)) +
      letter +
      path('M-50 -24L-6 10Q0 14 6 10L50 -24V24A10 10 0 0 1 40 34H-40A10 10 0 0 1 -50 24Z', color) +
      line('M-46 31L-14 5M46 31L14 5', shade(color, 0.18), 2.5),
    {scale: width / 100, turn},
  );

/** A paper plane, 100 wide, flying up to the right. */
export const plane = (x, y, size, fill = white, turn = 0) =>
  at(x, y, path('M-50 4L50 -42L18 44L-6 18Z', fill) + path('M50 -42L-6 18L-8 46L8 27Z', shade(fill, 0.22)) + path('M50 -42L-50 4L-20 12Z', shade(fill, 0.06)), {scale: size / 100, turn});

export const sparks = places =>
  places.map(([x, y, size, color = gold, turn = 0]) => spark(x, y, size, color, turn)).join('');

export const hearts = places =>
  places.map(([x, y, size, color = main, turn = 0]) => heart(x, y, size, color, turn)).join('');

/** Coloured paper that falls over an area. */
export const confetti = (random, count, width, height, colors) =>
  Array.from({length: count}, () => {
    const color = colors[Math.floor(random(0, colors.length))];
    const [x, y, turn] = [random(0, width), random(0, height), random(0, 180)];
    return random(0, 3) < 1
      ? circle(x.toFixed(1), y.toFixed(1), random(2, 4).toFixed(1), color)
      : at(x.toFixed(1), y.toFixed(1), box(-5, -2.5, 10, 5, 2, color), {turn: Math.round(turn), scale: +random(0.8, 1.5).toFixed(2)});
  }).join('');

export const gift = (x, y, size, color = main, band = jonquil, turn = 0) =>
  at(
    x,
    y,
    box(-40, -18, 80, 62, 8, color) +
      box(-8, -18, 16, 62, 0, band) +
      box(-46, -34, 92, 24, 7, shade(color, 0.16)) +
      box(-9, -34, 18, 24, 0, band) +
      path('M0 -34C-10 -54 -34 -60 -36 -46C-37 -36 -18 -33 0 -34ZM0 -34C10 -54 34 -60 36 -46C37 -36 18 -33 0 -34Z', band) +
      circle(0, -36, 6, shade(band, 0.15)),
    {scale: size / 100, turn},
  );

export const glassPath = 'M-62 -96H62C62 -50 14 -26 14 0C14 26 62 50 62 96H-62C-62 50 -14 26 -14 0C-14 -26 -62 -50 -62 -96Z';
export const sandColor = '#F4A6C4';
/** The two boards between which the glass stands. */
export const glassFrame = color => box(-76, -110, 152, 18, 9, color) + box(-76, 92, 152, 18, 9, color);

/** A sand glass that is half through, as high as its size. */
export const hourglass = (x, y, size, {turn = 0, color = main, sand = sandColor} = {}) =>
  at(
    x,
    y,
    path(glassPath, white) +
      path('M-41 -50H41C30 -30 12 -20 9 0H-9C-12 -20 -30 -30 -41 -50Z', sand) +
      path('M-54 92C-50 62 -20 50 0 42C20 50 50 62 54 92Z', sand) +
      line('M0 0V46', sand, 7) +
      path(glassPath, 'none', {stroke: color, 'stroke-width': 9}) +
      glassFrame(color),
    {scale: size / 220, turn},
  );
