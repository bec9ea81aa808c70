import {encode} from 'blurhash';
import {MediaTag} from '@/api/enumerations';
import type {ServerFile} from '@/api/records';
import {channelsOf, type Scene, sceneOf} from './scenes';

const RATIOS = [0.75, 0.8, 0.75, 1, 0.563];

export const aspectRatioOf = (index: number) => RATIOS[index % RATIOS.length] as number;

const COLUMNS = 12;
const ROWS = 16;
const FACE = '#b98a6c';
const HAIR = '#6a5044';

/**
 * The colours of a scene with somebody before it. One for each scene is near enough, and quick
 * enough to be made while the server starts.
 */
const placeholderOf = (scene: Scene) => {
  const known = placeholders.get(scene);
  if (known) {
    return known;
  }
  const [top, middle, bottom] = scene.tones;
  const pixels = new Uint8ClampedArray(COLUMNS * ROWS * 4);
  for (let y = 0; y < ROWS; y += 1) {
    for (let x = 0; x < COLUMNS; x += 1) {
      const isFace = Math.hypot((x - 5.5) / 2.3, (y - 7) / 3) < 1;
      const isHair = Math.hypot((x - 5.5) / 3.3, (y - 6) / 3.8) < 1;
      const behind = y < 6 ? top : y < 11 ? middle : bottom;
      const colour = isFace ? FACE : isHair ? HAIR : behind;
      pixels.set([...channelsOf(colour), 255], (y * COLUMNS + x) * 4);
    }
  }
  const hash = encode(pixels, COLUMNS, ROWS, 4, 3);
  placeholders.set(scene, hash);
  return hash;
};
const placeholders = new Map<Scene, string>();

const NAME = /^\d+-(\d+)$/;

/** Number of a drawn photo; the ones that were never listed are drawn all the same. */
export const portraitIndex = (basename: string) => {
  const [, number] = basename.match(NAME) ?? [];
  return number
    ? Number(number) - 1
    : [...basename].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 97;
};

/** Entries for the drawn photos of a member; the first one is the thumbnail. */
export const portraitFiles = (memberId: string, count: number): ServerFile[] =>
  Array.from({length: count}, (_, index) => ({
    basename: `${memberId}-${index + 1}`,
    mediatype: 'image/jpeg',
    tags: [
      ...(index === 0 ? [MediaTag.Thumbnail] : []),
      `${MediaTag.Blurhash}:${placeholderOf(sceneOf(memberId, index))}`,
      `aspectRatio:${aspectRatioOf(index)}`,
    ],
    created: new Date(Date.UTC(2026, 4, 20 - index, 18)).toISOString(),
  }));
