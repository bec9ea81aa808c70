/*
 * Invites a member to write a review when things go well and the last invitation is long enough
 * ago. A reported place lands in one held value, and for each occasion `start` keeps a stream that
 * runs the occasion's own check beside the limits in storage. When both pass, the screen with or
 * without a gift opens, and the time and count noted then are what the next check reads.
 */
import {filter, type Subscription, switchMap, take} from 'rxjs';
import {BenefitCodeType} from '@/api/enumerations';
import {logFailure} from '@/core/guard';
import {
  RatingAndReviewKeys as Keys,
  Persistence,
  PersistenceKeys,
  PersistenceScopes,
} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {valueHolder} from '@/core/state/valueHolder';
import {safeSubscribe} from '@/core/streams';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {getUserId} from '@/stores/identity/getUserId';
import {ratingValues} from './ratingValues';

export const TriggerRatingAndReviewPlace = {
  Chat: 'chat',
  Like: 'like',
  LikeAfterPurchase: 'like-after-purchase',
} as const;
type Place = (typeof TriggerRatingAndReviewPlace)[keyof typeof TriggerRatingAndReviewPlace];

const MOST_PROMPTS = 4;
const SHORTEST_GAP = 48 * 60 * 60 * 1000;

const hasGotMessages = async () => {
  const chats = Persistence.shared(PersistenceScopes.Chats, getUserId());
  const tags = await chats.loadAsync(PersistenceKeys.IncomingMessages);
  return (tags?.length ?? 0) >= 4;
};

/**
 * The flag is the one that RatingCollectorService stores after asking for stars at 'like', so here
 * the star dialog has to come first. With fewer than five likes the storage is not read.
 */
const isLikedAndWasAsked = async () =>
  context.likes.selectors.likesIds.length >= 5 &&
  Boolean(await ratingValues().loadAsync(Keys.RatingRequested));

/** A prompt is for a member for whom things go well. */
const OCCASIONS: {place: Place; gift: BenefitCodeType; goesWell: () => Promise<boolean>}[] = [
  {place: 'chat', gift: BenefitCodeType.VozizForReview, goesWell: hasGotMessages},
  {place: 'like', gift: BenefitCodeType.VozizForReview, goesWell: isLikedAndWasAsked},
  {
    place: 'like-after-purchase',
    gift: BenefitCodeType.FiveLikesVoziz,
    goesWell: async () => context.myLikes.selectors.likesAfterPurchase >= 5,
  },
];

const canShow = async () => {
  const values = ratingValues();
  const [hasReviewed, count, lastTime] = await Promise.all([
    values.loadAsync(Keys.ReviewButtonPressed),
    values.loadAsync(Keys.ScreenDisplayCount),
    values.loadAsync(Keys.LastDisplayTime),
  ]);
  // Missing values count as zero, so a first prompt passes. With 3 prompts noted a fourth may
  // come, with 4 none; a gap of exactly 48 hours is enough.
  return (
    !hasReviewed && (count ?? 0) < MOST_PROMPTS && Date.now() - (lastTime ?? 0) >= SHORTEST_GAP
  );
};

/** Not while the codes are unknown: the server gives each gift once. */
const couldReceiveFreeVoziz = (gift: BenefitCodeType) =>
  context.benefits.selectors.benefitCodes?.every(({type}) => type !== gift) ?? false;

const updatePersistenceValues = async () => {
  const values = ratingValues();
  await values.storeAsync(Keys.LastDisplayTime, Date.now());
  const count = await values.loadAsync(Keys.ScreenDisplayCount);
  await values.storeAsync(Keys.ScreenDisplayCount, (count ?? 0) + 1);
};

const prompt = (gift: BenefitCodeType) => {
  // An empty list of codes means that the gift can still be had; a listed code of this type leads
  // to the plain screen.
  if (couldReceiveFreeVoziz(gift)) {
    NavigationService.navigate('FreeVozizForReview', {benefitCode: gift});
  } else {
    NavigationService.navigate('WriteAReview');
  }
  updatePersistenceValues().catch(logFailure('Noting the review prompt'));
};

/** Opens the prompt for a written review, over whatever shows: once for each place in a session. */
export class RatingAndReviewCollector {
  static readonly shared = singleton(() => new RatingAndReviewCollector());

  private readonly trigger = valueHolder<'place', Place | null>('place', null);

  start(subscription: Subscription) {
    for (const {place, gift, goesWell} of OCCASIONS) {
      // `take(1)` stands after the checks, so a trigger that fails them leaves the place open for
      // a later one. The same place, triggered again while they run, starts them anew.
      const due$ = this.trigger.place$.pipe(
        filter(given => given === place),
        switchMap(() => Promise.all([goesWell(), canShow()])),
        filter(checks => checks.every(Boolean)),
        take(1),
      );
      subscription.add(safeSubscribe(due$, () => prompt(gift)));
    }
  }

  triggerCollector(place: Place) {
    this.trigger.setPlace(place);
  }
}
