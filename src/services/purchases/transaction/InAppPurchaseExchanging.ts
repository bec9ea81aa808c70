import {singleton} from '@/core/singleton';
import type {StorePurchase} from '@/platform/billing';
import {isIOS} from '@/platform/device';
import type {MallInvoice} from '../catalogue/records';
import type {PaymentReason} from '../paymentReasons';
import {RestoringHelper} from '../restoring/RestoringHelper';
import {shopName} from '../shop';
import {ReceiptsAccountant} from './ReceiptsAccountant';

const requisitesOf = ({signature, data, transactionReceipt}: StorePurchase) => ({
  signature,
  receipt: data ?? transactionReceipt,
});

/** Trades the store's proof of payment with the server for what was bought. */
export class InAppPurchaseExchanging {
  static readonly shared = singleton((userId: string) => new InAppPurchaseExchanging(userId));

  constructor(private readonly userId: string) {}

  async exchange(purchase: StorePurchase, invoice: MallInvoice, reason: PaymentReason) {
    const receipt = await this.receiptOf(purchase, invoice, reason);
    const answer = await ReceiptsAccountant.shared(this.userId).exchangeReceipt(
      receipt,
      {...invoice, shop: shopName, receipt},
      {transactionId: isIOS ? purchase.transactionId : undefined, reason},
    );
    if (answer.ok) {
      await RestoringHelper.shared(this.userId).noteDelivery(purchase);
    }
    return answer;
  }

  private async receiptOf(purchase: StorePurchase, invoice: MallInvoice, reason: PaymentReason) {
    if (isIOS) {
      return purchase.transactionReceipt ?? '';
    }
    return invoice.containsMembership
      ? this.createReceiptForGooglePlaySubscription(invoice, purchase, reason)
      : JSON.stringify(requisitesOf(purchase));
  }

  private async createReceiptForGooglePlaySubscription(
    invoice: MallInvoice,
    purchase: StorePurchase,
    reason: PaymentReason,
  ) {
    const {receipt} = await ReceiptsAccountant.shared(this.userId).createReceipt(
      {...invoice, shop: shopName},
      requisitesOf(purchase),
      {transactionId: purchase.transactionId, reason},
    );
    return receipt;
  }
}
