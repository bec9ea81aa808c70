import {EMPTY, type Subscription, switchMap, tap} from 'rxjs';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {Service} from '../components/Service';
import {PaymentAccount} from '../purchases/PaymentAccount';
import {trackPurchase} from './trackPurchase';

/** Reports each purchase from this device once the server has confirmed it. */
export class PurchasesTrackingService extends Service {
  static displayName = 'service.tracking.purchases';

  private subscription?: Subscription;

  componentDidMount() {
    const trackPurchasesOf = (id: string) =>
      new PaymentAccount(id).purchasedInApplication.pipe(tap(it => trackPurchase(id, it)));
    this.subscription = safeSubscribe(
      context.identity.selectors.userId$.pipe(switchMap(id => (id ? trackPurchasesOf(id) : EMPTY))),
    );
  }

  componentWillUnmount() {
    this.subscription?.unsubscribe();
  }
}
