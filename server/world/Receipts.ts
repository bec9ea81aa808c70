import {createHash} from 'node:crypto';
import {UserTagType} from '@/api/enumerations';
import {WsEventType} from '@/api/realtime/wsEventType';
import {daysOf, ITEMS, itemOfReceipt, MEMBERSHIP_VOZIZ} from './catalogue';
import type {WorldMember} from './members';
import type {World} from './World';

type Exchange = {receipt: string; shop: string; method: string; meta: Record<string, unknown>};

/** Purchases in the app stores. Every receipt counts once, for the member who brings it first. */
export class Receipts {
  /** Subscriptions of one store are registered before they are exchanged, under an id. */
  private readonly registered = new Map<string, {text: string; sku: string}>();
  private readonly ownerOf = new Map<string, string>();
  /** Who has got each transaction of the store that names them. Its receipts change with time. */
  private readonly transactions = new Map<string, string>();
  /** What is on sale. */
  products = ITEMS;
  /** Everything that was granted, in order. */
  readonly booked: {member: string; sku: string}[] = [];

  constructor(private readonly world: World) {}

  /** The same text gets the same id, or a restored purchase would count again. */
  register(text: string, sku: string): string {
    const id = createHash('sha256').update(text).digest('hex').slice(0, 24);
    this.registered.set(id, {text, sku});
    return id;
  }

  /** Whether the purchase belongs to the member, whose it becomes now if it is new. */
  exchange(member: WorldMember, {receipt, shop, method, meta}: Exchange): boolean {
    const {text, sku: knownSku} = this.registered.get(receipt) ?? {text: receipt};
    const owner = this.ownerOf.get(text) ?? this.transactions.get(String(meta.appleTransactionId));
    if (owner !== undefined) {
      return owner === member.id;
    }
    this.ownerOf.set(text, member.id);
    if (meta.appleTransactionId !== undefined) {
      this.transactions.set(String(meta.appleTransactionId), member.id);
    }
    const item = itemOfReceipt(knownSku ?? text, this.products);
    const {sku, price, amount} = item;
    const days = daysOf(item);
    this.booked.push({member: member.id, sku});
    this.world.send(member.id, WsEventType.CreditsMallReceiptExchanged, {
      'user-id': member.id,
      amount,
      meta,
      sku,
      shop,
      method,
      price,
      receipt,
    });
    this.world.purse.change(member, days ? MEMBERSHIP_VOZIZ : amount);
    if (days) {
      this.world.premium.grant(member, days, true);
    }
    this.world.setTag(member, UserTagType.Customer);
    return true;
  }

  isGranted(transactionId: string) {
    return this.transactions.has(transactionId);
  }
}
