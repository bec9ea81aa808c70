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
  purchaseErrorListener,
  purchaseUpdatedListener,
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

type Request = Parameters<typeof requestPurchase>[0];

/** The sheet's outcome always comes as an event; the call may end without it. */
const outcomeOf = async (sku: string, request: Request) => {
  const listeners: {remove(): void}[] = [];
  const announced = new Promise<Purchase[]>((resolve, reject) =>
    listeners.push(
      purchaseUpdatedListener(purchase => purchase.productId === sku && resolve([purchase])),
      purchaseErrorListener(reject),
    ),
  );
  announced.catch(ignoreFailure);
  try {
    const returned = [(await requestPurchase(request)) ?? []].flat();
    return returned.length > 0 ? returned : await announced;
  } finally {
    listeners.forEach(listener => listener.remove());
  }
};

/** After any other failure the member may have paid all the same. */
const NOTHING_PAID: unknown[] = [ErrorCode.UserCancelled, ErrorCode.AlreadyOwned];

const ask = async (sku: string, request: Request) => {
  try {
    const [purchase] = await paidOf(await outcomeOf(sku, request));
    if (!purchase) {
      throw new Error('The payment is not complete');
    }
    return purchase;
  } catch (error) {
    if (NOTHING_PAID.includes((error as {code?: unknown}).code)) {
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

  requestPurchase: (sku, isSubscription) =>
    ask(sku, {
      type: isIOS && isSubscription ? 'subs' : 'in-app',
      request: {
        apple: {sku, andDangerouslyFinishTransactionAutomatically: false},
        google: {skus: [sku]},
      },
    }),

  requestSubscription: ({sku, offerToken, accountId, replaced}) =>
    ask(sku, {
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
