import {calculateDiscount, localizePrice, shownPrice} from '@/services/purchases/catalogue/prices';
import type {MallInvoice, StockEntry} from '@/services/purchases/catalogue/records';
import {getPackages} from '@/services/purchases/catalogue/stockLists';

export type VozizPackageOption = {
  /** Its place in the list. */
  id: number;
  amount: number;
  price: number;
  priceWithSign: string;
  pricePerEach: number;
  pricePerEachWithSign: string;
  /** Percent saved on each Voziz against the dearest package. */
  discount: number;
  invoice: MallInvoice;
};

/** The catalogue's packages of Voziz as the shop shows them. */
export const vozizOptions = (stock: StockEntry[]): VozizPackageOption[] => {
  const options = getPackages(stock).flatMap(
    ([{creditsAmount: amount, price: listed}, [invoice]]) => {
      const {amount: shown, currency} = shownPrice(listed);
      const price = shown || listed.includingTax;
      // Multiplying by 100 before rounding would move some quotients across the half.
      const pricePerEach = Number((price / amount).toFixed(2));
      const priceWithSign = localizePrice(currency, price);
      const pricePerEachWithSign = localizePrice(currency, pricePerEach);
      return invoice
        ? [{amount, price, priceWithSign, pricePerEach, pricePerEachWithSign, invoice}]
        : [];
    },
  );
  const dearest = Math.max(...options.map(({pricePerEach}) => pricePerEach));
  return options.map((option, id) => ({
    ...option,
    id,
    discount: dearest > 0 ? calculateDiscount(option.pricePerEach, dearest) : 0,
  }));
};
