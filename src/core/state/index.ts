export {bottomActionSheetHandler, verifiedProfileBottomActionSheetHandler} from './actionSheets';
export {AppState, appState} from './appState';
export {
  MatchAnimation,
  profileCardIndexCache,
  profileCardMatchAnimationState,
  profileCardOffsetCache,
} from './cardCaches';
export {editMessageState, type SelectedMessage, selectedMessageState} from './chatStates';
export {
  actionButtonSparkTrigger,
  FeedActiveCardType,
  feedActiveCardType,
  feedBannerDifferentLocations,
  feedBannerShouldHideTrigger,
  sparkOnSlide,
} from './feedStates';
export {resetMemberValues} from './memberValues';
export {SearchConfig} from './SearchConfig';
export {
  type AppleAuthInfo,
  appleAuthInfoStorage,
  likesReloadTrigger,
  premiumPackagesCache,
  purchasePremiumState,
} from './triggers';
export {type ValueHolder, valueHolder} from './valueHolder';
