import {REQUEST_TIME} from '@/api/requestTimes';
import {finished} from '@/core/flux';
import {unlessDone} from '@/core/unlessDone';
import {BenefitsError} from '@/stores/benefits/benefitsState';
import {context} from '@/stores/context';

/** Buys one package. A smaller balance tells that it was paid although no answer came. */
export const buyWithVoziz = (id: string) => {
  const {benefits, shop} = context;
  const price = benefits.selectors.packages[id]?.price;
  const balance = shop.selectors.vozizBalance;
  return unlessDone(
    finished(done => benefits.actions.purchaseBenefit({id, count: 1}, done)),
    async error => {
      await finished(done => shop.actions.fetchVozizBalance(done));
      const hasPaid = price !== undefined && shop.selectors.vozizBalance <= balance - price;
      // A refusal is an answer: the phone had only taken the member for richer.
      return hasPaid && error !== BenefitsError.PaymentRequired;
    },
    REQUEST_TIME,
  );
};
