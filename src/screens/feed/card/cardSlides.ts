import type {User} from '@/api/adapters';
import {orderedPhotos} from '@/components/cards';
import {FeedActiveCardType} from '@/core/state';
import type {MediaSource} from '@/core/utilities/getMediaSource';
import type {UserMediaSources} from '@/stores/shared/userMediaAdapter';

export const UserDetailsCardType = {
  Details: 'details',
  Interests: 'interests',
  Partners: 'partners',
} as const;
export type UserDetailsCardType = (typeof UserDetailsCardType)[keyof typeof UserDetailsCardType];

export type DetailSlide = {
  type: UserDetailsCardType;
  showInterests: boolean;
  showPartners: boolean;
  photo?: undefined;
};
/** Without a photo it shows the placeholder. */
type PhotoSlide = {type?: undefined; photo?: MediaSource};
export type CardSlide = DetailSlide | PhotoSlide;

export const DETAILS_INDEX = 1;

const MANY_INTERESTS = 13;
const MANY_PARTNERS = 4;
/** Interests and partners that still fit on one slide together. */
const FEW_OF_BOTH = 4;

const {Details, Interests, Partners} = UserDetailsCardType;

const detailSlides = (interests: number, partners: number): DetailSlide[] => {
  const showInterests = interests < MANY_INTERESTS;
  const areTooManyTogether = showInterests && partners > 0 && interests + partners > FEW_OF_BOTH;
  const showPartners = partners < MANY_PARTNERS && !areTooManyTogether;
  return [
    {type: Details, showInterests, showPartners},
    ...(showInterests ? [] : [{type: Interests, showInterests: true, showPartners: false}]),
    ...(showPartners ? [] : [{type: Partners, showInterests: false, showPartners: true}]),
  ];
};

/** The first photo, one to three slides of details, the other photos. */
export const cardSlides = (
  {interests, partners}: Partial<User>,
  media: UserMediaSources,
): CardSlide[] => {
  const {first, others} = orderedPhotos(media);
  return [
    {photo: first},
    ...detailSlides(interests?.length ?? 0, partners?.length ?? 0),
    ...others.map(photo => ({photo})),
  ];
};

export const isSpicySlide = (slide?: CardSlide) => Boolean(slide?.photo?.isSpicy);

/** The placeholder stands on black, where a dark title could not be read: it counts as a photo. */
export const cardTypeOf = (slide?: CardSlide) =>
  slide?.type ? FeedActiveCardType.UserDetails : FeedActiveCardType.Photo;

/** Where a gallery opens: on the photo, else on the first slide; without a name on the details. */
export const slideOfPhoto = (slides: CardSlide[], basename?: string) =>
  basename
    ? Math.max(
        0,
        slides.findIndex(({photo}) => photo?.basename === basename),
      )
    : DETAILS_INDEX;
