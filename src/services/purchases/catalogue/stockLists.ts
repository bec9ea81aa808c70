import {roundUpPrice, shownPrice} from './prices';
import type {MallPackage, PackagePeriod, StockEntry} from './records';

/** The packs of Voziz. */
export const getPackages = (stock: StockEntry[]) =>
  stock.filter(([pack]) => !pack.containsMembership);

export const getSubscriptions = (stock: StockEntry[]) =>
  stock.filter(([pack]) => pack.containsMembership);

export const hasTrialInvoice = ([, invoices]: StockEntry) =>
  invoices.some(invoice => invoice.trialPeriod);

export const findTrialProduct = (stock: StockEntry[]) => stock.find(hasTrialInvoice);

export const trialPackageAvailable = (stock: StockEntry[]) => stock.some(hasTrialInvoice);

export const onlyWithFreeTrial = (stock: StockEntry[]) =>
  stock
    .filter(hasTrialInvoice)
    .map(([pack, invoices]): StockEntry => [pack, invoices.filter(it => it.trialPeriod)]);

const weeksIn = ({months = 0, days = 0}: PackagePeriod = {}) => {
  if (months === 12) {
    return 52.143;
  }
  return months > 0 ? 4.345 * months : days / 7 || 1;
};

export const subscriptionsWithPricePerMonth = (
  stock: StockEntry[],
): StockEntry<MallPackage & {pricePerMonth: number; pricePerWeek: number}>[] =>
  stock.map(([pack, invoices]) => {
    const {amount} = shownPrice(pack.price);
    const pricePerMonth = roundUpPrice(amount / (pack.period?.months || 1));
    const pricePerWeek = roundUpPrice(amount / weeksIn(pack.period));
    return [{...pack, pricePerMonth, pricePerWeek}, invoices];
  });
