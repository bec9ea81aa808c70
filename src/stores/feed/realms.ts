import {FilterLocation, SearchArea} from '@/api/enumerations';
import {SearchConfig} from '@/core/state';
import {context} from '../context';

/** Where the member browses, as events tell it: nearby, everywhere, or in a chosen city. */
const realmOf = (area: SearchArea | undefined) => {
  const {locationFilter} = context.filters.selectors;
  return locationFilter === FilterLocation.Current && area === SearchArea.Virtual
    ? FilterLocation.Virtual
    : locationFilter;
};

/** By how far the latest search has widened. */
export const getSearchRealm = () => realmOf(SearchConfig.searchArea);

/** By how far the search had widened when it found this member. */
export const getUserRealm = (userId: string) =>
  realmOf(context.feed.store.getState().users[userId]?.userSearchArea);
