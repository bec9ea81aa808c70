import type {User} from '@/api/adapters';
import type {BenefitCodeType, GenderIdentityPreferences, WaitListTag} from '@/api/enumerations';
import type {ServerWinner} from '@/api/records/chat';
import type {DisplayPlace} from '@/core/theme';
import type {ImageAddress} from '@/core/utilities/getMediaSource';
import type {SafeModeOnModalType} from '@/screens/chat/safeMode/SafeModeOnModalType';
import type {OptionFilter} from '@/screens/filters/select/shownOptions';
import type {BoostProfileModalState} from '@/screens/offers/boost/BoostProfileModalState';
import type {PhotoUploadParams} from '@/screens/questionnaire/photos/PhotoUpload';
import type {QuestionParams} from '@/screens/questionnaire/questionScreen';
import type {DailyDropGameScreenState} from '@/services/dailyDrop/routing';
import type {PaymentReason} from '@/services/purchases/paymentReasons';
import type {MessageMeta} from '@/stores/messages/chatMessage';
import type {RedevuRouteParam} from './analyticsNames';
import type {AppRoutes, AuthRoutes, HomeTabsRoutes, RegistrationQuizRoutes} from './routes';
import type {Inside} from './types';

/**
 * What each route is opened with; one that has no line here takes nothing. `navigate`, the lists of
 * screens, `ScreenProps` and `useRouteParams` all go by it. Import only types into this file.
 */
export type RouteParams = {
  // Routes that hold other routes
  AuthLoading: {showStudentsSplash?: boolean};
  Auth: {initialRouteName?: AuthRoutes};
  AuthZone: {initialRouteName?: AuthRoutes};
  RegistrationQuiz: Inside<RegistrationQuizRoutes> & {initialRouteName?: string};
  App: Inside<AppRoutes>;
  Root: Inside<AppRoutes>;
  Home: Inside<HomeTabsRoutes>;
  FeedTab: Inside<'Feed'>;
  ProfileVisitorsTab: Inside<'ProfileVisitors'>;
  LikesTab: Inside<'Likes'>;
  ContactsTab: Inside<'Contacts'>;
  AccountTab: Inside<'Account'>;

  // For everybody
  AppUpdating: {canSkip: boolean; onComplete: () => void};
  CameraRequestModal: RequestTracking;
  MicrophoneRequestModal: RequestTracking & {onClose?: () => void};
  Terms: {title: string; uri: string};
  WebViewModal: {url: string};

  // Signing in
  PasswordRecover: {email?: string};
  Register: {email?: string};
  ResetPassword: {token: string};

  // The questionnaire; its routes without a line take `QuestionParams`
  AddCustomDesire: {toggleDesire: (id: string) => void};
  PhotoUpload: QuestionParams & PhotoUploadParams;

  // Feed and profiles
  ViewProfileModal: {
    userId: string;
    basename?: string;
    sourceFrom?: RedevuRouteParam;
    isFromPush?: boolean;
    isFromInApp?: boolean;
    parentTab?: HomeTabsRoutes;
    lastOnline?: string;
    hasChatWithUser?: boolean;
  };
  FeedMediaGallery: {
    userId: string;
    user: User;
    /** The photo to open on; without one it opens on the details. */
    basename?: string;
    name?: string;
    parentTab: HomeTabsRoutes;
    place: DisplayPlace;
    isInContacts?: boolean;
  };
  WantToMeet: {usersIds: string[]};

  // Filters and location
  Filters: {goToFeed?: boolean};
  FilterSelect: {type: OptionFilter};

  // Likes and visitors
  ProfileVisitors: {triggerRefresh?: boolean};

  // Photos, reports and verification
  AddPublicPhotos: PopupParams;
  MediaGallery: {
    userId: string;
    /** The photo to open on; without one it opens on the details. */
    basename?: string;
    name?: string;
    user?: Partial<User>;
    place: DisplayPlace;
    parentTab?: HomeTabsRoutes;
    isMatch?: boolean;
    isInContacts?: boolean;
    /** The opener likes and hides by itself. */
    customOnLike?: () => void;
    customOnDislike?: () => void;
    onMessageSent?: () => void;
  };
  ReportReview: {userId: string; chatId?: string; sendReport: (review?: string) => void};
  VerifyPhoto: SelfieParams;
  VerifyPhotoUpload: SelfieParams;
  VerifyPhotoWithLikes: SelfieParams;

  // Chat
  Chat: {
    id: string;
    isModal?: boolean;
    isFlashMessage?: boolean;
    isFromPush?: boolean;
    user?: User;
    /** The chat has to ask whether safe mode is on. */
    shouldMakeSafeModeRequest?: boolean;
    /** Called after each message. */
    onMessageSent?: () => void;
  };
  AIUserDescriptionModal: {name?: string};
  AIUserMessageModal: {id: string; reason?: PaymentReason; onClose?: () => void};
  DeleteContactApproveModal: {name?: string; userId: string; chatId: string};
  DisableAndSendSafeModeModal: PopupParams & {
    name?: string;
    userId: string;
    onSuccess?: () => void;
    onClose?: () => void;
  };
  DisableSafeModeModal: {
    name?: string;
    userId: string;
    /** She wants to send a video. */
    isForVideo?: boolean;
    /** The other member wants to send her one. */
    isForVideoTry?: boolean;
    disableSuccessCallback?: () => void;
    /** The modal has closed and safe mode was not switched off. */
    onCloseCallback?: () => void;
  };
  FlashMessageDescriptionModal: PopupParams & {
    name?: string;
    genderIdentity?: GenderIdentityPreferences;
    onModalClose?: () => void;
  };
  LastFreeMessageModal: {name?: string; onSend: () => void; onCancel?: () => void};
  SafeModeOnModal: PopupParams & {
    type?: SafeModeOnModalType;
    name?: string;
    userId?: string;
    isForVideo?: boolean;
    onCloseCallback?: () => void;
  };
  MessageDisappearTimeModal: {
    name?: string;
    selectedTime?: number | null;
    isForVideo?: boolean;
    onApplyPress: (time: number | null) => void;
  };
  SelfieCamera: {
    userId: string;
    name?: string;
    isAIUser?: boolean;
    isLastFreeMessage?: boolean;
    safeModeEnabled?: boolean;
    front?: boolean;
    selfieOnlyMode?: boolean;
    shouldOpenGallery?: boolean;
    onSentCallback?: () => void;
    onCancelSendCallback?: () => void;
  };
  SelfieVerifiedModal: PopupParams & {name?: string; userId: string; messageId: number | string};
  ShowFaceModal: PopupParams & {userId: string; messageId?: number | string};
  ViewPhoto: ViewerParams;
  ViewVideo: ViewerParams & {aspectRatio?: number};
  WaitForAnswerModal: PopupParams & {name?: string};

  // The welcome bonus and the prize draw
  DailyDrop: PopupParams;
  DailyDropConfirmEmail: PopupParams & {isFromWelcomeBonusScreen?: boolean};
  DailyDropGame: {screenState?: DailyDropGameScreenState};
  DailyDropJoin: {winners?: ServerWinner[]};
  WelcomeBonusModal: PopupParams;

  // Purchases and offers
  AddLikesModal: LikesOfferParams;
  BuyPremium: PurchaseParams &
    PopupParams & {fromPushOnWaitingList?: boolean; proposeBoost?: boolean};
  BoostProfileModal: {screenState?: BoostProfileModalState};
  BuyPremiumWithDiscount: PurchaseParams;
  BuyVoziz: PurchaseParams;
  ConnectWithPopularUsersModal: {
    name: string;
    genderIdentity?: GenderIdentityPreferences;
    thumbnail?: ImageAddress;
  };
  DailyFreeVoziz: PopupParams;
  FreePremiumAfterReg: PopupParams & {goToFeed?: boolean};
  FreeVozizPremium: PopupParams & {voziz?: number; premiumDays?: number};
  LikesRenewModal: LikesOfferParams;
  PersonalOffer: PurchaseParams;
  PremiumDescription: {reason?: PaymentReason};
  PremiumDescriptionModal: {onModalClose?: () => void};
  SendFlashMessageModal: {id: string; name?: string; isChatModal?: boolean};

  // Account and settings
  FreeVozizForReview: {benefitCode?: BenefitCodeType};
  AccountMediaGallery: {basename?: string};
  /** The key of a preference, or "interests"; any other text gives a list without options. */
  EditAccountSelect: {type: string};
  /** `onClose` gets the accepted text and stores it; see `openTextEditor.ts`. */
  EditAccountText: {
    /** The field of the profile, for the editor's events. */
    option?: string;
    text?: string;
    placeholder?: string;
    isName?: boolean;
    onClose?: (text: string) => void;
  };

  // Waiting list and partners
  AddPublicPhotosAfterWL: WaitingListParams;
  InterestsQuestionAfterWL: WaitingListParams;
  LocationRequestAfterWL: WaitingListParams;
  PartnerAcceptedModal: {userId: string};
  PartnersWithUserModal: {userId: string};
  ProfileCheckInProgressModal: WaitingListParams & {isNotMyProfile?: boolean};
  RelationshipQuestionAfterWL: WaitingListParams;
  VerifyPhotoAfterWL: WaitingListParams;
  WaitingListRepeatStatus: WaitingListParams;
  WaitingListStatus: WaitingListParams;
};

/** A popup tells by `onComplete` that the next one may come. */
export type PopupParams = {onComplete?: () => void};

type RequestTracking = {trackShown?: () => void; trackClickNext?: () => void};

/** `onSuccess` runs in place of the way to the feed. */
type SelfieParams = PopupParams & {onSuccess?: () => void};

type ViewerParams = {
  senderId: string;
  recipientId: string;
  basename: string;
  /** A file on this device, or a GIF's address. That one is foreign: load it without the token. */
  _source?: string;
  shouldSendDisappearRequest?: boolean;
  messageTag?: string;
  messageId?: number | string;
  messageMeta?: MessageMeta;
};

type WaitingListParams = {status?: WaitListTag};

type LikesOfferParams = {onSuccess: () => void; onCancelOrError?: (hasFailed?: boolean) => void};

type PurchaseParams = {
  reason?: PaymentReason;
  onSuccess?: () => void;
  onCancelOrError?: () => void;
};
