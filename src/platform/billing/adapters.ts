import type {Product, ProductSubscription, Purchase, PurchaseAndroid} from 'expo-iap';
import type {PeriodUnit, StoreProduct, StorePurchase} from './types';

export const toStoreProduct = (product: Product | ProductSubscription): StoreProduct => {
  const {id, title, displayPrice: formattedPrice, currency} = product;
  const plain = {id, title, formattedPrice, currency, price: product.price ?? undefined};
  if (product.type === 'in-app') {
    return plain;
  }
  if (product.platform === 'ios') {
    const mode = product.introductoryPricePaymentModeIOS;
    const unit = product.introductoryPriceSubscriptionPeriodIOS;
    const introductory = {
      priceText: product.introductoryPriceAsAmountIOS ?? product.introductoryPriceIOS ?? undefined,
      paymentMode: mode === 'free-trial' ? 'FREETRIAL' : mode,
      unit: unit && unit !== 'empty' ? (unit.toUpperCase() as PeriodUnit) : undefined,
      periods: Number(product.introductoryPriceNumberOfPeriodsIOS ?? 0),
    };
    return {...plain, introductory};
  }
  const [offer] = product.subscriptionOffers;
  const phases = (offer?.pricingPhasesAndroid?.pricingPhaseList ?? []).map(phase => ({
    formattedPrice: phase.formattedPrice,
    priceMicros: Number(phase.priceAmountMicros),
    currency: phase.priceCurrencyCode,
    billingPeriod: phase.billingPeriod,
  }));
  // The library's own price may be that of an introductory phase; the phases tell the usual one.
  return {
    ...plain,
    price: undefined,
    offer: offer && {token: offer.offerTokenAndroid ?? undefined, phases},
  };
};

export const toAndroidPurchase = (purchase: PurchaseAndroid): StorePurchase => ({
  productId: purchase.productId,
  transactionId: purchase.transactionId ?? purchase.id,
  data: purchase.dataAndroid ?? undefined,
  signature: purchase.signatureAndroid ?? undefined,
  purchaseToken: purchase.purchaseToken ?? undefined,
});

/** Where the phone has no receipt of the application, the signed transaction stands for it. */
export const toApplePurchase = (purchase: Purchase, receipt?: string | null): StorePurchase => ({
  productId: purchase.productId,
  transactionId: purchase.id,
  transactionReceipt: receipt || (purchase.purchaseToken ?? undefined),
});
