/*
 * Checks when the Firebase and AppsFlyer trackers begin to work and what they send, with both
 * platform services replaced by mocks. The consent state is a subject that the tests push by hand,
 * so they decide what a tracker knows at each moment. Configuration, member, profile and tags are
 * changed in the real context stores, and the trackers are expected to react to them. Timers are
 * fake and the clock starts at 1000, which is the timestamp to look for.
 */
import {BehaviorSubject, Subscription} from 'rxjs';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {AppsFlyerEvent} from './AppsFlyerEvent';
import {AppsFlyerTracker} from './AppsFlyerTracker';
import type {ConsentState} from './consent/evaluateConsent';
import {FirebaseEvent} from './FirebaseEvent';
import {FirebaseTracker} from './FirebaseTracker';

/**
 * Stands in for the manager's state; undefined means that nothing is known yet.
 */
const mockConsent$ = new BehaviorSubject<ConsentState>(undefined);
jest.mock('./consent/ConsentManager', () => ({
  ConsentManager: {shared: () => ({hasConsent$: mockConsent$})},
}));
const mockAttribution = {
  initialize: jest.fn(async () => {}),
  start: jest.fn(),
  logEvent: jest.fn(),
  setCustomerUserId: jest.fn(),
  deviceId: jest.fn(async () => 'af-1'),
};
jest.mock('@/platform/attribution', () => ({
  // Read through a getter, because Jest lifts the mock above the constant it returns.
  get attribution() {
    return mockAttribution;
  },
}));
const mockFirebase = {
  setAnalyticsCollectionEnabled: jest.fn(async () => {}),
  setConsent: jest.fn(),
  logEvent: jest.fn(),
};
jest.mock('@/platform/firebaseAnalytics', () => ({
  get firebaseAnalytics() {
    return mockFirebase;
  },
}));

prepareContext();

const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers({now: 1000});
  jest.clearAllMocks();
  // A subject replays its last value, so without this a new tracker would begin with the state of
  // the test before.
  mockConsent$.next(undefined);
});
afterEach(() => jest.useRealTimers());

test.each([
  {state: true, collects: true, grants: false},
  {state: null, collects: true, grants: true},
  {state: false, collects: false, grants: false},
])('Firebase at the first consent state $state', async ({state, collects, grants}) => {
  new FirebaseTracker();
  await settle();
  expect(mockFirebase.setAnalyticsCollectionEnabled).not.toHaveBeenCalled();
  mockConsent$.next(state);
  // A second state that must not count: after false, this true still leaves collection off, and
  // after null it brings no second call.
  mockConsent$.next(true);
  await settle();
  expect(mockFirebase.setAnalyticsCollectionEnabled).toHaveBeenCalledTimes(collects ? 1 : 0);
  expect(mockFirebase.setConsent).toHaveBeenCalledTimes(grants ? 1 : 0);
});

test('the attribution service starts with an account, once the consent state is known', async () => {
  const tracker = new AppsFlyerTracker();
  const subscription = new Subscription();
  tracker.start(subscription);
  // An app id alone does not initialize the service; the developer key has to be there too.
  context.config.store.setState({iosAppId: '12'});
  await settle();
  expect(mockAttribution.initialize).not.toHaveBeenCalled();
  context.config.store.setState({appsFlyerDevKey: 'key'});
  await settle();
  expect(mockAttribution.initialize).toHaveBeenCalledTimes(1);

  // Comes before the consent state is known, and so does not appear among the logged events below.
  tracker.trackEvent(AppsFlyerEvent.SecondLogin);
  // False lets the attribution service start, marked as undecided, whereas Firebase does not
  // collect with it.
  mockConsent$.next(false);
  expect(mockAttribution.start.mock.calls).toEqual([[{isUndecided: true}]]);
  const values = {place: 'a'};
  tracker.trackEvent(AppsFlyerEvent.BeginCheckout, values);
  // A timestamp of its own, 5, is kept; the event before it gets the clock's 1000.
  tracker.trackEvent(AppsFlyerEvent.Purchase, {timestamp: 5});
  expect(mockAttribution.logEvent.mock.calls).toEqual([
    ['af_begin_checkout', {place: 'a', timestamp: 1000}],
    ['af_purchase', {timestamp: 5}],
  ]);
  // Other trackers get the same values.
  expect(values).toEqual({place: 'a'});

  // Replaced, so that the test sees the call and sets the tag in the store itself.
  const saveTag = jest.spyOn(context.user.tags.actions, 'applyAppsFlyerIdTag').mockReturnValue();
  context.identity.store.setState({id: '7'});
  await settle();
  expect(mockAttribution.setCustomerUserId).toHaveBeenCalledWith('7');
  expect(saveTag).not.toHaveBeenCalled();
  // The member is known already, but the id is saved only now that the tags are there and theirs
  // is null.
  context.user.tags.store.setState({appsFlyerIdTag: null});
  await settle();
  // Equal to the device's id, so nothing is saved again and the list below keeps its one call.
  context.user.tags.store.setState({appsFlyerIdTag: 'af-1'});
  await settle();
  expect(saveTag.mock.calls).toEqual([['af-1']]);
  subscription.unsubscribe();
});

test('some events are counted by gender, as soon as it is known', () => {
  const tracker = new FirebaseTracker();
  // `splice(0)` empties the record, so each reading gives just the names logged since the last
  // one.
  const names = () => mockFirebase.logEvent.mock.calls.splice(0).map(([name]) => name);
  const {identity, user} = context;
  identity.store.setState({id: '7'});
  user.profile.store.recycle();

  tracker.trackEvent(FirebaseEvent.CompleteRegistration);
  tracker.trackEvent(FirebaseEvent.Login);
  expect(names()).toEqual(['complete_registration', 'login']);
  // The registration has waited for this and is logged again with 'male'; the login is not counted
  // by gender and gets no twin.
  user.profile.store.setState({gender: 'mal'});
  expect(names()).toEqual(['complete_registration_male']);

  user.profile.store.recycle();
  tracker.trackEvent(FirebaseEvent.SerpFirstOpen);
  // A change of member ends the wait, so the gender set next, which belongs to '8', is not counted
  // for the event of '7'.
  identity.store.setState({id: '8'});
  user.profile.store.setState({gender: 'fem'});
  expect(names()).toEqual(['Orvel_serp_first_open']);
});
