import {
  concatMap,
  connect,
  defer,
  filter,
  map,
  Observable,
  ReplaySubject,
  shareReplay,
  startWith,
  switchMap,
  take,
} from 'rxjs';
import {type PayloadOfEvent, realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {compactMap} from '@/core/streams';
import {type PendingReceipt, ReceiptsAccountant} from './transaction/ReceiptsAccountant';

type ExchangedReceipt = PayloadOfEvent<typeof WsEventType.CreditsMallReceiptExchanged>;

const KEPT_RECEIPTS = 20;

const exchangedReceipts = new Observable<ExchangedReceipt>(subscriber => {
  const {remove} = realtimeEvents.addListener(WsEventType.CreditsMallReceiptExchanged, receipt =>
    subscriber.next(receipt),
  );
  return remove;
});

/** The receipts that this device has sent, newest first: those stored, then with each new one. */
const sentReceipts = (userId: string) =>
  defer(() => {
    const stored = Persistence.shared(PersistenceScopes.PaymentAccount, userId);
    const read = async () => {
      const list = await stored
        .loadAsync(PersistenceKeys.StoredReceipts)
        .catch(logFailure('Reading the sent receipts'));
      return Array.isArray(list) ? list : [];
    };
    let receipts: PendingReceipt[] = [];
    return ReceiptsAccountant.shared(userId).purchaseIntended.pipe(
      startWith(undefined),
      concatMap(async announced => {
        receipts = announced ? [announced, ...receipts].slice(0, KEPT_RECEIPTS) : await read();
        if (announced) {
          await stored
            .storeAsync(PersistenceKeys.StoredReceipts, receipts)
            .catch(logFailure('Storing the sent receipts'));
        }
        return receipts;
      }),
    );
  });

/** A member's purchases as the server confirms them. */
export class PaymentAccount {
  /** Every receipt that was exchanged for the member, on whichever device. */
  readonly purchasedByUser: Observable<ExchangedReceipt>;
  /** Those of them that this device has sent, with what was bought and why. */
  readonly purchasedInApplication: Observable<Pick<PendingReceipt, 'invoice' | 'meta'>>;

  constructor(userId: string) {
    this.purchasedByUser = exchangedReceipts.pipe(
      filter(receipt => receipt['user-id'] === userId),
      shareReplay({bufferSize: 1, refCount: true}),
    );
    const joinWith = (lists: Observable<PendingReceipt[]>) =>
      this.purchasedByUser.pipe(
        // The server's event may come before the list holds the receipt.
        switchMap(({receipt}) =>
          lists.pipe(
            compactMap(list => list.find(sent => sent.receipt === receipt)),
            take(1),
          ),
        ),
      );
    this.purchasedInApplication = sentReceipts(userId).pipe(
      connect(joinWith, {connector: () => new ReplaySubject(1)}),
      map(({invoice, meta}) => ({invoice, meta})),
      shareReplay({bufferSize: 1, refCount: true}),
    );
  }
}
