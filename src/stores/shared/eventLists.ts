import type {UserEvent} from '@/api/adapters';

type Events = Record<string, UserEvent>;

/** Entries of the member's event feed by the other member's id, and their order. */
export type EventList = {events: Events; ids: string[]};

export const unique = (ids: readonly string[]) => [...new Set(ids)];

/** A next page: a member who is listed already keeps the place and gets the later entry. */
export const withMoreEvents = (list: EventList, more: EventList): EventList => ({
  events: {...list.events, ...more.events},
  ids: unique([...list.ids, ...more.ids]),
});

/**
 * A list that was loaded anew takes the place of the former one, but for what happened since the
 * load began (`before`): that is newer than the answer.
 */
export const withLoadedEvents = (before: Events, now: EventList, loaded: EventList): EventList => {
  const events: Events = {};
  const ids = now.ids.filter(id => {
    const event = now.events[id];
    const hasArrived = !loaded.events[id] && event?.timestamp !== before[id]?.timestamp;
    if (event && hasArrived) {
      events[id] = event;
    }
    return hasArrived;
  });
  for (const id of loaded.ids) {
    const event = now.events[id];
    const wasRemoved = before[id] && !event;
    const answered = loaded.events[id];
    if (answered && !wasRemoved) {
      events[id] = event && event !== before[id] ? event : answered;
      ids.push(id);
    }
  }
  return {events, ids};
};

export const withoutEvent = ({events, ids}: EventList, id: string): EventList => {
  const {[id]: _removed, ...rest} = events;
  return {events: rest, ids: ids.filter(other => other !== id)};
};

/** Unread items of the listed entries. */
export const sumOfStacks = (events: Events, ids: readonly string[]) =>
  ids.reduce((sum, id) => sum + (events[id]?.stack ?? 0), 0);

/** The unread ones among the listed entries, as they are once they have been read. */
export const markedAsRead = (events: Events, ids: readonly string[]): Events => {
  const read: Events = {};
  for (const id of ids) {
    const event = events[id];
    if (event?.stack) {
      read[id] = {...event, stale: true, stack: 0};
    }
  }
  return read;
};
