import sharp from 'sharp';
import {drawFigure, FACE, type Pose, type Sitter} from './drawFigure';
import {aspectRatioOf} from './portraits';
import {randomFrom} from './random';
import {BEACH, channelsOf, type Scene, sceneOf} from './scenes';

/** Where the face is and how tall the head, in parts of the picture's width and height. */
export type Face = {x: number; y: number; height: number};
export type Picture = {image: Buffer; face?: Face};

/** What drawings are measured in. */
const WIDTH = 1200;
const HEIGHT = 1600;
/** Pixels for each of these units: enough for a phone's screen, and not more, since drawing is slow. */
const DETAIL = 0.8;
/** Light, shade and what is out of focus are soft and take fewer. */
const SOFT_DETAIL = 0.25;
const BACKGROUND_DETAIL = 0.5;

const size = (detail: number) => ({width: WIDTH * detail, height: HEIGHT * detail});
const raw = (channels: 3 | 4, detail = DETAIL) => ({raw: {...size(detail), channels}});

const svg = (content: string, detail = DETAIL) => {
  const {width, height} = size(detail);
  return Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${width}" height="${height}">${content}</svg>`,
  );
};

/**
 * Light on one side of a figure and shade on the other: what its outline, moved aside and
 * softened, leaves free.
 */
const drawLight = async (figure: Buffer, scene: Scene) => {
  const {width, height} = size(SOFT_DETAIL);
  const outline = await sharp(figure, raw(4))
    .extractChannel(3)
    .resize(width, height)
    .raw()
    .toBuffer();
  const outlineRaw = {raw: {width, height, channels: 1 as const}};
  const [near, far] = await Promise.all(
    [2.2, 8].map(softness =>
      sharp(outline, outlineRaw).blur(softness).extractChannel(0).raw().toBuffer(),
    ),
  );
  const [light, shade] = [channelsOf(scene.light), channelsOf(scene.shade)];
  const free = (soft: Buffer | undefined, x: number, y: number) => {
    const column = Math.min(width - 1, Math.max(0, x));
    return 1 - (soft?.[Math.min(height - 1, Math.max(0, y)) * width + column] ?? 0) / 255;
  };
  const pixels = Buffer.alloc(width * height * 4);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const lit = 0.5 * free(near, x - 3, y - 2);
      const dimmed = 0.55 * free(far, x + 9, y + 3) * (1 - lit);
      const both = lit + dimmed;
      const at = (y * width + x) * 4;
      for (let channel = 0; channel < 3 && both > 0; channel += 1) {
        pixels[at + channel] =
          ((light[channel] ?? 0) * lit + (shade[channel] ?? 0) * dimmed) / both;
      }
      pixels[at + 3] = both * 255;
    }
  }
  const full = size(DETAIL);
  return sharp(pixels, raw(4, SOFT_DETAIL))
    .resize(full.width, full.height, {kernel: 'linear'})
    .raw()
    .toBuffer();
};

const drawPerson = async (sitter: Sitter, index: number, pose: Pose, scene: Scene) => {
  const figure = await sharp(svg(drawFigure(sitter, index, pose)))
    .raw()
    .toBuffer();
  const light = await drawLight(figure, scene);
  return sharp(figure, raw(4))
    .composite([{input: light, blend: 'atop', ...raw(4)}])
    .raw()
    .toBuffer();
};

const drawBackground = async (scene: Scene) => {
  const sharpened = sharp(svg(scene.background(), BACKGROUND_DETAIL)).flatten();
  const focused = scene.blur ? sharpened.blur(scene.blur * BACKGROUND_DETAIL) : sharpened;
  const {width, height} = size(DETAIL);
  return sharp(await focused.raw().toBuffer(), raw(3, BACKGROUND_DETAIL))
    .resize(width, height)
    .raw()
    .toBuffer();
};

/** Sunlight from above, and a darker foot on which white texts can be read. */
const air = ({light, shade}: Scene) =>
  `<defs><radialGradient id="sun" cx="0.15" cy="0.05" r="0.9"><stop offset="0" stop-color="${light}" stop-opacity="0.35"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient>` +
  `<linearGradient id="foot" x1="0" y1="0" x2="0" y2="1"><stop offset="0.65" stop-color="${shade}" stop-opacity="0"/><stop offset="1" stop-color="${shade}" stop-opacity="0.4"/></linearGradient></defs>` +
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sun)"/><rect width="${WIDTH}" height="${HEIGHT}" fill="url(#foot)"/>`;

type Frame = {left: number; top: number; width: number; height: number};

const compose = async (scene: Scene, people: Promise<Buffer>[], front: string, frame: Frame) => {
  const [background, ...figures] = await Promise.all([drawBackground(scene), ...people]);
  const whole = await sharp(background, raw(3))
    .composite([...figures.map(input => ({input, ...raw(4)})), {input: svg(front + air(scene))}])
    .raw()
    .toBuffer();
  const [left, top, width, height] = [frame.left, frame.top, frame.width, frame.height].map(units =>
    Math.floor(units * DETAIL),
  ) as [number, number, number, number];
  return sharp(whole, raw(4)).extract({left, top, width, height}).jpeg({quality: 90}).toBuffer();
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
