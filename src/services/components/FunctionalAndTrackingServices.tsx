import {DeepLinkedRouting} from '@/navigation/links/DeepLinkedRouting';
import {EventsReloader} from '../eventsReloader/EventsReloader';
import {NotificationsProvider} from '../inAppNotifications/NotificationsProvider';
import {TrackingServices} from '../tracking/TrackingServices';
import {Service} from './Service';

/** Work that lives as long as the screens do. Each part is made once, when they first show. */
export class FunctionalAndTrackingServices extends Service {
  render() {
    return (
      <>
        <FunctionalServices />
        <TrackingServices />
      </>
    );
  }
}

class FunctionalServices extends Service {
  render() {
    return (
      <>
        <EventsReloader />
        <NotificationsProvider />
        <DeepLinkedRouting />
      </>
    );
  }
}
