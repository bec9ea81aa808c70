import {loadUntilThere} from '@/core/loadPatiently';
import {singleton} from '@/core/singleton';

/** One load for all events keeps them in their order. */
const loadEvents = singleton(() => loadUntilThere(() => import('./campusPictureEvents')));

/** The first picture does not wait for the analytics: its events are sent when those are there. */
export const trackCampusPicture = (event: 'shown' | 'closed') => {
  loadEvents().then(({campusPictureEvents}) => campusPictureEvents[event]());
};
