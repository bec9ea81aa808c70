import type {UserEvent} from '@/api/adapters';
import {initialPersistence, LikesKeys, PersistenceScopes} from '@/core/persistence';
import {unique, withLoadedEvents, withMoreEvents, withoutEvent} from '../shared/eventLists';
import {EVENTS_PAGE, type EventPage} from '../shared/eventPages';
import {type MediaSourcesOfUsers, mediaSourcesOf} from '../shared/userMediaAdapter';

export const LikesListTabs = {NewFirst: 'New First', NearbyFirst: 'Nearby First'} as const;
export type LikesListTabs = (typeof LikesListTabs)[keyof typeof LikesListTabs];

/** The order that a page of the tab "Nearby First" is asked for in. */
export const orderByExpressionForNearBy = 'nearLikes';

export type LikesState = {
  /** By the id of the member who likes the signed-in one. */
  likes: Record<string, UserEvent>;
  likesIds: string[];
  /** False for a like that was hidden. */
  likedMeIds: Record<string, boolean>;
  matchesIds: Record<string, boolean>;
  /** The like that was hidden last. It can be taken back, so the server does not know of it yet. */
  lastDeletedLike: UserEvent | null;
  userMediaSources: MediaSourcesOfUsers;
  /** Until the first page has answered. */
  isLoading: boolean;
  allLikesLoaded: boolean;
  activeTab: LikesListTabs;
  /** How far the server's list has been read. */
  readCount: number;
};

export const initialLikesState = (): LikesState => ({
  likes: {},
  likesIds: [],
  likedMeIds: {},
  matchesIds: {},
  lastDeletedLike:
    initialPersistence.read<UserEvent>(PersistenceScopes.Likes, LikesKeys.LastDeletedLike) ?? null,
  userMediaSources: {},
  isLoading: true,
  allLikesLoaded: false,
  activeTab: LikesListTabs.NewFirst,
  readCount: 0,
});

/** An empty list that is complete. */
export const clearedLikesState = (): LikesState => ({
  ...initialLikesState(),
  lastDeletedLike: null,
  isLoading: false,
  allLikesLoaded: true,
});

export const memberOf = (like: UserEvent | null | undefined) =>
  like?.['user-details']?.id ?? like?.['user-id'];

const flagged = (ids: readonly string[], value = true) =>
  Object.fromEntries(ids.map(id => [id, value]));

const listOf = ({likes, likesIds}: LikesState) => ({events: likes, ids: likesIds});

/** `before` is the list as it was when a reload began; a next page has none. */
export type LikesPage = Partial<EventPage> & {before?: Record<string, UserEvent>};

/** A page that failed has no events and ends the loading alone. */
export const withLikesPage = (state: LikesState, page: LikesPage): Partial<LikesState> => {
  const {before, events, ids, count} = page;
  const isLoading = before ? false : state.isLoading;
  if (!events || !ids || count === undefined) {
    return {isLoading};
  }
  const read = {events, ids};
  const list = before
    ? withLoadedEvents(before, listOf(state), read)
    : withMoreEvents(listOf(state), read);
  const matches = ids.filter(id => events[id]?.['user-details']?.isMatch);
  const parked = memberOf(state.lastDeletedLike);
  return {
    likes: list.events,
    likesIds: list.ids.filter(id => id !== parked),
    likedMeIds: {...state.likedMeIds, ...flagged(ids)},
    matchesIds: {...state.matchesIds, ...flagged(matches)},
    userMediaSources: {
      ...(before ? {} : state.userMediaSources),
      ...mediaSourcesOf(before ? list.events : events),
    },
    isLoading,
    allLikesLoaded: count < EVENTS_PAGE,
    readCount: (before ? 0 : state.readCount) + count,
  };
};

export type NewLike = {like: UserEvent; userId: string; isMatch?: boolean};

export const withLike = (state: LikesState, added: NewLike | undefined): Partial<LikesState> => {
  if (!added) {
    return state;
  }
  const {userId, like, isMatch} = added;
  const entry = {...state.likes[userId], ...like};
  const likes = {...state.likes, [userId]: entry};
  const timeOf = (id: string) => likes[id]?.timestamp ?? 0;
  return {
    likes,
    likesIds: unique([userId, ...state.likesIds]).sort((a, b) => timeOf(b) - timeOf(a)),
    likedMeIds: {...state.likedMeIds, [userId]: true},
    matchesIds:
      isMatch || like['user-details']?.isMatch
        ? {...state.matchesIds, [userId]: true}
        : state.matchesIds,
    userMediaSources: {...state.userMediaSources, ...mediaSourcesOf({[userId]: entry})},
  };
};

export type Relation = {userId: string; isLike?: boolean; isMatch?: boolean};

export const withRelation = (
  {likedMeIds, matchesIds}: LikesState,
  {userId, isLike, isMatch}: Relation,
): Partial<LikesState> => ({
  ...(isLike && {likedMeIds: {...likedMeIds, [userId]: true}}),
  ...(isMatch && {matchesIds: {...matchesIds, [userId]: true}}),
});

export const withoutLike = (state: LikesState, userId: string): Partial<LikesState> => {
  if (!state.likes[userId]) {
    return state;
  }
  const {events, ids} = withoutEvent(listOf(state), userId);
  const {[userId]: _removed, ...userMediaSources} = state.userMediaSources;
  return {
    likes: events,
    likesIds: ids,
    userMediaSources,
    // The server's list is one shorter as well.
    readCount: Math.max(0, state.readCount - 1),
  };
};

/** A like that was hidden for good. */
export const withDeletedLike = (state: LikesState, userId: string): Partial<LikesState> => ({
  ...withoutLike(state, userId),
  likedMeIds: {...state.likedMeIds, [userId]: false},
});

/** Parks a like; the one parked before goes for good. */
export const withParkedLike = (state: LikesState, userId: string): Partial<LikesState> => {
  const former = memberOf(state.lastDeletedLike);
  return {
    ...(former && withoutLike(state, former)),
    lastDeletedLike: state.likes[userId] ?? null,
    likedMeIds: {...state.likedMeIds, [userId]: false},
  };
};

export const withRestoredLike = (
  {likedMeIds, lastDeletedLike}: LikesState,
  userId: string,
): Partial<LikesState> =>
  lastDeletedLike ? {lastDeletedLike: null, likedMeIds: {...likedMeIds, [userId]: true}} : {};

/** The like that was still parked when the application ended. */
export const withSettledLike = (state: LikesState): Partial<LikesState> => {
  const settled = state.lastDeletedLike?.['user-details']?.id;
  return {...(settled && withDeletedLike(state, settled)), lastDeletedLike: null};
};
