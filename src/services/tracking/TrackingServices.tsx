/*
 * Gathers the tracking services under one component, so that they are mounted and taken away
 * together.
 */
import {Service} from '../components/Service';
import {AppLaunchTrackingService} from './AppLaunchTrackingService';
import {CurrentScreenTrackingService} from './CurrentScreenTrackingService';
import {IdentityTrackingService} from './IdentityTrackingService';
import {PurchasesTrackingService} from './PurchasesTrackingService';
import {RegistrationTrackingService} from './RegistrationTrackingService';
import {SecondLoginTrackingService} from './SecondLoginTrackingService';

/** Tells the outside services of each step in a member's life with the application. */
export class TrackingServices extends Service {
  static displayName = 'service.tracking';

  render() {
    // React runs the mount hooks of siblings from top to bottom, so identity comes first; the
    // tests expect Firebase to get the user id before the registration events.
    return (
      <>
        <IdentityTrackingService />
        <AppLaunchTrackingService />
        <PurchasesTrackingService />
        <SecondLoginTrackingService />
        <RegistrationTrackingService />
        <CurrentScreenTrackingService />
      </>
    );
  }
}
