import * as avataaars from '@dicebear/avataaars';
import {createAvatar} from '@dicebear/core';
import sharp from 'sharp';
import type {ServerGender} from '@/api/records';
import {type Look, lookOf} from './looks';
import {aspectRatioOf} from './portraits';
import {randomFrom} from './random';
import {BEACH, channelsOf, type Scene, sceneOf} from './scenes';

export type Sitter = {id: string; gender: ServerGender; age: number};

/** Where the face is and how tall the head, in parts of the picture's width and height. */
export type Face = {x: number; y: number; height: number};
export type Picture = {image: Buffer; face?: Face};

const WIDTH = 1200;
const HEIGHT = 1600;
/** Light and shade are soft, so a fraction of the size will do. */
const SOFT = 4;
const FULL = {raw: {width: WIDTH, height: HEIGHT, channels: 4 as const}};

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

/** Middle of the face in the figure's own units, and the height of the head. */
const FACE = {x: 140, y: 116, height: 150};

const bare = (colour: string) => [colour.replace('#', '')];

/** The figure ends at the chest; this draws it on downwards. */
const torso = (fabric: string, clothing: string) =>
  `<path d="M40 277h200V620H40Z" fill="${fabric}"/>` +
  (clothing.startsWith('blazer')
    ? '<path d="M113.7 277h52.6l-9.3 66l-17 70l-17 -70Z" fill="#e6e6e6"/><path d="M97.5 277h16.5l9 66ZM182.5 277h-16.5l-9 66Z" fill="#000" fill-opacity="0.15"/>'
    : '') +
  (clothing === 'hoodie' ? '<path d="M103 278h7v12a3.5 3.5 0 0 1 -7 0Z" fill="#f4f4f4"/>' : '') +
  '<path d="M75 252c-6 40 -4 160 -4 360M205 252c6 40 4 160 4 360" stroke="#000" stroke-opacity="0.1" stroke-width="2.5" fill="none"/>';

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

/** Where the middle of the face is, and how many pixels one unit of the figure takes. */
type Pose = {x: number; y: number; scale: number};

const drawFigure = (sitter: Sitter, index: number, {x, y, scale}: Pose) => {
  const random = randomFrom(`clothes ${sitter.id} ${index}`);
  const look = lookOf(sitter.id, sitter.gender, sitter.age);
  const clothing = random.pick(CLOTHES[sitter.gender]);
  const fabric = random.pick(FABRICS);
  const areEyesOpen = random.next() < 0.6;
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
    eyes: [areEyesOpen ? 'default' : 'happy'],
    eyebrows: ['defaultNatural'],
    mouth: [!areEyesOpen || random.next() < 0.5 ? 'smile' : 'twinkle'],
    clothing: [clothing],
    clothesColor: bare(fabric),
  };
  const drawn = createAvatar(avataaars, options)
    .toString()
    .replace(/^<svg[^>]*>|<metadata.*<\/metadata>|<\/svg>$/gs, '');
  const place = `translate(${x - FACE.x * scale} ${y - FACE.y * scale}) scale(${scale})`;
  return svg(
    `<g transform="${place}">${drawn}${torso(fabric, clothing)}${details(look, sitter, areEyesOpen)}</g>`,
  );
};

const svg = (content: string, scale = 1) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH / scale}" height="${HEIGHT / scale}">${content}</svg>`,
  );

/** Light on one side of a figure, or shade on the other: what its shifted outline leaves free. */
const edge = async (
  figure: Buffer,
  colour: string,
  strength: number,
  softness: number,
  shift: [number, number],
) => {
  const [width, height] = [WIDTH / SOFT, HEIGHT / SOFT];
  const outline = await sharp(figure, FULL)
    .extractChannel(3)
    .resize(width, height)
    .blur(softness)
    .raw()
    .toBuffer();
  const pixels = Buffer.alloc(width * height * 4, Buffer.from([...channelsOf(colour), 0]));
  for (let y = 0; y < height; y += 1) {
    const row = Math.min(height - 1, Math.max(0, y - shift[1])) * width;
    for (let x = 0; x < width; x += 1) {
      const covered = outline[row + Math.min(width - 1, Math.max(0, x - shift[0]))] ?? 0;
      pixels[(y * width + x) * 4 + 3] = (255 - covered) * strength;
    }
  }
  return sharp(pixels, {raw: {width, height, channels: 4}})
    .resize(WIDTH, HEIGHT)
    .raw()
    .toBuffer();
};

const drawPerson = async (sitter: Sitter, index: number, pose: Pose, {light, shade}: Scene) => {
  const figure = await sharp(drawFigure(sitter, index, pose))
    .raw()
    .toBuffer();
  const edges = await Promise.all([
    edge(figure, shade, 0.55, 8, [-9, -3]),
    edge(figure, light, 0.5, 2.2, [3, 2]),
  ]);
  return sharp(figure, FULL)
    .composite(edges.map(input => ({input, blend: 'atop', ...FULL})))
    .raw()
    .toBuffer();
};

const drawBackground = async (scene: Scene) => {
  const small = sharp(svg(scene.background(), 2)).flatten();
  const {data, info} = await (scene.blur ? small.blur(scene.blur / 2) : small)
    .raw()
    .toBuffer({resolveWithObject: true});
  return sharp(data, {raw: info}).resize(WIDTH, HEIGHT).raw().toBuffer();
};

/** Sunlight from above, and a darker foot on which white texts can be read. */
const air = ({light, shade}: Scene) =>
  `<defs><radialGradient id="sun" cx="0.15" cy="0.05" r="0.9"><stop offset="0" stop-color="${light}" stop-opacity="0.35"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient>` +
  `<linearGradient id="foot" x1="0" y1="0" x2="0" y2="1"><stop offset="0.65" stop-color="${shade}" stop-opacity="0"/><stop offset="1" stop-color="${shade}" stop-opacity="0.4"/></linearGradient></defs>` +
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sun)"/><rect width="${WIDTH}" height="${HEIGHT}" fill="url(#foot)"/>`;

type Frame = {left: number; top: number; width: number; height: number};

const compose = async (scene: Scene, people: Promise<Buffer>[], front: string, frame: Frame) => {
  const [background, ...figures] = await Promise.all([drawBackground(scene), ...people]);
  const whole = await sharp(background, {raw: {...FULL.raw, channels: 3}})
    .composite([...figures.map(input => ({input, ...FULL})), {input: svg(front + air(scene))}])
    .raw()
    .toBuffer();
  return sharp(whole, FULL).extract(frame).jpeg({quality: 90}).toBuffer();
};

/** The part of the drawing that has a photo's proportions, with the face as near its middle as may be. */
const frameAround = ({x, y}: Pose, aspectRatio: number): Frame => {
  const width = Math.round(Math.min(WIDTH, HEIGHT * aspectRatio));
  const height = Math.round(Math.min(HEIGHT, WIDTH / aspectRatio));
  const within = (start: number, room: number) => Math.round(Math.min(room, Math.max(0, start)));
  return {
    left: within(x - width / 2, WIDTH - width),
    top: within(y - height * 0.45, HEIGHT - height),
    width,
    height,
  };
};

/** Draws a member's photo. The same member and number always give the same picture. */
export const drawPortrait = async (sitter: Sitter, index: number): Promise<Picture> => {
  const random = randomFrom(`pose ${sitter.id} ${index}`);
  const scene = sceneOf(sitter.id, index);
  const front = index % 2 ? scene.front?.() : undefined;
  const pose = {
    x: WIDTH / 2 + random.between(-40, 40),
    y: front ? 640 : random.between(640, 700),
    scale: front ? 3.4 : random.between(3.4, 4.2),
  };
  const frame = frameAround(pose, aspectRatioOf(index));
  return {
    image: await compose(scene, [drawPerson(sitter, index, pose, scene)], front ?? '', frame),
    face: {
      x: (pose.x - frame.left) / frame.width,
      y: (pose.y - frame.top) / frame.height,
      height: (FACE.height * pose.scale) / frame.height,
    },
  };
};

/** Two members together, wider than tall. */
export const drawCouple = async (left: Sitter, right: Sitter, scene = BEACH): Promise<Picture> => ({
  image: await compose(
    scene,
    [
      drawPerson(right, 0, {x: 800, y: 800, scale: 2.7}, scene),
      drawPerson(left, 1, {x: 410, y: 850, scale: 2.7}, scene),
    ],
    '',
    {left: 0, top: 330, width: WIDTH, height: 1000},
  ),
});
