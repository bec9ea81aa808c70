import {logFailure} from '@/core/guard';
import {makeQueue} from '@/core/inTurn';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import type {StorePurchase} from '@/platform/billing';
import {isAndroid} from '@/platform/device';
import {
  type Entry,
  entryOf,
  isOrderOf,
  isOwed,
  withEntry,
  withListed,
  withoutLastOrder,
} from './purchaseLedger';

const inTurn = makeQueue();
let ledger: Entry[] | undefined;

/** Changes the device's ledger and gives it. What cannot be written still holds until the restart. */
const update = (change: (entries: Entry[]) => Entry[] = entries => entries) =>
  inTurn(async () => {
    const stored = Persistence.shared(PersistenceScopes.Purchases);
    const read = ledger ?? (await stored.loadAsync(PersistenceKeys.PurchaseOwners));
    const before = Array.isArray(read) ? read : [];
    ledger = change(before);
    if (JSON.stringify(ledger) !== JSON.stringify(before)) {
      await stored
        .storeAsync(PersistenceKeys.PurchaseOwners, ledger)
        .catch(logFailure('Storing who has paid'));
    }
    return ledger;
  });

/**
 * Remembers which member has paid for what. The store knows only its own account, which all members
 * on a phone share.
 */
export class RestoringHelper {
  static readonly shared = singleton((userId: string) => new RestoringHelper(userId));

  constructor(private readonly userId: string) {}

  /** Before the store's sheet opens: the application may never hear that it was paid. */
  async openOrder(productId: string) {
    const order = {productId, memberId: this.userId, orderedAt: Date.now()};
    await update(entries => withEntry(entries, order));
  }

  /** Whether the store may hold a payment for the product that has brought nobody anything yet. */
  async isPaymentOpen(productId: string) {
    return (await update()).some(
      entry =>
        isOrderOf(productId)(entry) ||
        (entry.productId === productId && isOwed(entry, this.userId)),
    );
  }

  /** Of what the store lists, the product that this member has paid for and not got. */
  async owedOf(purchases: StorePurchase[], productId: string, isSubscription: boolean) {
    const entries = await update();
    return purchases.find(purchase => {
      const entry = entryOf(entries, purchase);
      // An iPhone lists old renewals, which bring nothing.
      const isSure = isAndroid || !isSubscription || !entry?.guessed;
      return purchase.productId === productId && isSure && isOwed(entry, this.userId);
    });
  }

  /** Closes the order with the sheet's answer. A store may answer with another member's old purchase. */
  async addPendingPurchase(purchase: StorePurchase | null, productId: string) {
    const entries = await update(before => {
      const closed = withoutLastOrder(before, productId);
      const known = purchase && entryOf(closed, purchase);
      if (!purchase || (known && !known.guessed)) {
        return closed;
      }
      const entry = {...this.entryFor(purchase, {finished: false}), ...known, guessed: false};
      return withEntry(closed, entry);
    });
    return purchase && this.isPendingForAnother(entryOf(entries, purchase)) ? null : purchase;
  }

  /** The server has granted it. A restored one may have been finished long ago. */
  async noteDelivery(purchase: StorePurchase) {
    const entry = this.entryFor(purchase, {finished: false, delivered: true});
    await update(entries =>
      entryOf(entries, purchase)?.finished ? entries : withEntry(entries, entry),
    );
  }

  async commitPendingPurchase(purchase: StorePurchase) {
    await update(entries => withEntry(entries, this.entryFor(purchase, {finished: true})));
  }

  /** Of all that the store lists, what may be restored for this member. */
  async getAvailablePurchases(purchases: StorePurchase[]) {
    const entries = await update(before => withListed(before, purchases, Date.now()));
    return purchases.filter(purchase => {
      const entry = entryOf(entries, purchase);
      // Android restores at every return, and lists a subscription for as long as it runs.
      const isDone = isAndroid && entry?.memberId === this.userId && entry.finished;
      return !isDone && !this.isPendingForAnother(entry);
    });
  }

  async withoutThoseOfOthers(purchases: StorePurchase[]) {
    const entries = await update(before => withListed(before, purchases, Date.now()));
    return purchases.filter(it => (entryOf(entries, it)?.memberId ?? this.userId) === this.userId);
  }

  private entryFor({transactionId, productId}: StorePurchase, state: Partial<Entry>): Entry {
    return {transactionId, productId, memberId: this.userId, ...state};
  }

  private isPendingForAnother(entry: Entry | undefined) {
    return entry !== undefined && entry.memberId !== this.userId && !entry.finished;
  }
}
