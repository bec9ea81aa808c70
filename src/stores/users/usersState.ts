import type {User} from '@/api/adapters';
import {initialPersistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {type MediaSourcesOfUsers, userMediaAdapter} from '../shared/userMediaAdapter';

type Ids = Record<string, boolean>;

export type UsersState = {
  users: Record<string, User>;
  /** In the order in which they were first loaded. */
  userIds: string[];
  /** Whose profile the member has looked into since the start. */
  examinedUserIds: Ids;
  /** Whose card the member has seen in the feed, on this device. */
  searchExaminedUserIds: Ids;
  partnerIds: string[];
  isLoading: boolean;
  /** Whose records are on their way. */
  loadingIds: string[];
  userMediaSources: MediaSourcesOfUsers;
  /** In kilometres; they come apart from the members, earlier or later. */
  distances: Record<string, number>;
};

export const initialUsersState = (): UsersState => ({
  users: {},
  userIds: [],
  examinedUserIds: {},
  searchExaminedUserIds:
    initialPersistence.read(PersistenceScopes.Users, PersistenceKeys.SearchExaminedUsers) ?? {},
  partnerIds: [],
  isLoading: false,
  loadingIds: [],
  userMediaSources: {},
  distances: {},
});

const withId = (ids: string[], id: string) => (ids.includes(id) ? ids : [...ids, id]);

export type FetchedUser = {askedId: string; user?: User; isLoading: boolean};

export const withUser = (
  state: UsersState,
  {askedId, user, isLoading}: FetchedUser,
): Partial<UsersState> => {
  const loadingIds = isLoading
    ? withId(state.loadingIds, askedId)
    : state.loadingIds.filter(id => id !== askedId);
  if (!user?.id) {
    return {isLoading, loadingIds};
  }
  const id = String(user.id);
  const distance = user.distance ?? state.distances[id];
  return {
    isLoading,
    loadingIds,
    users: {...state.users, [id]: distance === undefined ? user : {...user, distance}},
    userIds: withId(state.userIds, id),
    userMediaSources: {...state.userMediaSources, [id]: userMediaAdapter(user)},
  };
};

export const withDistance = (
  state: UsersState,
  answer: {userId: string; distance?: number} | undefined,
): Partial<UsersState> => {
  if (answer?.distance === undefined) {
    return state;
  }
  const {userId, distance} = answer;
  const user = state.users[userId];
  return {
    distances: {...state.distances, [userId]: distance},
    ...(user && {users: {...state.users, [userId]: {...user, distance}}}),
  };
};

export const withPartner = (state: UsersState, id: string): Partial<UsersState> => ({
  partnerIds: withId(state.partnerIds, id),
});
