import {combineLatest, first, of, type Subscription} from 'rxjs';
import {api} from '@/api';
import {Config, staticConfig} from '@/core/config';
import {logFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';

/** What tells this device from others; nothing when the system says nothing. */
export const deviceFingerprint = () => of(staticConfig.config.fingerprint || undefined);

/** Reports the device once for each time a member's services start. */
export class FingerprintSender {
  static readonly shared = singleton((userId: string) => new FingerprintSender(userId));

  constructor(private readonly userId: string) {}

  start(subscription: Subscription) {
    const allowed$ = combineLatest([Config.shared().fingerprintEnabled, deviceFingerprint()]).pipe(
      first(([isEnabled, fingerprint]) => Boolean(isEnabled && fingerprint)),
    );
    subscription.add(
      safeSubscribe(allowed$, ([, value = '']) => {
        api
          .user(this.userId)
          .devices.post([{name: 'fingerprint', meta: {value}}])
          .catch(logFailure('Sending the fingerprint'));
      }),
    );
  }
}
