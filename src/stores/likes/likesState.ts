import {isOwnId, type UserEvent} from '@/api/adapters';
import {initialPersistence, LikesKeys, PersistenceScopes} from '@/core/persistence';
import {
  type EventPage,
  type Events,
  idsOf,
  withEventPage,
  withMediaSources,
  withNewEvent,
  withoutEvent,
} from '../shared/eventLists';
import {IdMap} from '../shared/IdMap';
import {afterRemoval, type Bookmark, newBookmark} from '../shared/paging';
import type {UserMediaSources} from '../shared/userMediaAdapter';

export const LikesListTabs = {NewFirst: 'New First', NearbyFirst: 'Nearby First'} as const;
export type LikesListTabs = (typeof LikesListTabs)[keyof typeof LikesListTabs];

/** The order that a page of the tab "Nearby First" is asked for in. */
export const orderByExpressionForNearBy = 'nearLikes';

export type LikesState = {
  /** By the id of the member who likes the signed-in one. */
  likes: Events;
  likesIds: readonly string[];
  /** False for a like that was hidden. */
  likedMeIds: IdMap<boolean>;
  matchesIds: IdMap<boolean>;
  /** The like that was hidden last. It can be taken back, so the server does not know of it yet. */
  lastDeletedLike: UserEvent | null;
  userMediaSources: IdMap<UserMediaSources>;
  /** Until the first page has answered. */
  isLoading: boolean;
  /** The latest request for the first page has failed. */
  hasFailed: boolean;
  allLikesLoaded: boolean;
  activeTab: LikesListTabs;
  bookmark: Bookmark;
};

export const initialLikesState = (): LikesState => ({
  likes: IdMap.empty(),
  likesIds: [],
  likedMeIds: IdMap.empty(),
  matchesIds: IdMap.empty(),
  lastDeletedLike:
    initialPersistence.read(PersistenceScopes.Likes, LikesKeys.LastDeletedLike) ?? null,
  userMediaSources: IdMap.empty(),
  isLoading: true,
  hasFailed: false,
  allLikesLoaded: false,
  activeTab: LikesListTabs.NewFirst,
  bookmark: newBookmark(),
});

/** An empty list that is complete. */
export const clearedLikesState = (): LikesState => ({
  ...initialLikesState(),
  lastDeletedLike: null,
  isLoading: false,
  allLikesLoaded: true,
});

/** Whose like is parked. One that another member of this device has left does not count. */
export const parkedLiker = ({lastDeletedLike: like}: LikesState) =>
  like && isOwnId(like['holder-id'])
    ? String(like['user-details']?.id ?? like['user-id'])
    : undefined;

const flagged = (flags: IdMap<boolean>, ids: readonly string[]) =>
  flags.withAll(ids.map(id => [id, true]));

const listOf = ({likes, likesIds}: LikesState) => ({events: likes, ids: likesIds});

export const withLikesPage = (state: LikesState, page: EventPage): Partial<LikesState> => {
  const {rows, before} = page;
  const parked = parkedLiker(state);
  const list = withEventPage(listOf(state), page);
  const {events, ids} = parked ? withoutEvent(list, parked) : list;
  const sources = withMediaSources(state.userMediaSources, rows);
  const matches = rows.filter(([, like]) => like['user-details']?.isMatch);
  return {
    likes: events,
    likesIds: ids,
    likedMeIds: flagged(
      state.likedMeIds,
      idsOf(rows).filter(id => id !== parked),
    ),
    matchesIds: flagged(state.matchesIds, idsOf(matches)),
    userMediaSources: before ? sources.only(list.ids) : sources,
    isLoading: false,
    hasFailed: state.hasFailed && !before,
    allLikesLoaded: page.isLast,
    bookmark: page.bookmark,
  };
};

/** The rows stay until the first page in the new order takes their place. */
export const withTab = (state: LikesState, activeTab: LikesListTabs): Partial<LikesState> =>
  activeTab === state.activeTab ? state : {activeTab, bookmark: newBookmark()};

export type NewLike = {like: UserEvent; userId: string; isMatch?: boolean};

export const withLike = (state: LikesState, added: NewLike | undefined): Partial<LikesState> => {
  // The tab may have changed while the liker was fetched.
  if (!added || state.activeTab !== LikesListTabs.NewFirst) {
    return state;
  }
  const {userId, like} = added;
  const entry = {...state.likes.get(userId), ...like};
  const {events, ids} = withNewEvent(listOf(state), userId, entry);
  const isMatch = added.isMatch || like['user-details']?.isMatch;
  return {
    likes: events,
    likesIds: ids,
    ...withRelation(state, {userId, isLike: true, isMatch}),
    userMediaSources: withMediaSources(state.userMediaSources, [[userId, entry]]),
  };
};

export type Relation = {userId: string; isLike?: boolean; isMatch?: boolean};

export const withRelation = (
  {likedMeIds, matchesIds}: LikesState,
  {userId, isLike, isMatch}: Relation,
): Partial<LikesState> => ({
  ...(isLike && {likedMeIds: likedMeIds.with(userId, true)}),
  ...(isMatch && {matchesIds: matchesIds.with(userId, true)}),
});

/** Also a like that is not listed moves the bookmark: it may be parked, or on a page on its way. */
export const withoutLike = (state: LikesState, userId: string): Partial<LikesState> => {
  const {events, ids} = withoutEvent(listOf(state), userId);
  return {
    likes: events,
    likesIds: ids,
    userMediaSources: state.userMediaSources.without(userId),
    bookmark: afterRemoval(state.bookmark),
  };
};

/** A like that was hidden for good. */
export const withDeletedLike = (state: LikesState, userId: string): Partial<LikesState> => ({
  ...withoutLike(state, userId),
  likedMeIds: state.likedMeIds.with(userId, false),
});

/** Parks a like; the one parked before goes for good. */
export const withParkedLike = (state: LikesState, userId: string): Partial<LikesState> => {
  const former = parkedLiker(state);
  return {
    ...(former && withoutLike(state, former)),
    lastDeletedLike: state.likes.get(userId) ?? null,
    likedMeIds: state.likedMeIds.with(userId, false),
  };
};

export const withRestoredLike = (
  {likedMeIds, lastDeletedLike}: LikesState,
  userId: string,
): Partial<LikesState> =>
  lastDeletedLike ? {lastDeletedLike: null, likedMeIds: likedMeIds.with(userId, true)} : {};

/** The like that was still parked when the application ended. */
export const withSettledLike = (state: LikesState): Partial<LikesState> => {
  const settled = parkedLiker(state);
  return {...(settled && withDeletedLike(state, settled)), lastDeletedLike: null};
};
