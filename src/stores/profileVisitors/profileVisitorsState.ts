import type {UserEvent} from '@/api/adapters';
import {unique, withLoadedEvents, withMoreEvents, withoutEvent} from '../shared/eventLists';
import {EVENTS_PAGE, type EventPage} from '../shared/eventPages';
import {type MediaSourcesOfUsers, mediaSourcesOf} from '../shared/userMediaAdapter';

export type ProfileVisitorsState = {
  profileVisitors: Record<string, UserEvent>;
  profileVisitorsIds: string[];
  userMediaSources: MediaSourcesOfUsers;
  allProfileVisitorsLoaded: boolean;
  /** How far the server's list has been read. */
  readCount: number;
};

export const initialProfileVisitorsState = (): ProfileVisitorsState => ({
  profileVisitors: {},
  profileVisitorsIds: [],
  userMediaSources: {},
  allProfileVisitorsLoaded: false,
  readCount: 0,
});

/** `before` is the list as it was when a reload began; a next page has none. */
export type VisitorsPage = EventPage & {before?: Record<string, UserEvent>};

export const withVisitorsPage = (
  state: ProfileVisitorsState,
  page: VisitorsPage | undefined,
): Partial<ProfileVisitorsState> => {
  if (!page) {
    return state;
  }
  const {before, count} = page;
  const list = {events: state.profileVisitors, ids: state.profileVisitorsIds};
  const {events, ids} = before ? withLoadedEvents(before, list, page) : withMoreEvents(list, page);
  return {
    profileVisitors: events,
    profileVisitorsIds: ids,
    userMediaSources: {...state.userMediaSources, ...mediaSourcesOf(page.events)},
    allProfileVisitorsLoaded: count < EVENTS_PAGE,
    readCount: (before ? 0 : state.readCount) + count,
  };
};

export type Visit = {profileVisitor: UserEvent; userId: string};

export const withVisit = (
  state: ProfileVisitorsState,
  visit: Visit | undefined,
): Partial<ProfileVisitorsState> => {
  if (!visit) {
    return state;
  }
  const {userId, profileVisitor} = visit;
  const entry = {...state.profileVisitors[userId], ...profileVisitor};
  const profileVisitors = {...state.profileVisitors, [userId]: entry};
  const idOf = (id: string) => Number(profileVisitors[id]?.['event-id'] ?? 0);
  return {
    profileVisitors,
    profileVisitorsIds: unique([userId, ...state.profileVisitorsIds]).sort(
      (a, b) => idOf(b) - idOf(a),
    ),
    userMediaSources: {...state.userMediaSources, ...mediaSourcesOf({[userId]: entry})},
  };
};

export const withoutVisitor = (
  state: ProfileVisitorsState,
  userId: string | undefined,
): Partial<ProfileVisitorsState> => {
  if (!userId || !state.profileVisitors[userId]) {
    return state;
  }
  const list = {events: state.profileVisitors, ids: state.profileVisitorsIds};
  const {events, ids} = withoutEvent(list, userId);
  // The server's list is one shorter as well.
  const readCount = Math.max(0, state.readCount - 1);
  return {profileVisitors: events, profileVisitorsIds: ids, readCount};
};
