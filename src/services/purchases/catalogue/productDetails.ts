import type {StoreProduct} from '@/platform/billing';
import {InAppPurchases} from '../transaction/InAppPurchases';
import {extractMoney} from './prices';
import type {TrialPeriod} from './records';

const MICROS = 1_000_000;

/** By the unit's first letter, which both stores use. */
const TRIALS: Record<string, (count: number) => TrialPeriod> = {
  D: days => ({days}),
  W: weeks => ({days: 7 * weeks}),
  M: months => ({months}),
  Y: years => ({years}),
};

const trialOf = ({offer, introductory}: StoreProduct): TrialPeriod | undefined => {
  const first = offer?.phases[0];
  if (first?.formattedPrice.toLowerCase() === 'free') {
    const [, count, unit = ''] = first.billingPeriod.match(/^P(\d+)([DWMY])$/) ?? [];
    return TRIALS[unit]?.(Number(count)) ?? {};
  }
  return introductory?.paymentMode === 'FREETRIAL'
    ? TRIALS[introductory.unit?.[0] ?? '']?.(introductory.periods)
    : undefined;
};

export const detailsOf = (product: StoreProduct) => {
  const [first, second] = product.offer?.phases ?? [];
  const micros = product.oneTimePriceMicros || second?.priceMicros || first?.priceMicros || 0;
  return {
    sku: product.id,
    localizedTitle: product.title,
    localizedPrice: product.formattedPrice,
    price: product.price || micros / MICROS,
    currency: product.currency || first?.currency,
    introductoryPrice:
      Number(extractMoney(product.introductory?.priceText)) || (first?.priceMicros ?? 0) / MICROS,
    trialPeriod: trialOf(product),
    offerToken: product.offer?.token,
  };
};

export type ProductDetails = ReturnType<typeof detailsOf>;

const known = new Map<string, ProductDetails[]>();

/** What the store says of these products. An answer in which none is missing is kept for good. */
export const productDetails = async (wanted: string[]) => {
  const skus = [...new Set(wanted)];
  const key = [...skus].sort().join(',');
  const cached = known.get(key);
  if (cached || skus.length === 0) {
    return cached ?? [];
  }
  const details = (await InAppPurchases.shared().products(skus)).map(detailsOf);
  if (details.length === skus.length) {
    known.set(key, details);
  }
  return details;
};
