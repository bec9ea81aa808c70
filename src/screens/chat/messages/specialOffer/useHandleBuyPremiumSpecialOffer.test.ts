/*
 * Runs the hook under fake timers with the stock, the payment, the navigation and the alert
 * mocked. `offerOf` sets the stock and renders the hook, `press` starts a purchase and `wait`
 * moves the clock. The tests cover a purchase shared by two posts, stocks that yield no offer, and
 * a member who has premium already.
 */
import {act, renderHook} from '@testing-library/react-native';
import {EMPTY, NEVER, type Observable, of, throwError} from 'rxjs';
import * as alerts from '@/components/alerts';
import {NavigationService} from '@/navigation/NavigationService';
import {Purchase} from '@/services/purchases/Purchase';
import {useHandleBuyPremiumSpecialOffer} from './useHandleBuyPremiumSpecialOffer';

/**
 * Jest lifts the mocks above the imports and lets their factories name outer variables only when
 * these begin with `mock`.
 */
let mockStock: Observable<Entry[]>;
jest.mock('@/services/purchases/catalogue/Stock', () => ({
  Stock: {shared: () => ({packagesInStock: () => mockStock})},
}));
jest.mock('@/hooks/member', () => ({useCurrentUserId: () => '9'}));
let mockIsSubscriber: boolean | undefined;
jest.mock('@/hooks/tags', () => ({useIsSubscriber: () => mockIsSubscriber}));

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
const alert = jest.spyOn(alerts, 'showSomethingWentWrongAlert').mockImplementation();
const payAsync = jest.spyOn(Purchase, 'payAsync');

type Entry = [{hasSpecialOffer?: boolean; containsMembership?: boolean}, string[]];
/**
 * The first two entries carry one flag each. The third is the first with both, so its first
 * invoice, 'offer', is the one to buy.
 */
const STOCK: Entry[] = [
  [{hasSpecialOffer: true}, ['coins']],
  [{containsMembership: true}, ['month']],
  [{containsMembership: true, hasSpecialOffer: true}, ['offer', 'offer with trial']],
  [{containsMembership: true, hasSpecialOffer: true}, ['another offer']],
];

/**
 * The stock is read at the press and not at the render, so two offers rendered in a row both see
 * the one set last.
 */
const offerOf = (stock: Observable<Entry[]>) => {
  mockStock = stock;
  return renderHook(useHandleBuyPremiumSpecialOffer).result;
};
const press = (offer: ReturnType<typeof offerOf>) =>
  act(async () => offer.current.handleBuyPremiumSpecialOffer());
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockIsSubscriber = undefined;
});

test.each([true, false])('two posts buy the first offer once; success: %s', async success => {
  // The payment takes 60 seconds, so the first post is still busy at 59. The empty list that opens
  // each stock has to be skipped.
  payAsync.mockReturnValue(new Promise(resolve => setTimeout(resolve, 60_000, {success})));
  const [first, second] = [offerOf(of([], STOCK)), offerOf(of([], STOCK))];
  await press(first);
  await press(second);
  await wait(59_000);
  expect([first.current.isLoading, second.current.isLoading]).toEqual([true, false]);

  await wait(1000);
  expect(first.current.isLoading).toBe(false);
  expect(payAsync.mock.calls).toEqual([['offer', 'orvel-chat-special-offer']]);
  // A payment without success stays quiet: no modal opens, and no alert is shown either.
  expect(navigate.mock.calls).toEqual(success ? [['PremiumDescriptionModal']] : []);
  expect(alert).not.toHaveBeenCalled();
});

// In the last row the first list that is not empty settles the matter, so the full list after it
// is not looked at. Finding no offer is not a failure, hence no alert.
test.each([
  {when: 'never comes', stock: NEVER, alerts: 1},
  {when: 'ends without a list', stock: EMPTY, alerts: 1},
  {when: 'fails', stock: throwError(() => new Error('offline')), alerts: 1},
  {when: 'holds no offer', stock: of(STOCK.slice(0, 2), STOCK), alerts: 0},
])('a stock that $when frees the offer again', async ({stock, alerts: count}) => {
  const offer = offerOf(stock);
  await press(offer);
  // Exactly the longest wait, which the stock that never comes needs in full.
  await wait(15_000);
  expect(offer.current.isLoading).toBe(false);
  expect(alert).toHaveBeenCalledTimes(count);
  expect(payAsync).not.toHaveBeenCalled();
});

test('a subscriber is only told what premium gives', async () => {
  mockIsSubscriber = true;
  await press(offerOf(of(STOCK)));
  expect(navigate.mock.calls).toEqual([['PremiumDescriptionModal']]);
  expect(payAsync).not.toHaveBeenCalled();
});
