import {FilterLocation, SearchArea} from '@/api/enumerations';
import {context} from '../context';

const realmOf = (area: SearchArea | undefined) => {
  const {locationFilter} = context.filters.selectors;
  const hasWidened = locationFilter === FilterLocation.Current && area === SearchArea.Virtual;
  return hasWidened ? FilterLocation.Virtual : locationFilter;
};

/** Where the search was looking when it found this member, as events name it. */
export const getUserRealm = (userId: string) =>
  realmOf(context.feed.store.getState().users[userId]?.userSearchArea);
