/*
 * Requests the store's rating dialog at the first reported place where this member was not asked
 * before. A trigger only sets the held place; the stream from `start` looks up the stored flag of
 * that place and hands a new one to `ask`, which calls the store, stores the flag and reports the
 * outcome. The flag lasts beyond the session, while the end of the stream keeps a second dialog
 * out of this one.
 */
import {filter, map, type Subscription, switchMap, take} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {Flux} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {Logger, LoggerMessages, LoggerServices} from '@/core/logging';
import {RatingAndReviewKeys as Keys} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {valueHolder} from '@/core/state/valueHolder';
import {safeSubscribe, unwrap} from '@/core/streams';
import {rateApp} from './rateApp';
import {ratingValues} from './ratingValues';

export const TriggerRatingCollectionPlace = {
  Like: 'like',
  WaitList: 'wait-list',
  CardGame: 'card-game',
  BoostProfile: 'boost-profile',
  WomanAppExperience: 'woman-app-experience',
  PartnerAdded: 'partner-added',
} as const;
type Place = (typeof TriggerRatingCollectionPlace)[keyof typeof TriggerRatingCollectionPlace];

/**
 * The type demands a key for each place, so a new place does not compile without its own flag.
 */
const FLAGS: Record<Place, Keys> = {
  like: Keys.RatingRequested,
  'wait-list': Keys.RatingRequestedWL,
  'card-game': Keys.RatingRequestedCardGame,
  'boost-profile': Keys.RatingRequestedBoostProfile,
  'woman-app-experience': Keys.RatingRequestedWomanAppExperience,
  'partner-added': Keys.RatingRequestedPartnerAdded,
};

const READING_TIME = 1000;

const ask = async (triggerPlace: Place) => {
  const values = ratingValues();
  // A failure arrives here as `isSuccess: false` and not as a rejection, so the flag below is
  // stored either way and the place is not tried again.
  const {isSuccess, error} = await rateApp({preferInApp: true});
  values.storeAsync(FLAGS[triggerPlace], true).catch(logFailure('Noting the rating request'));
  Redevu.trackEvent(RedevuEvents.RateShowpage, {isSuccess, triggerPlace});
  Logger.shared().log({
    service: LoggerServices.RatingCollector,
    message: LoggerMessages.RateAppCalled,
    payload: {isSuccess, error, triggerPlace},
  });
};

/** Asks for the store's rating dialog: once for each place and member, and once in a session. */
export class RatingCollectorService {
  static readonly shared = singleton(() => new RatingCollectorService());

  private readonly trigger = valueHolder<'place', Place | null>('place', null);

  start(subscription: Subscription) {
    // A place that was asked before gives nothing and does not use up the `take(1)`: with 'like'
    // flagged, a later 'boost-profile' still gets the dialog.
    const firstNewPlace$ = this.trigger.place$.pipe(
      unwrap(),
      switchMap(place =>
        ratingValues()
          .load(FLAGS[place])
          .pipe(
            filter(wasAsked => !wasAsked),
            map(() => place),
          ),
      ),
      take(1),
    );
    subscription.add(safeSubscribe(firstNewPlace$, ask));
  }

  triggerRateAppModal(place: Place) {
    this.trigger.setPlace(place);
  }

  /** For a screen that has just opened: the member gets a second to read it. */
  triggerRateAppModalSoon(place: Place) {
    // Taken before the timer starts, so that it compares with the member who opened the screen and
    // not with whoever is signed in a second later.
    const isSameMember = Flux.shared().followMember();
    setTimeout(() => isSameMember() && this.triggerRateAppModal(place), READING_TIME);
  }
}
