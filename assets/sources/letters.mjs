/*
 * Turns text into filled outlines. `word` gets a font from `fontNamed`, which reads each file once
 * and keeps it in `fonts`; it then maps characters to glyphs, adds up their widths and has
 * `contourPath` write each contour as SVG curves. `readFont` looks up the tables at once, but its
 * functions go on reading glyphs from the file's bytes on demand.
 */
import {readFileSync} from 'node:fs';
import {path} from './paint.mjs';

const fontFile = name =>
  new URL(`../../node_modules/@expo-google-fonts/${name}.ttf`, import.meta.url);
/**
 * The keys are what `word` takes as `font`; another name fails when the file is read.
 */
const files = {
  bold: 'poppins/700Bold/Poppins_700Bold',
  semiBold: 'poppins/600SemiBold/Poppins_600SemiBold',
  thin: 'poppins/200ExtraLight/Poppins_200ExtraLight',
  serif: 'playfair-display/700Bold/PlayfairDisplay_700Bold',
};

/** The outlines of a TrueType font: enough of the format for the letters that pictures hold. */
function readFont(file) {
  const data = readFileSync(file);
  const tables = {};
  for (let i = 0; i < data.readUInt16BE(4); i += 1) {
    const entry = 12 + i * 16;
    tables[data.toString('latin1', entry, entry + 4)] = data.readUInt32BE(entry + 8);
  }
  const unitsPerEm = data.readUInt16BE(tables.head + 18);
  const hasLongOffsets = data.readInt16BE(tables.head + 50) === 1;
  const metricsCount = data.readUInt16BE(tables.hhea + 34);
  const subtables = data.readUInt16BE(tables.cmap + 2);
  let cmap = 0;
  // Only a format 4 table is understood, and the last one found is used.
  for (let i = 0; i < subtables; i += 1) {
    const start = tables.cmap + data.readUInt32BE(tables.cmap + 4 + i * 8 + 4);
    if (data.readUInt16BE(start) === 4) {
      cmap = start;
    }
  }
  const segments = data.readUInt16BE(cmap + 6) / 2;

  const glyphOf = code => {
    for (let i = 0; i < segments; i += 1) {
      const end = data.readUInt16BE(cmap + 14 + i * 2);
      const startAt = cmap + 16 + segments * 2 + i * 2;
      const start = data.readUInt16BE(startAt);
      if (code <= end && code >= start) {
        const delta = data.readUInt16BE(startAt + segments * 2);
        const offsetAt = startAt + segments * 4;
        const offset = data.readUInt16BE(offsetAt);
        // The offset counts in bytes from its own place in the file. Without one the delta is
        // added and wraps at 16 bits: 65 + 65500 gives 29.
        return offset === 0
          ? (code + delta) & 0xffff
          : data.readUInt16BE(offsetAt + offset + (code - start) * 2);
      }
    }
    return 0;
  };

  // Glyphs past the last entry share its width.
  const widthOf = glyph => data.readUInt16BE(tables.hmtx + Math.min(glyph, metricsCount - 1) * 4);

  const offsetOf = glyph =>
    hasLongOffsets
      ? data.readUInt32BE(tables.loca + glyph * 4)
      : data.readUInt16BE(tables.loca + glyph * 2) * 2;

  const contoursOf = glyph => {
    // Equal offsets mean no outline, as for a space.
    if (offsetOf(glyph) === offsetOf(glyph + 1)) {
      return [];
    }
    let at = tables.glyf + offsetOf(glyph);
    const contourCount = data.readInt16BE(at);
    at += 10;
    if (contourCount < 0) {
      const parts = [];
      let flags = 0x20;
      while (flags & 0x20) {
        flags = data.readUInt16BE(at);
        const part = data.readUInt16BE(at + 2);
        const [dx, dy] =
          flags & 1
            ? [data.readInt16BE(at + 4), data.readInt16BE(at + 6)]
            : [data.readInt8(at + 4), data.readInt8(at + 5)];
        // Moves past this part, its shifts and the optional scale, whose size depends on the
        // flags, so that `at` stands on the next one.
        at += (flags & 1 ? 8 : 6) + (flags & 8 ? 2 : flags & 0x40 ? 4 : flags & 0x80 ? 8 : 0);
        parts.push(
          ...contoursOf(part).map(points => points.map(p => ({...p, x: p.x + dx, y: p.y + dy}))),
        );
      }
      return parts;
    }
    const ends = Array.from({length: contourCount}, (_, i) => data.readUInt16BE(at + i * 2));
    at += contourCount * 2;
    // Hinting instructions are passed over by their length.
    at += 2 + data.readUInt16BE(at);
    const count = ends.at(-1) + 1;
    const flags = [];
    while (flags.length < count) {
      const flag = data[at++];
      const repeats = flag & 8 ? data[at++] : 0;
      flags.push(...Array(repeats + 1).fill(flag));
    }
    // Coordinates are steps from the point before. A short one takes a byte, with its sign in
    // `same`; otherwise `same` means no step at all. `at` moves along, so x has to be read before
    // y.
    const readAxis = (short, same) => {
      let value = 0;
      return flags.map(flag => {
        if (flag & short) {
          value += flag & same ? data[at++] : -data[at++];
        } else if (!(flag & same)) {
          value += data.readInt16BE(at);
          at += 2;
        }
        return value;
      });
    };
    const xs = readAxis(2, 16);
    const ys = readAxis(4, 32);
    const points = flags.map((flag, i) => ({x: xs[i], y: ys[i], isOn: (flag & 1) === 1}));
    return ends.map((end, i) => points.slice(i ? ends[i - 1] + 1 : 0, end + 1));
  };

  return {unitsPerEm, glyphOf, widthOf, contoursOf};
}

const fonts = new Map();
const fontNamed = name => {
  if (!fonts.has(name)) {
    fonts.set(name, readFont(fontFile(files[name])));
  }
  return fonts.get(name);
};

const between = (a, b) => ({x: (a.x + b.x) / 2, y: (a.y + b.y) / 2, isOn: true});

function contourPath(points, place) {
  // An outline may begin off the curve; it then starts halfway to the last point.
  const start = points[0].isOn ? points[0] : between(points[0], points.at(-1));
  const rest = [...points.slice(points[0].isOn ? 1 : 0), start];
  let d = `M${place(start)}`;
  for (let i = 0; i < rest.length; i += 1) {
    const point = rest[i];
    if (point.isOn) {
      d += `L${place(point)}`;
    } else {
      // Two off points in a row imply one on the curve halfway: 0 0 then 10 0 gives 'Q0 0 5 0',
      // and 10 0 serves the next curve. An on point is used up here, so the loop steps over it.
      const next = rest[i + 1] ?? start;
      d += `Q${place(point)} ${place(next.isOn ? next : between(point, next))}`;
      i += next.isOn ? 1 : 0;
    }
  }
  return `${d}Z`;
}

/** A word as outlines, so that pictures need no font: centred on x, standing on y. */
export function word(text, x, y, size, fill, {font = 'bold', spacing = 0, align = 'middle'} = {}) {
  const {unitsPerEm, glyphOf, widthOf, contoursOf} = fontNamed(font);
  const scale = size / unitsPerEm;
  const glyphs = [...text].map(letter => glyphOf(letter.codePointAt(0)));
  // Starting at `-spacing` takes off the gap after the last letter: three letters with a spacing
  // of 2 add 4.
  const width = glyphs.reduce((sum, glyph) => sum + widthOf(glyph) * scale + spacing, -spacing);
  let left = align === 'middle' ? x - width / 2 : x;
  const d = glyphs.map(glyph => {
    const from = left;
    left += widthOf(glyph) * scale + spacing;
    // Font y grows upwards and picture y downwards, hence the minus.
    const place = p => `${+(from + p.x * scale).toFixed(2)} ${+(y - p.y * scale).toFixed(2)}`;
    return contoursOf(glyph)
      .map(points => contourPath(points, place))
      .join('');
  });
  return path(d.join(''), fill);
}
