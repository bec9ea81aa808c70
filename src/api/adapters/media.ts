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

export const mediaAdapter = ({baseName, mediaType, tags}: ServerMedia): MediaItem => ({
  basename: baseName,
  mediatype: mediaType,
  tags,
});

/** The chosen picture, else the first one that anybody may see. */
export const thumbnailOf = (media: readonly ServerMedia[] | undefined): Thumbnail => {
  const chosen = media?.find(thumbnailNotHidden) ?? media?.find(notHiddenNotSpicy);
  return {
    thumbnail: chosen?.baseName,
    thumbnailType: chosen?.mediaType.startsWith('image') ? MediaType.Image : MediaType.Video,
    thumbnailBlurHash: getMediaBlurHash(chosen?.tags),
  };
};
