/*
 * Checks when the system question about ad tracking is put and how its answer is passed on. The
 * phone is a mock whose version, permission and answer can be set for each test, and the offerer
 * is fed two subjects that a test moves by hand. Both trackers are spied on and send nothing. The
 * fake clock stands at 1000, which fixes the time in the reported values.
 */
import {BehaviorSubject, Subscription} from 'rxjs';
import {AppsFlyerTracker} from '@/analytics/AppsFlyerTracker';
import {Redevu} from '@/analytics/Redevu';
import type {AdTracking} from '@/platform/adTracking/types';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {AdTrackingOfferrer} from './AdTrackingOfferrer';
import {AdTrackingService} from './AdTrackingService';

const mockPhone = {
  systemVersion: '17.0',
  permission: jest.fn<ReturnType<AdTracking['permission']>, []>(),
  request: jest.fn<ReturnType<AdTracking['request']>, []>(),
  setAdvertiserTracking: jest.fn(),
};
jest.mock('@/platform/adTracking', () => ({
  // A getter, because jest.mock is hoisted above the constant: mockPhone is looked up on access,
  // when it has its value, and not when the module is made.
  get adTracking() {
    return mockPhone;
  },
}));
jest.mock('@/platform/activityState', () => ({
  activityStates: jest.requireActual('rxjs').of('active'),
}));

prepareContext();
const own = jest.spyOn(Redevu, 'trackEvent').mockReturnValue();
const attribution = jest.spyOn(AppsFlyerTracker.shared(), 'trackEvent').mockReturnValue();

/**
 * Advancing by nothing still runs pending promise steps and timers that are due now.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

let subscription: Subscription;

const offer = () => {
  const location$ = new BehaviorSubject<boolean | undefined>(undefined);
  const pushRequested$ = new BehaviorSubject(false);
  new AdTrackingOfferrer().start(subscription, {location$, pushRequested$});
  return {location$, pushRequested$};
};

beforeEach(() => {
  jest.useFakeTimers({now: 1000});
  jest.clearAllMocks();
  context.identity.store.recycle();
  context.config.store.setState({features: {'user-tracking-request-enabled': true} as never});
  mockPhone.systemVersion = '17.0';
  mockPhone.permission.mockResolvedValue('undecided');
  mockPhone.request.mockResolvedValue('granted');
  subscription = new Subscription();
});
afterEach(() => {
  subscription.unsubscribe();
  jest.useRealTimers();
});

test('the question comes last, and its answer is reported once, with the member', async () => {
  new AdTrackingService().start(subscription);
  const {location$, pushRequested$} = offer();
  // Even a "no" settles the location, but the question goes on waiting for push.
  location$.next(false);
  await settle();
  expect(mockPhone.request).not.toHaveBeenCalled();
  pushRequested$.next(true);
  await settle();
  expect(mockPhone.request).toHaveBeenCalledTimes(1);
  // False is told while the permission is undecided, true once it is granted.
  expect(mockPhone.setAdvertiserTracking.mock.calls).toEqual([[false], [true]]);

  // Nobody is signed in yet, so the answer is held back until there is an id.
  expect(own).not.toHaveBeenCalled();
  context.identity.store.setState({id: '7'});
  pushRequested$.next(true);
  await settle();
  expect(own.mock.calls).toEqual([
    ['ad_tracking_system_request_accept', {'user-id': '7', time: new Date(1000)}],
  ]);
  expect(attribution.mock.calls).toEqual([['af_ad_tracking_system_request_accept']]);
});

// What a row leaves out falls back to version 17.0, an undecided permission and an enabled
// question, so each row changes a single condition.
test.each([
  {when: 'iOS 14.4', version: '14.4.2', allowed: false},
  {when: 'permission given before', permission: 'granted' as const, allowed: true},
  {when: 'permission refused before', permission: 'refused' as const, allowed: false},
  {when: 'the question switched off', isEnabled: false, allowed: false},
])('nobody is asked: $when', async ({version, permission, isEnabled = true, allowed}) => {
  mockPhone.systemVersion = version ?? '17.0';
  mockPhone.permission.mockResolvedValue(permission ?? 'undecided');
  context.config.store.setState({features: {'user-tracking-request-enabled': isEnabled} as never});
  const {location$, pushRequested$} = offer();
  location$.next(true);
  pushRequested$.next(true);
  await settle();
  expect(mockPhone.request).not.toHaveBeenCalled();
  expect(mockPhone.setAdvertiserTracking).toHaveBeenLastCalledWith(allowed);
});
