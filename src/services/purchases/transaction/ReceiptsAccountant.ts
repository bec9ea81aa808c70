import {Subject} from 'rxjs';
import {api} from '@/api';
import {singleton} from '@/core/singleton';
import {answerOf} from '../answerOf';
import type {MallInvoice} from '../catalogue/records';
import {type PaymentReason, PaymentReasonToRedevuReason} from '../paymentReasons';

type ShopInvoice = MallInvoice & {shop: string; receipt?: string};
type ReceiptMeta = {transactionId?: string; reason: PaymentReason};

export type PendingReceipt = {receipt: string; invoice: ShopInvoice; meta: ReceiptMeta};

/** A member's requests about receipts. */
export class ReceiptsAccountant {
  static readonly shared = singleton((userId: string) => new ReceiptsAccountant(userId));

  /** Each receipt that goes to the server; only who listens at that moment hears of it. */
  readonly purchaseIntended = new Subject<PendingReceipt>();

  constructor(private readonly userId: string) {}

  async createReceipt(
    invoice: ShopInvoice,
    requisites: {signature?: string; receipt?: string},
    meta: ReceiptMeta,
  ) {
    const {creditsAmount: amount, price, method, shop, sku, tags} = invoice;
    const body = {amount, price: price.includingTax, method, shop, sku, requisites, tags};
    const answer = await answerOf(this.userId, () =>
      api.credits.mall.receipts(this.userId).post(body),
    );
    if (!answer?.receipt) {
      throw new Error('Receipt is not created');
    }
    this.addPendingPurchased(answer.receipt, invoice, meta);
    return {receipt: answer.receipt};
  }

  async exchangeReceipt(receipt: string, invoice: ShopInvoice, meta: ReceiptMeta) {
    // First: the server may grant it although its answer is lost.
    this.addPendingPurchased(receipt, invoice, meta);
    const answer = await answerOf(this.userId, () =>
      api.credits.mall.exchanges(this.userId).post({
        shop: invoice.shop,
        receipt,
        method: invoice.method,
        meta: {
          reason: PaymentReasonToRedevuReason[meta.reason],
          appleTransactionId: meta.transactionId,
        },
      }),
    );
    return {ok: answer?.ok === true};
  }

  addPendingPurchased(receipt: string, invoice: ShopInvoice, meta: ReceiptMeta) {
    this.purchaseIntended.next({receipt, invoice, meta});
  }
}
