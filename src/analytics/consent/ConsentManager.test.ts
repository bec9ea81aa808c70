/*
 * Drives ConsentManager with a fake consent service, a location the tests set, and fake timers.
 * `start` fills the configuration, creates a manager of its own and collects its states until the
 * evaluation is through. From there the tests ask for the layer or report the screens as ready,
 * and call the listeners the manager has registered, as the real service would. Outcomes are read
 * from the states, the calls of the service and the tracked events.
 */
import {BehaviorSubject, Subscription} from 'rxjs';
import {clientDefaults} from '@/core/config/clientDefaults';
import {LayoutReadyState} from '@/navigation/LayoutReadyState';
import type {ConsentListeners} from '@/platform/consent/types';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {Redevu} from '../Redevu';
import {ConsentManager} from './ConsentManager';

const mockService = {
  createInstance: jest.fn(async () => {}),
  hasConsent: jest.fn(async () => false),
  openConsentLayer: jest.fn(),
  listeners: undefined as ConsentListeners | undefined,
  // Keeps the latest listeners, so that tests can play the service's part; unsubscribing empties
  // the place again.
  addEventListeners: (listeners: ConsentListeners) => {
    mockService.listeners = listeners;
    return () => {
      mockService.listeners = undefined;
    };
  },
};
jest.mock('@/platform/consent', () => ({
  // Jest lifts this mock above the constants, so the getter puts off reading `mockService` until
  // it is used.
  get consent() {
    return mockService;
  },
}));
/**
 * Undefined stands for a location still being looked up, null for one that could not be found.
 */
const mockLocation$ = new BehaviorSubject<object | null | undefined>(undefined);
jest.mock('@/services/deviceLocation/DeviceLocation', () => ({
  DeviceLocation: {shared: () => ({deviceLocation$: mockLocation$})},
}));
const mockSetConsent = jest.fn();
jest.mock('@/platform/firebaseAnalytics', () => ({
  firebaseAnalytics: {setConsent: (consent: object) => mockSetConsent(consent)},
}));

prepareContext();
const track = jest.spyOn(Redevu, 'trackEventWithoutAuth').mockReturnValue();

const OPTIONS = {id: '1', domain: 'consent.test', appName: 'Orvel'};

let subscription: Subscription;

/** A start of the application on a device in the given country. */
const start = async ({
  country = 'DE' as string | null,
  isEnabled = true,
  hasService = true,
} = {}) => {
  context.config.store.replaceState({
    'cmp-options': (hasService ? OPTIONS : null) as never,
    features: {'cmp-enabled': isEnabled} as never,
    'countries-eea': clientDefaults['countries-eea'],
  });
  mockLocation$.next(country ? {country} : null);
  // An instance of its own rather than the shared one, so no state passes from test to test.
  const manager = new ConsentManager();
  const states: unknown[] = [];
  // Subscribed before the start, so the initial undefined is the first entry in `states`.
  manager.hasConsent$.subscribe(state => states.push(state));
  manager.start(subscription);
  // As long as the settling time in `evaluateConsent`; a shorter step would end before the state
  // is there.
  await jest.advanceTimersByTimeAsync(500);
  return {manager, states};
};

const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // Clearing mocks keeps their implementations, so an answer or a rejection set by one test has to
  // be replaced here.
  mockService.hasConsent.mockResolvedValue(false);
  subscription = new Subscription();
  // The readiness is shared between tests; false keeps the manager from opening the layer by
  // itself.
  LayoutReadyState.shared().updateNavigationState(false);
});
afterEach(() => {
  subscription.unsubscribe();
  jest.useRealTimers();
});

// Null means that nobody need be asked, and then the service is not even created. An unknown
// country counts as a listed one.
test.each([
  {when: 'a listed country', state: false},
  {when: 'Greece by its usual code', given: {country: 'GR'}, state: false},
  {when: 'an unknown country', given: {country: null}, state: false},
  {when: 'a decision that is stored', stored: true, state: true},
  {when: 'another country', given: {country: 'US'}, state: null},
  {when: 'consent management switched off', given: {isEnabled: false}, state: null},
])('$when', async ({given, stored = false, state}) => {
  mockService.hasConsent.mockResolvedValue(stored);
  const {states} = await start(given);
  expect(states).toEqual([undefined, state]);
  expect(mockService.createInstance).toHaveBeenCalledTimes(state === null ? 0 : 1);
});

// Where members must be asked and there is no service, the state is false, since nobody can have
// decided.
test.each([
  {country: 'US', state: null},
  {country: 'DE', state: false},
])('a build without a consent service is $state in $country', async ({country, state}) => {
  const {states} = await start({country, hasService: false});
  expect(states).toEqual([undefined, state]);
  expect(mockService.createInstance).not.toHaveBeenCalled();
});

// The failure is read in two ways: the evaluation takes it as no consent, while `showConsentLayer`
// takes it as nothing left to wait for and goes on without opening.
test('a service that fails has given no consent, and keeps nobody from signing up', async () => {
  mockService.hasConsent.mockRejectedValue(new Error('no network'));
  const {manager, states} = await start();
  expect(states).toEqual([undefined, false]);
  const goOn = jest.fn();
  manager.showConsentLayer(goOn);
  await settle();
  expect(goOn).toHaveBeenCalledTimes(1);
  expect(mockService.openConsentLayer).not.toHaveBeenCalled();
});

test('a sign-up goes on after the decision, not when the layer is only closed', async () => {
  const {manager, states} = await start();
  const goOn = jest.fn();
  manager.showConsentLayer(goOn);
  await settle();
  mockService.listeners?.onOpen();
  // Closed without a button, the layer is opened a second time and `goOn` keeps waiting.
  mockService.listeners?.onClose();
  await settle();
  expect(mockService.openConsentLayer).toHaveBeenCalledTimes(2);
  expect(goOn).not.toHaveBeenCalled();

  mockService.listeners?.onGoogleConsentUpdated({
    analytics_storage: 'granted',
    ad_storage: 'denied',
    ad_user_data: 'denied',
    ad_personalization: 'other',
  });
  // A button makes the state true, so the close that follows finds a decision and runs `goOn`
  // instead of opening a third time.
  mockService.listeners?.onButtonClicked('save');
  mockService.listeners?.onClose();
  await settle();
  expect(goOn).toHaveBeenCalledTimes(1);
  expect(states.at(-1)).toBe(true);
  expect(mockService.openConsentLayer).toHaveBeenCalledTimes(2);
  // A status that is neither 'granted' nor 'denied' arrives as undefined, not as a refusal.
  expect(mockSetConsent).toHaveBeenCalledWith({
    analytics_storage: true,
    ad_storage: false,
    ad_user_data: false,
    ad_personalization: undefined,
  });
  expect(track.mock.calls.flat()).toEqual([
    'Orvel_consent_showpage',
    'Orvel_consent_accept-partial',
  ]);
});

test('a signed-in member without a decision is asked once the screens are there', async () => {
  // The state is false already, but the layer waits until the navigation is ready.
  await start();
  expect(mockService.openConsentLayer).not.toHaveBeenCalled();
  LayoutReadyState.shared().updateNavigationState(true);
  await settle();
  expect(mockService.openConsentLayer).toHaveBeenCalledTimes(1);
});
