import {type ApiError, api, axiosErrorAdapter, type UserEventType} from '@/api';
import {type UserEvent, userEventAdapter} from '@/api/adapters';
import type {ServerUserEvent} from '@/api/records';
import {Flux} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {type EventList, withMoreEvents} from './eventLists';

/** `count` is how many entries the server has read out, with those that cannot be shown. */
export type EventPage = EventList & {count: number};

type Page = {omit: number; select?: number; orderByExpr?: 'nearLikes'};

/** Lists grow by this many entries; a shorter page is the last one. */
export const EVENTS_PAGE = 20;
const WHOLE_LIST_PAGE = 50;

const hasDetails = (
  event: ServerUserEvent,
): event is ServerUserEvent & Required<Pick<ServerUserEvent, 'user-details'>> =>
  Boolean(event['user-details']?.id);

export const toEventList = (answer: ServerUserEvent[]): EventList => {
  // A member who comes twice keeps the first place and the later entry.
  const events = new Map<string, UserEvent>();
  for (const event of answer.filter(hasDetails)) {
    events.set(String(event['user-details'].id), userEventAdapter(event));
  }
  return {events: Object.fromEntries(events), ids: [...events.keys()]};
};

export const fetchEvents = async (
  type: UserEventType,
  {omit, select = EVENTS_PAGE, orderByExpr}: Page,
): Promise<EventPage> => {
  const {data} = await api.user(api.userId).events(type).get({omit, select, orderByExpr});
  return {...toEventList(data), count: data.length};
};

type WholeList = EventList & {
  /** The server counted none, so no page was read. */
  isEmpty?: boolean;
  error?: ApiError;
};

/** The whole list, page after page. After a failure it holds what was read before. */
export const fetchAllEvents = async (type: UserEventType): Promise<WholeList> => {
  const isWanted = Flux.shared().followMember();
  let list: EventList = {events: {}, ids: []};
  try {
    const {data} = await api.user(api.userId).events(type).index();
    if (!data?.value) {
      return {...list, isEmpty: true};
    }
    const pages = Math.floor(data.value / WHOLE_LIST_PAGE) + 1;
    for (let page = 0; page < pages && isWanted(); page += 1) {
      const omit = page * WHOLE_LIST_PAGE;
      list = withMoreEvents(list, await fetchEvents(type, {omit, select: WHOLE_LIST_PAGE}));
    }
    return list;
  } catch (error) {
    return {...list, error: axiosErrorAdapter(error)};
  }
};

/** Nobody waits for it: an entry counts as read on this device whatever the server says. */
export const tellRead = (type: UserEventType, read: Record<string, UserEvent>) => {
  const events = api.user(api.userId).events(type);
  for (const {'event-id': id} of Object.values(read)) {
    if (id) {
      events.put(id, {stale: true}).catch(ignoreFailure);
    }
  }
};
