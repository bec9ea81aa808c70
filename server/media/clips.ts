import {readFile} from 'node:fs/promises';
import {join} from 'node:path';
import type {UploadedFile} from './uploadedFiles';

export type ClipName = 'evening' | 'stories';

/** One of the films that `drawClips.ts` has made. */
export const readClip = async (name: ClipName): Promise<UploadedFile> => ({
  name: `${name}.mp4`,
  type: 'video/mp4',
  data: await readFile(join(__dirname, 'clips', `${name}.mp4`)),
});

/** Its first frame, as JPEG. */
export const readClipFrame = (name: ClipName) => readFile(join(__dirname, 'clips', `${name}.jpg`));

/** Members whom nobody plays send videos that were never uploaded, under such names. */
export const isVideoName = (basename: string) => /^video\b|\.(mp4|mov)$/i.test(basename);
