// What belongs to the product's shared parts and nothing calls at present. Nothing imports this
// file: it keeps these names from knip, which fails `npm run check` for any other that nobody uses.
// A name leaves when it gets its first caller.

export {isOK} from '@/api/errors';
export {AnimatedTouchableOpacity} from '@/components/buttons/AnimatedTouchableOpacity';
export {TransformedPhoto} from '@/components/photos/UserPhoto';
export {
  accountAvatarWidth,
  chatAvatarWidth,
  hitSlopLeft16,
  ip_5_height,
  ip_5_width,
  ip_6_height,
  ip_6_width,
  ip_plus_height,
  ip_plus_width,
  iphone13miniHeight,
  iphone15ProMaxHeight,
  scaleSizeByAspectRatio,
} from '@/core/theme/layout';
export {formatApiDateToLocalDateFns} from '@/core/utilities/apiDates';
export {getDisplayDate} from '@/core/utilities/displayDates';
export {smilePath} from '@/core/utilities/mediaPaths';
export {useBoosts, useBoostsBalance} from '@/hooks/benefits';
export {useNumberOfVisits, useRouteIsFirstInParent} from '@/hooks/navigation';
export {
  useContacts,
  useLikedMeIds,
  useLikes,
  useMatchesIds,
  useMyLikes,
  useProfileVisitors,
  useUnreadOutgoingContacts,
} from '@/hooks/people';
export {useIsAIUserAvailable, useIsCustomer} from '@/hooks/tags';
export {useImageLoadingDurationLogger} from '@/hooks/useImageLoadingDurationLogger';
export {useSubscriptionIndicator} from '@/hooks/useSubscriptionIndicator';
export {APP_HOST} from '@/navigation/links/attributionLinks';
export {genderDict} from '@/stores/profile/dictionaries';
