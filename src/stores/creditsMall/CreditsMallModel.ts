import {type Dispatch, defineModel, Flux} from '@/core/flux';
import type {MallInvoice} from '@/services/purchases/catalogue/records';
import type {PaymentReason} from '@/services/purchases/paymentReasons';
import {type MallPurchase, transact} from '@/services/purchases/transaction/transact';

type CreditsMallState = {lastPurchase: MallPurchase | null};

const CreditsMallModel = defineModel({
  name: 'credits-mall',
  state: (): CreditsMallState => ({lastPurchase: null}),
  actions: (userId = '') => ({
    purchase:
      (invoice: MallInvoice, reason: PaymentReason) => (dispatch: Dispatch<MallPurchase | null>) =>
        transact(userId, invoice, reason).then(dispatch, error => dispatch(null, error)),
  }),
  on: {purchase: (state, lastPurchase) => (lastPurchase ? {lastPurchase} : state)},
});

/** What that member buys with money. It is theirs by id, whoever is signed in when it ends. */
export const creditsMallOf = (userId: string) => Flux.shared().get(CreditsMallModel, userId);
