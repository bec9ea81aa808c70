import type {MediaItem, Partner, Thumbnail} from '@/api/adapters';
import type {SearchArea} from '@/api/enumerations';
import type {ServerSearchItem} from '@/api/records';
import {unique} from '../shared/eventLists';
import {IdMap} from '../shared/IdMap';
import {type MediaSourcesOfUsers, userMediaAdapter} from '../shared/userMediaAdapter';
import type {FeedLocation} from './locationsAdapter';

export const FeedError = {Unknown: 'Unknown', NoUsers: 'NoUsers'} as const;
export type FeedError = (typeof FeedError)[keyof typeof FeedError];

/** A member whom the search has found. */
export type FeedUser = Omit<ServerSearchItem, 'media' | 'partners'> &
  Thumbnail & {
    id: string;
    formattedLocation: string;
    media?: MediaItem[];
    partners?: Partner[];
    hasApprovedPhoto: boolean;
    /** How far the search reached that brought this member. */
    userSearchArea: SearchArea;
  };

export type FeedState = {
  users: Record<string, FeedUser>;
  usersIds: string[];
  /** The card on screen; -1 is a suggested member's. */
  currIndex: number;
  /** How often a search has taken the place of the members before. */
  reloadCount: number;
  /** True until the first search has ended. */
  isLoading: boolean;
  /** Who has left during the search that is running; its answer may still hold them. */
  leftIds: IdMap<boolean>;
  error?: FeedError;
  userMediaSources: MediaSourcesOfUsers;
  /** Cities to search in: those that need premium too, and those that do not. */
  locations: FeedLocation[];
  defaultLocations: FeedLocation[];
  /** Named by a link; shown before the others. */
  suggestedUserId?: string;
  virtualLocationUsersCount?: number;
  currentLocationUsersCount?: number;
};

export const initialFeedState = (): FeedState => ({
  users: {},
  usersIds: [],
  currIndex: 0,
  reloadCount: 0,
  isLoading: true,
  leftIds: IdMap.empty(),
  error: undefined,
  userMediaSources: {},
  locations: [],
  defaultLocations: [],
  suggestedUserId: undefined,
  virtualLocationUsersCount: undefined,
  currentLocationUsersCount: undefined,
});

export type FoundUsers = {
  reload?: boolean;
  isLoading?: boolean;
  users?: FeedUser[];
  error?: FeedError;
};

/** Members are added behind the others; a reload with a result takes their place. */
export const withFoundUsers = (
  state: FeedState,
  found: FoundUsers | undefined,
): Partial<FeedState> => {
  if (!found) {
    return state;
  }
  const {reload, isLoading = state.isLoading, users: added = [], error} = found;
  const base = reload ? initialFeedState() : state;
  const users = {...base.users};
  const userMediaSources = {...base.userMediaSources};
  const listed = added.filter(({userId}) => !state.leftIds.get(userId));
  for (const user of listed) {
    users[user.userId] = user;
    userMediaSources[user.userId] = userMediaAdapter(user);
  }
  const usersIds = unique([...base.usersIds, ...listed.map(({userId}) => userId)]);
  const reloadCount = state.reloadCount + (reload ? 1 : 0);
  const leftIds = state.isLoading && isLoading ? state.leftIds : IdMap.empty<boolean>();
  return {users, userMediaSources, usersIds, reloadCount, isLoading, leftIds, error};
};

/** The record stays: a profile that is open may still read it. */
export const withoutUser = (
  {usersIds, suggestedUserId, isLoading, leftIds}: FeedState,
  {userId}: {userId: string},
): Partial<FeedState> => ({
  leftIds: isLoading ? leftIds.with(userId, true) : leftIds,
  usersIds: usersIds.filter(id => id !== userId),
  suggestedUserId: suggestedUserId === userId ? undefined : suggestedUserId,
});

/** Whose card is on screen; nobody's at the end of the list. */
export const currentUserIdOf = ({currIndex, usersIds, suggestedUserId}: FeedState) =>
  currIndex < 0 ? suggestedUserId : usersIds[currIndex];
