import {encode} from 'blurhash';
import {MediaTag} from '@/api/enumerations';
import type {ServerFile} from '@/api/records';
import {type Motif, photoCalled} from './motifs';
import {channelsOf, type Scene} from './scenes';

const COLUMNS = 12;
const ROWS = 16;
const FACE = '#b98a6c';
const HAIR = '#6a5044';

/**
 * The colours of a scene, and of somebody before it. One for each scene is near enough, and quick
 * enough to be made while the server starts.
 */
const placeholderOf = ({scene, isPortrait}: Motif) => {
  const placeholders = isPortrait ? withSomebody : withNobody;
  const known = placeholders.get(scene);
  if (known) {
    return known;
  }
  const [top, middle, bottom] = scene.tones;
  const pixels = new Uint8ClampedArray(COLUMNS * ROWS * 4);
  for (let y = 0; y < ROWS; y += 1) {
    for (let x = 0; x < COLUMNS; x += 1) {
      const isFace = isPortrait && Math.hypot((x - 5.5) / 2.3, (y - 7) / 3) < 1;
      const isHair = isPortrait && Math.hypot((x - 5.5) / 3.3, (y - 6) / 3.8) < 1;
      const behind = y < 6 ? top : y < 11 ? middle : bottom;
      const colour = isFace ? FACE : isHair ? HAIR : behind;
      pixels.set([...channelsOf(colour), 255], (y * COLUMNS + x) * 4);
    }
  }
  const hash = encode(pixels, COLUMNS, ROWS, 4, 3);
  placeholders.set(scene, hash);
  return hash;
};
const withSomebody = new Map<Scene, string>();
const withNobody = new Map<Scene, string>();

/** Entries for the drawn photos of a member; the first one is a portrait, and the thumbnail. */
export const portraitFiles = (memberId: string, count: number): ServerFile[] =>
  Array.from({length: count}, (_, index) => {
    const basename = `${memberId}-${index + 1}`;
    const {motif} = photoCalled(basename, memberId);
    return {
      basename,
      mediatype: 'image/jpeg',
      tags: [
        ...(index === 0 ? [MediaTag.Thumbnail] : []),
        `${MediaTag.Blurhash}:${placeholderOf(motif)}`,
        `aspectRatio:${motif.aspectRatio}`,
      ],
      created: new Date(Date.UTC(2026, 4, 20 - index, 18)).toISOString(),
    };
  });

/** The entry for a member's film. */
export const videoFile = (memberId: string): ServerFile => ({
  basename: `video-${memberId}`,
  mediatype: 'video/mp4',
  tags: ['aspectRatio:0.563'],
  created: new Date(Date.UTC(2026, 4, 20, 12)).toISOString(),
});
