import type {UserEvent} from '@/api/adapters';
import {
  type EventPage,
  type Events,
  withEventPage,
  withMediaSources,
  withoutEvent,
} from '../shared/eventLists';
import {IdMap} from '../shared/IdMap';
import {afterRemoval, type Bookmark, newBookmark} from '../shared/paging';
import {withPlacedId} from '../shared/sortedIds';
import type {UserMediaSources} from '../shared/userMediaAdapter';

export type ProfileVisitorsState = {
  profileVisitors: Events;
  profileVisitorsIds: readonly string[];
  /** Pages come in the server's order; the first visit after one sorts the list by event id. */
  isSorted: boolean;
  userMediaSources: IdMap<UserMediaSources>;
  allProfileVisitorsLoaded: boolean;
  /** The latest request for the first page has failed. */
  hasFailed: boolean;
  bookmark: Bookmark;
};

export const initialProfileVisitorsState = (): ProfileVisitorsState => ({
  profileVisitors: IdMap.empty(),
  profileVisitorsIds: [],
  isSorted: true,
  userMediaSources: IdMap.empty(),
  allProfileVisitorsLoaded: false,
  hasFailed: false,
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
    isSorted: false,
    userMediaSources: withMediaSources(state.userMediaSources, page.rows),
    allProfileVisitorsLoaded: page.isLast,
    hasFailed: state.hasFailed && !page.before,
    bookmark: page.bookmark,
  };
};

const eventIdOf = (visit?: UserEvent) => Number(visit?.['event-id'] ?? 0);

const sortedIds = ({profileVisitors, profileVisitorsIds, isSorted}: ProfileVisitorsState) =>
  isSorted
    ? profileVisitorsIds
    : profileVisitorsIds
        .map(id => ({id, eventId: eventIdOf(profileVisitors.get(id))}))
        .sort((a, b) => b.eventId - a.eventId)
        .map(({id}) => id);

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
  const above = (placed: UserEvent) => (other: string) =>
    eventIdOf(state.profileVisitors.get(other)) > eventIdOf(placed);
  return {
    profileVisitors: state.profileVisitors.with(userId, entry),
    profileVisitorsIds: withPlacedId(sortedIds(state), userId, above(entry), known && above(known)),
    isSorted: true,
    userMediaSources: withMediaSources(state.userMediaSources, [[userId, entry]]),
  };
};

/** Also one who is not listed moves the bookmark: the visit may be on a page on its way. */
export const withoutVisitor = (
  state: ProfileVisitorsState,
  userId: string | undefined,
): Partial<ProfileVisitorsState> => {
  if (!userId) {
    return state;
  }
  const {events, ids} = withoutEvent(listOf(state), userId);
  return {profileVisitors: events, profileVisitorsIds: ids, bookmark: afterRemoval(state.bookmark)};
};
