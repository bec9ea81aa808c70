/*
 * Runs both rating collectors through stored values and stores, with navigation, tracking and the
 * store's dialog replaced by mocks. The collectors are singletons, so tests are kept apart by a
 * new member id and a new subscription before each one. Time is faked: limits are tested to the
 * millisecond, and pending reads finish only when a test lets them.
 */
import {Subscription} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {BenefitCodeType} from '@/api/enumerations';
import {initializePersistence, Persistence, type RatingAndReviewKeys} from '@/core/persistence';
import {resetMemberValues} from '@/core/state';
import {NavigationService} from '@/navigation/NavigationService';
import {storeRating} from '@/platform/storeRating';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {RatingAndReviewCollector} from './RatingAndReviewCollector';
import {RatingCollectorService} from './RatingCollectorService';
import {ratingValues} from './ratingValues';

/**
 * Has to equal SHORTEST_GAP in the collector, which is not exported; the cases below lie exactly
 * on it and one millisecond short of it.
 */
const GAP = 48 * 60 * 60 * 1000;
const NOW = Date.UTC(2030, 0, 1);

const rating = RatingCollectorService.shared();
const review = RatingAndReviewCollector.shared();
const navigate = jest.spyOn(NavigationService, 'navigate');
const track = jest.spyOn(Redevu, 'trackEvent');
const request = jest.spyOn(storeRating, 'request');
/**
 * Moves no time, but lets the chain of storage reads and checks behind a trigger run to its end
 * before anything is expected.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

let session = new Subscription();
let lastId = 500;

/**
 * The former subscription ends before the member changes, and the new one begins after the
 * sign-in, so no stream sees two members. Given the same id again, it is a new session for a
 * member whose stored flags remain.
 */
const beginSession = (id: string) => {
  session.unsubscribe();
  context.identity.actions.signOut();
  resetMemberValues();
  context.identity.actions.actualize({id, token: 'token'});
  session = new Subscription();
  rating.start(session);
  review.start(session);
};

beforeAll(async () => {
  await initializePersistence();
  prepareContext();
});
beforeEach(() => {
  jest.useFakeTimers({now: NOW});
  navigate.mockReset().mockImplementation();
  track.mockReset().mockImplementation();
  request.mockReset().mockResolvedValue();
  beginSession(String(++lastId));
});
afterEach(() => jest.useRealTimers());

describe('the rating dialog', () => {
  const askedAt = async (...places: Parameters<typeof rating.triggerRateAppModal>[0][]) => {
    track.mockClear();
    for (const place of places) {
      rating.triggerRateAppModal(place);
      // Without this wait the next place would replace the lookup of the one before, and the order
      // of the places would prove nothing.
      await settle();
    }
    return track.mock.calls.map(([, params]) => params?.triggerPlace);
  };

  test('is asked for once in a session, and once for each place and member', async () => {
    // 'like' takes the session's only dialog, so 'card-game' is neither asked nor flagged. In the
    // next session of the same member the stored flag stops 'like', and 'boost-profile' goes
    // through.
    expect(await askedAt('like', 'card-game')).toEqual(['like']);
    beginSession(String(lastId));
    expect(await askedAt('like', 'boost-profile')).toEqual(['boost-profile']);
    beginSession(String(++lastId));
    expect(await askedAt('like')).toEqual(['like']);
    expect(request).toHaveBeenCalledTimes(3);
  });

  test('counts as asked when it fails', async () => {
    request.mockRejectedValue(new Error('No store'));
    await askedAt('wait-list');
    expect(track).toHaveBeenCalledWith(RedevuEvents.RateShowpage, {
      isSuccess: false,
      triggerPlace: 'wait-list',
    });
    expect(await ratingValues().loadAsync('rating-requested-wl')).toBe(true);
  });

  test('that comes a second later is not for the next member', async () => {
    rating.triggerRateAppModalSoon('partner-added');
    beginSession(String(++lastId));
    await jest.advanceTimersByTimeAsync(500);
    // Set at 500 ms, this one is due at 1500. The first timer fires at 1000 for a member who has
    // left and asks nothing; at 1499 there is still no request, and the last millisecond brings
    // the only one.
    rating.triggerRateAppModalSoon('wait-list');
    await jest.advanceTimersByTimeAsync(999);
    expect(request).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(request).toHaveBeenCalledTimes(1);
  });
});

describe('the review prompt', () => {
  const {VozizForReview, FiveLikesVoziz} = BenefitCodeType;
  const GIFT = [['FreeVozizForReview', {benefitCode: VozizForReview}]];
  const LIKES_GIFT = [['FreeVozizForReview', {benefitCode: FiveLikesVoziz}]];
  const PLAIN = [['WriteAReview']];
  const ASKED = {'rating-requested': true};

  type Case = {
    place?: Parameters<typeof review.triggerCollector>[0];
    /** Messages received, likes received, or likes given since a purchase. */
    count?: number;
    stored?: Record<string, boolean | number>;
    codes?: BenefitCodeType[] | null;
  };

  // One count feeds messages, likes and likes after a purchase alike, so the place alone decides
  // which of them matters. The defaults describe a member who gets the gift; each case changes
  // what it is about.
  const trigger = async ({place = 'chat', count = 5, stored = {}, codes = []}: Case = {}) => {
    const ids = Array.from({length: count}, (_, index) => String(index));
    await Persistence.shared('chats', String(lastId)).storeAsync('incoming-messages', ids);
    for (const [key, value] of Object.entries(stored)) {
      await ratingValues().storeAsync(key as RatingAndReviewKeys, value);
    }
    context.likes.store.setState({likesIds: ids});
    context.myLikes.store.setState({likesAfterPurchase: count});
    context.benefits.store.setState({benefitCodes: codes && codes.map(type => ({type, count: 1}))});
    review.triggerCollector(place);
    await settle();
  };

  // The last column holds the expected navigation calls, and an empty list means that nothing
  // opened. Limits come in pairs, such as three and four messages, so that a shifted comparison
  // fails.
  test.each<[string, Case, unknown[]]>([
    ['three messages', {count: 3}, []],
    ['four messages', {count: 4}, GIFT],
    ['four likes', {place: 'like', count: 4, stored: ASKED}, []],
    ['five likes', {place: 'like', stored: ASKED}, GIFT],
    ['five likes, never asked for stars', {place: 'like'}, []],
    ['four likes after a purchase', {place: 'like-after-purchase', count: 4}, []],
    ['five likes after it', {place: 'like-after-purchase', codes: [VozizForReview]}, LIKES_GIFT],
    ['a gift that was given', {codes: [VozizForReview]}, PLAIN],
    ['unknown codes', {codes: null}, PLAIN],
    ['three prompts', {stored: {'screen-display-count': 3}}, GIFT],
    ['four prompts', {stored: {'screen-display-count': 4}}, []],
    ['less than two days', {stored: {'last-display-time': NOW - GAP + 1}}, []],
    ['two days', {stored: {'last-display-time': NOW - GAP}}, GIFT],
    ['a review', {stored: {'review-button-pressed': true}}, []],
  ])('after %s', async (_, given, opened) => {
    await trigger(given);
    expect(navigate.mock.calls).toEqual(opened);
  });

  test('is counted, and comes once for each place in a session', async () => {
    await trigger({stored: {'screen-display-count': 1}});
    expect(await ratingValues().loadAsync('screen-display-count')).toBe(2);
    // Comes right after the first prompt, so the gap refuses it, but its place is not used up. Two
    // days later 'chat' stays silent because its stream has ended, while this place opens its
    // gift.
    await trigger({place: 'like-after-purchase'});
    jest.setSystemTime(NOW + GAP);
    await trigger();
    expect(navigate.mock.calls).toEqual(GIFT);
    await trigger({place: 'like-after-purchase'});
    expect(navigate.mock.calls).toEqual([...GIFT, ...LIKES_GIFT]);
  });

  test('is not opened by what a former member did', async () => {
    await trigger({count: 0});
    const next = String(++lastId);
    // Four messages are enough for a prompt, so a 'chat' trigger left over from the former member
    // would open one as soon as the new streams start.
    await Persistence.shared('chats', next).storeAsync('incoming-messages', [...'abcd']);
    beginSession(next);
    await settle();
    expect(navigate).not.toHaveBeenCalled();
  });
});
