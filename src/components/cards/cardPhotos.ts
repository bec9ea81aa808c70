import {UserGender} from '@/api/enumerations';
import type {MediaSource} from '@/core/utilities/getMediaSource';
import {Resources} from '@/resources';

type Photos = {thumbnailMedia: MediaSource | null; restMedia: readonly MediaSource[]};

/** The photo that stands first, if there is one, and the others without it. */
export const orderedPhotos = ({thumbnailMedia, restMedia}: Photos) => {
  const first = thumbnailMedia ?? restMedia.find(photo => !photo.isSpicy);
  return {first, others: restMedia.filter(photo => photo.basename !== first?.basename)};
};

/** A spicy photo is for those who have a conversation with its owner. */
export const isBlurred = (photo: MediaSource | null | undefined, hasChatWithUser: boolean) =>
  Boolean(photo?.isSpicy) && !hasChatWithUser;

type Size = 'source' | 'previewSource' | 'feedScreenSource' | 'fullScreenSource';

/** The address of a photo as this viewer may see it. */
export const visibleSource = (photo: MediaSource, size: Size, hasChatWithUser: boolean) =>
  photo[isBlurred(photo, hasChatWithUser) ? (`${size}Blurred` as const) : size];

export const noPhotoImage = (gender: string | undefined) =>
  gender === UserGender.Male ? Resources.images.noPhotoMale() : Resources.images.noPhotoFemale();
