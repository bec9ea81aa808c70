import {api, FilterLocation} from '@/api';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import {fromRequest} from '../shared/fromRequest';
import type {FoundUsers} from './feedState';
import {filtersToSearchQuery, filtersToSearchQueryForLocations} from './filtersToSearchQuery';
import {type FeedLocation, locationsAdapter} from './locationsAdapter';
import {type FeedSearch, searchUsers} from './searchUsers';

type Locations = {locations: FeedLocation[]} | {defaultLocations: FeedLocation[]};
type Index = {index: number};

const search = () => api.user(api.userId).search;

export const createFeedActions = () => ({
  /** Does nothing, and completes not at all, while enough members are left in front. */
  fetchUsers: (wanted: FeedSearch) => (dispatch: Dispatch<FoundUsers | undefined>) =>
    searchUsers(wanted, dispatch),

  /** "free" asks for the cities that need no premium. */
  fetchLocations: (mode: 'free' | 'sub') => {
    const query = filtersToSearchQueryForLocations(context.filters.selectors.filters, mode);
    return fromRequest(search().orvel.locations.count.get(query), ({data}): Locations => {
      const locations = locationsAdapter(data.locations);
      return mode === 'free' ? {defaultLocations: locations} : {locations};
    });
  },

  fetchVirtualLocationUsersCount: () =>
    fromRequest(search().orvel.virtual.count.get(), ({data}) => ({count: data.count})),

  fetchCurrentLocationUsersCount: () => {
    const filters = {
      ...context.filters.selectors.filters,
      virtualLocation: FilterLocation.Current,
    };
    const {queryFromSearchParams} = filtersToSearchQuery(filters, {isFirst: true, reload: true});
    return fromRequest(search().orvel.get(queryFromSearchParams), ({data}) => ({
      count: data.length,
    }));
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
  decrementSwipesForUser: (userId: string) =>
    fromRequest(search().liveActivity.swipe(userId).post(), () => undefined),
});
