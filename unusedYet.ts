// What is built for screens that are not there yet. Nothing imports this file: it keeps these names
// from knip, which fails `npm run check` for any other that nobody uses. A name leaves when it gets
// its first caller, and the file with the last one.

export {getToken, isOK} from '@/api/errors';
export {SquareCheckboxItem} from '@/components/answers/SquareCheckboxItem';
export {AnimatedTouchableOpacity} from '@/components/buttons/AnimatedTouchableOpacity';
export {itemHeight} from '@/components/sheets/useCommonParams';
export {resetState} from '@/core/flux/BaseStore';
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
  iphone15ProHeight,
  iphone15ProMaxHeight,
  scaleSizeByAspectRatio,
} from '@/core/theme/layout';
export {formatApiDateToLocalDateFns} from '@/core/utilities/apiDates';
export {getDisplayDate} from '@/core/utilities/displayDates';
export {fillArrayWithUndefined} from '@/core/utilities/fillArrayWithUndefined';
export {smilePath} from '@/core/utilities/mediaPaths';
export {useShouldShowPremiumDescription} from '@/hooks/access';
export {
  useBoostBenefitPackage,
  useBoosts,
  useBoostsBalance,
  useInvitedStudents,
  useLikesBenefitPackage,
} from '@/hooks/benefits';
export {useIsAiUserHidden} from '@/hooks/member';
export {useNumberOfVisits, useRouteIsFirstInParent} from '@/hooks/navigation';
export {
  useContacts,
  useLikedMeIds,
  useLikes,
  useMatchesIds,
  useProfileVisitors,
  useUnreadContacts,
  useUnreadOutgoingContacts,
} from '@/hooks/people';
export {
  getIsAIUserAvailable,
  useIsAIUserAvailable,
  useIsCustomer,
  useIsNotificationsDisabled,
} from '@/hooks/tags';
export {useDailyDropConfig} from '@/hooks/useDailyDropConfig';
export {useEffectOnce} from '@/hooks/useEffectOnce';
export {useImageLoadingDurationLogger} from '@/hooks/useImageLoadingDurationLogger';
export {useObservableAction} from '@/hooks/useObservableAction';
export {useSubscriptionIndicator} from '@/hooks/useSubscriptionIndicator';
export {routeToRedevuParam} from '@/navigation/analyticsNames';
export {APP_HOST} from '@/navigation/links/attributionLinks';
export {showAddPublicPhotos} from '@/services/popups/showAddPublicPhotos';
export {genderDict, relationshipGoalsDictWhiteListing} from '@/stores/profile/dictionaries';
