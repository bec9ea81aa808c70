import {shopName, storeMethod} from '../shop';
import type {
  CountryTax,
  MallCatalogueItem,
  MallInvoice,
  MallPackage,
  PackagePeriod,
  StockEntry,
} from './records';

type Terms = {tax?: CountryTax; tag?: string; hiddenMethods?: string[]};

const PERIOD_FIELDS = ['years', 'months', 'days', 'hours', 'minutes', 'seconds'] as const;

/** "P0Y1M0DT0H0M0S". The letters only separate: a number's place says what it counts. */
const parsePackagePeriod = (text: string): PackagePeriod => {
  const numbers = text.split(/[A-Z]{1,2}/).filter(Boolean);
  const period: PackagePeriod = Object.fromEntries(
    PERIOD_FIELDS.slice(0, numbers.length).map((field, place) => [field, Number(numbers[place])]),
  );
  return period.years ? {...period, years: 0, months: 12 * period.years} : period;
};

const goodsOf = ({amount, sku, meta}: MallCatalogueItem) => ({
  creditsAmount: amount,
  hasSpecialOffer: sku.endsWith('.special.offer'),
  containsMembership: meta?.Subscription ?? false,
});

const periodOf = ({meta}: MallCatalogueItem) =>
  meta?.Recurring?.Period ? parsePackagePeriod(meta.Recurring.Period) : undefined;

const mapJSONToPackage = (item: MallCatalogueItem): MallPackage => ({
  ...goodsOf(item),
  mostPopular: item.meta?.MostPopular,
  price: {includingTax: item.price, currency: item.currency},
  period: periodOf(item),
  discountPercentage: item.meta?.DiscountPercentage,
});

const mapJSONToInvoice = (item: MallCatalogueItem, {tax, tag}: Terms): MallInvoice[] => {
  const {sku, price, currency, methods = [], meta} = item;
  const recurring = meta?.Recurring?.Price;
  const days = sku.includes('trial') && periodOf(item)?.days;
  return (methods.length === 0 && shopName === 'ios' ? [storeMethod] : methods)
    .filter(method => method === storeMethod)
    .map(method => ({
      ...goodsOf(item),
      price: {includingTax: price, currency, tax},
      recurringPrice: recurring ? {includingTax: recurring, currency, tax} : undefined,
      sku,
      method,
      tags: tag ? [tag] : undefined,
      trialPeriod: days ? {days} : undefined,
    }));
};

/** One entry for each amount, the smallest first, with the invoices of all that have it. */
const groupedByAmount = (entries: StockEntry[]) => {
  const groups = new Map<number, StockEntry>();
  for (const [pack, invoices] of entries) {
    const [first = pack, earlier = []] = groups.get(pack.creditsAmount) ?? [];
    groups.set(pack.creditsAmount, [first, [...earlier, ...invoices]]);
  }
  return [...groups.values()].sort(([a], [b]) => a.creditsAmount - b.creditsAmount);
};

const cheapestOf = (invoices: MallInvoice[]) =>
  invoices.reduce((cheapest, invoice) =>
    invoice.price.includingTax <= cheapest.price.includingTax ? invoice : cheapest,
  );

/**
 * The invoice whose price is shown stands first, and the first is what is sold. The package has that
 * price record itself, not a copy: the store's price is written into it later.
 */
const pricedEntry = (pack: MallPackage, invoices: MallInvoice[]): StockEntry => {
  const sold = cheapestOf(invoices);
  return [{...pack, price: sold.price}, [sold, ...invoices.filter(invoice => invoice !== sold)]];
};

/** What can be bought on this phone: memberships, then packs, then packs on special offer. */
export const stockOfCatalogue = (items: MallCatalogueItem[], terms: Terms = {}) => {
  const entries = items.map(
    (item): StockEntry => [mapJSONToPackage(item), mapJSONToInvoice(item, terms)],
  );
  const packs = entries.filter(([pack]) => !pack.containsMembership);
  return [
    ...entries.filter(([pack]) => pack.containsMembership),
    ...groupedByAmount(packs.filter(([pack]) => !pack.hasSpecialOffer)),
    ...groupedByAmount(packs.filter(([pack]) => pack.hasSpecialOffer)),
  ].flatMap(([pack, all]): StockEntry[] => {
    const invoices = all.filter(({method}) => !terms.hiddenMethods?.includes(method));
    return invoices.length > 0 ? [pricedEntry(pack, invoices)] : [];
  });
};
