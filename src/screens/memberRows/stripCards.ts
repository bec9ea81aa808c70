import {orderedPhotos} from '@/components/cards/cardPhotos';
import type {MediaSource} from '@/core/utilities/getMediaSource';
import type {UserMediaSources} from '@/stores/shared/userMediaAdapter';

type Content =
  | {kind: 'photo'; photo: MediaSource | undefined; isMain: boolean}
  | {kind: 'details' | 'message' | 'match' | 'spacer'};

/** The column decides a card's size, and is the "step" of its events. */
export type StripCard = Content & {columnIndex: number};

type Photos = Pick<UserMediaSources, 'thumbnailMedia' | 'restMedia'>;

const mainPhoto = (photo?: MediaSource): Content => ({kind: 'photo', photo, isMain: true});
const otherPhoto = (photo: MediaSource): Content => ({kind: 'photo', photo, isMain: false});

/** A visitor's cards from left to right. */
export const visitorCards = (media: Photos): StripCard[] => {
  const {first, others} = orderedPhotos(media);
  const cards: Content[] = [mainPhoto(first), {kind: 'details'}, ...others.map(otherPhoto)];
  return cards.map((card, columnIndex) => ({...card, columnIndex}));
};

/**
 * The cards of a like from left to right. Its columns count from the right, so that the others keep
 * their sizes when the match card joins.
 */
export const likeCards = (
  {thumbnailMedia, restMedia}: Photos,
  {isMatch, hasMessage}: {isMatch: boolean; hasMessage: boolean},
): StripCard[] => {
  const leads = thumbnailMedia && thumbnailMedia.basename !== restMedia[0]?.basename;
  const [main, second, ...others] = leads ? [thumbnailMedia, ...restMedia] : restMedia;
  const cards: Content[] = [
    ...(isMatch ? [{kind: 'match'} as const] : []),
    ...(hasMessage ? [{kind: 'message'} as const] : []),
    mainPhoto(main),
    ...(second ? [otherPhoto(second)] : []),
    {kind: 'details'},
    ...others.map(otherPhoto).reverse(),
  ];
  if (cards.length === 2) {
    cards.push({kind: 'spacer'});
  }
  return cards.map((card, index) => ({...card, columnIndex: cards.length - 1 - index}));
};
