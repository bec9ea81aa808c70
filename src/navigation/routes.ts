// A route's name equals its key: code looks names up among the keys.

/** The outermost stack. */
export const RootRoutes = {
  AuthLoading: 'AuthLoading',
  Auth: 'Auth',
  App: 'App',
  RegistrationQuiz: 'RegistrationQuiz',
  CameraRequestModal: 'CameraRequestModal',
  DailyDropRules: 'DailyDropRules',
  WebViewModal: 'WebViewModal',
} as const;
/**
 * Table and type share one name: as a value `RootRoutes.App` is the text 'App', as a type
 * `RootRoutes` is the union of the table's keys. `as const` keeps each value a literal; without it
 * `RootRoutes.App` would widen to `string` and no longer fit where a route name is expected.
 */
export type RootRoutes = keyof typeof RootRoutes;

/** Before anybody has signed in. */
export const AuthRoutes = {
  AuthZone: 'AuthZone',
  Start: 'Start',
  StartStudents: 'StartStudents',
  Register: 'Register',
  PasswordRecover: 'PasswordRecover',
  ResetPassword: 'ResetPassword',
  AppUpdating: 'AppUpdating',
  Terms: 'Terms',
} as const;
/**
 * A key added here opens nothing by itself: it also needs an entry in `signInScreens`, or a screen
 * in `AuthStack`, which declares `AuthZone`, `AppUpdating` and `Terms` on its own. `AppUpdating`
 * and `Terms` are keys of `AppRoutes` as well, so these two names do not tell whether somebody has
 * signed in.
 */
export type AuthRoutes = keyof typeof AuthRoutes;

/** The home tabs; each holds a stack. */
export const HomeTabsRoutes = {
  FeedTab: 'FeedTab',
  ProfileVisitorsTab: 'ProfileVisitorsTab',
  LikesTab: 'LikesTab',
  ContactsTab: 'ContactsTab',
  AccountTab: 'AccountTab',
} as const;
/**
 * A tab and its first screen need different names because they are addressed at different levels:
 * `FeedTab` is the tab, and `{screen: 'Feed'}` the screen inside it. `RouteParams` ties each tab
 * to its own first screen, so `FeedTab` with `{screen: 'Likes'}` does not compile. A new tab needs
 * such a line there too.
 */
export type HomeTabsRoutes = keyof typeof HomeTabsRoutes;

/** The first screen of each home tab. */
export const HomeRoutes = {
  Feed: 'Feed',
  ProfileVisitors: 'ProfileVisitors',
  Likes: 'Likes',
  Contacts: 'Contacts',
  Account: 'Account',
} as const;
/**
 * Four of these names are missing from `AppRoutes`, but `Account` is a key of both tables. So
 * `isRouteOf(AppRoutes, 'Account')` is true while `isRouteOf(AppRoutes, 'Feed')` is false, and a
 * check for the first screens of tabs has to go by this table.
 */
export type HomeRoutes = keyof typeof HomeRoutes;

/** The registration questionnaire. */
export const RegistrationQuizRoutes = {
  NameQuestion: 'NameQuestion',
  BirthdayQuestion: 'BirthdayQuestion',
  GenderIdentityQuestion: 'GenderIdentityQuestion',
  SexualOrientationQuestion: 'SexualOrientationQuestion',
  SexualIdentityQuestion: 'SexualIdentityQuestion',
  RelationshipPreferenceQuestion: 'RelationshipPreferenceQuestion',
  PartnerQuestion: 'PartnerQuestion',
  AddNewPartner: 'AddNewPartner',
  InvitedToBePartner: 'InvitedToBePartner',
  InterestsQuestion: 'InterestsQuestion',
  HeightQuestion: 'HeightQuestion',
  LookingForQuestion: 'LookingForQuestion',
  RelationshipQuestion: 'RelationshipQuestion',
  VerificationQuestion: 'VerificationQuestion',
  VerificationPhotoUpload: 'VerificationPhotoUpload',
  PhotoQuestion: 'PhotoQuestion',
  PhotoUpload: 'PhotoUpload',
  AddMorePhotos: 'AddMorePhotos',
  AddCustomDesire: 'AddCustomDesire',
  AgreeAndContinue: 'AgreeAndContinue',
  AppExperienceDescriptionMan: 'AppExperienceDescriptionMan',
  AppExperienceDescriptionManLast: 'AppExperienceDescriptionManLast',
  AppExperienceDescriptionWomanFirst: 'AppExperienceDescriptionWomanFirst',
  AppExperienceDescriptionWomanSecond: 'AppExperienceDescriptionWomanSecond',
  AiBotIsHere: 'AiBotIsHere',
  AreYouReady: 'AreYouReady',
  LetMinglingBegin: 'LetMinglingBegin',
  LocationRequestQuestion: 'LocationRequestQuestion',
  InviteFriends: 'InviteFriends',
} as const;
/**
 * `AddNewPartner` and `InvitedToBePartner` are keys of `AppRoutes` too. `RouteParams` goes by the
 * name alone, so a line added there for either one would hold in the questionnaire and in the
 * signed-in application alike. Renaming a key also has an effect at run time: a name stored under
 * the old spelling no longer passes `isRouteOf`, which looks for the table's own keys.
 */
export type RegistrationQuizRoutes = keyof typeof RegistrationQuizRoutes;

/** The signed-in application. */
export const AppRoutes = {
  Account: 'Account',
  AccountHiddenModal: 'AccountHiddenModal',
  AccountMediaGallery: 'AccountMediaGallery',
  AccountSettings: 'AccountSettings',
  AddLikesModal: 'AddLikesModal',
  AddNewPartner: 'AddNewPartner',
  AddPhotoFromCamera: 'AddPhotoFromCamera',
  AddPublicPhotos: 'AddPublicPhotos',
  AddPublicPhotosAfterWL: 'AddPublicPhotosAfterWL',
  AIUserDescriptionModal: 'AIUserDescriptionModal',
  AIUserMessageModal: 'AIUserMessageModal',
  AIUsersSwitch: 'AIUsersSwitch',
  AppSettings: 'AppSettings',
  AppUpdating: 'AppUpdating',
  BoostProfileAfterPremiumModal: 'BoostProfileAfterPremiumModal',
  BoostProfileModal: 'BoostProfileModal',
  BuyPremium: 'BuyPremium',
  BuyPremiumWithDiscount: 'BuyPremiumWithDiscount',
  BuyVoziz: 'BuyVoziz',
  Chat: 'Chat',
  ConnectWithPopularUsersModal: 'ConnectWithPopularUsersModal',
  ContactSupport: 'ContactSupport',
  DailyDrop: 'DailyDrop',
  DailyDropConfirmEmail: 'DailyDropConfirmEmail',
  DailyDropGame: 'DailyDropGame',
  DailyDropGotVoziz: 'DailyDropGotVoziz',
  DailyDropInvitedFriends: 'DailyDropInvitedFriends',
  DailyDropJoin: 'DailyDropJoin',
  DailyDropUpdateEmail: 'DailyDropUpdateEmail',
  DailyFreeVoziz: 'DailyFreeVoziz',
  DeleteAccountOptions: 'DeleteAccountOptions',
  DeleteAccountReasons: 'DeleteAccountReasons',
  DeleteContactApproveModal: 'DeleteContactApproveModal',
  DisableAndSendSafeModeModal: 'DisableAndSendSafeModeModal',
  DisableSafeModeModal: 'DisableSafeModeModal',
  EditAccount: 'EditAccount',
  EditAccountBirthday: 'EditAccountBirthday',
  EditAccountHeight: 'EditAccountHeight',
  EditAccountSelect: 'EditAccountSelect',
  EditAccountText: 'EditAccountText',
  EmailVerified: 'EmailVerified',
  FeedMediaGallery: 'FeedMediaGallery',
  FilterHeight: 'FilterHeight',
  FilterLocation: 'FilterLocation',
  FilterLocationCity: 'FilterLocationCity',
  Filters: 'Filters',
  FilterSelect: 'FilterSelect',
  FlashMessageDescriptionModal: 'FlashMessageDescriptionModal',
  FreePremium: 'FreePremium',
  FreePremiumAfterReg: 'FreePremiumAfterReg',
  FreePremiumBeforeDelete: 'FreePremiumBeforeDelete',
  FreeVozizForReview: 'FreeVozizForReview',
  FreeVozizPremium: 'FreeVozizPremium',
  Home: 'Home',
  InterestsQuestionAfterWL: 'InterestsQuestionAfterWL',
  InvitedToBePartner: 'InvitedToBePartner',
  JoinOurCommunity: 'JoinOurCommunity',
  LastFreeMessageModal: 'LastFreeMessageModal',
  LikesRenewModal: 'LikesRenewModal',
  LocationRequestAfterWL: 'LocationRequestAfterWL',
  LocationRequestModal: 'LocationRequestModal',
  ManagePartners: 'ManagePartners',
  MediaGallery: 'MediaGallery',
  MessageDisappearTimeModal: 'MessageDisappearTimeModal',
  MicrophoneRequestModal: 'MicrophoneRequestModal',
  NonBinaryDisclaimer: 'NonBinaryDisclaimer',
  PartnerAcceptedModal: 'PartnerAcceptedModal',
  PartnersWithUserModal: 'PartnersWithUserModal',
  PersonalOffer: 'PersonalOffer',
  PremiumDescription: 'PremiumDescription',
  PremiumDescriptionModal: 'PremiumDescriptionModal',
  ProfileCheckInProgressModal: 'ProfileCheckInProgressModal',
  RelationshipQuestionAfterWL: 'RelationshipQuestionAfterWL',
  ReportReview: 'ReportReview',
  Root: 'Root',
  SafeModeOnModal: 'SafeModeOnModal',
  SelfieCamera: 'SelfieCamera',
  SelfieVerifiedModal: 'SelfieVerifiedModal',
  SendFlashMessageModal: 'SendFlashMessageModal',
  ShowFaceModal: 'ShowFaceModal',
  StartDating: 'StartDating',
  Terms: 'Terms',
  UnhideAccountModal: 'UnhideAccountModal',
  UnlockOnlineModal: 'UnlockOnlineModal',
  VerifyPhoto: 'VerifyPhoto',
  VerifyPhotoAfterWL: 'VerifyPhotoAfterWL',
  VerifyPhotoUpload: 'VerifyPhotoUpload',
  VerifyPhotoWithLikes: 'VerifyPhotoWithLikes',
  ViewPhoto: 'ViewPhoto',
  ViewProfileModal: 'ViewProfileModal',
  ViewVideo: 'ViewVideo',
  WaitForAnswerModal: 'WaitForAnswerModal',
  WaitingListRepeatStatus: 'WaitingListRepeatStatus',
  WaitingListStatus: 'WaitingListStatus',
  WantToMeet: 'WantToMeet',
  WelcomeBonusModal: 'WelcomeBonusModal',
  WriteAReview: 'WriteAReview',
  YouAreIn: 'YouAreIn',
} as const;
/**
 * Holds containers beside plain screens: `Root` and `Home` take a nested `screen` with its own
 * `params`, as in `navigate('App', {screen: 'Root', params: {screen: 'Chat', params: {id:
 * '5'}}})`, and the compiler checks the names at each level. The union comes from the keys, not
 * the values. Were the entry `Chat: 'Chatt'`, the type would still offer 'Chat' while
 * `AppRoutes.Chat` gave 'Chatt', and the two would part.
 */
export type AppRoutes = keyof typeof AppRoutes;

/**
 * Names that stand in two tables, such as `Terms` or `Account`, merge into one member here. The
 * type therefore says that a route exists somewhere, not which navigator declares it; where that
 * matters, use the union of a single table. A new table must be added to this union, because
 * `isRouteOf` accepts only tables whose keys belong to it and the keys of `RouteParams` are
 * checked against it.
 */
export type RouteName =
  RootRoutes | AuthRoutes | HomeTabsRoutes | HomeRoutes | RegistrationQuizRoutes | AppRoutes;

/** For a name that the compiler has not seen: a stored step, a word of the server. */
export const isRouteOf = <Name extends RouteName>(
  table: Record<Name, Name>,
  name: unknown,
): name is Name => typeof name === 'string' && Object.hasOwn(table, name);
