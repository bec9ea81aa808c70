import {from, type Observable} from 'rxjs';
import {finished} from '@/core/flux';
import {purchasePremiumState} from '@/core/state';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {creditsMallOf} from '@/stores/creditsMall/CreditsMallModel';
import {getUserId} from '@/stores/identity/getUserId';
import type {MallInvoice} from './catalogue/records';
import type {PaymentReason} from './paymentReasons';

/** How every screen pays. */
export const Purchase = {
  /** Never rejects and shows nothing. Without success, what was paid is left to restoring. */
  async payAsync(invoice: MallInvoice, reason: PaymentReason): Promise<{success: boolean}> {
    const userId = getUserId();
    if (!userId) {
      return {success: false};
    }
    try {
      await finished(done => creditsMallOf(userId).actions.purchase(invoice, reason, done));
    } catch {
      return {success: false};
    }
    triggerHapticFeedback('notificationSuccess');
    purchasePremiumState.setInCurrentSession(true);
    return {success: true};
  },

  /** The same as a stream. It starts at once, whoever listens. */
  pay: (invoice: MallInvoice, reason: PaymentReason): Observable<{success: boolean}> =>
    from(Purchase.payAsync(invoice, reason)),
};
