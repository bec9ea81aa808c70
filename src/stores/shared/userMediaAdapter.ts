/*
 * Sorts a member's photos into a thumbnail, hidden ones and the rest, in one pass that keeps their
 * order. Hidden is tested first, then thumbnail, then spicy, so a photo lands in one place at most
 * while sorting.
 */
import {type MediaItem, notHidden, notSpicy, thumbnailFilter} from '@/api/adapters';
import {profileImageSize} from '@/core/theme';
import {getMediaSource, type MediaSource} from '@/core/utilities/getMediaSource';
import {PhotoTransformation} from '@/core/utilities/photoTransformations';
import {isAndroid} from '@/platform/device';
import {context} from '../context';

/** What screens show of one member's photos. */
export type UserMediaSources = {
  thumbnailMedia: MediaSource | null;
  hiddenMedia: MediaSource[];
  restMedia: MediaSource[];
};

/** By member id. */
export type MediaSourcesOfUsers = Record<string, UserMediaSources>;

type WithMedia = {userId: string; media?: readonly MediaItem[]};

export const areSpicyPhotosShown = () => {
  const {spicyPhotosEnabledAndroid, spicyPhotosEnabledIOS} = context.config.store.getState();
  // Each platform has its own switch; one that is not set counts as on.
  return (isAndroid ? spicyPhotosEnabledAndroid : spicyPhotosEnabledIOS) ?? true;
};

export const userMediaAdapter = ({userId, media = []}: WithMedia): UserMediaSources => {
  const isSpicyShown = areSpicyPhotosShown();
  const hiddenMedia: MediaSource[] = [];
  const restMedia: MediaSource[] = [];
  let thumbnail: MediaSource | undefined;
  for (const item of media) {
    const source = getMediaSource({
      userId,
      basename: item.basename,
      tags: item.tags,
      size: profileImageSize,
      transformation: PhotoTransformation.DetectFace,
    });
    // Tested before the thumbnail tag, so a hidden photo never becomes the thumbnail.
    if (!notHidden(item)) {
      hiddenMedia.push(source);
    } else if (thumbnailFilter(item)) {
      // Of several the last one counts.
      thumbnail = source;
    } else if (notSpicy(item) || isSpicyShown) {
      // With no chosen thumbnail, the first of these that is not spicy serves as one and stays in
      // this list too.
      restMedia.push(source);
    }
  }
  return {
    thumbnailMedia: thumbnail ?? restMedia.find(notSpicy) ?? null,
    hiddenMedia,
    restMedia,
  };
};
