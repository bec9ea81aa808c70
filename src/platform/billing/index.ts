import {
  ErrorCode,
  endConnection,
  fetchProducts,
  finishTransaction,
  getAvailablePurchases,
  getPendingTransactionsIOS,
  getReceiptDataIOS,
  initConnection,
  type Purchase,
  requestPurchase,
} from 'expo-iap';
import {ignoreFailure} from '@/core/guard';
import {isIOS} from '../device';
import {toAndroidPurchase, toApplePurchase, toStoreProduct} from './adapters';
import type {Billing, StorePurchase} from './types';

export type {StoreProduct, StorePurchase} from './types';

/** The library finishes a transaction by its own record of it. */
const originals = new WeakMap<StorePurchase, Purchase>();

/** One that waits for its payment, in cash or by a parent's consent, is no purchase yet. */
const paidOf = async (purchases: Purchase[]) => {
  const paid = purchases.filter(({purchaseState}) => purchaseState !== 'pending');
  const receipt = isIOS && paid.length > 0 ? await getReceiptDataIOS().catch(ignoreFailure) : null;
  return paid.map(original => {
    const purchase = isIOS ? toApplePurchase(original, receipt) : toAndroidPurchase(original);
    originals.set(purchase, original);
    return purchase;
  });
};

const ask = async (request: Parameters<typeof requestPurchase>[0]) => {
  try {
    const [purchase] = await paidOf([(await requestPurchase(request)) ?? []].flat());
    if (!purchase) {
      throw new Error('The payment is not complete');
    }
    return purchase;
  } catch (error) {
    if ((error as {code?: unknown}).code === ErrorCode.UserCancelled) {
      return null;
    }
    throw error;
  }
};

const list = async (skus: string[], type: 'in-app' | 'subs' | 'all') =>
  ((await fetchProducts({skus, type})) ?? [])
    // Android also lists what it does not sell.
    .filter(
      product => product.platform === 'ios' || (product.productStatusAndroid ?? 'ok') === 'ok',
    )
    .map(toStoreProduct);

export const billing: Billing = {
  async connect() {
    if (!(await initConnection())) {
      throw new Error('The store is not available');
    }
  },
  disconnect: () => endConnection(),
  products: skus => list(skus, isIOS ? 'all' : 'in-app'),
  subscriptions: skus => list(skus, 'subs'),

  requestPurchase: sku =>
    ask({
      type: 'in-app',
      request: {
        apple: {sku, andDangerouslyFinishTransactionAutomatically: false},
        google: {skus: [sku]},
      },
    }),

  requestSubscription: ({sku, offerToken, accountId, replaced}) =>
    ask({
      type: 'subs',
      request: {
        google: {
          skus: [sku],
          subscriptionOffers: [{sku, offerToken}],
          obfuscatedAccountId: accountId,
          ...(replaced?.productId && {
            purchaseToken: replaced.purchaseToken,
            subscriptionProductReplacementParams: {
              oldProductId: replaced.productId,
              replacementMode: 'without-proration',
            },
          }),
        },
      },
    }),

  async availablePurchases() {
    // An iPhone counts only subscriptions as available; unfinished packs have a list of their own.
    const unfinished = isIOS ? await getPendingTransactionsIOS() : [];
    const all = [...unfinished, ...(await getAvailablePurchases())];
    return paidOf([...new Map(all.map(purchase => [purchase.id, purchase])).values()]);
  },

  async finish(purchase, isConsumable) {
    const original = originals.get(purchase);
    if (!original) {
      throw new Error('The store has not given this purchase');
    }
    await finishTransaction({purchase: original, isConsumable});
  },
};
