/*
 * Checks where a held man is sent, mostly by passing a ready-made state to heldRoute and comparing
 * the destination. That state stands in for what readHeld would take from the stores, so nobody
 * has to sign in. Only the test of the second review needs stored data.
 */
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {type Held, heldRoute, statusRoute} from './waitingListRoute';

/**
 * A man without a tag counts as in review, and a count of 0 makes it his first.
 */
const held: Held = {
  tag: null,
  declinedCount: 0,
  step: null,
  isAiBotFlow: false,
  hasSeenFeed: false,
};
const inSecondReview = {...held, declinedCount: 1, step: 'WaitingListRepeatStatus'};
/**
 * Without a status the params are an empty object, as statusRoute returns for an open step.
 */
const routeTo = (name: string, status?: string) => ({name, params: status ? {status} : {}});

test.each<{who: string; state: Held; goesTo: unknown}>([
  {who: 'a new man', state: held, goesTo: routeTo('WaitingListStatus', 'in-progress')},
  {
    who: 'one who is taking a photo',
    state: {...held, topRoute: 'AddPhotoFromCamera'},
    goesTo: undefined,
  },
  {who: 'one who has seen the feed', state: {...held, hasSeenFeed: true}, goesTo: 'feed'},
  {
    who: 'one who came for an AI companion',
    state: {...held, hasSeenFeed: true, isAiBotFlow: true},
    goesTo: routeTo('WaitingListStatus', 'in-progress'),
  },
  {
    who: 'one in his second review',
    state: {...inSecondReview, tag: 'declined'},
    goesTo: routeTo('WaitingListRepeatStatus', 'in-progress'),
  },
  {
    who: 'one who reads of it',
    state: {...inSecondReview, topRoute: 'WaitingListRepeatStatus'},
    goesTo: undefined,
  },
  {
    who: 'a declined man',
    state: {...held, tag: 'declined'},
    goesTo: routeTo('WaitingListStatus', 'declined'),
  },
  {
    who: 'a declined man on his way',
    state: {...held, tag: 'declined', step: 'LocationRequestAfterWL'},
    goesTo: routeTo('LocationRequestAfterWL'),
  },
])('$who goes to $goesTo', async ({state, goesTo}) => {
  expect(await heldRoute(state)).toEqual(goesTo);
});

test('the second review is announced once to a man who has seen the feed', async () => {
  await Persistence.shared(PersistenceScopes.WaitingList).storeAsync(
    PersistenceKeys.WaitingListInProgressSecondTimeDisplayed,
    true,
  );
  // The stored flag counts only together with hasSeenFeed; the same flag without it still leads to
  // the status screen.
  expect(await heldRoute({...inSecondReview, hasSeenFeed: true})).toBe('feed');
  expect(await heldRoute(inSecondReview)).toEqual(
    routeTo('WaitingListRepeatStatus', 'in-progress'),
  );
});

test("the feed's controls tell a held man how far his review is", () => {
  expect(statusRoute({tag: 'in-progress'})).toEqual(routeTo('ProfileCheckInProgressModal'));
  // Approval leaves nothing to explain, so the controls get no destination.
  expect(statusRoute({tag: 'approved'})).toBeUndefined();
});
