// Composes vector animations (Lottie documents) from the same drawings as the pictures.

export const frameRate = 30;

const short = value => Math.round(value * 10) / 10;
const fixed = value => ({k: value});

// ── Drawings: the few SVG elements that the sources use, as Lottie shapes ──

/** Points with their two handles, from an SVG path of any command but the arc. */
function contours(d) {
  const tokens = d.match(/[a-zA-Z]|-?(?:\d+\.?\d*|\.\d+)(?:e-?\d+)?/g) ?? [];
  const found = [];
  let points = [];
  let [x, y, startX, startY] = [0, 0, 0, 0];
  let [handleX, handleY] = [0, 0];
  let last = '';
  let at = 0;
  const number = () => Number(tokens[at++]);
  const open = () => {
    points = [{x, y, inX: x, inY: y, outX: x, outY: y}];
    found.push({points, isClosed: false});
  };
  const curve = (x1, y1, x2, y2, toX, toY) => {
    Object.assign(points.at(-1), {outX: x1, outY: y1});
    points.push({x: toX, y: toY, inX: x2, inY: y2, outX: toX, outY: toY});
    [x, y, handleX, handleY] = [toX, toY, x2, y2];
  };

  let command = '';
  while (at < tokens.length) {
    if (/[a-zA-Z]/.test(tokens[at])) {
      command = tokens[at++];
    }
    const isRelative = command === command.toLowerCase();
    const [fromX, fromY] = isRelative ? [x, y] : [0, 0];
    const point = () => [fromX + number(), fromY + number()];
    const kind = command.toUpperCase();
    const mirrored = pattern => (pattern.test(last) ? [2 * x - handleX, 2 * y - handleY] : [x, y]);
    if (kind === 'M') {
      [x, y] = point();
      [startX, startY] = [x, y];
      open();
      command = isRelative ? 'l' : 'L';
    } else if (kind === 'L') {
      const [toX, toY] = point();
      curve(x, y, toX, toY, toX, toY);
    } else if (kind === 'H') {
      const toX = fromX + number();
      curve(x, y, toX, y, toX, y);
    } else if (kind === 'V') {
      const toY = fromY + number();
      curve(x, y, x, toY, x, toY);
    } else if (kind === 'C') {
      curve(...point(), ...point(), ...point());
    } else if (kind === 'S') {
      const first = mirrored(/[CS]/);
      curve(...first, ...point(), ...point());
    } else if (kind === 'Q' || kind === 'T') {
      const [cx, cy] = kind === 'Q' ? point() : mirrored(/[QT]/);
      const [toX, toY] = point();
      curve(x + ((cx - x) * 2) / 3, y + ((cy - y) * 2) / 3, toX + ((cx - toX) * 2) / 3, toY + ((cy - toY) * 2) / 3, toX, toY);
      [handleX, handleY] = [cx, cy];
    } else if (kind === 'A') {
      const [rx, ry, turn, large, sweep] = [number(), number(), number(), number(), number()];
      const [toX, toY] = point();
      for (const part of arcCurves(x, y, rx, ry, turn, large, sweep, toX, toY)) {
        curve(...part);
      }
    } else if (kind === 'Z') {
      found.at(-1).isClosed = true;
      const end = points.at(-1);
      if (points.length > 1 && Math.abs(end.x - startX) + Math.abs(end.y - startY) < 0.01) {
        points.pop();
        Object.assign(points[0], {inX: end.inX, inY: end.inY});
      }
      [x, y] = [startX, startY];
      if (tokens[at] && !/[mM]/.test(tokens[at])) {
        open();
      }
    }
    last = kind;
  }
  return found;
}

/** An elliptical arc as curves of at most a quarter turn. */
function arcCurves(x1, y1, radiusX, radiusY, turn, large, sweep, x2, y2) {
  const phi = (turn * Math.PI) / 180;
  const [cos, sin] = [Math.cos(phi), Math.sin(phi)];
  const [dx, dy] = [(x1 - x2) / 2, (y1 - y2) / 2];
  const [px, py] = [cos * dx + sin * dy, -sin * dx + cos * dy];
  const grow = Math.max(1, Math.sqrt((px / radiusX) ** 2 + (py / radiusY) ** 2));
  const [rx, ry] = [radiusX * grow, radiusY * grow];
  const rest = (rx * ry) ** 2 - (rx * py) ** 2 - (ry * px) ** 2;
  const factor = (large === sweep ? -1 : 1) * Math.sqrt(Math.max(0, rest / ((rx * py) ** 2 + (ry * px) ** 2)));
  const [cpx, cpy] = [(factor * rx * py) / ry, (-factor * ry * px) / rx];
  const [cx, cy] = [cos * cpx - sin * cpy + (x1 + x2) / 2, sin * cpx + cos * cpy + (y1 + y2) / 2];
  const from = Math.atan2((py - cpy) / ry, (px - cpx) / rx);
  let angle = Math.atan2((-py - cpy) / ry, (-px - cpx) / rx) - from;
  if (sweep && angle < 0) {
    angle += 2 * Math.PI;
  } else if (!sweep && angle > 0) {
    angle -= 2 * Math.PI;
  }
  const count = Math.ceil(Math.abs(angle) / (Math.PI / 2) - 1e-6) || 1;
  const step = angle / count;
  const reach = (4 / 3) * Math.tan(step / 4);
  const place = (u, v) => [cx + cos * rx * u - sin * ry * v, cy + sin * rx * u + cos * ry * v];
  return Array.from({length: count}, (_, i) => {
    const [a, b] = [from + i * step, from + (i + 1) * step];
    return [
      ...place(Math.cos(a) - reach * Math.sin(a), Math.sin(a) + reach * Math.cos(a)),
      ...place(Math.cos(b) + reach * Math.sin(b), Math.sin(b) - reach * Math.cos(b)),
      ...place(Math.cos(b), Math.sin(b)),
    ];
  });
}

const bezier = ({points, isClosed}) => ({
  i: points.map(p => [short(p.inX - p.x), short(p.inY - p.y)]),
  o: points.map(p => [short(p.outX - p.x), short(p.outY - p.y)]),
  v: points.map(p => [short(p.x), short(p.y)]),
  c: isClosed,
});

const color = text => {
  const hex = text.length === 4 ? text.replaceAll(/[^#]/g, '$&$&') : text;
  return [1, 3, 5].map(from => Math.round((Number.parseInt(hex.slice(from, from + 2), 16) / 255) * 1000) / 1000);
};

const percent = (...shares) => Math.round(shares.reduce((all, share) => all * Number(share ?? 1), 100));

const paths = d => contours(d).map(contour => ({ty: 'sh', ks: fixed(bezier(contour))}));

const outlines = {
  path: ({d}) => paths(d),
  circle: ({cx = 0, cy = 0, r}) => [{ty: 'el', p: fixed([+cx, +cy]), s: fixed([2 * r, 2 * r])}],
  ellipse: ({cx = 0, cy = 0, rx, ry}) => [{ty: 'el', p: fixed([+cx, +cy]), s: fixed([2 * rx, 2 * ry])}],
  rect: ({x = 0, y = 0, width, height, rx = 0}) => [
    {ty: 'rc', p: fixed([short(+x + width / 2), short(+y + height / 2)]), s: fixed([short(+width), short(+height)]), r: fixed(+rx)},
  ],
};

const transformOf = (text = '') => {
  const found = {ty: 'tr', o: fixed(100)};
  for (const [, name, given] of text.matchAll(/(\w+)\(([^)]*)\)/g)) {
    const [first, second] = given.trim().split(/[\s,]+/).map(Number);
    if (name === 'translate') {
      found.p = fixed([short(first), short(second ?? 0)]);
    } else if (name === 'rotate') {
      found.r = fixed(first);
    } else if (name === 'scale') {
      found.s = fixed([short(first * 100), short((second ?? first) * 100)]);
    }
  }
  return found;
};

const paint = given => {
  const fill = given.fill ?? '#000000';
  const parts = [];
  if (given.stroke && given.stroke !== 'none') {
    const dashes = given['stroke-dasharray']?.split(/[\s,]+/).map((length, i) => ({n: i % 2 ? 'g' : 'd', v: fixed(+length)}));
    parts.push({
      ty: 'st',
      c: fixed(color(given.stroke)),
      o: fixed(percent(given.opacity, given['stroke-opacity'])),
      w: fixed(+(given['stroke-width'] ?? 1)),
      lc: given['stroke-linecap'] === 'round' ? 2 : 1,
      lj: given['stroke-linejoin'] === 'round' ? 2 : 1,
      ...(dashes && {d: [...dashes, {n: 'o', v: fixed(0)}]}),
    });
  }
  if (fill !== 'none') {
    parts.push({ty: 'fl', c: fixed(color(fill)), o: fixed(percent(given.opacity, given['fill-opacity']))});
  }
  return parts;
};

/** The drawing as shapes; the format wants the uppermost first. */
export function shapes(svg) {
  const stack = [{items: []}];
  for (const [, isEnd, name, text, isEmpty] of svg.matchAll(/<(\/?)(\w+)([^>]*?)(\/?)>/g)) {
    if (isEnd) {
      const {items, transform} = stack.pop();
      stack.at(-1).items.unshift({ty: 'gr', it: [...items, transform]});
      continue;
    }
    const given = Object.fromEntries([...text.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, key, value]) => [key, value]));
    const inherited = {...stack.at(-1).given, ...given};
    if (name === 'g') {
      stack.push({items: [], transform: transformOf(given.transform), given: inherited});
      if (isEmpty) {
        stack.pop();
      }
    } else if (outlines[name]) {
      stack.at(-1).items.unshift({ty: 'gr', it: [...outlines[name](given), ...paint(inherited), transformOf(given.transform)]});
    } else {
      throw new Error(`An animation cannot hold <${name}>`);
    }
  }
  return stack[0].items;
}

// ── Motion ──

/** How a value leaves one key and comes to the next. */
const easings = {
  linear: [0.33, 0.33, 0.67, 0.67],
  smooth: [0.45, 0, 0.55, 1],
  out: [0.16, 0.8, 0.3, 1],
  in: [0.6, 0, 0.85, 0.3],
  spring: [0.3, 1.5, 0.5, 1],
};

const values = value => (Array.isArray(value) ? value.map(short) : [short(value)]);

/** Keys as [frame, value, easing to the next key]. */
export const keys = (...given) => ({isMoving: true, given});

/** The same motion, or the same rest, with other values. */
export const eachKey = (value, change) =>
  value?.isMoving ? {...value, given: value.given.map(([frame, key, easing]) => [frame, change(key), easing])} : change(value);

const property = value => {
  if (!value?.isMoving) {
    return fixed(Array.isArray(value) ? value.map(short) : value);
  }
  return {
    a: 1,
    k: value.given.map(([frame, key, easing = 'smooth'], i) => {
      const [x1, y1, x2, y2] = easings[easing] ?? easings.smooth;
      const isLast = i === value.given.length - 1;
      return {
        t: frame,
        s: values(key),
        ...(!isLast && easing === 'hold' && {h: 1}),
        ...(!isLast && easing !== 'hold' && {o: {x: [x1], y: [y1]}, i: {x: [x2], y: [y2]}}),
      };
    }),
  };
};

const both = value => eachKey(value, key => (Array.isArray(key) ? key : [key, key]));

/**
 * One thing of an animation: a drawing about 0,0, or a shared part by name. `at` is where its 0,0 lies,
 * `scale` is in percent, `show` the frames in which it is there, `mask` a path that bounds it.
 */
export const thing = (drawing, given = {}) => ({drawing, ...given});

const layerOf = ({drawing, at = [0, 0], scale = 100, turn = 0, opacity = 100, show, mask}, parts, end) => {
  const part = typeof drawing === 'string' && !drawing.startsWith('<') ? parts.get(drawing) : undefined;
  if (!part && !drawing.startsWith('<')) {
    throw new Error(`No part ${drawing}`);
  }
  const ks = {p: property(at), ...(part && {a: fixed(part.origin)})};
  if (scale !== 100) {
    ks.s = property(both(scale));
  }
  if (turn !== 0) {
    ks.r = property(turn);
  }
  if (opacity !== 100) {
    ks.o = property(opacity);
  }
  const [from, to] = show ?? [0, end];
  return {
    ty: part ? 0 : 4,
    ip: from,
    op: to,
    st: 0,
    ks,
    ...(part ? {refId: drawing, w: part.width, h: part.height} : {shapes: shapes(drawing)}),
    ...(mask && {
      hasMask: true,
      masksProperties: [{mode: 'a', inv: false, o: fixed(100), x: fixed(0), pt: fixed(bezier(contours(mask)[0]))}],
    }),
  };
};

const layersOf = (things, parts, end) => things.map(item => layerOf(item, parts, end)).reverse();

/** Something that several animations show. Its 0,0 lies at `origin` of its own box, which cuts it off. */
export const part = (width, height, origin, things) => ({width, height, origin, things});

export const partsByName = table => new Map(Object.entries(table));

const usedParts = things => things.map(({drawing}) => drawing).filter(drawing => !drawing.startsWith('<'));

/** The asset that a document names instead of repeating it. */
export const assetOf = (name, parts) => {
  const {things} = parts.get(name);
  return {id: name, uses: [...new Set(usedParts(things))], layers: layersOf(things, parts, 9999)};
};

/** A document; its assets are names of shared parts, put in when it is first asked for. */
export const animation = (name, width, height, seconds, things, parts) => {
  const end = Math.round(seconds * frameRate);
  return {
    v: '5.9.0',
    nm: name,
    fr: frameRate,
    ip: 0,
    op: end,
    w: width,
    h: height,
    assets: [...new Set(usedParts(things))],
    layers: layersOf(things, parts, end),
  };
};
