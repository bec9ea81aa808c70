import type {Billing} from './types';

// The library runs as it is, above a faked native module.

const listeners = new Map<string, (payload: unknown) => void>();
const native = {
  addListener: (event: string, listener: (payload: unknown) => void) => {
    listeners.set(event, listener);
    return {remove: () => listeners.delete(event)};
  },
  fetchProducts: jest.fn(),
  requestPurchase: jest.fn(),
  getAvailableItems: jest.fn(),
  getPendingTransactionsIOS: jest.fn(),
  getReceiptDataIOS: jest.fn(),
  finishTransaction: jest.fn(),
  consumePurchaseAndroid: jest.fn(),
  acknowledgePurchaseAndroid: jest.fn(),
};

const billingOn = (system: 'android' | 'ios'): Billing => {
  jest.resetModules();
  require('react-native').Platform.OS = system;
  jest.doMock('expo-iap/build/ExpoIapModule', () => ({
    __esModule: true,
    default: native,
    getNativeModule: () => native,
  }));
  return require('.').billing;
};

const paid = (id: string, store: string, more?: object) => ({
  id,
  transactionId: id,
  productId: 'pack',
  purchaseToken: `token ${id}`,
  purchaseState: 'purchased',
  transactionDate: 1,
  quantity: 1,
  isAutoRenewing: false,
  store,
  ...more,
});

test('an iPhone finishes nothing by itself and lists unfinished packs beside subscriptions', async () => {
  const billing = billingOn('ios');
  native.requestPurchase.mockResolvedValue(paid('1', 'apple'));
  native.getReceiptDataIOS.mockResolvedValue('receipt');
  const purchase = await billing.requestPurchase('pack');
  expect(purchase).toEqual({productId: 'pack', transactionId: '1', transactionReceipt: 'receipt'});
  expect(native.requestPurchase.mock.lastCall[0].request.apple).toEqual({
    sku: 'pack',
    andDangerouslyFinishTransactionAutomatically: false,
  });

  native.getPendingTransactionsIOS.mockResolvedValue([paid('1', 'apple'), paid('2', 'apple')]);
  native.getAvailableItems.mockResolvedValue([paid('2', 'apple'), paid('3', 'apple')]);
  const available = await billing.availablePurchases();
  expect(available.map(({transactionId}) => transactionId)).toEqual(['1', '2', '3']);
  await billing.finish(available[0] ?? {}, true);
  expect(native.finishTransaction).toHaveBeenCalledWith(paid('1', 'apple'), true);
});

test("Android's outcome may come only as an event, and a payment that waits is no purchase", async () => {
  const billing = billingOn('android');
  const announce = (event: string, payload: unknown) =>
    native.requestPurchase.mockImplementation(async () => {
      setImmediate(() => listeners.get(event)?.(payload));
      return [];
    });

  announce('purchase-error', {code: 'user-cancelled'});
  expect(await billing.requestPurchase('pack')).toBeNull();
  // Else the order would stay open, and take another member's payment that is still under way.
  native.requestPurchase.mockRejectedValue({code: 'already-owned', message: 'Owned'});
  expect(await billing.requestPurchase('pack')).toBeNull();
  announce('purchase-updated', paid('1', 'google', {purchaseState: 'pending'}));
  await expect(billing.requestPurchase('pack')).rejects.toThrow('not complete');

  announce('purchase-updated', paid('2', 'google', {dataAndroid: '{}', signatureAndroid: 's'}));
  const replaced = {productId: 'old', purchaseToken: 'former'};
  const request = {sku: 'pack', offerToken: 'offer', accountId: '9', replaced};
  const purchase = await billing.requestSubscription(request);
  expect(purchase).toMatchObject({transactionId: '2', data: '{}', signature: 's'});
  expect(native.requestPurchase.mock.lastCall[0]).toMatchObject({
    purchaseToken: 'former',
    obfuscatedAccountId: '9',
    subscriptionOffers: [{sku: 'pack', offerToken: 'offer'}],
  });
  await billing.finish(purchase ?? {}, false);
  expect(native.acknowledgePurchaseAndroid).toHaveBeenCalledWith('token 2');
  expect(listeners.size).toBe(0);
});

test("an Android subscription's price is left to its phases, and unknown products are dropped", async () => {
  const phase = {priceAmountMicros: '990000', priceCurrencyCode: 'EUR', billingPeriod: 'P1M'};
  const offer = {offerTokenAndroid: 'offer', pricingPhasesAndroid: {pricingPhaseList: [phase]}};
  const plan = {platform: 'android', type: 'subs', price: 0.99, subscriptionOffers: [offer]};
  native.fetchProducts.mockResolvedValue([
    {...plan, id: 'month'},
    {...plan, id: 'gone', productStatusAndroid: 'not-found'},
  ]);
  expect(await billingOn('android').subscriptions(['month', 'gone'])).toMatchObject([
    {id: 'month', price: undefined, offer: {token: 'offer', phases: [{priceMicros: 990_000}]}},
  ]);
});
