import {images} from '@/resources/images';
import type {TextKey} from '@/resources/strings';
import {PaymentReason} from '@/services/purchases/paymentReasons';

/** What Voziz pay for. */
export type VozizBenefit = 'Likes' | 'FlashMessages' | 'Boost' | 'FollowUps';

const benefitsArray: VozizBenefit[] = ['Likes', 'FlashMessages', 'Boost', 'FollowUps'];
const benefitsArrayWithoutFlash = benefitsArray.filter(benefit => benefit !== 'FlashMessages');

export const benefitImageMap = {
  Likes: images.vozizBenefitLikes,
  FlashMessages: images.vozizBenefitFlashMessages,
  Boost: images.vozizBenefitBoost,
  FollowUps: images.vozizBenefitFollowUps,
} satisfies Record<VozizBenefit, unknown>;

export const benefitTitleMap: Record<VozizBenefit, TextKey> = {
  Likes: 'buy-voziz-screen-subtitle-likes',
  FlashMessages: 'buy-voziz-screen-subtitle-flash-messages',
  Boost: 'buy-voziz-screen-subtitle-boost',
  FollowUps: 'buy-voziz-screen-subtitle-follow-ups',
};

export const vozizBenefits = (isWithoutFlash: boolean) =>
  isWithoutFlash ? benefitsArrayWithoutFlash : benefitsArray;

/** The slide on which the shop opens. */
export const getIndexByReason = (reason: PaymentReason, isWithoutFlash: boolean) => {
  switch (reason) {
    case PaymentReason.FlashMessage:
      // Without flash messages, the slide that has their place.
      return benefitsArray.indexOf('FlashMessages');
    case PaymentReason.Boost:
      return vozizBenefits(isWithoutFlash).indexOf('Boost');
    case PaymentReason.FollowUp:
      return vozizBenefits(isWithoutFlash).indexOf('FollowUps');
    default:
      return 0;
  }
};
