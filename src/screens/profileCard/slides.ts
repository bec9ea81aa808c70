import {orderedPhotos} from '@/components/cards/cardPhotos';
import type {MediaSource} from '@/core/utilities/getMediaSource';
import type {UserMediaSources} from '@/stores/shared/userMediaAdapter';

export type Slide = {
  /** The cover bears the name, also when there is no photo for it. */
  kind: 'match' | 'cover' | 'details' | 'photo';
  photo?: MediaSource;
};

/** The pages of a profile card in their order. */
export const slidesOf = (sources: UserMediaSources, isMatch: boolean): Slide[] => {
  const {first, others} = orderedPhotos(sources);
  return [
    ...(isMatch ? [{kind: 'match' as const}] : []),
    {kind: 'cover', photo: first},
    {kind: 'details'},
    ...others.map(photo => ({kind: 'photo' as const, photo})),
  ];
};
