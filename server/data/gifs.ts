import {readFileSync} from 'node:fs';
import sharp from 'sharp';

/** What the quick topics of the picker, and words like them, find; in this order. */
const TOPICS: Record<string, string> = {
  hello:
    'waving-hand hugging-face sun-with-face victory-hand grinning-face bouquet star-struck partying-face hot-beverage',
  love: 'red-heart smiling-face-with-hearts face-blowing-a-kiss heart-hands kiss-mark two-hearts heart-with-arrow smiling-face-with-heart-eyes rose revolving-hearts love-letter growing-heart beating-heart',
  lol: 'face-with-tears-of-joy rolling-on-the-floor-laughing grinning-squinting-face cat-with-tears-of-joy zany-face squinting-face-with-tongue clown-face upside-down-face',
  omg: 'exploding-head face-screaming-in-fear astonished-face face-with-open-mouth flushed-face hushed-face collision see-no-evil-monkey weary-cat',
};

const SIZES = {small: 100, downsized: 200};
export type GifSize = keyof typeof SIZES;

export type Gif = {id: string; title: string; aspectRatio: number};

/** "🌹" and the like find their picture too. */
type Pictures = {
  icons: Record<string, {body: string}>;
  names: string[];
  byCharacter: Record<string, string>;
};

const read = (file: string) =>
  JSON.parse(readFileSync(require.resolve(`@iconify-json/fluent-emoji-flat/${file}`), 'utf8'));

const CATEGORIES = [
  'Smileys & Emotion',
  'People & Body',
  'Animals & Nature',
  'Food & Drink',
  'Activities',
];

let loaded: Pictures | undefined;

/** Some megabytes, read when the first GIF is asked for. */
const pictures = (): Pictures => {
  if (!loaded) {
    const {icons} = read('icons.json');
    const {categories} = read('metadata.json');
    const favourites = Object.values(TOPICS).flatMap(names => names.split(' '));
    const all = CATEGORIES.flatMap((category): string[] => categories[category]);
    const names = [...new Set([...favourites, ...all])].filter(
      name => name in icons && !/-(light|medium|dark)$/.test(name),
    );
    loaded = {icons, names, byCharacter: read('chars.json')};
  }
  return loaded;
};

const numberOf = (id: string) =>
  [...id].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 997, 7);

const toGif = (id: string): Gif => ({
  id,
  title: id.replaceAll('-', ' '),
  aspectRatio: [1, 1.25, 1.5, 0.8][numberOf(id) % 4] ?? 1,
});

export const trendingGifs = (): Gif[] => pictures().names.map(toGif);

/** Every word of the query has to begin a word of the title, or of a topic that names the GIF. */
export const searchGifs = (query: string): Gif[] => {
  const {names, byCharacter} = pictures();
  const words = query.toLowerCase().split(/\s+/).filter(Boolean);
  const character = [...query.trim()][0]?.codePointAt(0)?.toString(16) ?? '';
  const pictured = byCharacter[character];
  return names
    .filter(name => {
      const known = [
        ...name.split('-'),
        ...Object.keys(TOPICS).filter(topic => TOPICS[topic]?.split(' ').includes(name)),
      ];
      return name === pictured || words.every(word => known.some(text => text.startsWith(word)));
    })
    .map(toGif);
};

export const sizeOf = ({aspectRatio}: Gif, size: GifSize) => ({
  width: Math.round(SIZES[size] * aspectRatio),
  height: SIZES[size],
});

const FRAMES = 12;
const FRAME_MILLISECONDS = 70;

/** The movement of the picture at a moment from 0 to 1; the end meets the beginning. */
const MOVES: ((moment: number) => string)[] = [
  moment => `scale(${1 + 0.18 * Math.sin(2 * Math.PI * moment)})`,
  moment => `rotate(${18 * Math.sin(2 * Math.PI * moment)})`,
  moment => `translate(0 ${-5 * Math.abs(Math.sin(2 * Math.PI * moment))})`,
];

/** Draws the GIF; nothing when there is none of this name. */
export const drawGif = async (id: string, size: GifSize): Promise<Buffer | undefined> => {
  const {icons, names} = pictures();
  const picture = names.includes(id) ? icons[id] : undefined;
  if (!picture) {
    return undefined;
  }
  const {width, height} = sizeOf(toGif(id), size);
  const number = numberOf(id);
  const move = MOVES[number % MOVES.length] as (moment: number) => string;
  const scale = (Math.min(width, height) * 0.62) / 32;
  // All frames stand below each other in one drawing.
  const frames = Array.from(
    {length: FRAMES},
    (_, frame) =>
      `<g transform="translate(${width / 2} ${(frame + 0.5) * height}) scale(${scale}) ${move(frame / FRAMES)} translate(-16 -16)">${picture.body}</g>`,
  );
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height * FRAMES}"><rect width="100%" height="100%" fill="hsl(${(number * 47) % 360} 75% 86%)"/>${frames.join('')}</svg>`;
  const pixels = await sharp(Buffer.from(drawing)).ensureAlpha().raw().toBuffer();
  return sharp(pixels, {
    raw: {width, height: height * FRAMES, channels: 4, pageHeight: height},
  })
    .gif({loop: 0, delay: Array(FRAMES).fill(FRAME_MILLISECONDS)})
    .toBuffer();
};
