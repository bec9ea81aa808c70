import type {Subscription} from 'rxjs';
import {FirebaseTracker} from '@/analytics/FirebaseTracker';
import {safeSubscribe, unwrap} from '@/core/streams';
import {context} from '@/stores/context';
import {Service} from '../components/Service';

/** Names the member to Firebase; the name stays after sign-out. */
export class IdentityTrackingService extends Service {
  static displayName = 'service.tracking.identity';

  private subscription?: Subscription;

  componentDidMount() {
    this.subscription = safeSubscribe(context.identity.selectors.userId$.pipe(unwrap()), id =>
      FirebaseTracker.shared().setUserId(id),
    );
  }

  componentWillUnmount() {
    this.subscription?.unsubscribe();
  }
}
