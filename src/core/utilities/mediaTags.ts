import {defaultPhotoAspectRatio} from '../theme';

const valueOf = (tags: string[] | null | undefined, name: string) =>
  tags?.find(tag => tag.startsWith(name))?.replace(`${name}:`, '');

/** Width divided by height. */
export const getMediaAspectRatio = (tags?: string[] | null) =>
  Number(valueOf(tags, 'aspectRatio')) || defaultPhotoAspectRatio;

export const getMediaBlurHash = (tags?: string[] | null) => valueOf(tags, 'blurhash');
