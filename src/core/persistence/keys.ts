/** Groups of stored values that stores and screens read before they can wait: the start reads them. */
export const StartupScopes = {
  Advertising: 'advertising',
  ApiHostsList: 'api-hosts-list',
  Constants: 'constants',
  RegistrationQuiz: 'registration-quiz',
  DeviceSettings: 'device-settings',
  CardGame: 'card-game',
  Likes: 'likes',
  Chats: 'chats',
  Offers: 'offers',
  MyLikes: 'my-likes',
  PushNotifications: 'push-notifications',
  WaitingList: 'waiting-list',
  Users: 'users',
  PromoCodes: 'promocodes',
  Campus: 'campus',
} as const;
/**
 * The type shares its name with the constant: one is the union of the texts, the other gives them
 * at run time. `initialPersistence.read` accepts these scopes only, so reading "feed" without
 * waiting does not compile. An entry added to the constant is read at the start without further
 * changes.
 */
export type StartupScopes = (typeof StartupScopes)[keyof typeof StartupScopes];

/**
 * All groups of stored values. Scope and key names are what earlier builds stored: never change them.
 * What lies in them stands in `storedTable.ts`.
 */
export const PersistenceScopes = {
  ...StartupScopes,
  Keychain: 'keychain',
  Feed: 'feed',
  Session: 'session',
  Rating: 'rating',
  Online: 'online',
  ProfileVisitors: 'profile-visitors',
  AIUser: 'ai-user',
  UserBlocking: 'user-blocking',
  DailyFreeVozizPopup: 'daily-free-voziz-popup',
  Partners: 'partners',
  FlashMessages: 'flash-messages',
  FreePremiumAfterRegPopup: 'free-premium-after-reg-popup',
  DemoUser: 'demo-user',
  AppUpdating: 'app-updating',
  PaymentAccount: 'payment-account',
  Purchases: 'purchases',
} as const;
/**
 * Contains the start-up scopes as well, through the spread above. Values in the scopes added here,
 * such as "session", are not kept in the snapshot and have to be loaded asynchronously. A scope
 * must not contain a dot, because the start splits stored names at the dots to find it.
 */
export type PersistenceScopes = (typeof PersistenceScopes)[keyof typeof PersistenceScopes];

/** Stored values of the features. */
export const PersistenceKeys = {
  AdvertisingTag: 'advertising-tag',
  BlockedUsers: 'blockedUsers',
  Constants: 'constants',
  FeedFirstOpenTracked: 'feed-first-open-tracked',
  UserBirthday: 'user-birthday',
  UserGender: 'user-gender',
  UserGenderIdentity: 'user-gender-identity',
  UserHeight: 'user-height',
  QuizTemporaryAnswers: 'quiz-temporary-answers',
  QuizStep: 'quiz-step',
  QuizOwner: 'quiz-owner',
  QuizUnsavedAnswers: 'quiz-unsaved-answers',
  Token: 'user-token',
  TokenClearingPending: 'user-token-clearing-pending',
  Uuid: 'uuid',
  PremiumDiscountEndTime: 'premium-discount-end-time',
  PremiumMatchesFound: 'premium-matches-found',
  MyLikesState: 'my-likes-state',
  OnlineModalDisplayed: 'online-modal-displayed',
  ProfileVisitorsFirstOpenTracked: 'profile-visitors-first-open-tracked',
  PersonalOfferScreenDisplayed: 'personal-offer-screen-displayed',
  BuyPremiumFullDisplayed: 'buy-premium-full-displayed',
  IncomingMessages: 'incoming-messages',
  SettledMessages: 'settled-messages',
  AIUserAvailabilityRequestMade: 'ai-user-availability-request-made',
  AIUserWasDisabled: 'ai-user-was-disabled',
  AIUserMessageModalDisplayed: 'ai-user-message-modal-displayed',
  AIUserSexyMessageModalDisplayed: 'ai-user-sexy-message-modal-displayed',
  AIUserDescriptionModalDisplayed: 'ai-user-description-modal-displayed',
  WaitingListStep: 'waiting-list-step',
  WaitingListNewInfoUploaded: 'waiting-list-new-info-uploaded',
  StoredValuesOwner: 'stored-values-owner',
  SearchExaminedUsers: 'search-examined-users',
  DailyFreeVozizPopupDisplayTime: 'daily-free-voziz-popup-display-time',
  WaitingListInProgressSecondTimeDisplayed: 'waiting-list-in-progress-second-time-displayed',
  NonBinaryDisclaimerDisplayed: 'non-binary-disclaimer-displayed',
  PartnerInviteData: 'partner-invite-data',
  StoredReceipts: 'stored-receipts',
  PurchaseOwners: 'purchase-owners',
  PromoCode: 'promocode',
  PromoCodeData: 'promocode-data',
  FlashMessageModalDisplayedForUser: 'flash-message-displayed-for-user',
  SelfieVerifiedModalDisplayedForUser: 'selfie-verified-displayed-for-user',
  MessageDisappearTime: 'message-disappear-time',
  VideoMessageDisappearTime: 'video-message-disappear-time',
  VideoMessageLoopOn: 'video-message-loop-on',
  VideoMessageSoundOn: 'video-message-sound-on',
  SafeModeNotificationSentForUser: 'safe-mode-notification-sent-for-user',
  IsCampusStudent: 'is-campus-student',
  NotCampusStudentPressed: 'not-campus-student-pressed',
  StudentInviteData: 'student-invite-data',
  DailyDropCardScratchedTime: 'daily-drop-card-scratched-time',
  FreePremiumAfterRegPopupDisplayed: 'free-premium-after-reg-popup-displayed',
  DemoUserData: 'demo-user-data',
  FeedAnimationDisplayed: 'feed-animation-displayed',
  LastViewedTime: 'last-viewed-time',
} as const;
/**
 * A key becomes the last part of a stored name, and the start takes what follows the last dot as
 * the key. One with a dot, say "quiz.step", would be found in the snapshot as "step".
 */
export type PersistenceKeys = (typeof PersistenceKeys)[keyof typeof PersistenceKeys];

/** Settings of the device and of developer mode. */
export const DeviceSettingsKeys = {
  ApiUL: 'ul',
  PreferredMeasureSystem: 'preferred-measure-system',
  EmailValidationEnabled: 'email-validation-enabled',
  WaitingListEnabled: 'waiting-list-enabled',
  PreventScreenShotEnabled: 'prevent-screen-shot-enabled',
  LocationPermissionsEnabled: 'location-permissions-enabled',
  KeyboardHeight: 'keyboard-height',
} as const;
/**
 * What counts on the device is the text, not the property name: `ApiUL` may be renamed in the
 * code, while a different text than "ul" would leave the stored value behind.
 */
export type DeviceSettingsKeys = (typeof DeviceSettingsKeys)[keyof typeof DeviceSettingsKeys];

/**
 * The groups of keys exist in the code alone. In the store just the scope separates values, so two
 * groups used with the same scope must not share a text, or they would overwrite each other.
 */
export const LikesKeys = {
  LastDeletedLike: 'last-deleted-like',
} as const;
/**
 * Without `as const` above, this would widen to `string` and accept any text.
 */
export type LikesKeys = (typeof LikesKeys)[keyof typeof LikesKeys];

/**
 * Taking an entry out does not delete what devices have stored under it. In a start-up scope it is
 * even still read into the snapshot, because the start selects by scope and knows no list of keys.
 */
export const CardGameKeys = {
  OpenedMessagesIds: 'opened-messages-ids',
} as const;
/**
 * Made of plain texts, unlike an enum: "opened-messages-ids" written by hand fits as well.
 */
export type CardGameKeys = (typeof CardGameKeys)[keyof typeof CardGameKeys];

/**
 * A key added here needs no change to the start read: whatever lies under a start-up scope enters
 * the snapshot under its own name.
 */
export const PushNotificationsKeys = {
  CommonBadgeCount: 'common-badge-count',
  AddressOwner: 'address-owner',
  UnremovedAddresses: 'unremoved-addresses',
} as const;
/**
 * The index turns property names into their texts, so "address-owner" belongs to this type and
 * "AddressOwner" does not.
 */
export type PushNotificationsKeys =
  (typeof PushNotificationsKeys)[keyof typeof PushNotificationsKeys];

/** What is known of the rating and review prompts, per member. */
export const RatingAndReviewKeys = {
  LastDisplayTime: 'last-display-time',
  ScreenDisplayCount: 'screen-display-count',
  ReviewButtonPressed: 'review-button-pressed',
  RatingRequested: 'rating-requested',
  RatingRequestedWL: 'rating-requested-wl',
  RatingRequestedCardGame: 'rating-requested-card-game',
  RatingRequestedBoostProfile: 'rating-requested-boost-profile',
  RatingRequestedWomanAppExperience: 'rating-requested-woman-app-experience',
  RatingRequestedPartnerAdded: 'rating-requested-partner-added',
} as const;
/**
 * The member is not part of the key: `StoredValues` puts the id in front of the scope. With the
 * scope "rating" and member 5, the display time lies under "5.rating.last-display-time", so each
 * member has a value of their own.
 */
export type RatingAndReviewKeys = (typeof RatingAndReviewKeys)[keyof typeof RatingAndReviewKeys];
