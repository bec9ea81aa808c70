import sharp from 'sharp';
import {emojiDrawing, type GifSize, numberOf, sizeOf, toGif} from '../data/gifs';

const STICKER = 432;

/** An emoji with the white edge of a cut-out sticker, as PNG. */
export const drawSticker = async (emoji: string) => {
  const size = {width: STICKER, height: STICKER};
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-1.5 -1.5 35 35" width="${STICKER}" height="${STICKER}">${emojiDrawing(emoji)}</svg>`;
  const picture = await sharp(Buffer.from(drawing)).png({compressionLevel: 1}).toBuffer();
  // The outline grows by being softened and made hard again; SVG's own filter for it takes seconds.
  const soft = await sharp(picture).extractChannel(3).blur(7).raw().toBuffer();
  const edge = Buffer.alloc(soft.length * 4, 255);
  soft.forEach((alpha, at) => {
    edge[at * 4 + 3] = Math.min(255, Math.max(0, alpha - 6) * 36);
  });
  return sharp(edge, {raw: {...size, channels: 4}})
    .composite([{input: picture}])
    .png()
    .toBuffer();
};

const FRAMES = 12;
const FRAME_MILLISECONDS = 70;

/** The movement of the picture at a moment from 0 to 1; the end meets the beginning. */
const MOVES: ((moment: number) => string)[] = [
  moment => `scale(${1 + 0.18 * Math.sin(2 * Math.PI * moment)})`,
  moment => `rotate(${18 * Math.sin(2 * Math.PI * moment)})`,
  moment => `translate(0 ${-5 * Math.abs(Math.sin(2 * Math.PI * moment))})`,
];

export const drawGif = async (id: string, size: GifSize) => {
  const {width, height} = sizeOf(toGif(id), size);
  const number = numberOf(id);
  const move = MOVES[number % MOVES.length] as (moment: number) => string;
  const scale = (Math.min(width, height) * 0.62) / 32;
  // All frames stand below each other in one drawing.
  const frames = Array.from(
    {length: FRAMES},
    (_, frame) =>
      `<g transform="translate(${width / 2} ${(frame + 0.5) * height}) scale(${scale}) ${move(frame / FRAMES)} translate(-16 -16)">${emojiDrawing(id)}</g>`,
  );
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height * FRAMES}"><rect width="100%" height="100%" fill="hsl(${(number * 47) % 360} 75% 86%)"/>${frames.join('')}</svg>`;
  const pixels = await sharp(Buffer.from(drawing)).ensureAlpha().raw().toBuffer();
  return sharp(pixels, {
    raw: {width, height: height * FRAMES, channels: 4, pageHeight: height},
  })
    .gif({effort: 2, loop: 0, delay: Array(FRAMES).fill(FRAME_MILLISECONDS)})
    .toBuffer();
};
