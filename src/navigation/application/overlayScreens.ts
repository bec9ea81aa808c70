import {modalScreenNavigationOptions} from '@/components/modals/modalScreenNavigationOptions';
import {isAndroid, isIOS} from '@/platform/device';
import {appUpdatingEntry} from '@/screens/updating/entry';
import type {AppRoutes} from '../routes';
import {bareHeader, fade, noHeader, risingScreen, sheet, vertical} from '../stacks/optionSets';
import type {ScreenList} from '../stacks/screens';
import {disclaimerOptions, profileOptions} from './screenOptions';

/** What opens above all full screens; `Root`, which holds those, comes first. */
export const overlayScreens: ScreenList<AppRoutes> = {
  AppUpdating: appUpdatingEntry,
  Filters: {
    load: () =>
      import('@/screens/filters/overview/FiltersScreen').then(module => module.FiltersScreen),
    opens: ['FilterLocation', 'FilterSelect', 'FilterHeight'],
    options: sheet(),
  },
  FilterSelect: {
    load: () =>
      import('@/screens/filters/select/FilterSelectScreen').then(
        module => module.FilterSelectScreen,
      ),
    options: sheet({headerShown: false}),
  },
  FilterHeight: {
    load: () =>
      import('@/screens/filters/height/FilterHeightScreen').then(
        module => module.FilterHeightScreen,
      ),
    options: sheet({headerShown: false, gestureEnabled: false}),
  },
  FilterLocation: {
    load: () =>
      import('@/screens/filters/location/FilterLocationScreen').then(
        module => module.FilterLocationScreen,
      ),
    opens: ['FilterLocationCity', 'LocationRequestModal'],
    options: sheet({headerShown: false}),
  },
  FilterLocationCity: {
    load: () =>
      import('@/screens/filters/location/FilterLocationCityScreen').then(
        module => module.FilterLocationCityScreen,
      ),
    options: sheet({headerShown: false, gestureEnabled: false}),
  },
  MediaGallery: {
    load: () =>
      import('@/screens/mediaGallery/MediaGalleryScreen').then(module => module.MediaGalleryScreen),
    idParameter: 'userId',
    opens: ['Chat', 'ReportReview'],
    options: {...risingScreen, presentation: 'card'},
  },
  FeedMediaGallery: {
    load: () =>
      import('@/screens/feedGallery/FeedMediaGalleryScreen').then(
        module => module.FeedMediaGalleryScreen,
      ),
    options: {
      ...fade,
      ...noHeader,
      presentation: isIOS ? 'card' : undefined,
      gestureEnabled: false,
    },
  },
  BuyVoziz: {
    load: () => import('@/screens/voziz/BuyVozizScreen').then(module => module.BuyVozizScreen),
    options: risingScreen,
  },
  PersonalOffer: {
    load: () =>
      import('@/screens/premium/personalOffer/PersonalOfferScreen').then(
        module => module.PersonalOfferScreen,
      ),
    opens: ['BuyPremium'],
    options: {...vertical, ...bareHeader, headerShadowVisible: false},
  },
  PremiumDescription: {
    load: () =>
      import('@/screens/premium/description/PremiumDescriptionScreen').then(
        module => module.PremiumDescriptionScreen,
      ),
    options: risingScreen,
  },
  BuyPremium: {
    load: () =>
      import('@/screens/premium/buy/BuyPremiumScreen').then(module => module.BuyPremiumScreen),
    opens: ['PremiumDescriptionModal', 'BoostProfileAfterPremiumModal'],
    options: risingScreen,
  },
  BuyPremiumWithDiscount: {
    load: () =>
      import('@/screens/premium/discount/BuyPremiumWithDiscountScreen').then(
        module => module.BuyPremiumWithDiscountScreen,
      ),
    opens: ['PremiumDescriptionModal'],
    options: risingScreen,
  },
  LikesRenewModal: {
    load: () =>
      import('@/screens/offers/likes/LikesRenewModal').then(module => module.LikesRenewModal),
    opens: ['BuyPremium', 'BuyVoziz'],
    options: modalScreenNavigationOptions,
  },
  ConnectWithPopularUsersModal: {
    load: () =>
      import('@/screens/offers/premiumFeatures/ConnectWithPopularUsersModal').then(
        module => module.ConnectWithPopularUsersModal,
      ),
    opens: ['PersonalOffer', 'BuyPremium'],
    options: modalScreenNavigationOptions,
  },
  WaitForAnswerModal: {
    load: () =>
      import('@/screens/chat/send/WaitForAnswerModal').then(module => module.WaitForAnswerModal),
    options: modalScreenNavigationOptions,
  },
  LastFreeMessageModal: {
    load: () =>
      import('@/screens/offers/messages/LastFreeMessageModal').then(
        module => module.LastFreeMessageModal,
      ),
    options: modalScreenNavigationOptions,
  },
  ViewProfileModal: {
    load: () =>
      import('@/screens/viewProfile/ViewProfileModal').then(module => module.ViewProfileModal),
    idParameter: 'userId',
    options: profileOptions,
    opens: ['MediaGallery', 'Chat'],
  },
  AddLikesModal: {
    load: () => import('@/screens/offers/likes/AddLikesModal').then(module => module.AddLikesModal),
    opens: ['BuyPremium', 'BuyVoziz'],
    options: modalScreenNavigationOptions,
  },
  DisableSafeModeModal: {
    load: () =>
      import('@/screens/chat/safeMode/modals/DisableSafeModeModal').then(
        module => module.DisableSafeModeModal,
      ),
    options: modalScreenNavigationOptions,
  },
  DisableAndSendSafeModeModal: {
    load: () =>
      import('@/screens/chat/safeMode/modals/DisableAndSendSafeModeModal').then(
        module => module.DisableAndSendSafeModeModal,
      ),
    options: modalScreenNavigationOptions,
  },
  SafeModeOnModal: {
    load: () =>
      import('@/screens/chat/safeMode/modals/SafeModeOnModal').then(
        module => module.SafeModeOnModal,
      ),
    options: modalScreenNavigationOptions,
  },
  FlashMessageDescriptionModal: {
    load: () =>
      import('@/screens/chat/modals/FlashMessageDescriptionModal').then(
        module => module.FlashMessageDescriptionModal,
      ),
    options: modalScreenNavigationOptions,
  },
  LocationRequestModal: {
    load: () =>
      import('@/components/requests/LocationRequestModal').then(
        module => module.LocationRequestModal,
      ),
    options: modalScreenNavigationOptions,
  },
  BoostProfileModal: {
    load: () =>
      import('@/screens/offers/boost/BoostProfileModal').then(module => module.BoostProfileModal),
    opens: ['BuyPremium', 'BuyVoziz'],
    options: modalScreenNavigationOptions,
  },
  BoostProfileAfterPremiumModal: {
    load: () =>
      import('@/screens/offers/boost/BoostProfileAfterPremiumModal').then(
        module => module.BoostProfileAfterPremiumModal,
      ),
    opens: ['BoostProfileModal'],
    options: modalScreenNavigationOptions,
  },
  SendFlashMessageModal: {
    load: () =>
      import('@/screens/offers/messages/SendFlashMessageModal').then(
        module => module.SendFlashMessageModal,
      ),
    opens: ['Chat', 'BuyPremium', 'BuyVoziz'],
    options: modalScreenNavigationOptions,
  },
  UnlockOnlineModal: {
    load: () =>
      import('@/screens/offers/premiumFeatures/UnlockOnlineModal').then(
        module => module.UnlockOnlineModal,
      ),
    opens: ['PersonalOffer', 'BuyPremium'],
    options: modalScreenNavigationOptions,
  },
  AIUserDescriptionModal: {
    load: () =>
      import('@/screens/chat/companion/AIUserDescriptionModal').then(
        module => module.AIUserDescriptionModal,
      ),
    options: modalScreenNavigationOptions,
  },
  AIUserMessageModal: {
    load: () =>
      import('@/screens/chat/companion/AIUserMessageModal').then(
        module => module.AIUserMessageModal,
      ),
    opens: ['BuyPremium'],
    options: modalScreenNavigationOptions,
  },
  PremiumDescriptionModal: {
    load: () =>
      import('@/screens/premium/description/PremiumDescriptionModal').then(
        module => module.PremiumDescriptionModal,
      ),
    options: modalScreenNavigationOptions,
  },
  NonBinaryDisclaimer: {
    load: () =>
      import('@/screens/nonBinaryDisclaimer/NonBinaryDisclaimerScreen').then(
        m => m.NonBinaryDisclaimerScreen,
      ),
    options: disclaimerOptions,
  },
  PartnerAcceptedModal: {
    load: () =>
      import('@/screens/partners/modals/PartnerAcceptedModal').then(
        module => module.PartnerAcceptedModal,
      ),
    options: modalScreenNavigationOptions,
  },
  PartnersWithUserModal: {
    load: () =>
      import('@/screens/partners/modals/PartnersWithUserModal').then(
        module => module.PartnersWithUserModal,
      ),
    options: modalScreenNavigationOptions,
  },
  ProfileCheckInProgressModal: {
    load: () =>
      import('@/screens/waitingList/status/ProfileCheckInProgressModal').then(
        module => module.ProfileCheckInProgressModal,
      ),
    opens: ['BuyPremium'],
    options: modalScreenNavigationOptions,
  },
  ShowFaceModal: {
    load: () =>
      import('@/screens/chat/safeMode/modals/ShowFaceModal').then(module => module.ShowFaceModal),
    options: modalScreenNavigationOptions,
  },
  SelfieVerifiedModal: {
    load: () =>
      import('@/screens/chat/modals/SelfieVerifiedModal').then(
        module => module.SelfieVerifiedModal,
      ),
    options: modalScreenNavigationOptions,
  },
  SelfieCamera: {
    load: () =>
      import('@/screens/chatCamera/SelfieCameraScreen').then(module => module.SelfieCameraScreen),
    opens: ['MessageDisappearTimeModal', 'DisableSafeModeModal', 'SafeModeOnModal'],
    options: {...risingScreen, gestureEnabled: true, ...(isAndroid && {presentation: 'card'})},
  },
  MessageDisappearTimeModal: {
    load: () =>
      import('@/screens/chatCamera/disappearTime/MessageDisappearTimeModal').then(
        module => module.MessageDisappearTimeModal,
      ),
    options: sheet({headerShown: false, ...(isAndroid && {presentation: 'card'})}),
  },
  MicrophoneRequestModal: {
    load: () =>
      import('@/components/requests/MicrophoneRequestModal').then(
        module => module.MicrophoneRequestModal,
      ),
    options: modalScreenNavigationOptions,
  },
  ViewPhoto: {
    load: () =>
      import('@/screens/chatViewers/ViewPhotoScreen').then(module => module.ViewPhotoScreen),
    options: risingScreen,
  },
  ViewVideo: {
    load: () =>
      import('@/screens/chatViewers/ViewVideoScreen').then(module => module.ViewVideoScreen),
    options: risingScreen,
  },
  ReportReview: {
    load: () =>
      import('@/screens/report/ReportReviewScreen').then(module => module.ReportReviewScreen),
    options: sheet({headerShown: false, gestureEnabled: false}),
  },
  DeleteContactApproveModal: {
    load: () =>
      import('@/screens/chats/deletion/DeleteContactApproveModal').then(
        module => module.DeleteContactApproveModal,
      ),
    options: modalScreenNavigationOptions,
  },
  DailyDropInvitedFriends: {
    load: () =>
      import('@/screens/dailyDrop/friends/DailyDropInvitedFriendsScreen').then(
        module => module.DailyDropInvitedFriendsScreen,
      ),
    opens: ['DailyDropRules', 'ViewProfileModal', 'ProfileCheckInProgressModal'],
    options: sheet(),
  },
  DailyDropGotVoziz: {
    load: () =>
      import('@/screens/dailyDrop/DailyDropGotVozizScreen').then(
        module => module.DailyDropGotVozizScreen,
      ),
    options: sheet(),
  },
  DailyDropConfirmEmail: {
    load: () =>
      import('@/screens/dailyDrop/prizeEmail/DailyDropConfirmEmailScreen').then(
        module => module.DailyDropConfirmEmailScreen,
      ),
    opens: ['DailyDropUpdateEmail', 'DailyDropJoin'],
    options: sheet(),
  },
  DailyDropUpdateEmail: {
    load: () =>
      import('@/screens/dailyDrop/prizeEmail/DailyDropUpdateEmailScreen').then(
        module => module.DailyDropUpdateEmailScreen,
      ),
    options: sheet(),
  },
  WelcomeBonusModal: {
    load: () =>
      import('@/screens/welcomeBonus/WelcomeBonusModal').then(module => module.WelcomeBonusModal),
    opens: ['DailyDropConfirmEmail', 'DailyDropJoin'],
    options: modalScreenNavigationOptions,
  },
  AccountHiddenModal: {
    load: () =>
      import('@/screens/settings/hiding/AccountHiddenModal').then(
        module => module.AccountHiddenModal,
      ),
    options: modalScreenNavigationOptions,
  },
  UnhideAccountModal: {
    load: () =>
      import('@/screens/settings/hiding/UnhideAccountModal').then(
        module => module.UnhideAccountModal,
      ),
    options: modalScreenNavigationOptions,
  },
};
