import {AdvertisingTag} from '@/api/enumerations';
import {logFailure} from '@/core/guard';
import {
  initialPersistence,
  PersistenceKeys as Keys,
  Persistence,
  RatingAndReviewKeys,
  PersistenceScopes as Scopes,
} from '@/core/persistence';
import {clearBlurhashCache} from '@/core/utilities/blurHash';
import {dropAnsweredInvitation} from '@/services/partners/partnerInvitation';
import {context} from '@/stores/context';

/** What the device keeps about whoever used it last; `StoredValuesOwner` says who that is. */
const OF_THE_DEVICE: [scope: string, key: string][] = [
  [Scopes.Offers, Keys.PremiumMatchesFound],
  [Scopes.Offers, Keys.PersonalOfferScreenDisplayed],
  [Scopes.Online, Keys.OnlineModalDisplayed],
  [Scopes.Chats, Keys.AIUserMessageModalDisplayed],
  [Scopes.Chats, Keys.AIUserSexyMessageModalDisplayed],
  [Scopes.Chats, Keys.AIUserDescriptionModalDisplayed],
  [Scopes.Users, Keys.SearchExaminedUsers],
  [Scopes.WaitingList, Keys.WaitingListInProgressSecondTimeDisplayed],
  [Scopes.WaitingList, Keys.WaitingListNewInfoUploaded],
  [Scopes.WaitingList, Keys.WaitingListStep],
  [Scopes.PromoCodes, Keys.PromoCodeData],
  [Scopes.FlashMessages, Keys.FlashMessageModalDisplayedForUser],
  [Scopes.Chats, Keys.MessageDisappearTime],
  [Scopes.Chats, Keys.VideoMessageDisappearTime],
  [Scopes.Chats, Keys.VideoMessageLoopOn],
  [Scopes.Chats, Keys.VideoMessageSoundOn],
  [Scopes.Campus, Keys.DailyDropCardScratchedTime],
  [Scopes.Feed, Keys.FeedAnimationDisplayed],
  // A questionnaire that was broken off holds the most private answers of all.
  [Scopes.RegistrationQuiz, Keys.QuizTemporaryAnswers],
  [Scopes.RegistrationQuiz, Keys.QuizUnsavedAnswers],
];

/** What links have brought. It waits for whoever signs in next. */
const OF_LINKS: [scope: string, key: string][] = [
  [Scopes.Partners, Keys.PartnerInviteData],
  [Scopes.PromoCodes, Keys.PromoCode],
  [Scopes.Campus, Keys.StudentInviteData],
];

const OF_THE_MEMBER: [scope: string, key: string][] = [
  [Scopes.Rating, RatingAndReviewKeys.LastDisplayTime],
  [Scopes.Rating, RatingAndReviewKeys.ScreenDisplayCount],
  [Scopes.Chats, Keys.SelfieVerifiedModalDisplayedForUser],
];

const remove = (scope: string, key: string, owner?: string) => {
  const persistence = owner ? Persistence.shared(scope, owner) : Persistence.shared(scope);
  persistence.removeAsync(key).catch(logFailure("Removing a member's value"));
};

const forgetMember = (userId: string) => {
  for (const [scope, key] of OF_THE_DEVICE) {
    remove(scope, key);
  }
  for (const [scope, key] of OF_THE_MEMBER) {
    remove(scope, key, userId);
  }
  // The stores that began with stored values.
  const {waitingList, quiz, users, benefits} = context;
  waitingList.actions.setStep(null);
  waitingList.actions.setNewInfoUploaded(false);
  quiz.actions.setStep(null);
  quiz.actions.reset();
  users.actions.reset();
  benefits.store.setState({promoCodeData: {}});
  clearBlurhashCache();
};

/** Forgets what was stored for a member who leaves. Nobody waits for it. */
export const clearPersistence = (userId: string) => {
  for (const [scope, key] of OF_LINKS) {
    remove(scope, key);
  }
  // A device that was told to leave the white list stays told.
  const tag = initialPersistence.read(Scopes.Advertising, Keys.AdvertisingTag);
  if (tag !== AdvertisingTag.WhiteListingDisabled) {
    remove(Scopes.Advertising, Keys.AdvertisingTag);
  }
  remove(Scopes.Users, Keys.StoredValuesOwner);
  forgetMember(userId);
};

/**
 * A session may end without a sign-out: its token is refused, or cannot be read. What the device has
 * kept is then there for the same member, and gone before anybody else sees it.
 */
export const keepStoredValuesForOwner = (memberId: string) => {
  const owner = initialPersistence.read<string>(Scopes.Users, Keys.StoredValuesOwner);
  if (owner === memberId) {
    return;
  }
  if (owner) {
    forgetMember(owner);
    dropAnsweredInvitation();
  }
  Persistence.shared(Scopes.Users)
    .storeAsync(Keys.StoredValuesOwner, memberId)
    .catch(logFailure('Storing the owner of the values'));
};
