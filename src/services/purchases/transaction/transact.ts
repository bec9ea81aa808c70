import {Redevu, RedevuEvents} from '@/analytics';
import {sendAgainIfLost} from '@/api';
import {DROPPED} from '@/core/dropped';
import {Flux} from '@/core/flux';
import type {StorePurchase} from '@/platform/billing';
import {isIOS} from '@/platform/device';
import type {MallInvoice} from '../catalogue/records';
import type {PaymentReason} from '../paymentReasons';
import {logPurchaseError, logPurchaseStep} from '../purchaseLog';
import {InAppPurchaseExchanging} from './InAppPurchaseExchanging';
import {InAppPurchases} from './InAppPurchases';
import {PurchaseTransactionsVerification} from './PurchaseTransactionsVerification';
import {asRunningPurchase} from './runningPurchases';

export type MallPurchase = {invoice: MallInvoice; reason: PaymentReason; purchase: StorePurchase};

const giveUp = async (error: unknown) => {
  logPurchaseError(error);
  await InAppPurchases.shared().rejectTransaction();
};

const payAndExchange = async (userId: string, invoice: MallInvoice, reason: PaymentReason) => {
  const {sku, containsMembership, offerToken} = invoice;
  const store = InAppPurchases.shared();
  const isWanted = Flux.shared().followMember();
  await store.beginTransaction();
  const purchase = await store.purchase(sku, containsMembership, userId, offerToken);
  if (!isWanted()) {
    throw DROPPED;
  }
  Redevu.trackEvent(RedevuEvents.PurchaseCheckoutButtonPressed, {
    'user-id': userId,
    timestamp: Date.now(),
  });
  if (!purchase) {
    throw new Error('The store gave no purchase');
  }
  // A receipt counts once. The second exchange is the purchase, too: it gets the time that it takes.
  const {ok} = await sendAgainIfLost(() =>
    InAppPurchaseExchanging.shared(userId).exchange(purchase, invoice, reason),
  );
  if (!ok) {
    throw new Error('Receipt is not exchanged');
  }
  return purchase;
};

/** The member has what they paid for, whatever fails here: restoring finishes the rest. */
const conclude = async (userId: string, {invoice, purchase}: MallPurchase) => {
  if (isIOS && purchase.transactionId) {
    await PurchaseTransactionsVerification.shared(userId)
      .check([purchase.transactionId])
      .then(
        verification => logPurchaseStep('Transaction verification', {verification}),
        logPurchaseError,
      );
  }
  await InAppPurchases.shared()
    .commitTransaction(userId, purchase, invoice.containsMembership)
    .catch(giveUp);
};

/** Buys an invoice. A failure leaves the store's transaction unfinished, where restoring finds it. */
export const transact = (userId: string, invoice: MallInvoice, reason: PaymentReason) =>
  asRunningPurchase(async (): Promise<MallPurchase> => {
    const purchase = await payAndExchange(userId, invoice, reason).catch(async error => {
      await giveUp(error);
      throw error;
    });
    const bought = {invoice, reason, purchase};
    await conclude(userId, bought);
    return bought;
  });
