import {appTheme} from '@/core/theme';
import {profileResource, userPhotoPath} from '@/core/utilities/mediaPaths';
import type {Slide} from '../profileCard/slides';

export const MediaGalleryPageType = {
  UserDetails: 'user-details',
  Image: 'image',
  Match: 'match',
} as const;
export type MediaGalleryPageType = (typeof MediaGalleryPageType)[keyof typeof MediaGalleryPageType];

export const pageTypeOf = (slide: Slide | undefined): MediaGalleryPageType => {
  if (slide?.kind === 'match') {
    return MediaGalleryPageType.Match;
  }
  return slide?.kind === 'details' ? MediaGalleryPageType.UserDetails : MediaGalleryPageType.Image;
};

export const pageColors = {
  [MediaGalleryPageType.Image]: appTheme.$black,
  [MediaGalleryPageType.Match]: appTheme.$perfume,
  [MediaGalleryPageType.UserDetails]: appTheme.$frenchLilacLight,
};

/** The page of the photo, or the first when it has gone; without a name, the details. */
export const openingPageOf = (slides: Slide[], basename: string | undefined) =>
  Math.max(
    slides.findIndex(({kind, photo}) =>
      basename ? photo?.basename === basename : kind === 'details',
    ),
    0,
  );

/** What a report from this page is about: its photo, and the profile where there is none. */
export const reportedContentOf = (userId: string, slide: Slide | undefined) =>
  slide?.photo?.basename ? userPhotoPath(userId, slide.photo.basename) : profileResource(userId);
