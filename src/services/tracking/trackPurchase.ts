/*
 * Reports a confirmed purchase to AppsFlyer and Firebase, with events chosen by whether it is the
 * user's first, a trial, a membership or credits. Two JSON records in AsyncStorage, the list of
 * buyers and the number of payments by user, are read and updated before the events go out.
 * Because each update rewrites a whole record, purchases have to come in through trackPurchase,
 * which queues them.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {AppsFlyerEvent} from '@/analytics/AppsFlyerEvent';
import {AppsFlyerTracker} from '@/analytics/AppsFlyerTracker';
import {FirebaseEvent} from '@/analytics/FirebaseEvent';
import {FirebaseTracker} from '@/analytics/FirebaseTracker';
import {makeTurns} from '@/core/inTurn';
import {safetyJsonParse} from '@/core/persistence';
import {type PaymentReason, PaymentReasonToRedevuReason} from '@/services/purchases/paymentReasons';
import {logPurchaseStep} from '@/services/purchases/purchaseLog';

/** A purchase from this device that the server has confirmed. */
export type Purchase = {
  invoice: {
    price: {includingTax: number; currency: string};
    sku: string;
    creditsAmount?: number;
    containsMembership?: boolean;
    trialPeriod?: unknown;
  };
  meta: {reason?: PaymentReason; transactionId?: string};
};

const BUYERS = 'service.tracking.purchases:users-with-purchases';
const COUNTS = 'service.tracking.purchases:purchases-count';

const read = async <T>(key: string) => safetyJsonParse<T>(await AsyncStorage.getItem(key));

/**
 * A membership counts as one piece and credits by their amount, so 100 credits give af_quantity
 * 100.
 */
const attributionValues = ({invoice, meta}: Purchase) => ({
  af_revenue: invoice.price.includingTax,
  af_currency: invoice.price.currency,
  af_content_id: invoice.sku,
  af_quantity: invoice.containsMembership ? 1 : (invoice.creditsAmount ?? 0),
  af_content_type: invoice.containsMembership
    ? 'QXProductManagerMembership'
    : 'QXProductManagerCredits',
  Source_from: meta.reason ? PaymentReasonToRedevuReason[meta.reason] : '',
});

/**
 * PAYMENT_NUMBER is the count before this purchase: 0 for the first, 1 for a membership paid after
 * a trial.
 */
const firebaseValues = ({invoice, meta}: Purchase, earlierPayments: number) => ({
  value: invoice.price.includingTax,
  currency: invoice.price.currency,
  transaction_id: meta.transactionId,
  SOURCE_FROM: meta.reason ? PaymentReasonToRedevuReason[meta.reason] : '',
  PAYMENT_TYPE: invoice.containsMembership ? 'MEMBERSHIP' : 'CREDIT',
  CREDITS: invoice.creditsAmount ?? 0,
  PAYMENT_NUMBER: earlierPayments,
  RECURRENT_PAYMENT: invoice.containsMembership ? 'YES' : 'NO',
  PACKAGE: invoice.sku,
  PAYMENT_SYSTEM: 'INAPP',
});

const track = async (userId: string, purchase: Purchase) => {
  const {containsMembership, trialPeriod} = purchase.invoice;
  // The receipt is blanked for the log; the type does not name it, but the object may carry one at
  // run time.
  logPurchaseStep('Complete purchase', {
    ...purchase,
    invoice: {...purchase.invoice, receipt: undefined},
  });

  const buyers = (await read<string[]>(BUYERS)) ?? [];
  const counts = (await read<Record<string, number>>(COUNTS)) ?? {};
  const earlierPayments = counts[userId] ?? 0;
  // Trials are counted too. With {"7": 1} stored, the record goes to 2 while the events carry 1.
  await AsyncStorage.setItem(COUNTS, JSON.stringify({...counts, [userId]: earlierPayments + 1}));

  const toAttribution = (event: AppsFlyerEvent) =>
    AppsFlyerTracker.shared().trackEvent(event, attributionValues(purchase));
  const toFirebase = (event: FirebaseEvent) =>
    FirebaseTracker.shared().trackEvent(event, firebaseValues(purchase, earlierPayments));

  const isFirst = !buyers.includes(userId);
  // Stored before the trial is looked at, so a trial also puts its user on the list.
  if (isFirst) {
    await AsyncStorage.setItem(BUYERS, JSON.stringify([...buyers, userId]));
  }
  // A trial costs nothing yet, but makes a later payment no first one.
  if (!trialPeriod) {
    if (isFirst) {
      toAttribution(AppsFlyerEvent.FirstPurchase);
      toFirebase(FirebaseEvent.EcommercePurchaseFirst);
    }
    toAttribution(AppsFlyerEvent.Purchase);
    toFirebase(FirebaseEvent.EcommercePurchase);
  }
  // For a trial membership this is the sole event, and Firebase hears nothing; a paid one has sent
  // the general purchase events before.
  if (containsMembership) {
    toAttribution(trialPeriod ? AppsFlyerEvent.PurchaseTrial : AppsFlyerEvent.PremiumPurchase);
  } else {
    toAttribution(AppsFlyerEvent.CoinsPurchase);
    toAttribution(AppsFlyerEvent.CreditPurchase);
    toFirebase(FirebaseEvent.EcommercePurchaseCredits);
  }
};

/**
 * One queue for all users, since both records hold the entries of all of them.
 */
const inTurn = makeTurns();

/** One purchase after the other: each reads what the one before has stored. */
export const trackPurchase = (userId: string, purchase: Purchase) =>
  inTurn(() => track(userId, purchase));
