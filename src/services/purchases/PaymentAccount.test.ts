/*
 * Checks that purchasedInApplication joins receipts announced on this device with the server's
 * confirmations, in either order and across a restart. The tests use different user ids, which
 * keeps their stored receipts apart.
 */
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {PaymentAccount} from './PaymentAccount';
import {type PendingReceipt, ReceiptsAccountant} from './transaction/ReceiptsAccountant';

const settled = () => new Promise(setImmediate);

const follow = (userId: string) => {
  const joined: unknown[] = [];
  const subscription = new PaymentAccount(userId).purchasedInApplication.subscribe(({meta}) =>
    joined.push(meta.transactionId),
  );
  return {
    joined,
    stop: () => subscription.unsubscribe(),
    announce: (receipt: string, transactionId = receipt) =>
      ReceiptsAccountant.shared(userId).addPendingPurchased(
        receipt,
        {} as PendingReceipt['invoice'],
        {transactionId, reason: 'manual'},
      ),
    confirm: (receipt: string, owner = userId) => {
      realtimeEvents.emit(WsEventType.CreditsMallReceiptExchanged, {'user-id': owner, receipt});
      return settled();
    },
  };
};

// The confirmation for another member is ignored. Receipt b is confirmed first and waits for its
// announcement, while c is never confirmed and so never joined.
test('a confirmed receipt is joined once with its newest announcement, whichever comes first', async () => {
  const {joined, announce, confirm} = follow('1');
  announce('a', 'created');
  announce('a', 'exchanged');
  await confirm('a', 'another member');
  await confirm('a');
  await confirm('b');
  announce('b');
  announce('c');
  await settled();
  expect(joined).toEqual(['exchanged', 'b']);
});

test('the last twenty receipts outlive a restart', async () => {
  const before = follow('2');
  // Announces 21 receipts, 0 to 20. Twenty are kept, so 0 drops out and 1 is the oldest left.
  for (let count = 0; count <= 20; count += 1) {
    before.announce(String(count));
  }
  // Receipts are stored one after another, and unsubscribing would drop those still queued.
  await settled();
  before.stop();

  const {joined, confirm} = follow('2');
  await confirm('0');
  await confirm('1');
  expect(joined).toEqual(['1']);
});
