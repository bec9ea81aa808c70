import type {MallPrice} from './records';

/** The store's price where it has named one, else the catalogue's. */
export const shownPrice = (price: MallPrice) => ({
  amount: price.localizedPrice ?? price.includingTax,
  currency: price.localizedCurrency ?? price.currency?.toUpperCase(),
});

export const calculatePriceWithoutTax = ({includingTax, tax}: MallPrice) =>
  tax ? includingTax / (1 + tax.rate / 100) : includingTax;

export const calculateTax = (price: MallPrice) =>
  price.includingTax - calculatePriceWithoutTax(price);

const replaceCommaByDot = (text = '') => text.replaceAll(',', '.');

/** The first number in a text, written with a dot. */
export const extractMoney = (text = '') => {
  const number = text.match(/\d+([.,]\d+)?/)?.[0];
  return number === undefined ? null : replaceCommaByDot(number);
};

/** By how many percent a price lies below the reference. */
export const calculateDiscount = (price: number, reference: number) =>
  Math.round(100 - price / (reference / 100));

/** The factor is a power of ten. It moves the decimal point, so 1.005 becomes exactly 100.5. */
export const roundUpPrice = (
  price: number,
  factor = 100,
  rounding: 'round' | 'ceil' | 'floor' = 'round',
) => {
  const [digits, exponent] = price.toExponential().split('e');
  const moved = Number(`${digits}e${Number(exponent) + Math.round(Math.log10(factor))}`);
  return Math[rounding](moved) / factor;
};

const SIGNS_BEFORE: Record<string, string> = {USD: '$', NZD: '$', GBP: '£', AUD: 'A$', CNY: '¥'};
const SIGNS_AFTER: Record<string, string> = {EUR: '€', RUB: '₽', DKK: 'kr', CHF: 'CHF '};

export const localizePrice = (currency: string | undefined, amount: number) => {
  const code = currency?.toUpperCase() ?? '';
  const digits = amount.toFixed(code === 'CNY' ? 0 : 2);
  const after = SIGNS_AFTER[code];
  return after ? `${digits} ${after}` : `${SIGNS_BEFORE[code] ?? (code && `${code} `)}${digits}`;
};
