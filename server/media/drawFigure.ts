/*
 * Draws a person as one SVG group that can be put into a larger drawing. The sitter's lasting look
 * comes from `lookOf`, while clothes, gaze and smile come from a random source seeded with the id
 * and the picture's number. The avatar library draws the figure from these choices; its output is
 * then unwrapped and given a longer body, and `details` go on top. Everything shares the figure's
 * own units until the last transform places it by the middle of the face.
 */
import * as avataaars from '@dicebear/avataaars';
import {createAvatar} from '@dicebear/core';
import type {ServerGender} from '@/api/records';
import {FACE, type Pose} from './framing';
import {type Look, lookOf} from './looks';
import {randomFrom} from './random';
import {times} from './shapes';

export type Sitter = {id: string; gender: ServerGender; age: number};

/**
 * The starts of these names matter: `shirt` allows stripes, and `blazer` makes `torso` continue
 * the shirt front and lapels.
 */
const CLOTHES = {
  fem: [
    'shirtScoopNeck',
    'shirtVNeck',
    'blazerAndShirt',
    'collarAndSweater',
    'shirtCrewNeck',
    'hoodie',
  ],
  mal: [
    'shirtCrewNeck',
    'collarAndSweater',
    'blazerAndShirt',
    'hoodie',
    'shirtVNeck',
    'blazerAndSweater',
  ],
};
/**
 * The order counts: `stripes` uses the second colour on the first, on which white stripes would
 * hardly show.
 */
const FABRICS = [
  '#f4f1ea',
  '#2f3e55',
  '#c7584f',
  '#e3a94a',
  '#4f8077',
  '#8b6aa6',
  '#e39aa0',
  '#5d88b5',
  '#3a3942',
  '#9fb084',
];

/**
 * The library takes lists of colours without the `#`; a list of one leaves it no choice.
 */
const bare = (colour: string) => [colour.replace('#', '')];

/** How the set of faces places the mouth. */
const MOUTH = '<g transform="translate(78 134)">';

/** The end of a cord, and the hood's inside, without which the neck floats before a wall of its colour. */
const HOOD =
  '<path d="M103 275h7v15a3.5 3.5 0 0 1 -7 0Z" fill="#f4f4f4"/>' +
  '<path d="M116 186c-26 10 -18 40 24 46c42 -6 50 -36 24 -46v16a24 24 0 0 1 -48 0Z" fill="#000" fill-opacity="0.38"/>';

/** The figure ends at the chest; this draws it on downwards. */
const torso = (fabric: string, clothing: string) =>
  `<path d="M40 277h200V620H40Z" fill="${fabric}"/>` +
  (clothing.startsWith('blazer')
    ? '<path d="M113.7 277h52.6l-9.3 66l-17 70l-17 -70Z" fill="#e6e6e6"/><path d="M97.5 277h16.5l9 66ZM182.5 277h-16.5l-9 66Z" fill="#000" fill-opacity="0.15"/>'
    : '') +
  (clothing === 'hoodie' ? HOOD : '') +
  '<path d="M76 268c-5 60 -6 180 -8 352h12c0 -170 -3 -290 -4 -352ZM204 268c5 60 6 180 8 352h-12c0 -170 3 -290 4 -352Z" fill="#000" fill-opacity="0.16"/>';

/**
 * The rows begin 20 units apart, from 272 down to 572, and so stay within the torso, which ends at
 * 620.
 */
const stripes = (fabric: string) =>
  times(
    16,
    row =>
      `<path d="M40 ${272 + row * 20}q100 14 200 0v7q-100 14 -200 0Z" fill="${fabric === FABRICS[0] ? FABRICS[1] : '#fff'}" opacity="0.7"/>`,
  ).join('');

const FRECKLES = [
  [100, 128],
  [107, 132],
  [98, 135],
  [113, 127],
  [167, 127],
  [173, 132],
  [181, 128],
  [179, 136],
];

/**
 * Parts that don't apply are `false` and get filtered out, or the word would land in the SVG. The
 * lines of age begin at 44.
 */
const details = ({hair, isFreckled}: Look, {gender, age}: Sitter, areEyesOpen: boolean) =>
  [
    '<g fill="#ff4d4d" opacity="0.15"><ellipse cx="104" cy="135" rx="13" ry="8"/><ellipse cx="176" cy="135" rx="13" ry="8"/></g>',
    areEyesOpen &&
      '<g fill="#2b1d1a"><circle cx="114" cy="112" r="6"/><circle cx="166" cy="112" r="6"/></g><g fill="#fff" opacity="0.9"><circle cx="112" cy="109.8" r="1.7"/><circle cx="164" cy="109.8" r="1.7"/></g>',
    areEyesOpen &&
      gender === 'fem' &&
      '<path d="M107.5 110.5q2 -6.5 8 -6M107.6 109.5l-3.6 -2.6M172.5 110.5q-2 -6.5 -8 -6M172.4 109.5l3.6 -2.6" stroke="#2b1d1a" stroke-width="2" stroke-linecap="round" fill="none"/>',
    isFreckled &&
      `<g fill="${hair}" opacity="0.45">${FRECKLES.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="1.2"/>`).join('')}</g>`,
    age > 43 &&
      '<path d="M117 141c-4 4 -6 8 -6 12M163 141c4 4 6 8 6 12M93 117l-5 2M93 112l-5 -1M187 117l5 2M187 112l5 -1" stroke="#000" stroke-opacity="0.14" stroke-width="2" fill="none" stroke-linecap="round"/>',
  ]
    .filter(Boolean)
    .join('');

/**
 * A person from the hair to the hips, as SVG; clothes and face differ from picture to picture.
 * `areEyesOpen` decides what is otherwise left to chance.
 */
export const drawFigure = (
  sitter: Sitter,
  index: number,
  {x, y, scale, tilt = 0}: Pose,
  areEyesOpen?: boolean,
) => {
  // The order of the draws is part of the result: another one put in between changes the clothes
  // or faces of existing pictures.
  const random = randomFrom(`clothes ${sitter.id} ${index}`);
  const look = lookOf(sitter.id, sitter.gender, sitter.age);
  const clothing = random.pick(CLOTHES[sitter.gender]);
  const fabric = random.pick(FABRICS);
  // Drawn even when `areEyesOpen` decides, so that the stripes stay the same with open and closed
  // eyes.
  const looksAtUs = random.next() < 0.6;
  const isLooking = areEyesOpen ?? looksAtUs;
  // Only shirts use up a draw here, which shifts the one for the mouth.
  const isStriped = clothing.startsWith('shirt') && random.next() < 0.45;
  // Beard and glasses need a valid name even when there are none; the probability of 0 then keeps
  // them away.
  const options: Record<string, unknown> = {
    seed: sitter.id,
    top: [look.cut],
    skinColor: bare(look.skin),
    hairColor: bare(look.hair),
    hatColor: bare('#e3a94a'),
    facialHair: [look.beard ?? 'beardLight'],
    facialHairColor: bare(look.hair),
    facialHairProbability: look.beard ? 100 : 0,
    accessories: [look.glasses ?? 'round'],
    accessoriesColor: bare('#3a3942'),
    accessoriesProbability: look.glasses ? 100 : 0,
    eyes: [isLooking ? 'default' : 'happy'],
    eyebrows: ['defaultNatural'],
    mouth: [!isLooking || random.next() < 0.5 ? 'smile' : 'twinkle'],
    clothing: [clothing],
    clothesColor: bare(fabric),
  };
  // The wrapper goes so that the rest can stand inside another SVG. The torso is hung on the exact
  // text of `MOUTH`: if the library wrote that differently, nothing would be inserted and no error
  // raised.
  const drawn = createAvatar(avataaars, options)
    .toString()
    .replace(/^<svg[^>]*>|<metadata.*<\/metadata>|<\/svg>$/gs, '')
    // Hides nothing here, but takes most of the time of a drawing.
    .replace('mask="url(#viewboxMask)"', '')
    // Over the clothes, whose lower edge would show, and under long hair. The mouth comes between.
    .replace(
      MOUTH,
      `<g transform="translate(-8)">${torso(fabric, clothing)}${isStriped ? stripes(fabric) : ''}</g>${MOUTH}`,
    );
  // Works from right to left: the face's middle moves to the origin, is scaled and tilted there,
  // then goes to the pose. At scale 2.7 without tilt, a point 100 units below it ends 270 below
  // `y`.
  const place = `translate(${x} ${y}) rotate(${tilt}) scale(${scale}) translate(${-FACE.x} ${-FACE.y})`;
  return `<g transform="${place}">${drawn}${details(look, sitter, isLooking)}</g>`;
};
