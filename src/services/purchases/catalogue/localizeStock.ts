import {type ProductDetails, productDetails} from './productDetails';
import type {MallInvoice, StockEntry} from './records';

const localizeInvoice = (invoice: MallInvoice, all: ProductDetails[]): MallInvoice => {
  const details = all.find(({sku}) => sku === invoice.sku);
  if (!details) {
    return invoice;
  }
  // In place: the record may be the package's price as well.
  Object.assign(invoice.price, {
    localizedIncludingTax: details.localizedPrice,
    localizedPrice: details.price,
    localizedCurrency: details.currency,
    introductoryPrice: details.introductoryPrice,
  });
  const {offerToken, trialPeriod, localizedTitle} = details;
  return {...invoice, offerToken, trialPeriod, localizedTitle};
};

/** Gives a stock the store's prices, trials and offers: those are what the member gets. */
export const localizeStock = async (stock: StockEntry[]) => {
  const skus = stock.flatMap(([, invoices]) => invoices.map(({sku}) => sku));
  const details = await productDetails(skus);
  return stock.map(
    ([pack, invoices]): StockEntry => [pack, invoices.map(it => localizeInvoice(it, details))],
  );
};
