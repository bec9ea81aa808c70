import {EventsReloader} from '../eventsReloader/EventsReloader';
import {Service} from './Service';

/** Work that lives as long as the screens do. Each part is made once, when they first show. */
export class FunctionalAndTrackingServices extends Service {
  render() {
    return <FunctionalServices />;
  }
}

class FunctionalServices extends Service {
  render() {
    return <EventsReloader />;
  }
}
