import type {UserEvent} from '@/api/adapters';
import type {DropdownItem} from '@/developer/form/Dropdown';
import type {Opened} from '@/screens/chat/cardGame/log/cardGameMessagesState';
import type {DisappearTime} from '@/screens/chatCamera/cameraSettings';
import type {Unsaved} from '@/screens/questionnaire/flow/unsavedAnswers';
import type {DemoUser} from '@/services/demoUser/demoUserStorage';
import type {Invitation} from '@/services/partners/InviteLinkChecker';
import type {PartnerInviteData} from '@/services/partners/PartnerInviteLinkChecker';
import type {Entry} from '@/services/purchases/restoring/purchaseLedger';
import type {PendingReceipt} from '@/services/purchases/transaction/ReceiptsAccountant';
import type {PromoCodeData} from '@/stores/benefits/benefitsState';
import type {ConstantsState} from '@/stores/constants/constantsState';
import type {Settled} from '@/stores/messages/settledMessages';
import type {MyLikesState} from '@/stores/myLikes/myLikesState';
import type {QuizAnswer} from '@/stores/quiz/quizState';
import type {AppleAuthInfo} from '../state';
import {
  CardGameKeys,
  DeviceSettingsKeys as DeviceKeys,
  PersistenceKeys as Keys,
  LikesKeys,
  PushNotificationsKeys as PushKeys,
  RatingAndReviewKeys as RatingKeys,
  PersistenceScopes as Scopes,
  type StartupScopes,
} from './keys';

type Row<Owner extends string, Value> = {owner: Owner; holds?: Value};

const of =
  <Owner extends string>(owner: Owner) =>
  <Value>(): Row<Owner, Value> => ({owner});

/** It stays, whoever signs in. */
const device = of('device');
/** It is about a member; the code that uses it also decides when it goes. */
const ownRule = of('ownRule');
/** It is about whoever used the device last, and gone before another member sees it. */
const lastMember = of('lastMember');
/** A link has brought it. It waits for whoever signs in next, and ends with their session. */
const link = of('link');
/** It is stored with the member's id and waits for their return. */
const member = of('member');
/** It is stored with the member's id and gone when they sign out. */
const memberSignedIn = of('memberSignedIn');

/** By the other member's id. */
type ByMember = Record<string, boolean | undefined>;

type Rows = Record<string, Row<string, unknown>>;

/**
 * Every value of a scope has a line: what it is, and whose. Without one its key can neither be stored
 * nor read. The start reads the scopes of this first half; it loads only types of this file.
 *
 * Beside the scopes lie a few entries of the device in forms of their own, some as plain text: the
 * remote configuration's cache, developer mode's hosts, the counts of trackers. Their code writes them.
 */
const readAtStart = {
  [Scopes.Advertising]: {
    [Keys.AdvertisingTag]: ownRule<string>(),
  },
  [Scopes.ApiHostsList]: {
    [DeviceKeys.ApiUL]: device<DropdownItem[]>(),
  },
  [Scopes.Constants]: {
    [Keys.Constants]: device<Partial<ConstantsState>>(),
  },
  [Scopes.RegistrationQuiz]: {
    [Keys.UserBirthday]: ownRule<string>(),
    [Keys.UserGender]: ownRule<string>(),
    [Keys.UserGenderIdentity]: ownRule<string>(),
    [Keys.UserHeight]: ownRule<number>(),
    [Keys.QuizStep]: ownRule<string>(),
    [Keys.QuizOwner]: ownRule<string>(),
    // A questionnaire that was broken off holds the most private answers of all.
    [Keys.QuizTemporaryAnswers]: lastMember<Record<string, QuizAnswer>>(),
    [Keys.QuizUnsavedAnswers]: lastMember<Unsaved>(),
  },
  [Scopes.DeviceSettings]: {
    [DeviceKeys.PreferredMeasureSystem]: device<string>(),
    [DeviceKeys.EmailValidationEnabled]: device<boolean>(),
    [DeviceKeys.WaitingListEnabled]: device<boolean>(),
    [DeviceKeys.PreventScreenShotEnabled]: device<boolean>(),
    [DeviceKeys.LocationPermissionsEnabled]: device<boolean>(),
    [DeviceKeys.KeyboardHeight]: device<number>(),
  },
  [Scopes.CardGame]: {
    [CardGameKeys.OpenedMessagesIds]: device<Opened>(),
  },
  [Scopes.Likes]: {
    [LikesKeys.LastDeletedLike]: ownRule<UserEvent>(),
  },
  [Scopes.Chats]: {
    [Keys.IncomingMessages]: member<string[]>(),
    [Keys.SettledMessages]: member<Settled>(),
    [Keys.SafeModeNotificationSentForUser]: member<ByMember>(),
    [Keys.SelfieVerifiedModalDisplayedForUser]: memberSignedIn<ByMember>(),
    [Keys.AIUserMessageModalDisplayed]: lastMember<boolean>(),
    [Keys.AIUserSexyMessageModalDisplayed]: lastMember<boolean>(),
    [Keys.AIUserDescriptionModalDisplayed]: lastMember<boolean>(),
    [Keys.MessageDisappearTime]: lastMember<DisappearTime>(),
    [Keys.VideoMessageDisappearTime]: lastMember<DisappearTime>(),
    [Keys.VideoMessageLoopOn]: lastMember<boolean>(),
    [Keys.VideoMessageSoundOn]: lastMember<boolean>(),
  },
  [Scopes.Offers]: {
    [Keys.PremiumDiscountEndTime]: member<number>(),
    [Keys.BuyPremiumFullDisplayed]: member<boolean>(),
    [Keys.PremiumMatchesFound]: lastMember<unknown>(),
    [Keys.PersonalOfferScreenDisplayed]: lastMember<boolean>(),
  },
  [Scopes.MyLikes]: {
    // By the member's id.
    [Keys.MyLikesState]: ownRule<Record<string, Partial<MyLikesState>>>(),
  },
  [Scopes.PushNotifications]: {
    [PushKeys.CommonBadgeCount]: device<number>(),
    [PushKeys.AddressOwner]: device<string>(),
    [PushKeys.UnremovedAddresses]: device<string[]>(),
  },
  [Scopes.WaitingList]: {
    [Keys.WaitingListStep]: lastMember<string>(),
    [Keys.WaitingListNewInfoUploaded]: lastMember<boolean>(),
    [Keys.WaitingListInProgressSecondTimeDisplayed]: lastMember<boolean>(),
  },
  [Scopes.Users]: {
    // Whose the values of the last member are.
    [Keys.StoredValuesOwner]: ownRule<string>(),
    [Keys.SearchExaminedUsers]: lastMember<Record<string, boolean>>(),
  },
  [Scopes.PromoCodes]: {
    [Keys.PromoCode]: link<string>(),
    [Keys.PromoCodeData]: lastMember<PromoCodeData>(),
  },
  [Scopes.Campus]: {
    [Keys.IsCampusStudent]: device<boolean>(),
    [Keys.NotCampusStudentPressed]: device<boolean>(),
    [Keys.StudentInviteData]: link<Invitation>(),
    [Keys.DailyDropCardScratchedTime]: lastMember<Date | string>(),
  },
} satisfies Record<StartupScopes, Rows>;

const readWhenNeeded = {
  application: {
    'developer-mode': device<boolean>(),
  },
  launches: {
    'first-launch': device<string>(),
  },
  StateBasedAppFocus: {
    numberOfVisits: device<number>(),
    appLeavesActiveStateTime: device<number>(),
  },
  NotificationsPermissionsTracker: {
    status: member<boolean>(),
  },
  'apple-sign-in': {
    // By the id that Apple gives a person.
    'authentication-info': member<Pick<AppleAuthInfo, 'email' | 'fullName'>>(),
  },
  [Scopes.Keychain]: {
    [Keys.Token]: ownRule<string>(),
    [Keys.TokenClearingPending]: ownRule<boolean>(),
  },
  [Scopes.Feed]: {
    [Keys.FeedFirstOpenTracked]: member<boolean>(),
    [Keys.NonBinaryDisclaimerDisplayed]: member<boolean>(),
    [Keys.FeedAnimationDisplayed]: lastMember<boolean>(),
  },
  [Scopes.Session]: {
    [Keys.Uuid]: device<string>(),
  },
  [Scopes.Rating]: {
    [RatingKeys.LastDisplayTime]: memberSignedIn<number>(),
    [RatingKeys.ScreenDisplayCount]: memberSignedIn<number>(),
    [RatingKeys.ReviewButtonPressed]: member<boolean>(),
    [RatingKeys.RatingRequested]: member<boolean>(),
    [RatingKeys.RatingRequestedWL]: member<boolean>(),
    [RatingKeys.RatingRequestedCardGame]: member<boolean>(),
    [RatingKeys.RatingRequestedBoostProfile]: member<boolean>(),
    [RatingKeys.RatingRequestedWomanAppExperience]: member<boolean>(),
    [RatingKeys.RatingRequestedPartnerAdded]: member<boolean>(),
  },
  [Scopes.Online]: {
    [Keys.OnlineModalDisplayed]: lastMember<boolean>(),
  },
  [Scopes.ProfileVisitors]: {
    [Keys.ProfileVisitorsFirstOpenTracked]: member<boolean>(),
  },
  [Scopes.AIUser]: {
    [Keys.AIUserAvailabilityRequestMade]: member<boolean>(),
    [Keys.AIUserWasDisabled]: member<boolean>(),
  },
  [Scopes.UserBlocking]: {
    // Ids with commas between them.
    [Keys.BlockedUsers]: member<string>(),
  },
  [Scopes.DailyFreeVozizPopup]: {
    [Keys.DailyFreeVozizPopupDisplayTime]: member<string>(),
  },
  [Scopes.Partners]: {
    [Keys.PartnerInviteData]: link<PartnerInviteData>(),
  },
  [Scopes.FlashMessages]: {
    [Keys.FlashMessageModalDisplayedForUser]: lastMember<boolean>(),
  },
  [Scopes.FreePremiumAfterRegPopup]: {
    [Keys.FreePremiumAfterRegPopupDisplayed]: member<boolean>(),
  },
  [Scopes.DemoUser]: {
    [Keys.DemoUserData]: device<DemoUser>(),
  },
  [Scopes.AppUpdating]: {
    [Keys.LastViewedTime]: device<number>(),
  },
  [Scopes.PaymentAccount]: {
    [Keys.StoredReceipts]: member<PendingReceipt[]>(),
  },
  [Scopes.Purchases]: {
    [Keys.PurchaseOwners]: device<Entry[]>(),
  },
} satisfies Record<Exclude<Scopes, StartupScopes>, Rows> & Record<string, Rows>;

const storedTable = {...readAtStart, ...readWhenNeeded};

type Table = typeof storedTable;
export type Owner = 'device' | 'ownRule' | 'lastMember' | 'link' | 'member' | 'memberSignedIn';
export type StoredScope = keyof Table;

/** Where a value lies: under its scope alone, or under the member's id as well. */
export type Holder = 'device' | 'member';
type OwnersAt = {
  device: Exclude<Owner, OwnersAt['member']>;
  member: 'member' | 'memberSignedIn';
};

export type KeyIn<Scope extends StoredScope, At extends Holder = 'device'> = {
  [Key in keyof Table[Scope]]: Table[Scope][Key] extends Row<OwnersAt[At], unknown> ? Key : never;
}[keyof Table[Scope]] &
  string;

export type Stored<Scope extends StoredScope, Key extends keyof Table[Scope]> =
  Table[Scope][Key] extends Row<string, infer Value> ? Value : never;

/** What may be written: nothing is stored as null. */
export type Storable<Scope extends StoredScope, Key extends keyof Table[Scope]> =
  Stored<Scope, Key> | null | undefined;

/** Where all values with this owner lie. The compiler cannot follow which key belongs to which scope. */
export const storedValuesOf = (owner: Owner) =>
  Object.entries<Rows>(storedTable).flatMap(([scope, rows]) =>
    Object.keys(rows)
      .filter(key => rows[key]?.owner === owner)
      .map(key => ({scope, key}) as {scope: StoredScope; key: never}),
  );
