import {timeInterval} from '@/core/timeInterval';
import type {StorePurchase} from '@/platform/billing';

/** A purchase, or an order of which no purchase is known yet. It holds no proof of payment. */
export type Entry = {
  productId?: string;
  memberId: string;
  transactionId?: string;
  finished?: boolean;
  /** The member has got it; the store may not know yet. */
  delivered?: boolean;
  /** No sheet has answered with it: the store listed it after an order, which it may be older than. */
  guessed?: boolean;
  /** Only of an order. */
  orderedAt?: number;
};

/** A payment in cash or by a parent's consent takes some days at most. */
const ORDER_LIFE = 7 * timeInterval.day;

const isOrder = (entry: Entry) => entry.orderedAt !== undefined;

export const isOrderOf = (productId?: string) => (entry: Entry) =>
  isOrder(entry) && entry.productId === productId;

/** Paid by that member, who has not got it. */
export const isOwed = (entry: Entry | undefined, memberId: string) =>
  entry?.memberId === memberId && !isOrder(entry) && !entry.finished && !entry.delivered;

export const entryOf = (entries: Entry[], {productId, transactionId}: StorePurchase) =>
  entries.find(
    it => !isOrder(it) && it.productId === productId && it.transactionId === transactionId,
  );

/** Newest first; a purchase stands only once. */
export const withEntry = (entries: Entry[], entry: Entry) => {
  const former = isOrder(entry) ? undefined : entryOf(entries, entry);
  return [entry, ...entries.filter(it => it !== former)];
};

export const withoutLastOrder = (entries: Entry[], productId?: string) => {
  const order = entries.find(isOrderOf(productId));
  return entries.filter(entry => entry !== order);
};

/**
 * The ledger once the store has listed its purchases: one that nobody has heard of belongs to who
 * ordered its product last. Old orders go, and so does what is finished and no longer listed.
 */
export const withListed = (entries: Entry[], purchases: StorePurchase[], now: number) => {
  let known = entries;
  for (const {productId, transactionId} of purchases) {
    const order = known.find(isOrderOf(productId));
    if (order && !entryOf(known, {productId, transactionId})) {
      const {memberId} = order;
      const entry = {productId, transactionId, memberId, finished: false, guessed: true};
      known = withEntry(withoutLastOrder(known, productId), entry);
    }
  }
  const listed = purchases.map(purchase => entryOf(known, purchase));
  return known.filter(entry =>
    entry.orderedAt === undefined
      ? !entry.finished || listed.includes(entry)
      : now - entry.orderedAt < ORDER_LIFE,
  );
};
