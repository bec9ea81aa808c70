import {type ApiError, api, axiosErrorAdapter, FilterLocation} from '@/api';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import type {FoundUsers} from './feedState';
import {filtersToSearchQuery, filtersToSearchQueryForLocations} from './filtersToSearchQuery';
import {type FeedLocation, locationsAdapter} from './locationsAdapter';
import {type FeedSearch, searchUsers} from './searchUsers';

type Locations = {locations: FeedLocation[]} | {defaultLocations: FeedLocation[]};
type Count = {count: number};
type Index = {index: number};

const search = () => api.user(api.userId).search;

export const createFeedActions = () => ({
  /** Does nothing, and completes not at all, while enough members are left in front. */
  fetchUsers: (wanted: FeedSearch) => (dispatch: Dispatch<FoundUsers | undefined>) =>
    searchUsers(wanted, dispatch),

  /** "free" asks for the cities that need no premium. */
  fetchLocations:
    (mode: 'free' | 'sub') => (dispatch: Dispatch<Locations | undefined, ApiError>) => {
      const query = filtersToSearchQueryForLocations(context.filters.selectors.filters, mode);
      search()
        .orvel.locations.count.get(query)
        .then(
          ({data}) => {
            const locations = locationsAdapter(data.locations);
            dispatch(mode === 'free' ? {defaultLocations: locations} : {locations});
          },
          error => dispatch(undefined, axiosErrorAdapter(error)),
        );
    },

  fetchVirtualLocationUsersCount: () => (dispatch: Dispatch<Count | undefined, ApiError>) => {
    search()
      .orvel.virtual.count.get()
      .then(
        ({data}) => dispatch({count: data.count}),
        error => dispatch(undefined, axiosErrorAdapter(error)),
      );
  },

  fetchCurrentLocationUsersCount: () => (dispatch: Dispatch<Count | undefined, ApiError>) => {
    const filters = {
      ...context.filters.selectors.filters,
      virtualLocation: FilterLocation.Current,
    };
    const {queryFromSearchParams} = filtersToSearchQuery(filters, {isFirst: true, reload: true});
    search()
      .orvel.get(queryFromSearchParams)
      .then(
        ({data}) => dispatch({count: data.length}),
        error => dispatch(undefined, axiosErrorAdapter(error)),
      );
  },

  swipeNext: (place: Index) => (dispatch: Dispatch<Index>) => dispatch(place),
  swipePrev: (place: Index) => (dispatch: Dispatch<Index>) => dispatch(place),
  resetSwipesIndex: () => (dispatch: Dispatch<Index>) => dispatch({index: 0}),

  /** Without an id nobody is suggested. */
  setSuggestedUserId: (userId?: string) => (dispatch: Dispatch<string | undefined>) =>
    dispatch(userId),

  removeUserFromList: (user: {userId: string}) => (dispatch: Dispatch<{userId: string}>) =>
    dispatch(user),

  /** Tells the server of a card that was swiped away, for the phone's live activity. */
  decrementSwipesForUser: (userId: string) => (dispatch: Dispatch<void, ApiError>) => {
    search()
      .liveActivity.swipe(userId)
      .post()
      .then(
        () => dispatch(),
        error => dispatch(undefined, axiosErrorAdapter(error)),
      );
  },

  reset: () => (dispatch: Dispatch<void>) => dispatch(),
});
