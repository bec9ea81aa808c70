import {GenderIdentityPreferences} from '@/api/enumerations';
import {animations} from '@/resources/animations';
import {images} from '@/resources/images';
import type {PremiumBenefit} from './benefits';

/** Height over width. */
export const imageAspectRatio = 0.872;
export const whiteListImageAspectRatio = 0.875;

const whiteListingBenefits = ['PopularUsers', 'LastSeen', 'ExtraLikes'] as const;

const hasTamerPicture = (
  benefit: PremiumBenefit,
): benefit is (typeof whiteListingBenefits)[number] =>
  whiteListingBenefits.some(one => one === benefit);

const viewerOf = (genderIdentity: unknown) => {
  if (genderIdentity === GenderIdentityPreferences.Man) {
    return 'Man';
  }
  return genderIdentity === GenderIdentityPreferences.Woman ? 'Woman' : 'Other';
};

/** What shows a benefit to this member: a still picture or an animation. */
export const benefitArt = (
  benefit: PremiumBenefit,
  genderIdentity: unknown,
  isWhiteListing: boolean,
) => {
  const viewer = viewerOf(genderIdentity);
  if (benefit === 'AIUserChat') {
    return {image: images.benefitAIUserChat};
  }
  if (isWhiteListing && hasTamerPicture(benefit)) {
    return {image: images[`benefit${benefit}${viewer}WhiteListing`]};
  }
  return {
    animation:
      benefit === 'ExtraLikes'
        ? animations.benefitExtraLikes
        : animations[`benefit${benefit}${viewer}`],
  };
};
