// What is built for screens that are not there yet. Nothing imports this file: it keeps these names
// from knip, which fails `npm run check` for any other that nobody uses. A name leaves when it gets
// its first caller, and the file with the last one.

export {getToken, isOK} from '@/api/errors';
export {SquareCheckboxItem} from '@/components/answers/SquareCheckboxItem';
export {AnimatedTouchableOpacity} from '@/components/buttons/AnimatedTouchableOpacity';
export {galleryStripStyles} from '@/components/media/galleryMetrics';
export {itemHeight} from '@/components/sheets/useCommonParams';
export {resetState} from '@/core/flux/BaseStore';
export {
  accountAvatarWidth,
  chatAvatarWidth,
  defaultIconSize,
  hitSlop12,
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
  photoMessageHeight,
  photoMessagePreviewSize,
  photoMessageSize,
  photoMessageWidth,
  scaleSizeByAspectRatio,
  statusBarHeightForModalScreen,
} from '@/core/theme/layout';
export {formatApiDateToLocalDateFns} from '@/core/utilities/apiDates';
export {
  getDisplayDate,
  getMessageDisplayDate,
  getMessageFullDate,
} from '@/core/utilities/displayDates';
export {fillArrayWithUndefined} from '@/core/utilities/fillArrayWithUndefined';
export {dialogResource, smilePath} from '@/core/utilities/mediaPaths';
export {stickerSource} from '@/core/utilities/stickerSource';
export {removeHTMLTags} from '@/core/utilities/textMarkup';
export {
  getIsWaitingListBlocked,
  useShouldShowPremiumDescription,
} from '@/hooks/access';
export {
  useBoostBenefitPackage,
  useBoosts,
  useBoostsBalance,
  useFlashMessageBenefitPackage,
  useFollowUpBenefitPackage,
  useInvitedStudents,
  useLikesBenefitPackage,
  useVozizBalance,
} from '@/hooks/benefits';
export {useKeyboardHandlerOnAppStateChange, useListScrollToTopOnTabPress} from '@/hooks/focus';
export {useKeyboardDismisser} from '@/hooks/keyboard';
export {
  useCurrentUser,
  useIsAiUserHidden,
  useIsMyPartner,
} from '@/hooks/member';
export {useNumberOfVisits, useRouteIsFirstInParent} from '@/hooks/navigation';
export {
  useContacts,
  useIsOrvelChat,
  useLikedMeIds,
  useLikes,
  useLocationFilter,
  useMatchesIds,
  useProfileVisitors,
  useUnreadContacts,
  useUnreadOutgoingContacts,
} from '@/hooks/people';
export {
  getIsAIUserAvailable,
  useIsAccountHidden,
  useIsAIUserAvailable,
  useIsAIUserDisabled,
  useIsCustomer,
  useIsNotificationsDisabled,
  usePremiumWithoutVozizExperiment,
} from '@/hooks/tags';
export {useCouldShowFeed} from '@/hooks/useCouldShowFeed';
export {useDailyDropConfig} from '@/hooks/useDailyDropConfig';
export {useEffectOnce} from '@/hooks/useEffectOnce';
export {useImageLoadingDurationLogger} from '@/hooks/useImageLoadingDurationLogger';
export {useMessages} from '@/hooks/useMessages';
export {useObservableAction} from '@/hooks/useObservableAction';
export {useScrollForHeaderAndTabBar} from '@/hooks/useScrollForHeaderAndTabBar';
export {useSubscriptionIndicator} from '@/hooks/useSubscriptionIndicator';
export {routeToRedevuParam} from '@/navigation/analyticsNames';
export {APP_HOST} from '@/navigation/links/attributionLinks';
export {AGE_DIFF_10} from '@/stores/filters/limits';
export {
  genderDict,
  genderIdentityDict,
  relationshipGoalsDictWhiteListing,
  relationshipPreferenceDict,
  sexualIdentityDict,
} from '@/stores/profile/dictionaries';
export {getUserPronoun} from '@/stores/profile/formatters';
