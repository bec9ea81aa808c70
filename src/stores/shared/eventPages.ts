import {type ApiError, api, axiosErrorAdapter, type UserEventType} from '@/api';
import {type UserEvent, userEventAdapter} from '@/api/adapters';
import type {ServerUserEvent} from '@/api/records';
import {Flux} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import type {EventRows} from './eventLists';
import {loadNextPage, newBookmark, type PagedList} from './paging';

type Query = {omit: number; select?: number; orderByExpr?: 'nearLikes'};

/** Lists grow by this many entries; a shorter page is the last one. */
export const EVENTS_PAGE = 20;
const WHOLE_LIST_PAGE = 50;

const hasDetails = (
  event: ServerUserEvent,
): event is ServerUserEvent & Required<Pick<ServerUserEvent, 'user-details'>> =>
  Boolean(event['user-details']?.id);

export const fetchEvents = async (
  type: UserEventType,
  {omit, select = EVENTS_PAGE, orderByExpr}: Query,
): Promise<{rows: EventRows; count: number}> => {
  const {data} = await api.user(api.userId).events(type).get({omit, select, orderByExpr});
  // A member who comes twice keeps the first place and the later entry.
  const events = new Map(
    data
      .filter(hasDetails)
      .map(event => [String(event['user-details'].id), userEventAdapter(event)]),
  );
  return {rows: [...events], count: data.length};
};

type WholeList = {
  rows: EventRows;
  /** The server counted none, so no page was read. */
  isEmpty?: boolean;
  error?: ApiError;
};

/**
 * The whole list, page after page. After a failure it holds what was read before. `countRemovals`
 * tells how many rows have left the list so far.
 */
export const fetchAllEvents = async (
  type: UserEventType,
  countRemovals = () => 0,
): Promise<WholeList> => {
  const isWanted = Flux.shared().followMember();
  const events = new Map<string, UserEvent>();
  let read = {bookmark: newBookmark(), isLast: false};
  const wholeList: PagedList<EventRows, undefined> = {
    pageSize: WHOLE_LIST_PAGE,
    now: () => {
      const removals = countRemovals();
      const omit = Math.max(0, read.bookmark.omit - (removals - read.bookmark.removals));
      const bookmark = {...read.bookmark, omit, removals};
      return {bookmark, listed: undefined, length: events.size, isComplete: read.isLast};
    },
    fetch: omit => fetchEvents(type, {omit, select: WHOLE_LIST_PAGE}),
    take: page => {
      page.rows.forEach(([id, event]) => events.set(id, event));
      read = page;
    },
  };
  try {
    const {data} = await api.user(api.userId).events(type).index();
    if (!data?.value) {
      return {rows: [], isEmpty: true};
    }
    while (isWanted() && !read.isLast) {
      await loadNextPage(wholeList);
    }
    return {rows: [...events]};
  } catch (error) {
    return {rows: [...events], error: axiosErrorAdapter(error)};
  }
};

/** Nobody waits for it: an entry counts as read on this device whatever the server says. */
export const tellRead = (type: UserEventType, read: EventRows) => {
  const events = api.user(api.userId).events(type);
  for (const [, {'event-id': id}] of read) {
    if (id) {
      events.put(id, {stale: true}).catch(ignoreFailure);
    }
  }
};
