import {getMediaBlurHash} from '@/core/utilities/mediaTags';
import {MediaTag, MediaType} from '../enumerations';
import type {ServerMedia} from '../records';

/** A photo or video of a member. */
export type MediaItem = {basename: string; mediatype: string; tags: string[]};

/** The picture that stands for a member in lists. */
export type Thumbnail = {
  thumbnail?: string;
  thumbnailType: MediaType;
  thumbnailBlurHash?: string;
};

type Tagged = {tags?: readonly string[]} | null | undefined;

const has = (media: Tagged, tag: MediaTag) => media?.tags?.includes(tag) ?? false;

export const thumbnailFilter = (media: Tagged) => has(media, MediaTag.Thumbnail);
export const notHidden = (media: Tagged) => !has(media, MediaTag.Hidden);
export const notSpicy = (media: Tagged) => !has(media, MediaTag.Spicy);
export const notHiddenNotSpicy = (media: Tagged) => notHidden(media) && notSpicy(media);
export const thumbnailNotHidden = (media: Tagged) => thumbnailFilter(media) && notHidden(media);

/** An entry that is not whole is left out: it must not take the other photos with it. */
const soundMedia = (media: readonly ServerMedia[] | undefined) =>
  (media ?? []).filter(file => Boolean(file?.baseName && file.mediaType));

export const mediaAdapter = (media: readonly ServerMedia[]): MediaItem[] =>
  soundMedia(media).map(({baseName, mediaType, tags}) => ({
    basename: baseName,
    mediatype: mediaType,
    tags: tags ?? [],
  }));

/** The chosen picture, else the first one that anybody may see. */
export const thumbnailOf = (given: readonly ServerMedia[] | undefined): Thumbnail => {
  const media = soundMedia(given);
  const chosen = media.find(thumbnailNotHidden) ?? media.find(notHiddenNotSpicy);
  return {
    thumbnail: chosen?.baseName,
    thumbnailType: chosen?.mediaType.startsWith('image') ? MediaType.Image : MediaType.Video,
    thumbnailBlurHash: getMediaBlurHash(chosen?.tags),
  };
};
