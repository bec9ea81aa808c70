import {at, box, circle, clip, oval, path, shade, white, line} from './paint.mjs';

/** Skin, from light to dark: the face and the shadow under the chin. */
export const skins = {
  light: '#F8D3BC',
  peach: '#F0B896',
  tan: '#D99A6C',
  brown: '#A86B45',
  deep: '#6F4330',
};

/** Hair as two shapes: what falls behind the head and what lies on it. The face is 60 by 72 around 0,0. */
const hairs = {
  long: {
    back: 'M-38 -8C-40 -44 -18 -54 2 -53C28 -52 41 -34 39 -4C38 20 46 34 48 58C50 78 38 84 26 82L-28 82C-42 82 -50 74 -47 56C-44 36 -37 20 -38 -8Z',
    front: 'M-32 -2C-34 -34 -18 -46 2 -46C24 -46 34 -28 32 0C28 -10 22 -20 8 -28C-2 -18 -22 -16 -32 -2Z',
  },
  bob: {
    back: 'M-40 10C-44 -34 -24 -54 2 -54C28 -54 44 -32 40 10C39 26 36 34 30 36L-30 36C-37 33 -39 24 -40 10Z',
    front: 'M-33 4C-36 -30 -20 -47 2 -47C24 -47 36 -30 33 4C31 -6 30 -12 27 -17C10 -16 -12 -17 -27 -17C-30 -12 -32 -6 -33 4Z',
  },
  bun: {
    back: 'M-14 -56C-14 -68 -5 -75 6 -75C18 -75 25 -66 24 -55C23 -46 15 -42 6 -42C-6 -42 -14 -46 -14 -56ZM-33 2C-38 -32 -20 -49 2 -49C24 -49 38 -32 33 2Z',
    front: 'M-32 -2C-35 -30 -20 -46 2 -46C24 -46 35 -30 32 -2C30 -12 25 -22 14 -27C0 -24 -14 -28 -22 -20C-28 -14 -30 -8 -32 -2Z',
  },
  curls: {
    back: 'M-30 44C-44 46 -54 36 -50 24C-60 16 -58 2 -49 -4C-54 -18 -46 -32 -34 -34C-32 -48 -18 -58 -6 -54C4 -64 24 -60 29 -49C42 -48 50 -36 47 -24C58 -16 58 0 50 8C58 20 52 34 42 37C40 47 30 48 24 44Z',
    front: 'M-32 2C-36 -8 -34 -18 -30 -22C-30 -36 -16 -46 -4 -42C8 -50 26 -44 28 -32C36 -26 36 -8 32 2C30 -8 28 -14 22 -16C16 -14 12 -20 8 -20C2 -16 -4 -16 -8 -20C-14 -14 -20 -16 -24 -14C-29 -10 -31 -4 -32 2Z',
  },
  waves: {
    back: 'M-36 -6C-40 -40 -20 -55 2 -54C30 -53 42 -32 38 -8C36 6 48 14 46 30C45 42 52 52 44 66C38 76 28 74 22 70L-26 70C-34 76 -46 72 -48 60C-50 48 -42 40 -46 28C-48 14 -36 6 -36 -6Z',
    front: 'M-32 4C-37 -30 -20 -47 2 -47C24 -47 37 -30 32 4C29 -8 26 -14 20 -22C8 -12 -10 -28 -14 -28C-22 -20 -29 -10 -32 4Z',
  },
  pixie: {
    back: 'M-33 6C-40 -32 -22 -50 2 -50C26 -50 40 -32 33 6Z',
    front: 'M-33 6C-38 -12 -36 -34 -20 -43C-6 -52 26 -50 33 -28C36 -16 34 -4 32 4C30 -6 28 -12 24 -16C8 -10 -14 -8 -27 -20C-30 -12 -32 -4 -33 6Z',
  },
  crop: {
    back: '',
    front: 'M-32 -2C-38 -30 -26 -48 2 -48C28 -48 38 -30 32 -2C30 -8 28 -14 26 -20C12 -26 -12 -26 -26 -20C-28 -14 -30 -8 -32 -2Z',
  },
  quiff: {
    back: '',
    front: 'M-32 -2C-38 -22 -34 -38 -24 -42C-20 -56 4 -62 22 -54C36 -48 38 -26 32 -2C30 -10 28 -16 26 -22C14 -18 -4 -20 -16 -28C-22 -24 -28 -14 -32 -2Z',
  },
  curlyTop: {
    back: '',
    front: 'M-31 -4C-38 -14 -36 -24 -30 -28C-32 -40 -20 -50 -10 -46C-4 -58 14 -56 17 -48C28 -50 36 -40 32 -30C38 -22 36 -10 31 -4C30 -12 28 -18 24 -21C18 -18 12 -24 8 -24C2 -19 -6 -20 -9 -24C-14 -18 -20 -21 -25 -18C-28 -14 -30 -10 -31 -4Z',
  },
  buzz: {
    back: '',
    front: 'M-31 -6C-34 -30 -22 -43 0 -43C22 -43 34 -30 31 -6C29 -16 25 -24 18 -26C6 -29 -6 -29 -18 -26C-25 -24 -29 -16 -31 -6Z',
  },
  sweep: {
    back: 'M-35 12C-42 -30 -24 -52 2 -52C28 -52 42 -30 35 12Z',
    front: 'M-33 8C-40 -20 -30 -44 -8 -48C16 -54 36 -40 35 -14C35 -4 34 2 32 8C31 -6 28 -14 22 -24C6 -24 -8 -30 -14 -34C-18 -22 -30 -14 -33 8Z',
  },
};

const eyes = {
  open: ink =>
    `<ellipse cx="-12" cy="1" rx="2.9" ry="3.7" fill="${ink}"/><ellipse cx="12" cy="1" rx="2.9" ry="3.7" fill="${ink}"/>`,
  happy: ink => line('M-17 2Q-12 -4 -7 2M7 2Q12 -4 17 2', ink, 2.6),
  wink: ink => `<ellipse cx="-12" cy="1" rx="2.9" ry="3.7" fill="${ink}"/>${line('M7 1Q12 5 17 0', ink, 2.6)}`,
  down: ink => line('M-17 0Q-12 5 -7 1M7 1Q12 5 17 0', ink, 2.6),
};

const mouths = {
  smile: (ink, lips) => line('M-8 17Q0 24 8 17', lips, 3),
  grin: () => '<path d="M-10 15Q0 18 10 15Q8 26 0 26Q-8 26 -10 15Z" fill="#fff"/>',
  lips: (ink, lips) => `<path d="M-7 19Q-3 15.5 0 17Q3 15.5 7 19Q0 26 -7 19Z" fill="${lips}"/>`,
  calm: (ink, lips) => line('M-6 19Q1 22 7 18', lips, 3),
};

const beards = {
  full: 'M-31 0C-31 10 -30 18 -26 26C-20 38 -10 42 0 42C10 42 20 38 26 26C30 18 31 10 31 0C28 8 24 11 16 11C8 9 -8 9 -16 11C-24 11 -28 8 -31 0Z',
};

/** Clothes of a bust: shoulders at y 62, lower edge at y 120. */
const tops = {
  tee: (color, dark) =>
    path('M-66 122C-66 82 -54 64 -22 57Q0 74 22 57C54 64 66 82 66 122Z', color) +
    line('M-22 57Q0 74 22 57', dark, 3.5),
  straps: (color, dark, skin) =>
    path('M-60 122C-62 82 -50 64 -20 56L20 56C50 64 62 82 60 122Z', skin) +
    path('M-42 122L-40 90C-34 104 -14 104 0 96C14 104 34 104 40 90L42 122Z', color) +
    line('M-39 94L-33 62M39 94L33 62', color, 4),
  shirt: (color, dark) =>
    path('M-68 122C-68 82 -54 64 -22 57L0 82L22 57C54 64 68 82 68 122Z', color) +
    path('M-22 57L0 82L-14 94L-30 62ZM22 57L0 82L14 94L30 62Z', dark),
  roll: (color, dark) =>
    path('M-66 122C-66 82 -54 66 -22 60L22 60C54 66 66 82 66 122Z', color) +
    path('M-18 42Q0 50 18 42L21 62Q0 72 -21 62Z', dark),
  jacket: (color, dark, skin, inner = white) =>
    path('M-24 58L0 76L24 58L24 122L-24 122Z', inner) +
    path('M-68 122C-68 82 -56 64 -24 56L-12 122ZM68 122C68 82 56 64 24 56L12 122Z', color) +
    path('M-24 56L-34 74L-22 82L-12 122L-4 122ZM24 56L34 74L22 82L12 122L4 122Z', dark),
};

const inkLine = '#1B1320';

function head({hair, hairColor, face, eye, mouth, beard, glasses, earrings}) {
  const lips = face === skins.deep || face === skins.brown ? shade(face, 0.5) : '#C8375F';
  const {front} = hairs[hair];
  return [
    path('M-30 -8C-30 -32 -18 -42 0 -42C18 -42 30 -32 30 -8C30 20 18 37 0 37C-18 37 -30 20 -30 -8Z', face),
    oval(-31, 2, 5, 7.5, face) + oval(31, 2, 5, 7.5, face),
    oval(-18, 11, 5.5, 3.6, '#F0587F', {opacity: 0.28}) + oval(18, 11, 5.5, 3.6, '#F0587F', {opacity: 0.28}),
    beard ? path(beards[beard], hairColor) : '',
    eyes[eye](inkLine),
    line('M-18 -9Q-12 -13 -6 -10M6 -10Q12 -13 18 -9', shade(hairColor, 0.25), 2.6),
    line('M1 1Q4 8 -1 9', shade(face, 0.22), 2.4),
    mouths[mouth](inkLine, lips),
    glasses
      ? [-12, 12]
          .map(x => circle(x, 1, 9.5, white, {'fill-opacity': 0.25, stroke: inkLine, 'stroke-width': 2.4}))
          .join('') + line('M-3 0Q0 -2 3 0', inkLine, 2.4)
      : '',
    path(front, hairColor),
    earrings ? circle(-32, 13, 3.4, earrings) + circle(32, 13, 3.4, earrings) : '',
  ].join('');
}

const defaults = {
  hair: 'long',
  hairColor: '#2B1B2E',
  skin: 'peach',
  top: 'tee',
  color: '#DB2870',
  eye: 'open',
  mouth: 'smile',
  tilt: 0,
};

const neck = face =>
  path('M-13 20L13 20L14 54L24 60Q0 86 -24 60L-14 54Z', face) +
  path('M-13 24L13 24L13.4 38Q0 50 -13.4 38Z', shade(face, 0.2));

/** A person from the chest up, about 136 by 190. The face's middle is 0,0 and the lower edge y 122. */
export function person(given) {
  const look = {...defaults, ...given};
  const face = skins[look.skin];
  const {back} = hairs[look.hair];
  return [
    back ? path(back, shade(look.hairColor, 0.18), {transform: `rotate(${look.tilt})`}) : '',
    look.top === 'straps' ? '' : neck(face),
    tops[look.top](look.color, shade(look.color, 0.2), face, look.inner),
    look.top === 'straps' ? neck(face) : '',
    `<g transform="rotate(${look.tilt})">${head({...look, face})}</g>`,
  ].join('');
}

/** An arm as a line from the shoulder, with a hand at its end; `sleeve` covers the first part of it. */
export const arm = (points, {skin, color}, width = 22) => {
  const [[x1, y1], [x2, y2], [x3, y3]] = points;
  const face = skins[skin];
  const d = `M${x1} ${y1}Q${x2} ${y2} ${x3} ${y3}`;
  return line(d, color ?? face, width) + circle(x3, y3, width * 0.52, face);
};

/**
 * The same person standing, 440 high: face at 0,0, soles at y 392. Arms are given as shoulder, elbow
 * and hand; without them they hang down.
 */
export function standing({legs = '#101014', shoes = '#ffffff', skirt, left, right, ...given}) {
  const look = {...defaults, ...given};
  const face = skins[look.skin];
  const {back} = hairs[look.hair];
  const bare = look.top === 'straps';
  const sleeve = {skin: look.skin, color: bare ? undefined : shade(look.color, 0.1)};
  const dark = shade(look.color, 0.2);
  const legColor = skirt ? face : legs;
  return [
    back ? path(back, shade(look.hairColor, 0.18), {transform: `rotate(${look.tilt})`}) : '',
    arm(left ?? [[-40, 76], [-62, 130], [-50, 184]], sleeve),
    line('M-17 200C-20 260 -22 310 -22 372', legColor, 29) + line('M17 200C20 260 22 310 22 372', legColor, 29),
    path('M-40 392C-40 378 -32 370 -20 370L-8 370L-8 392Z', shoes) + path('M40 392C40 378 32 370 20 370L8 370L8 392Z', shoes),
    bare ? '' : neck(face),
    bare
      ? path('M-48 84C-46 64 -38 60 -20 56L20 56C38 60 46 64 48 84L38 112L-38 112Z', face) +
        path('M-38 92C-30 104 -12 102 0 94C12 102 30 104 38 92C36 120 30 140 32 160L36 210L-36 210L-32 160C-30 140 -36 120 -38 92Z', look.color) +
        line('M-36 96L-31 62M36 96L31 62', look.color, 4)
      : path('M-50 92C-50 68 -42 62 -22 57Q0 74 22 57C42 62 50 68 50 92C46 120 38 140 38 162L40 212L-40 212L-38 162C-38 140 -46 120 -50 92Z', look.color) +
        line('M-22 57Q0 74 22 57', dark, 3.5),
    look.top === 'shirt' ? path('M-22 57L0 82L-14 94L-30 62ZM22 57L0 82L14 94L30 62Z', dark) + line('M0 84V208', dark, 2.5) : '',
    look.top === 'jacket' ? path('M-20 56L0 128L20 56L0 68Z', look.inner ?? white) + path('M-22 57L-32 76L-21 84L0 132L-14 66ZM22 57L32 76L21 84L0 132L14 66Z', dark) + circle(0, 150, 3, dark) + line('M0 132V210', dark, 2.4) : '',
    look.top === 'roll' ? path('M-18 42Q0 50 18 42L21 62Q0 72 -21 62Z', dark) : '',
    skirt ? path('M-35 188L35 188C44 220 56 250 62 282Q0 296 -62 282C-56 250 -44 220 -35 188Z', skirt) : path('M-39 194L39 194L41 222L-41 222Z', legs),
    bare ? neck(face) : '',
    `<g transform="rotate(${look.tilt})">${head({...look, face})}</g>`,
    arm(right ?? [[40, 76], [62, 130], [50, 184]], sleeve),
  ].join('');
}

/** The people of the set. Veya is the companion who is not one. */
export const cast = {
  mia: {hair: 'long', skin: 'peach', top: 'straps', color: '#DB2870', mouth: 'lips'},
  zoe: {hair: 'bob', skin: 'light', hairColor: '#E4572E', top: 'roll', color: '#101014', eye: 'happy'},
  ivy: {hair: 'bun', skin: 'tan', hairColor: '#3A2218', top: 'tee', color: '#DB2870', earrings: '#FFCF4A'},
  nia: {hair: 'curls', skin: 'brown', hairColor: '#20141C', top: 'straps', color: '#B385E4', mouth: 'grin', earrings: '#F6FF94'},
  eva: {hair: 'waves', skin: 'light', hairColor: '#F2C14E', top: 'jacket', color: '#DB2870', eye: 'wink', mouth: 'lips'},
  ada: {hair: 'pixie', skin: 'deep', hairColor: '#1B1320', top: 'tee', color: '#FFFFFF', mouth: 'smile', earrings: '#F6FF94'},
  leo: {hair: 'crop', skin: 'peach', hairColor: '#4A2C1D', top: 'tee', color: '#101014', beard: 'full'},
  max: {hair: 'quiff', skin: 'light', hairColor: '#B5652B', top: 'shirt', color: '#5BADFF', mouth: 'grin'},
  kai: {hair: 'curlyTop', skin: 'tan', hairColor: '#20141C', top: 'jacket', color: '#101014', eye: 'happy'},
  sam: {hair: 'buzz', skin: 'deep', hairColor: '#15100F', top: 'roll', color: '#B385E4', mouth: 'grin'},
  ash: {hair: 'sweep', skin: 'peach', hairColor: '#7A5CFA', top: 'tee', color: '#A1F5A8', glasses: true, mouth: 'calm'},
  raj: {hair: 'crop', skin: 'brown', hairColor: '#20141C', top: 'shirt', color: '#FFFFFF', beard: 'full', mouth: 'grin', glasses: true},
  veya: {hair: 'waves', skin: 'light', hairColor: '#B385E4', top: 'straps', color: '#101014', mouth: 'lips', earrings: '#F6FF94'},
};

/** A photo with somebody on it: a rounded card, or a circle when the corner is half its width. */
export function portrait(who, width, height, ground, {corner = 16, zoom = 1, more = '', dy = 0} = {}) {
  const scale = (width / 150) * zoom;
  return clip(
    `<rect width="${width}" height="${height}" rx="${corner}"/>`,
    box(0, 0, width, height, 0, ground) +
      at(width / 2, height - 120 * scale + dy, person(who), {scale}) +
      more,
  );
}
