import type {AppStateStatus} from 'react-native';
import {AppsFlyerEvent} from '@/analytics/AppsFlyerEvent';
import {AppsFlyerTracker} from '@/analytics/AppsFlyerTracker';
import {FirebaseEvent} from '@/analytics/FirebaseEvent';
import {FirebaseTracker} from '@/analytics/FirebaseTracker';
import {Persistence} from '@/core/persistence';
import {ApplicationStateService} from './ApplicationStateService';

const FIRST_LAUNCH = 'first-launch';
const HAPPENED = 'happened';

/** Reports each return to the application, and the first of this installation as such. */
export class AppLaunchTrackingService extends ApplicationStateService {
  static displayName = 'service.tracking.app-launch';

  private readonly launches = Persistence.shared('launches');

  protected async onChange(state: AppStateStatus) {
    if (state !== 'active') {
      return;
    }
    FirebaseTracker.shared().trackEvent(FirebaseEvent.AppOpen);
    AppsFlyerTracker.shared().trackEvent(AppsFlyerEvent.AppOpenRemarketing);
    if ((await this.launches.loadAsync(FIRST_LAUNCH)) !== HAPPENED) {
      await this.launches.storeAsync(FIRST_LAUNCH, HAPPENED);
      AppsFlyerTracker.shared().trackEvent(AppsFlyerEvent.FirstOpen);
    }
  }
}
