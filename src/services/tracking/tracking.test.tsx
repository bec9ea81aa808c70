/*
 * Runs the tracking services and trackPurchase against spied trackers and checks which events go
 * out and in what order. The spies write into one list, so the order across trackers can be
 * compared. Reading the names empties that list, so an expectation covers what happened since the
 * last one. The clock is fake and the storage is cleared before each test, but the context stores
 * and the navigation state are not reset.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {render} from '@testing-library/react-native';
import {AppState, type AppStateStatus} from 'react-native';
import {Subscription} from 'rxjs';
import {AppsFlyerTracker} from '@/analytics/AppsFlyerTracker';
import {FirebaseTracker} from '@/analytics/FirebaseTracker';
import {Redevu} from '@/analytics/Redevu';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {ScreensTrackingService} from './ScreensTrackingService';
import {TrackingServices} from './TrackingServices';
import {type Purchase, trackPurchase} from './trackPurchase';

prepareContext();

type Values = Record<string, unknown> | undefined;
/** Everything that was sent, in its order: "af" to the attribution service, "fb" to Firebase. */
const sent: [string, Values][] = [];
/**
 * The values are lost with the names, so a test that checks values reads them first.
 */
const names = () => sent.splice(0).map(([name]) => name);

const firebase = FirebaseTracker.shared();
jest.spyOn(AppsFlyerTracker.shared(), 'trackEvent').mockImplementation((event, values) => {
  sent.push([`af ${event}`, values]);
});
jest.spyOn(firebase, 'trackEvent').mockImplementation((event, values) => {
  sent.push([`fb ${event}`, values]);
});
// Properties, ids and screens join the same list, so that their place among the events shows.
jest.spyOn(firebase, 'setUserProperty').mockImplementation((name, value) => {
  sent.push([`property ${name} ${value}`, undefined]);
});
jest.spyOn(firebase, 'setUserId').mockImplementation(id => {
  sent.push([`id ${id}`, undefined]);
});
jest.spyOn(firebase, 'trackScreenChange').mockImplementation(name => {
  sent.push([`screen ${name}`, undefined]);
});
jest.spyOn(Redevu, 'trackEvent').mockImplementation((event, values) => {
  sent.push([`own ${event}`, values]);
});

const settle = () => jest.advanceTimersByTimeAsync(0);

/**
 * Passes a stack straight to the navigation service, without a navigator; the last route is the
 * one on top.
 */
const open = (...routes: {name: string; params?: object}[]) =>
  NavigationService.onNavigationStateChange({type: 'stack', routes});

beforeEach(async () => {
  jest.useFakeTimers({now: 1_000_000});
  await AsyncStorage.clear();
  sent.length = 0;
});
afterEach(() => jest.useRealTimers());

test('launches, sign-ins and screens are reported while the services are mounted', async () => {
  const listeners: ((state: AppStateStatus) => void)[] = [];
  // Catches the listeners so that the test can send states itself; remove takes one out again, as
  // unmounting has to.
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.push(listener);
    return {remove: () => listeners.splice(listeners.indexOf(listener), 1)} as never;
  });
  const become = async (state: AppStateStatus) => {
    for (const listener of listeners) {
      listener(state);
    }
    await settle();
  };
  const {unmount} = render(<TrackingServices />);

  // This is a first login, which opens the window of a day but sends no event, so just the launch
  // events appear.
  await become('active');
  expect(names()).toEqual(['fb app_open', 'af app_open_remarketing', 'af af_first_open']);
  await become('background');
  // 31 minutes in the background exceed the half hour and lie within the day, so the return is a
  // second login.
  jest.setSystemTime(1_000_000 + 31 * 60_000);
  await become('active');
  expect(names()).toEqual([
    'fb app_open',
    'af app_open_remarketing',
    'af second login',
    'fb second_login',
  ]);

  // The events follow at once on the change of the store, so nothing has to settle here.
  context.identity.store.setState({id: '7', authorizationMethod: 'signup:google'});
  expect(names()).toEqual([
    'id 7',
    'af af_complete_registration',
    'fb complete_registration',
    'property YES USER_GOOGLE',
  ]);
  context.identity.store.setState({id: '7', email: 'a@orvel.test'});
  context.identity.store.recycle();
  context.identity.store.setState({id: '7', authorizationMethod: 'signin:password'});
  // Just the last entry is compared, as the changes before it may have sent others.
  expect(sent.at(-1)).toEqual(['fb login', {LOGIN_METHOD: 'EMAIL'}]);
  context.identity.store.recycle();
  sent.length = 0;
  // A sign-in by token passes on the id but counts as neither a registration nor a login.
  context.identity.store.setState({id: '8', authorizationMethod: 'signin:token'});
  expect(names()).toEqual(['id 8']);

  open({name: 'Feed'});
  open({name: 'Feed'}, {name: 'Filters'});
  // New params on the lower route leave Filters on top, so no screen is reported again.
  open({name: 'Feed', params: {}}, {name: 'Filters'});
  expect(names()).toEqual(['screen Feed', 'screen Filters']);

  unmount();
  open({name: 'Feed'});
  await become('background');
  expect(names()).toEqual([]);
});

test('an opened purchase screen is reported once, with its reason', () => {
  const subscription = new Subscription();
  // Set before the service starts, so that no purchase screen is open, whatever an earlier test
  // left behind.
  open({name: 'Feed'});
  new ScreensTrackingService().start(subscription);
  const paywall = {name: 'BuyPremium', params: {reason: 'like'}};
  open({name: 'Feed'}, paywall);
  // The paywall stays in the stack under Terms, so coming back to it is no new opening.
  open({name: 'Feed'}, paywall, {name: 'Terms'});
  open({name: 'Feed'}, paywall);
  const values = {timestamp: 1_000_000, reason: 'out-of-likes'};
  expect(sent.splice(0)).toEqual([
    ['fb begin_checkout', values],
    ['af af_begin_checkout', values],
    ['own begin_checkout', values],
  ]);
  // Once the paywall has left the stack, opening it counts anew; without a reason in its params
  // all three events say "profile".
  open({name: 'Feed'});
  open({name: 'Feed'}, {name: 'BuyPremium'});
  expect(sent.splice(0).map(([, {reason} = {}]) => reason)).toEqual(Array(3).fill('profile'));
  subscription.unsubscribe();
  open({name: 'Feed'}, {name: 'BuyVoziz'});
  expect(names()).toEqual([]);
});

test('purchases: a trial makes the first payment no first purchase', async () => {
  const membership = {
    price: {includingTax: 9.99, currency: 'USD'},
    sku: 'premium.week',
    containsMembership: true,
  };
  const voziz = {price: {includingTax: 5, currency: 'USD'}, sku: 'voziz.100', creditsAmount: 100};
  const buy = (userId: string, invoice: Purchase['invoice']) =>
    trackPurchase(userId, {invoice, meta: {reason: 'like', transactionId: 't'}});

  // The trial sends one event, yet it makes user 7 a buyer with one payment.
  buy('7', {...membership, trialPeriod: 7});
  await settle();
  expect(names()).toEqual(['af af_purchase_trial']);

  // Started without waiting in between: the queue has to keep the two apart, or both would read
  // the same count.
  buy('7', membership);
  buy('7', voziz);
  await settle();
  // find takes the earlier of the two, the membership; its number is 1 because the trial came
  // before.
  expect(sent.find(([name]) => name === 'fb ecommerce_purchase')?.[1]).toEqual({
    value: 9.99,
    currency: 'USD',
    transaction_id: 't',
    SOURCE_FROM: 'out-of-likes',
    PAYMENT_TYPE: 'MEMBERSHIP',
    CREDITS: 0,
    PAYMENT_NUMBER: 1,
    RECURRENT_PAYMENT: 'YES',
    PACKAGE: 'premium.week',
    PAYMENT_SYSTEM: 'INAPP',
  });
  expect(names()).toEqual([
    'af af_purchase',
    'fb ecommerce_purchase',
    'af af_premium_purchase',
    'af af_purchase',
    'fb ecommerce_purchase',
    'af af_coins_purchase',
    'af Credit Purchase',
    'fb ecommerce_purchase_credits',
  ]);

  // User 8 has bought nothing, so the purchases of user 7 on the same device must not count for
  // him.
  buy('8', voziz);
  await settle();
  expect(sent[0]).toEqual([
    'af First Purchase',
    {
      af_revenue: 5,
      af_currency: 'USD',
      af_content_id: 'voziz.100',
      af_quantity: 100,
      af_content_type: 'QXProductManagerCredits',
      Source_from: 'out-of-likes',
    },
  ]);
  expect(names().slice(0, 2)).toEqual(['af First Purchase', 'fb ecommerce_purchase_first']);
});
