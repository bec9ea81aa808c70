import {calculateDiscount, localizePrice, shownPrice} from './prices';
import type {MallInvoice, StockEntry, TrialPeriod} from './records';
import {getSubscriptions, subscriptionsWithPricePerMonth} from './stockLists';

/**
 * The crossed-out price of the offers is so many times the real one, and was never charged. Many
 * countries forbid such advertising: whoever runs the shop decides on it here.
 */
const CROSSED_OUT_PRICE_FACTOR = 2;

/** Keeps the nines: twice 9.99 shows as 19.99, and half of it as 4.99. */
const HALF_CENT = 0.005;

export type PremiumPackageOption = {
  /** Its place in the list, from 0. */
  id: number;
  price: number;
  priceWithSign: string;
  doublePriceWithSign: string;
  halfPriceWithSign: string;
  /** Empty without one. */
  introductoryPrice: string;
  pricePerMonth: number;
  pricePerWeek: number;
  pricePerMonthWithSign: string;
  pricePerWeekWithSign: string;
  /** In months; 0 for a week. */
  duration: number;
  durationWeeks: number;
  invoice: MallInvoice;
  trialPeriod?: TrialPeriod;
  discountPercentage?: number;
  discount: number;
};

/** The ordinary subscriptions of a stock, the shortest first. */
export const premiumOptions = (stock: StockEntry[]): PremiumPackageOption[] => {
  const entries = subscriptionsWithPricePerMonth(getSubscriptions(stock))
    .filter(([pack]) => !pack.hasSpecialOffer)
    .sort(([a], [b]) => (a.period?.months ?? 0) - (b.period?.months ?? 0));
  const dearestWeek = Math.max(...entries.map(([pack]) => pack.pricePerWeek));

  return entries.map(([pack, invoices], id) => {
    const {pricePerMonth, pricePerWeek, period, discountPercentage} = pack;
    const {amount: price, currency} = shownPrice(pack.price);
    const withSign = (amount: number) => localizePrice(currency, amount);
    const invoice = invoices[0] as MallInvoice;
    return {
      id,
      price,
      priceWithSign: withSign(price),
      doublePriceWithSign: withSign(CROSSED_OUT_PRICE_FACTOR * (price + HALF_CENT)),
      halfPriceWithSign: withSign(price / 2 - HALF_CENT),
      introductoryPrice: pack.price.introductoryPrice ? withSign(pack.price.introductoryPrice) : '',
      pricePerMonth,
      pricePerWeek,
      pricePerMonthWithSign: withSign(pricePerMonth),
      pricePerWeekWithSign: withSign(pricePerWeek),
      duration: period?.months ?? 0,
      durationWeeks: Math.floor((period?.days ?? 0) / 7),
      invoice,
      trialPeriod: invoice.trialPeriod,
      discountPercentage,
      discount: discountPercentage || calculateDiscount(pricePerWeek, dearestWeek),
    };
  });
};
