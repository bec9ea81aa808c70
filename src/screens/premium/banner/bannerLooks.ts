import type {ImageSourcePropType} from 'react-native';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import type {PremiumBenefit} from '../benefits/benefits';

type BannerLook = {
  title?: string;
  image?: () => ImageSourcePropType;
  /** Where the arrow stands, under the feature that it points at. */
  arrowLeft: `${number}%`;
  isArrowMirrored?: boolean;
  isWhite?: boolean;
};

export const bannerLooks: Record<PremiumBenefit, BannerLook> = {
  ReadStatus: {
    title: strings['premium-description-banner-delivery-status'],
    image: images.premiumDescriptionReadStatus,
    arrowLeft: '68%',
    isArrowMirrored: true,
  },
  Cities: {
    title: strings['premium-description-banner-cities'],
    image: images.premiumDescriptionCities,
    arrowLeft: '36%',
    isWhite: true,
  },
  PopularUsers: {
    title: strings['premium-description-banner-popular'],
    image: images.premiumDescriptionLikes,
    arrowLeft: '50%',
  },
  LastSeen: {
    title: strings['premium-description-banner-last-seen'],
    image: images.premiumDescriptionLastSeen,
    arrowLeft: '50%',
  },
  ExtraLikes: {
    title: strings['premium-description-banner-likes'],
    image: images.premiumDescriptionLikes,
    arrowLeft: '68%',
    isArrowMirrored: true,
  },
  Voziz: {arrowLeft: '68%'},
  AIUserChat: {arrowLeft: '68%'},
};
