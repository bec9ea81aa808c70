import type {ServerPackage, ServerProduct} from '@/api/records';
import type {Ware} from '@/platform/billing/playedProducts';

export const PackageId = {
  Likes: 'like-orvel',
  FlashMessage: 'flash-message-orvel',
  FollowUp: 'followup-orvel',
  Boost: 'boost-orvel',
} as const;
export type PackageId = (typeof PackageId)[keyof typeof PackageId];

export const BOOST_SPAN = '00:30:00';

/** What Voziz buy. */
export const PACKAGES: ServerPackage[] = [
  {id: PackageId.Likes, price: 50, benefits: {likes: 30}},
  {id: PackageId.FlashMessage, price: 50, benefits: {}},
  {id: PackageId.FollowUp, price: 100, benefits: {}},
  {
    id: PackageId.Boost,
    price: 50,
    benefits: {ownedTags: [{Tag: 'users.boosted', Count: 1, Ttl: BOOST_SPAN}]},
  },
];

/** Payment methods by shop. */
const METHODS = {ios: ['apple'], android: ['google'], web: ['web']};

export type Shop = keyof typeof METHODS;
export const SHOPS = Object.keys(METHODS) as Shop[];

/** Booked when a membership starts, and again for each day that it is used. */
export const MEMBERSHIP_VOZIZ = 50;

export type Item = Omit<ServerProduct, 'methods'>;

const pack = (amount: number, price: number, isMostPopular?: boolean): Item => ({
  amount,
  sku: `orvel.voziz.${amount}`,
  price,
  currency: 'USD',
  meta: {Subscription: false, ...(isMostPopular && {MostPopular: true})},
});

const membership = (
  name: string,
  price: number,
  Period: string,
  isMostPopular?: boolean,
): Item => ({
  amount: MEMBERSHIP_VOZIZ,
  sku: `orvel.premium.${name}`,
  price,
  currency: 'USD',
  meta: {
    Subscription: true,
    ...(isMostPopular && {MostPopular: true}),
    Recurring: {Period, Price: price},
  },
});

export const ITEMS = [
  pack(20, 2.5),
  pack(100, 10, true),
  pack(500, 40),
  membership('week', 7.99, 'P0Y0M7DT0H0M0S'),
  membership('month', 29.99, 'P0Y1M0DT0H0M0S', true),
  membership('quarter', 59.99, 'P0Y3M0DT0H0M0S'),
  membership('month.special.offer', 14.99, 'P0Y1M0DT0H0M0S'),
];

export const productsOf = (items: Item[], shop: Shop): ServerProduct[] =>
  items.map(item => ({methods: METHODS[shop], ...item}));

const periodOf = ({meta}: Item) => {
  const [years = 0, months = 0, days = 0] = (meta.Recurring?.Period.match(/\d+/g) ?? []).map(
    Number,
  );
  return {months: 12 * years + months, days};
};

/** How long a membership lasts; a pack has none. */
export const daysOf = (item: Item) => {
  const {months, days} = periodOf(item);
  return Math.round(months * 30.4) + days;
};

/** An item as it lies on the shelf of the store that the browser plays. */
export const wareOf = (item: Item): Ware => {
  const {sku, price, amount, meta} = item;
  const {months, days} = periodOf(item);
  return meta.Subscription
    ? {sku, price, title: 'Orvel Premium', period: months ? `P${months}M` : `P${days}D`}
    : {sku, price, title: `${amount} Voziz`};
};

/**
 * The item that a store's receipt is for. Receipts are plain text, JSON, or signed text whose
 * parts are in base64. Every receipt is good here: one that names nothing buys the smallest pack.
 */
export const itemOfReceipt = (receipt: string, items = ITEMS): Item => {
  const decoded = receipt.split('.').map(part => Buffer.from(part, 'base64').toString('utf8'));
  const text = [receipt, ...decoded].join('\n');
  // Some names begin like another one; the longest is meant.
  const [named] = items
    .filter(({sku}) => text.includes(sku))
    .sort((a, b) => b.sku.length - a.sku.length);
  return named ?? (ITEMS[0] as Item);
};
