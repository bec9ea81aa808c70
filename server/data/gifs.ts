import {readFileSync} from 'node:fs';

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

export const numberOf = (id: string) =>
  [...id].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 997, 7);

export const toGif = (id: string): Gif => ({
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

export const hasGif = (id: string) => pictures().names.includes(id);

/** The emoji of this name as SVG, on 32 x 32 units. */
export const emojiDrawing = (name: string) => pictures().icons[name]?.body ?? '';
