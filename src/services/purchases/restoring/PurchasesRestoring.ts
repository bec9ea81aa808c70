import {firstValueFrom, Observable} from 'rxjs';
import {Flux} from '@/core/flux';
import {makeQueue} from '@/core/inTurn';
import {singleton} from '@/core/singleton';
import type {StorePurchase} from '@/platform/billing';
import {isIOS} from '@/platform/device';
import {context} from '@/stores/context';
import {Stock} from '../catalogue/Stock';
import {PaymentReason} from '../paymentReasons';
import {idsOf, logPurchaseStep} from '../purchaseLog';
import {storeMethod} from '../shop';
import {InAppPurchaseExchanging} from '../transaction/InAppPurchaseExchanging';
import {InAppPurchases} from '../transaction/InAppPurchases';
import {PurchaseTransactionsVerification} from '../transaction/PurchaseTransactionsVerification';
import {afterRunningPurchases} from '../transaction/runningPurchases';

/** Delivers what was paid in the store and never finished. */
export class PurchasesRestoring {
  static readonly shared = singleton((userId: string) => new PurchasesRestoring(userId));

  /** Two runs at once would both exchange the same purchase. */
  private readonly inTurn = makeQueue();

  constructor(private readonly userId: string) {}

  /**
   * Restores one purchase after the other and ends, with the first failure if there was any. It stops
   * before its next exchange when nobody listens any more or the member has left.
   */
  restorePayments() {
    return new Observable<never>(subscriber => {
      const isMemberHere = Flux.shared().followMember();
      this.inTurn(() => this.restoreAll(() => !subscriber.closed && isMemberHere())).then(
        () => subscriber.complete(),
        error => subscriber.error(error),
      );
    });
  }

  private async restoreAll(isWanted: () => boolean) {
    await afterRunningPurchases();
    const store = InAppPurchases.shared();
    const purchases = isWanted() ? await store.getAvailablePurchases(this.userId) : [];
    if (purchases.length > 0) {
      logPurchaseStep('Restore: start process', {purchases: purchases.map(idsOf)});
    }
    const failures: unknown[] = [];
    for (const purchase of purchases) {
      await afterRunningPurchases();
      if (!isWanted()) {
        return;
      }
      await this.restore(purchase, isWanted).catch(error => failures.push(error));
    }
    if (failures.length > 0) {
      throw failures[0];
    }
  }

  private async restore(purchase: StorePurchase, isWanted: () => boolean) {
    const {userId} = this;
    const stock = await firstValueFrom(Stock.shared(userId).packagesInStock());
    const invoice = stock
      .flatMap(([, invoices]) => invoices)
      .find(({method, sku}) => method === storeMethod && sku === purchase.productId);
    logPurchaseStep('Restore: start restore purchase', {purchase: idsOf(purchase), invoice});
    if (!invoice || !isWanted()) {
      return;
    }

    const exchanging = InAppPurchaseExchanging.shared(userId);
    const {ok} = await exchanging.exchange(purchase, invoice, PaymentReason.Restore);
    logPurchaseStep('Restore: exchange purchase', {purchase: idsOf(purchase)});
    const {transactionId} = purchase;
    if (isIOS && transactionId ? await this.isGranted(transactionId) : ok) {
      await InAppPurchases.shared().commitTransaction(userId, purchase, invoice.containsMembership);
      if (context.identity.selectors.userId === userId) {
        context.shop.actions.fetchVozizBalance();
      }
    }
  }

  private async isGranted(transactionId: string) {
    const verification = PurchaseTransactionsVerification.shared(this.userId);
    const transactions = await verification.check([transactionId]);
    logPurchaseStep('Restore: transaction verification', {transactions});
    return transactions[0]?.isGranted === true;
  }
}
