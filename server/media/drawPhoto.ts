import sharp from 'sharp';
import {drawFigure, type Sitter} from './drawFigure';
import {type Frame, framingOf, type Pose} from './framing';
import type {DrawnPhoto} from './motifs';
import {randomFrom} from './random';
import {channelsOf, SCENES, type Scene} from './scenes';
import {HEIGHT, WIDTH} from './shapes';

/** Pixels for each unit of a drawing: enough for a phone's screen. */
const DETAIL = 1;
/** Light, shade and what is out of focus are soft and take fewer. */
const SOFT_DETAIL = 0.25;
const BACKGROUND_DETAIL = 0.5;
const SKETCH_DETAIL = 0.4;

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
  const soften = (softness: number) =>
    sharp(outline, outlineRaw).blur(softness).extractChannel(0).raw().toBuffer();
  const [near, far] = [await soften(2.2), await soften(8)];
  const [light, shade] = [channelsOf(scene.light), channelsOf(scene.shade)];
  const free = (soft: Buffer, x: number, y: number) => {
    const column = Math.min(width - 1, Math.max(0, x));
    return 1 - (soft[Math.min(height - 1, Math.max(0, y)) * width + column] ?? 0) / 255;
  };
  const pixels = Buffer.alloc(width * height * 4);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const lit = 0.38 * free(near, x - 3, y - 2);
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

const drawLit = async (drawing: string, scene: Scene) => {
  const figure = await sharp(svg(drawing)).raw().toBuffer();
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
  `<defs><radialGradient id="sun" cx="0.15" cy="0.05" r="0.9"><stop offset="0" stop-color="${light}" stop-opacity="0.2"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient>` +
  `<linearGradient id="foot" x1="0" y1="0" x2="0" y2="1"><stop offset="0.65" stop-color="${shade}" stop-opacity="0"/><stop offset="1" stop-color="${shade}" stop-opacity="0.4"/></linearGradient></defs>` +
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#sun)"/><rect width="${WIDTH}" height="${HEIGHT}" fill="url(#foot)"/>`;

/** Fine noise as a camera leaves it, which also gives the files the weight of real photos. */
const GRAIN = (() => {
  const random = randomFrom('grain');
  const side = 128;
  const input = Buffer.alloc(side * side * 4);
  for (let at = 0; at < input.length; at += 4) {
    input.fill(random.next() < 0.5 ? 0 : 255, at, at + 3);
    input[at + 3] = random.between(0, 9);
  }
  return {input, raw: {width: side, height: side, channels: 4 as const}, tile: true};
})();

type Layers = {
  /** Stand in the scene's light, before its softened background. */
  figures?: string[];
  /** Lies on top, sharp and as it is. */
  front?: string;
};

// One step after the other, so that a drawing takes one thread.
const compose = async (scene: Scene, {figures = [], front = ''}: Layers, frame: Frame) => {
  const background =
    figures.length > 0
      ? await drawBackground(scene)
      : await sharp(svg(scene.background())).flatten().raw().toBuffer();
  const lit = [];
  for (const figure of figures) {
    lit.push({input: await drawLit(figure, scene), ...raw(4)});
  }
  const whole = await sharp(background, raw(3))
    .composite([...lit, {input: svg(front + air(scene))}, GRAIN])
    .raw()
    .toBuffer();
  return sharp(whole, raw(4)).extract(frame).jpeg({quality: 92}).toBuffer();
};

const layersOf = (sitter: Sitter, photo: DrawnPhoto): Layers => {
  const {scene, subject, isPortrait} = photo.motif;
  if (isPortrait) {
    // On the first photo everybody looks at us.
    const areEyesOpen = photo.index === 0 ? true : undefined;
    return {
      figures: [drawFigure(sitter, photo.index, framingOf(photo).pose, areEyesOpen)],
      front: scene.front?.(),
    };
  }
  // By the member alone, who has the same pet in every photo.
  const drawing = subject?.(randomFrom(`subject ${sitter.id}`));
  return drawing && scene.blur ? {figures: [drawing]} : {front: drawing};
};

/** Draws a member's photo, as JPEG. The same member and number always give the same picture. */
export const drawPhoto = (sitter: Sitter, photo: DrawnPhoto) =>
  compose(photo.motif.scene, layersOf(sitter, photo), framingOf(photo).frame);

/** The same photo small and without light or grain, in a fraction of the time. */
export const sketchPhoto = (sitter: Sitter, photo: DrawnPhoto) => {
  const {figures = [], front = ''} = layersOf(sitter, photo);
  const {left, top, width, height} = framingOf(photo).frame;
  const pixels = (units: number) => Math.floor(units * SKETCH_DETAIL);
  return sharp(svg(photo.motif.scene.background() + figures.join('') + front, SKETCH_DETAIL))
    .extract({left: pixels(left), top: pixels(top), width: pixels(width), height: pixels(height)})
    .jpeg({quality: 95})
    .toBuffer();
};

const LEFT: Pose = {x: 410, y: 850, scale: 2.7};
const RIGHT: Pose = {x: 800, y: 800, scale: 2.7};

/** Two members together, wider than tall. */
export const drawCouple = (left: Sitter, right: Sitter, scene = SCENES.beach) =>
  compose(
    scene,
    {figures: [drawFigure(right, 0, RIGHT), drawFigure(left, 1, LEFT)]},
    {left: 0, top: 330, width: WIDTH, height: 1000},
  );
