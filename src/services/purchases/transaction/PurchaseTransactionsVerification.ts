import {api} from '@/api';
import {singleton} from '@/core/singleton';
import {answerOf} from '../answerOf';

/** Asks the server how it sees a member's transactions in the store of iOS. */
export class PurchaseTransactionsVerification {
  static readonly shared = singleton(
    (userId: string) => new PurchaseTransactionsVerification(userId),
  );

  constructor(private readonly userId: string) {}

  async check(transactionIds: string[]) {
    const answer = await answerOf(this.userId, () =>
      api.credits.mall.transactions(this.userId).get({transactionsIds: transactionIds.join(',')}),
    );
    return answer?.transactions ?? [];
  }
}
