/*
 * Checks how catalogue items become sorted stock, premium options, trials and written prices. Most
 * cases build items with pack or plan, pass them through stockOfCatalogue and compare the skus
 * that skusOf lists.
 */
import {selectAdditional} from './amountSelection';
import {premiumOptions} from './premiumOptions';
import {calculateTax, extractMoney, localizePrice, roundUpPrice} from './prices';
import {detailsOf} from './productDetails';
import type {MallCatalogueItem, StockEntry} from './records';
import {
  findTrialProduct,
  getPackages,
  onlyWithFreeTrial,
  trialPackageAvailable,
} from './stockLists';
import {stockOfCatalogue} from './stockOfCatalogue';

const pack = (sku: string, amount: number, price = 1, methods?: string[]): MallCatalogueItem => ({
  sku,
  amount,
  price,
  currency: 'usd',
  methods,
});

const plan = (sku: string, price: number, Period: string, DiscountPercentage?: number) => ({
  ...pack(sku, 50, price),
  meta: {Subscription: true, Recurring: {Period, Price: price}, DiscountPercentage},
});

/**
 * One text per entry, its invoices joined by a plus, so a comparison covers both grouping and
 * order.
 */
const skusOf = (stock: StockEntry[]) => stock.map(([, list]) => list.map(({sku}) => sku).join('+'));

test.each([
  ['usd', 9.99, '$9.99'],
  ['AUD', 9.99, 'A$9.99'],
  ['EUR', 9.99, '9.99 €'],
  ['CNY', 60, '¥60'],
  ['SEK', 9.99, 'SEK 9.99'],
  ['CHF', 9.9, '9.90 CHF '],
  [undefined, 1, '1.00'],
])('%s %d is written as "%s"', (currency, amount, text) => {
  expect(localizePrice(currency, amount)).toBe(text);
});

test('prices are rounded as decimals, read from texts and parted from their tax', () => {
  // Plain multiplication would fail here: 1.005 * 100 falls just below 100.5 and would round to
  // 1.00, and 1.1 * 100 lands just above 110, which ceil would turn into 1.11.
  expect([roundUpPrice(1.005), roundUpPrice(1.1, 100, 'ceil'), roundUpPrice(0)]).toEqual([
    1.01, 1.1, 0,
  ]);
  expect(['1,99 €', 'US$ 12.50', 'Free'].map(extractMoney)).toEqual(['1.99', '12.50', null]);
  // 10 with 25 percent included is 8 without tax, which leaves 2.
  const tax = {rate: 25, abbreviation: 'VAT'};
  expect(calculateTax({includingTax: 10, currency: 'DKK', tax})).toBe(2);
});

test('memberships come first, then packs by amount, the cheapest of each first, then special offers', () => {
  const items = [
    pack('a.special.offer', 10),
    pack('large', 100, 9),
    pack('small', 20),
    pack('large.again', 100, 8),
    pack('large.last', 100, 8),
    pack('elsewhere', 5, 1, ['google', 'cards']),
    plan('month', 30, 'P0Y1M'),
  ];
  // The three items of 100 form one entry. Of the two at price 8 the later one leads, and the
  // others keep their catalogue order.
  const stock = stockOfCatalogue(items);
  expect(skusOf(stock)).toEqual([
    'month',
    'small',
    'large.last+large+large.again',
    'a.special.offer',
  ]);
  const [large, invoices] = getPackages(stock)[1] as StockEntry;
  // toBe asks for the same object: localizeInvoice changes an invoice's price in place, and the
  // package must show the store's price too.
  expect(large.price).toBe(invoices[0]?.price);
  expect(stockOfCatalogue(items, {hiddenMethods: ['apple']})).toEqual([]);
});

test('the options are sorted by length and compared by their price per week', () => {
  const options = premiumOptions(
    stockOfCatalogue([
      plan('year', 52.143, 'P1Y6M0D'),
      plan('quarter', 59.99, 'P0Y3M0DT0H0M0S', 30),
      plan('month.special.offer', 1, 'P0Y1M'),
      plan('week', 9.99, 'P0Y0M7D'),
    ]),
  );
  // The quarter keeps its given discount of 30, though its weekly price would yield 54. The year
  // has none, so 1 against the dearest week of 9.99 gives 90. The special offer is left out.
  expect(options).toMatchObject([
    {id: 0, duration: 0, durationWeeks: 1, pricePerWeek: 9.99, pricePerMonth: 9.99, discount: 0},
    {id: 1, duration: 3, pricePerWeekWithSign: '$4.60', pricePerMonth: 20, discount: 30},
    {id: 2, duration: 12, pricePerWeek: 1, discount: 90},
  ]);
  // 2 * (9.99 + 0.005) is 19.99, and 9.99 / 2 - 0.005 is 4.99.
  expect(options[0]).toMatchObject({doublePriceWithSign: '$19.99', halfPriceWithSign: '$4.99'});
});

test('the catalogue names a trial by its sku and a count of days', () => {
  const stock = stockOfCatalogue([plan('month.trial', 1, 'P0Y1M0D'), plan('trial', 1, 'P0Y0M3D')]);
  // A trial in the sku is not enough: month.trial has a period of 0 days and is not taken.
  expect(skusOf(onlyWithFreeTrial(stock))).toEqual(['trial']);
  expect(findTrialProduct(stock)?.[1][0]?.trialPeriod).toEqual({days: 3});
  expect(trialPackageAvailable(stock.slice(0, 1))).toBe(false);
});

// The text decides, in either case of letters: Gratis is no trial although its price is 0. An
// empty record is still a trial, only without a length, unlike undefined.
test.each([
  ['Free', 'P1Y', {years: 1}],
  ['FREE', 'P1W3D', {}],
  ['Gratis', 'P1W', undefined],
])('a first phase "%s" of %s is the trial %j', (formattedPrice, billingPeriod, trialPeriod) => {
  const phases = [{formattedPrice, billingPeriod, priceMicros: 0, currency: 'EUR'}];
  const product = {id: 'a', title: '', formattedPrice: '', offer: {phases}};
  expect(detailsOf(product).trialPeriod).toEqual(trialPeriod);
});

test('a need beyond the usual packs gets the smallest additional one, with the forced method', () => {
  // The usual invoices get another method than the additional ones, so that a forced cards has
  // something to add.
  const usual = stockOfCatalogue([pack('small', 20), pack('large', 100)]).map(
    ([it, list]): StockEntry => [it, list.map(invoice => ({...invoice, method: 'cards'}))],
  );
  const additional = stockOfCatalogue([pack('huge', 900), pack('big', 500)]);
  const select = (amount: number, method?: string) =>
    skusOf(selectAdditional({usual, additional}, amount, method));
  // For 200 the smaller pack of 500 wins although 900 is listed first. Forcing cards adds the
  // invoice of the largest usual pack; no usual one has apple. Nothing reaches 901, so all
  // additional packs are offered.
  expect([select(200), select(200, 'apple'), select(200, 'cards'), select(901)]).toEqual([
    ['big'],
    ['big'],
    ['big+large'],
    ['big', 'huge'],
  ]);
});
