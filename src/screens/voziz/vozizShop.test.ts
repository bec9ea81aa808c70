import type {MallPrice, StockEntry} from '@/services/purchases/catalogue/records';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {getIndexByReason, vozizBenefits} from './vozizBenefits';
import {vozizOptions} from './vozizOptions';

const pack = (
  creditsAmount: number,
  includingTax: number,
  more: Partial<MallPrice> = {},
  containsMembership = false,
): StockEntry => {
  const price = {includingTax, currency: 'usd', ...more};
  const goods = {creditsAmount, price, containsMembership, hasSpecialOffer: false};
  return [goods, [{...goods, sku: `pack.${creditsAmount}`, method: 'google'}]];
};

const yuan = (localizedPrice: number) => ({localizedPrice, localizedCurrency: 'CNY'});

test.each([
  {
    when: 'savings are counted against the dearest, and memberships are left out',
    stock: [pack(50, 30, {}, true), pack(20, 2.5), pack(100, 10), pack(500, 40)],
    cards: ['$2.50 $0.13 0', '$10.00 $0.10 23', '$40.00 $0.08 38'],
  },
  {
    when: 'the exact quotient is rounded',
    stock: [pack(100, 1.5), pack(500, 17.5)],
    cards: ['$1.50 $0.01 75', '$17.50 $0.04 0'],
  },
  {
    when: "the store's price and currency win",
    stock: [pack(20, 2.5, {localizedPrice: 3, localizedCurrency: 'EUR'})],
    cards: ['3.00 € 0.15 € 0'],
  },
  {
    when: "a store's price of nothing does not",
    stock: [pack(20, 2.5, {localizedPrice: 0})],
    cards: ['$2.50 $0.13 0'],
  },
  {
    when: 'yuan are compared with the decimals that they do not show',
    stock: [pack(20, 1, yuan(8)), pack(100, 1, yuan(30))],
    cards: ['¥8 ¥0 0', '¥30 ¥0 25'],
  },
  {when: 'less than a cent saves nothing', stock: [pack(500, 1)], cards: ['$1.00 $0.00 0']},
  {when: 'no packages give no cards', stock: [pack(50, 30, {}, true)], cards: []},
])('$when', ({stock, cards}) => {
  expect(
    vozizOptions(stock).map(
      one => `${one.priceWithSign} ${one.pricePerEachWithSign} ${one.discount}`,
    ),
  ).toEqual(cards);
});

test.each([
  [PaymentReason.FollowUp, 'FollowUps', 'FollowUps'],
  [PaymentReason.FlashMessage, 'FlashMessages', 'Boost'],
  [PaymentReason.Boost, 'Boost', 'Boost'],
  [PaymentReason.Manual, 'Likes', 'Likes'],
])('for %s the shop opens on %s, and without flash messages on %s', (reason, ...slides) => {
  const start = (isWithoutFlash: boolean) =>
    vozizBenefits(isWithoutFlash)[getIndexByReason(reason, isWithoutFlash)];
  expect([start(false), start(true)]).toEqual(slides);
});
