import {NavigationService} from '@/navigation/NavigationService';
import type {ParamsOf} from '@/navigation/types';
import {prepareContext} from '@/stores/rootContext';
import {offerVoziz} from './offerVoziz';
import {PaymentReason} from './paymentReasons';
import {asRunningPurchase} from './transaction/runningPurchases';

const opened: {name: string; params: ParamsOf<'BuyVoziz'>}[] = [];

const show = (...names: string[]) =>
  NavigationService.onNavigationStateChange({
    type: 'stack',
    routes: ['BoostProfileModal', ...names].map(name => ({name})),
  });

beforeAll(() => {
  prepareContext();
  jest.useFakeTimers();
  jest
    .spyOn(NavigationService, 'navigate')
    .mockImplementation((name, params) => void opened.push({name, params: params ?? {}}));
});
afterAll(() => jest.useRealTimers());

test.each([
  {
    when: 'a shop that was swept away has sold nothing',
    happen: () => show(),
    heard: ['cancelled'],
  },
  {
    when: 'a purchase is one answer',
    happen: () => {
      opened.at(-1)?.params.onSuccess?.();
      show();
    },
    heard: ['bought'],
  },
  {
    when: 'the second shop may still answer',
    happen: () => {
      show();
      opened.at(-1)?.params.onCancelOrError?.();
      show('BuyVoziz');
      jest.advanceTimersByTime(5000);
      opened.at(-1)?.params.onSuccess?.();
      show();
    },
    heard: ['bought'],
  },
  {
    when: 'a payment that still runs when its shop is swept away decides',
    happen: async () => {
      let endPayment = () => {};
      const payment = asRunningPurchase(() => new Promise<void>(resolve => (endPayment = resolve)));
      show();
      await jest.advanceTimersByTimeAsync(5000);
      endPayment();
      await payment;
      opened.at(-1)?.params.onSuccess?.();
    },
    heard: ['bought'],
  },
])('$when', async ({happen, heard}) => {
  const answers: string[] = [];
  show();
  offerVoziz({
    reason: PaymentReason.Boost,
    onSuccess: () => answers.push('bought'),
    onCancelOrError: () => answers.push('cancelled'),
  });
  show('BuyPremium');
  jest.advanceTimersByTime(5000);
  expect(answers).toEqual([]);
  await happen();
  await jest.advanceTimersByTimeAsync(5000);
  expect(answers).toEqual(heard);
});
