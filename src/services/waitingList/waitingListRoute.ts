import {AdvertisingTag, UserTagType, WaitListTag} from '@/api/enumerations';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {AppRoutes, HomeRoutes, isRouteOf} from '@/navigation/routes';
import {context} from '@/stores/context';

export type Held = {
  tag?: string | null;
  declinedCount: number | null;
  step?: string | null;
  isAiBotFlow: boolean;
  hasSeenFeed: boolean;
  topRoute?: string;
};

export type AfterDeclineStep = (typeof STEPS)[number];

type HeldRoute =
  | AfterDeclineStep
  | 'WaitingListStatus'
  | 'WaitingListRepeatStatus'
  | 'ProfileCheckInProgressModal';

/** Where a man who is held goes; nothing when he stays where he is. */
type Destination = 'feed' | {name: HeldRoute; params: {status?: WaitListTag}} | undefined;

const STEPS = [
  AppRoutes.VerifyPhotoAfterWL,
  AppRoutes.AddPublicPhotosAfterWL,
  AppRoutes.LocationRequestAfterWL,
  AppRoutes.RelationshipQuestionAfterWL,
  AppRoutes.InterestsQuestionAfterWL,
];

const GIVING_WAY: string[] = [
  ...STEPS,
  AppRoutes.WaitingListStatus,
  AppRoutes.WaitingListRepeatStatus,
  AppRoutes.ProfileCheckInProgressModal,
  AppRoutes.StartDating,
  AppRoutes.VerifyPhoto,
  AppRoutes.VerifyPhotoUpload,
];

/** Here a man only waits; anywhere else he is busy, and is not taken to the feed unasked. */
export const givesWayToFeed = (route: string) => GIVING_WAY.includes(route);

const hasSeenFeed = () => context.user.tags.selectors.tags.includes(UserTagType.WLMalShown);

/** A man who may look around has opened something; a notice over it would lead him away from it. */
export const isBusyInside = (route: string) =>
  hasSeenFeed() && !givesWayToFeed(route) && !isRouteOf(HomeRoutes, route);

const inReview = (name: 'WaitingListStatus' | 'WaitingListRepeatStatus'): Destination => ({
  name,
  params: {status: WaitListTag.InProgress},
});

export const readHeld = (topRoute?: string): Held => {
  const {waitList, advertisingTag} = context.user.tags.selectors;
  const {step, declinedCount} = context.waitingList.selectors;
  return {
    tag: waitList,
    declinedCount: declinedCount ?? null,
    step,
    isAiBotFlow: advertisingTag === AdvertisingTag.AiBotFlow,
    hasSeenFeed: hasSeenFeed(),
    topRoute,
  };
};

/**
 * The improved profile was sent and has been declined too. Whoever hears of that at once forgets the
 * step then; after a restart it is still stored, and would announce a review that is over.
 */
export const wasDeclinedWhileAway = ({tag, step, declinedCount}: Held) =>
  tag === WaitListTag.Declined &&
  step === AppRoutes.WaitingListRepeatStatus &&
  (declinedCount ?? 0) > 1 &&
  !context.waitingList.selectors.newInfoUploaded;

/** What the feed's controls lead to while they do not act. */
export const statusRoute = ({tag, step}: Pick<Held, 'tag' | 'step'>): Destination => {
  if (tag === WaitListTag.InProgress) {
    return {name: AppRoutes.ProfileCheckInProgressModal, params: {}};
  }
  if (tag !== WaitListTag.Declined) {
    return undefined;
  }
  const openStep = STEPS.find(name => name === step);
  return openStep
    ? {name: openStep, params: {}}
    : {name: AppRoutes.WaitingListStatus, params: {status: WaitListTag.Declined}};
};

const wasSecondReviewShown = () =>
  Persistence.shared(PersistenceScopes.WaitingList)
    .loadAsync(PersistenceKeys.WaitingListInProgressSecondTimeDisplayed)
    .catch(() => false);

const reviewRoute = async (held: Held): Promise<Destination> => {
  const {declinedCount, step, isAiBotFlow, hasSeenFeed, topRoute} = held;
  if (declinedCount === 0 && (isAiBotFlow || !hasSeenFeed)) {
    const isAddingPhotos =
      topRoute === AppRoutes.AddPublicPhotos || topRoute === AppRoutes.AddPhotoFromCamera;
    return isAddingPhotos ? undefined : inReview(AppRoutes.WaitingListStatus);
  }
  if (declinedCount && step === AppRoutes.WaitingListRepeatStatus) {
    if (topRoute === AppRoutes.WaitingListRepeatStatus) {
      return undefined;
    }
    return hasSeenFeed && (await wasSecondReviewShown())
      ? 'feed'
      : inReview(AppRoutes.WaitingListRepeatStatus);
  }
  return step === AppRoutes.InterestsQuestionAfterWL ? undefined : 'feed';
};

export const heldRoute = async (held: Held): Promise<Destination> => {
  const isInReview =
    !held.tag ||
    held.tag === WaitListTag.InProgress ||
    (held.tag === WaitListTag.Declined && held.step === AppRoutes.WaitingListRepeatStatus);
  return isInReview ? reviewRoute(held) : statusRoute(held);
};
