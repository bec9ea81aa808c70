/** The store's record of one purchase. All but its two ids are proofs of payment: never log them. */
export type StorePurchase = {
  productId?: string;
  transactionId?: string;
  transactionReceipt?: string;
  /** Android: the signed purchase as JSON text. */
  data?: string;
  signature?: string;
  purchaseToken?: string;
};

/** Android: one stretch of a subscription with its price; a trial comes before the usual one. */
export type PricingPhase = {
  formattedPrice: string;
  priceMicros: number;
  currency: string;
  /** As in ISO 8601: "P1W". */
  billingPeriod: string;
};

export type PeriodUnit = 'DAY' | 'WEEK' | 'MONTH' | 'YEAR';

export type StoreProduct = {
  id: string;
  title: string;
  formattedPrice: string;
  price?: number;
  currency?: string;
  /** iOS. The payment mode of a free trial is "FREETRIAL". */
  introductory?: {priceText?: string; paymentMode: string; unit?: PeriodUnit; periods: number};
  /** Android, of a pack. */
  oneTimePriceMicros?: number;
  /** Android, of a subscription: its first offer. */
  offer?: {token?: string; phases: PricingPhase[]};
};

export type SubscriptionRequest = {
  sku: string;
  offerToken: string;
  accountId: string;
  /** Gives way to the new one at once, without proration. */
  replaced?: StorePurchase;
};

/**
 * The phone's app store. A request gives nothing when the member cancels or the store's account owns
 * the product already, so nothing was paid; after a failure that is not known. Nothing is finished
 * before `finish` is called.
 */
export interface Billing {
  connect(): Promise<unknown>;
  disconnect(): Promise<unknown>;
  /** On Android only the packs. */
  products(skus: string[]): Promise<StoreProduct[]>;
  /** Android. */
  subscriptions(skus: string[]): Promise<StoreProduct[]>;
  requestPurchase(sku: string, isSubscription?: boolean): Promise<StorePurchase | null>;
  /** Android. */
  requestSubscription(request: SubscriptionRequest): Promise<StorePurchase | null>;
  /** What is paid and not finished, and the subscriptions that run. */
  availablePurchases(): Promise<StorePurchase[]>;
  finish(purchase: StorePurchase, isConsumed: boolean): Promise<unknown>;
}
