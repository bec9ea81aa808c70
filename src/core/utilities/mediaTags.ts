import {defaultPhotoAspectRatio} from '../theme';

const valueOf = (tags: string[] | null | undefined, name: string) =>
  tags?.find(tag => tag.startsWith(name))?.replace(`${name}:`, '');

const WIDEST = 10;

/** Width divided by height. No photo or video has another one, and nothing could be drawn by it. */
export const soundAspectRatio = (value: unknown) => {
  const ratio = Number(value);
  return ratio >= 1 / WIDEST && ratio <= WIDEST ? ratio : undefined;
};

/** The tags are written by the member's phone. */
export const getMediaAspectRatio = (tags?: string[] | null) =>
  soundAspectRatio(valueOf(tags, 'aspectRatio')) ?? defaultPhotoAspectRatio;

export const getMediaBlurHash = (tags?: string[] | null) => valueOf(tags, 'blurhash');
