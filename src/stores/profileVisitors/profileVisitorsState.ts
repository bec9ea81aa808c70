import type {UserEvent} from '@/api/adapters';
import {
  type EventPage,
  type Events,
  unique,
  withEventPage,
  withMediaSources,
  withoutEvent,
} from '../shared/eventLists';
import {IdMap} from '../shared/IdMap';
import {afterArrival, afterRemoval, type Bookmark, newBookmark} from '../shared/paging';
import type {UserMediaSources} from '../shared/userMediaAdapter';

export type ProfileVisitorsState = {
  profileVisitors: Events;
  profileVisitorsIds: readonly string[];
  userMediaSources: IdMap<UserMediaSources>;
  allProfileVisitorsLoaded: boolean;
  bookmark: Bookmark;
};

export const initialProfileVisitorsState = (): ProfileVisitorsState => ({
  profileVisitors: IdMap.empty(),
  profileVisitorsIds: [],
  userMediaSources: IdMap.empty(),
  allProfileVisitorsLoaded: false,
  bookmark: newBookmark(),
});

const listOf = (state: ProfileVisitorsState) => ({
  events: state.profileVisitors,
  ids: state.profileVisitorsIds,
});

export const withVisitorsPage = (
  state: ProfileVisitorsState,
  page: EventPage,
): Partial<ProfileVisitorsState> => {
  const {events, ids} = withEventPage(listOf(state), page);
  return {
    profileVisitors: events,
    profileVisitorsIds: ids,
    userMediaSources: withMediaSources(state.userMediaSources, page.rows),
    allProfileVisitorsLoaded: page.isLast,
    bookmark: page.bookmark,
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
  const known = state.profileVisitors.get(userId);
  const entry = {...known, ...profileVisitor};
  const profileVisitors = state.profileVisitors.with(userId, entry);
  return {
    profileVisitors,
    // Pages come in the server's order, which need not be that of the event ids.
    profileVisitorsIds: unique([userId, ...state.profileVisitorsIds])
      .map(id => ({id, eventId: Number(profileVisitors.get(id)?.['event-id'] ?? 0)}))
      .sort((a, b) => b.eventId - a.eventId)
      .map(({id}) => id),
    userMediaSources: withMediaSources(state.userMediaSources, [[userId, entry]]),
    bookmark: known ? state.bookmark : afterArrival(state.bookmark),
  };
};

export const withoutVisitor = (
  state: ProfileVisitorsState,
  userId: string | undefined,
): Partial<ProfileVisitorsState> => {
  if (!userId || !state.profileVisitors.get(userId)) {
    return state;
  }
  const {events, ids} = withoutEvent(listOf(state), userId);
  return {profileVisitors: events, profileVisitorsIds: ids, bookmark: afterRemoval(state.bookmark)};
};
