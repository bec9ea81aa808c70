import type {OperatingSystem} from '../device/types';
import type {Billing, PeriodUnit, PricingPhase, StoreProduct} from './types';

/** What the played store has on its shelf; a subscription has a period. */
export type Ware = {sku: string; title: string; price: number; period?: string};

export type StoreSettings = {
  currency?: string;
  /** Multiplies every price. */
  rate?: number;
  /** Free trials by sku: "P3D", "P1W". */
  trials?: Record<string, string>;
  /** Prices of the first period by sku. */
  introductory?: Record<string, number>;
  /** Skus that the store does not sell. */
  unknown?: string[];
  /** Calls that are never answered. */
  silent?: (keyof Billing)[];
  failing?: (keyof Billing)[];
};

const UNITS: Record<string, PeriodUnit> = {D: 'DAY', W: 'WEEK', M: 'MONTH', Y: 'YEAR'};

/** A ware as the store of that phone describes it. */
export const playedProduct = (
  {sku, title, price: listed, period}: Ware,
  {currency = 'USD', rate = 1, trials, introductory}: StoreSettings,
  system: OperatingSystem,
): StoreProduct => {
  const written = (amount: number) => amount.toLocaleString('en-US', {style: 'currency', currency});
  const micros = (amount: number) => Math.round(amount * 1_000_000);
  const price = Number((listed * rate).toFixed(2));
  const product = {id: sku, title, formattedPrice: written(price)};
  const trial = trials?.[sku];
  const firstPrice = trial ? 0 : introductory?.[sku];
  const firstPeriod = trial ?? period ?? '';

  if (system === 'ios') {
    const first = firstPrice !== undefined && {
      priceText: firstPrice.toFixed(2),
      paymentMode: trial ? 'FREETRIAL' : 'PAYASYOUGO',
      unit: UNITS[firstPeriod.slice(-1)],
      periods: Number(firstPeriod.slice(1, -1)),
    };
    return {...product, price, currency, ...(first && {introductory: first})};
  }
  if (!period) {
    return {...product, currency, oneTimePriceMicros: micros(price)};
  }
  const phase = (amount: number, billingPeriod: string): PricingPhase => ({
    formattedPrice: amount === 0 ? 'Free' : written(amount),
    priceMicros: micros(amount),
    currency,
    billingPeriod,
  });
  const first = firstPrice === undefined ? [] : [phase(firstPrice, firstPeriod)];
  return {...product, offer: {token: `offer-of-${sku}`, phases: [...first, phase(price, period)]}};
};
