// The hooks that screens of every feature share. Inside `src` import them from their own modules:
// some of them lead to features whose screens use others.

export {USER_PROFILE_QUERY_PREFIX} from '@/navigation/links/linkConstants';
export {
  getIsWaitingListBlocked,
  useDeclinedCount,
  useIsCampusStudentByLocation,
  useIsWaitingListBlocked,
  useShouldShowPremiumDescription,
} from './access';
export {
  useBoostBenefitPackage,
  useBoosts,
  useBoostsBalance,
  useFlashMessageBenefitPackage,
  useFollowUpBenefitPackage,
  useInvitedStudents,
  useLikesBenefitPackage,
  useVozizBalance,
} from './benefits';
export {
  useDisabledBackButton,
  useIsAppFocused,
  useKeyboardHandlerOnAppStateChange,
  useListScrollToTopOnTabPress,
} from './focus';
export {
  useConfig,
  useCurrentUser,
  useCurrentUserId,
  useIsAiUserHidden,
  useIsFreeFlashExperiment,
  useIsMyPartner,
  useIsWhiteListing,
  useMyPartner,
} from './member';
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
} from './people';
export {
  getIsAIUserAvailable,
  getIsAiBotFlow,
  useAdvertisingTag,
  useCampusTags,
  useExperimentTags,
  useIsAccountHidden,
  useIsAIUserAvailable,
  useIsAIUserDisabled,
  useIsAiBotFlow,
  useIsCampusStudent,
  useIsCustomer,
  useIsNotificationsDisabled,
  useIsSubscriber,
  usePremiumWithoutVozizExperiment,
  useUserTags,
  useWaitingListTag,
} from './tags';
export {useCouldShowFeed} from './useCouldShowFeed';
export {useDailyDropConfig} from './useDailyDropConfig';
export {useDynamicLinking} from './useDynamicLinking';
export {useEffectOnce} from './useEffectOnce';
export {useFlashMessageAction} from './useFlashMessageAction';
export {useImageLoadingDurationLogger} from './useImageLoadingDurationLogger';
export {useIsFirstTabActive} from './useIsFirstTabActive';
export {useMessages} from './useMessages';
export {usePrevious} from './usePrevious';
export {useScrollForHeaderAndTabBar} from './useScrollForHeaderAndTabBar';
export {useScrollHandler} from './useScrollHandler';
export {useTimer} from './useTimer';
export {usersRequestedCache, useUser} from './useUser';
export {getIsWhiteListing} from './whiteListing';
