import {isIOS} from '@/platform/device';
import type {AppRoutes} from '../routes';
import {
  backHeader,
  bareHeader,
  closeHeader,
  floatingBackHeader,
  noHeader,
  risingScreen,
  sheet,
} from '../stacks/optionSets';
import type {ScreenList} from '../stacks/screens';
import {
  chatOptions,
  commonNavigationOptions,
  dailyDropJoinOptions,
  youAreInOptions,
} from './screenOptions';

/** Full screens over the home tabs; `Home` comes first. */
export const cardScreens: ScreenList<AppRoutes> = {
  Chat: {
    load: () => import('@/screens/chat/ChatScreen').then(module => module.ChatScreen),
    idParameter: 'id',
    opens: [
      'ViewProfileModal',
      'SelfieCamera',
      'ViewPhoto',
      'ViewVideo',
      'DisableAndSendSafeModeModal',
      'SafeModeOnModal',
    ],
    options: chatOptions,
  },
  EditAccount: {
    load: () =>
      import('@/screens/account/edit/EditAccountScreen').then(module => module.EditAccountScreen),
    opens: [
      'EditAccountText',
      'EditAccountBirthday',
      'EditAccountSelect',
      'EditAccountHeight',
      'ViewProfileModal',
    ],
    options: backHeader,
  },
  EditAccountSelect: {
    load: () =>
      import('@/screens/account/select/EditAccountSelectScreen').then(
        module => module.EditAccountSelectScreen,
      ),
    options: sheet({presentation: undefined, headerShown: false, gestureEnabled: isIOS}),
  },
  EditAccountHeight: {
    load: () =>
      import('@/screens/account/editors/EditAccountHeightScreen').then(
        module => module.EditAccountHeightScreen,
      ),
    options: sheet({headerShown: false, gestureEnabled: false}),
  },
  EditAccountBirthday: {
    load: () =>
      import('@/screens/account/editors/EditAccountBirthdayScreen').then(
        module => module.EditAccountBirthdayScreen,
      ),
    options: sheet({headerShown: false}),
  },
  EditAccountText: {
    load: () =>
      import('@/screens/account/editors/EditAccountTextScreen').then(
        module => module.EditAccountTextScreen,
      ),
    options: sheet({headerShown: false, gestureEnabled: false}),
  },
  AppSettings: {
    load: () =>
      import('@/screens/account/appSettings/AppSettingsScreen').then(
        module => module.AppSettingsScreen,
      ),
    options: floatingBackHeader,
  },
  AIUsersSwitch: {
    load: () =>
      import('@/screens/account/aiUsers/AIUsersSwitchScreen').then(
        module => module.AIUsersSwitchScreen,
      ),
    options: backHeader,
  },
  ContactSupport: {
    load: () =>
      import('@/screens/account/support/ContactSupportScreen').then(
        module => module.ContactSupportScreen,
      ),
    options: backHeader,
  },
  AccountMediaGallery: {
    load: () =>
      import('@/screens/account/gallery/AccountMediaGalleryScreen').then(
        module => module.AccountMediaGalleryScreen,
      ),
    options: risingScreen,
  },
  AddPublicPhotosAfterWL: {
    load: () =>
      import('@/screens/waitingList/steps/AddPublicPhotosAfterWLScreen').then(
        module => module.AddPublicPhotosAfterWLScreen,
      ),
    isGate: true,
    opens: ['AddPhotoFromCamera', 'LocationRequestAfterWL'],
    options: commonNavigationOptions,
  },
  AddPublicPhotos: {
    load: () =>
      import('@/screens/photos/AddPublicPhotosScreen').then(module => module.AddPublicPhotosScreen),
    isGate: true,
    opens: ['AddPhotoFromCamera', 'Terms'],
    options: risingScreen,
  },
  AddPhotoFromCamera: {
    load: () =>
      import('@/screens/photos/AddPhotoFromCameraScreen').then(
        module => module.AddPhotoFromCameraScreen,
      ),
    options: sheet(),
  },
  WaitingListStatus: {
    load: () =>
      import('@/screens/waitingList/status/WaitingListStatusScreen').then(
        module => module.WaitingListStatusScreen,
      ),
    isGate: true,
    opens: ['BuyPremiumWithDiscount', 'VerifyPhotoAfterWL', 'StartDating'],
    options: commonNavigationOptions,
  },
  WaitingListRepeatStatus: {
    load: () =>
      import('@/screens/waitingList/status/WaitingListRepeatStatusScreen').then(
        module => module.WaitingListRepeatStatusScreen,
      ),
    isGate: true,
    opens: ['BuyPremiumWithDiscount'],
    options: commonNavigationOptions,
  },
  VerifyPhoto: {
    load: () =>
      import('@/screens/verification/VerifyPhotoScreen').then(module => module.VerifyPhotoScreen),
    isGate: true,
    opens: ['VerifyPhotoUpload', 'CameraRequestModal'],
    options: {...risingScreen, presentation: 'transparentModal'},
  },
  VerifyPhotoWithLikes: {
    load: () =>
      import('@/screens/verification/VerifyPhotoWithLikesScreen').then(
        module => module.VerifyPhotoWithLikesScreen,
      ),
    isGate: true,
    opens: ['VerifyPhotoUpload', 'CameraRequestModal'],
    options: risingScreen,
  },
  VerifyPhotoUpload: {
    load: () =>
      import('@/screens/verification/VerifyPhotoUploadScreen').then(
        module => module.VerifyPhotoUploadScreen,
      ),
    options: sheet(),
  },
  VerifyPhotoAfterWL: {
    load: () =>
      import('@/screens/waitingList/steps/VerifyPhotoAfterWLScreen').then(
        module => module.VerifyPhotoAfterWLScreen,
      ),
    isGate: true,
    opens: ['VerifyPhotoUpload', 'CameraRequestModal', 'AddPublicPhotosAfterWL'],
    options: commonNavigationOptions,
  },
  FreeVozizForReview: {
    load: () =>
      import('@/screens/rating/FreeVozizForReviewScreen').then(
        module => module.FreeVozizForReviewScreen,
      ),
    opens: ['WriteAReview'],
    options: bareHeader,
  },
  WriteAReview: {
    load: () =>
      import('@/screens/rating/WriteAReviewScreen').then(module => module.WriteAReviewScreen),
    options: closeHeader,
  },
  LocationRequestAfterWL: {
    load: () =>
      import('@/screens/waitingList/steps/LocationRequestAfterWLScreen').then(
        module => module.LocationRequestAfterWLScreen,
      ),
    isGate: true,
    opens: ['RelationshipQuestionAfterWL'],
    options: commonNavigationOptions,
  },
  RelationshipQuestionAfterWL: {
    load: () =>
      import('@/screens/waitingList/steps/RelationshipQuestionAfterWLScreen').then(
        module => module.RelationshipQuestionAfterWLScreen,
      ),
    isGate: true,
    opens: ['InterestsQuestionAfterWL'],
    options: commonNavigationOptions,
  },
  InterestsQuestionAfterWL: {
    load: () =>
      import('@/screens/waitingList/steps/InterestsQuestionAfterWLScreen').then(
        module => module.InterestsQuestionAfterWLScreen,
      ),
    isGate: true,
    opens: ['WaitingListRepeatStatus'],
    options: commonNavigationOptions,
  },
  DailyFreeVoziz: {
    load: () =>
      import('@/screens/dailyVoziz/DailyFreeVozizScreen').then(
        module => module.DailyFreeVozizScreen,
      ),
    options: risingScreen,
  },
  FreeVozizPremium: {
    load: () =>
      import('@/screens/premium/grant/FreeVozizPremiumScreen').then(
        module => module.FreeVozizPremiumScreen,
      ),
    options: risingScreen,
  },
  FreePremiumAfterReg: {
    load: () =>
      import('@/screens/freePremium/FreePremiumAfterRegScreen').then(
        module => module.FreePremiumAfterRegScreen,
      ),
    options: risingScreen,
  },
  FreePremiumBeforeDelete: {
    load: () =>
      import('@/screens/settings/deletion/FreePremiumBeforeDeleteScreen').then(
        module => module.FreePremiumBeforeDeleteScreen,
      ),
    opens: ['DeleteAccountOptions', 'FreePremiumAfterReg'],
    options: {...risingScreen, presentation: 'transparentModal'},
  },
  AddNewPartner: {
    load: () =>
      import('@/screens/partners/AddNewPartnerScreen').then(module => module.AddNewPartnerScreen),
    opens: ['ManagePartners'],
    options: noHeader,
  },
  ManagePartners: {
    load: () =>
      import('@/screens/partners/ManagePartnersScreen').then(module => module.ManagePartnersScreen),
    opens: ['AddNewPartner', 'ViewProfileModal'],
    options: noHeader,
  },
  InvitedToBePartner: {
    load: () =>
      import('@/screens/partners/InvitedToBePartnerScreen').then(
        module => module.InvitedToBePartnerScreen,
      ),
    opens: ['PartnersWithUserModal'],
    options: sheet({headerRight: () => null, gestureEnabled: false}),
  },
  YouAreIn: {
    load: () =>
      import('@/screens/waitingList/welcome/YouAreInScreen').then(module => module.YouAreInScreen),
    isGate: true,
    options: youAreInOptions,
  },
  StartDating: {
    load: () =>
      import('@/screens/waitingList/welcome/StartDatingScreen').then(
        module => module.StartDatingScreen,
      ),
    isGate: true,
    options: risingScreen,
  },
  JoinOurCommunity: {
    load: () =>
      import('@/screens/questionnaire/companion/JoinOurCommunityScreen').then(
        module => module.JoinOurCommunityScreen,
      ),
    options: sheet({presentation: 'card', headerTitle: ''}),
  },
  FreePremium: {
    load: () =>
      import('@/screens/freePremium/FreePremiumScreen').then(module => module.FreePremiumScreen),
    options: {...noHeader, gestureEnabled: false},
  },
  WantToMeet: {
    load: () =>
      import('@/screens/wantToMeet/WantToMeetScreen').then(module => module.WantToMeetScreen),
    opens: ['MediaGallery', 'Chat'],
    options: {...risingScreen, presentation: 'transparentModal', gestureEnabled: true},
  },
  DailyDrop: {
    load: () =>
      import('@/screens/dailyDrop/home/DailyDropScreen').then(module => module.DailyDropScreen),
    opens: ['DailyDropRules'],
    options: noHeader,
  },
  DailyDropGame: {
    load: () =>
      import('@/screens/dailyDrop/game/DailyDropGameScreen').then(
        module => module.DailyDropGameScreen,
      ),
    opens: [
      'DailyDropRules',
      'DailyDropInvitedFriends',
      'DailyDropGotVoziz',
      'DailyDropConfirmEmail',
    ],
    options: {...noHeader, gestureEnabled: false},
  },
  DailyDropJoin: {
    load: () =>
      import('@/screens/dailyDrop/join/DailyDropJoinScreen').then(
        module => module.DailyDropJoinScreen,
      ),
    opens: ['DailyDrop', 'DailyDropRules', 'ViewProfileModal'],
    options: dailyDropJoinOptions,
  },
  AccountSettings: {
    load: () =>
      import('@/screens/settings/AccountSettingsScreen').then(
        module => module.AccountSettingsScreen,
      ),
    opens: ['AccountHiddenModal', 'FreePremiumBeforeDelete', 'DeleteAccountOptions'],
    options: backHeader,
  },
  DeleteAccountOptions: {
    load: () =>
      import('@/screens/settings/deletion/DeleteAccountOptionsScreen').then(
        module => module.DeleteAccountOptionsScreen,
      ),
    opens: ['DeleteAccountReasons'],
    options: floatingBackHeader,
  },
  DeleteAccountReasons: {
    load: () =>
      import('@/screens/settings/deletion/DeleteAccountReasonsScreen').then(
        module => module.DeleteAccountReasonsScreen,
      ),
    options: backHeader,
  },
};
