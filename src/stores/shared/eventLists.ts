import type {UserEvent} from '@/api/adapters';
import {IdMap} from './IdMap';
import type {Page} from './paging';
import {withoutId, withPlacedId} from './sortedIds';
import {type UserMediaSources, userMediaAdapter} from './userMediaAdapter';

/** Entries of the member's event feed by the other member's id. */
export type Events = IdMap<UserEvent>;
export type EventRows = readonly (readonly [userId: string, event: UserEvent])[];
export type EventPage = Page<EventRows, Events>;
export type EventList = {events: Events; ids: readonly string[]};

export const unique = (ids: readonly string[]) => [...new Set(ids)];

export const idsOf = (rows: EventRows) => rows.map(([id]) => id);

/** A next page: a member who is listed already keeps the place and gets the later entry. */
const withMoreEvents = ({events, ids}: EventList, rows: EventRows): EventList => ({
  events: events.withAll(rows),
  ids: ids.concat(idsOf(rows).filter(id => !events.get(id))),
});

/** The server hears later than this device that an entry has been read. */
const asRead = (known: UserEvent | undefined, event: UserEvent): UserEvent =>
  known?.stale && !event.stale && known.timestamp === event.timestamp
    ? {...event, stale: true, stack: 0}
    : event;

/**
 * A list that was loaded anew takes the place of the former one, but for what happened since the
 * load began (`before`): that is newer than the answer.
 */
export const withLoadedEvents = (before: Events, now: EventList, rows: EventRows): EventList => {
  const hasArrived = (id: string) => now.events.get(id)?.timestamp !== before.get(id)?.timestamp;
  const isRemoved = (id: string) => before.get(id) && !now.events.get(id);
  const ids = unique([...now.ids.filter(hasArrived), ...idsOf(rows).filter(id => !isRemoved(id))]);
  const untouched = rows
    .filter(([id]) => now.events.get(id) === before.get(id))
    .map(([id, event]) => [id, asRead(now.events.get(id), event)] as const);
  return {events: now.events.withAll(untouched).only(ids), ids};
};

export const withEventPage = (list: EventList, {before, rows}: EventPage) =>
  before ? withLoadedEvents(before, list, rows) : withMoreEvents(list, rows);

/** For a list that stands newest first: the entry moves to its place in time. */
export const withNewEvent = (list: EventList, id: string, event: UserEvent): EventList => {
  const newerThan =
    ({timestamp}: UserEvent) =>
    (other: string) =>
      (list.events.get(other)?.timestamp ?? 0) > timestamp;
  const known = list.events.get(id);
  const ids = withPlacedId(list.ids, id, newerThan(event), known && newerThan(known));
  return {events: list.events.with(id, event), ids};
};

export const withoutEvent = ({events, ids}: EventList, id: string): EventList => ({
  events: events.without(id),
  ids: withoutId(ids, id),
});

/** Adds the photos of the entries whose member is known. */
export const withMediaSources = (sources: IdMap<UserMediaSources>, rows: EventRows) =>
  sources.withAll(
    rows.flatMap(([id, {'user-details': member}]) =>
      member ? [[id, userMediaAdapter(member)] as const] : [],
    ),
  );

/** Makes a counter of unread items. Each list needs its own, because it remembers what it saw. */
export const unreadCounter = () => IdMap.sumOf<UserEvent>(({stack}) => stack ?? 0);

/** The unread ones among the listed entries, as they are once they have been read. */
export const markedAsRead = (events: Events, ids: readonly string[]): EventRows =>
  ids.flatMap(id => {
    const event = events.get(id);
    return event?.stack ? [[id, {...event, stale: true, stack: 0}] as const] : [];
  });
