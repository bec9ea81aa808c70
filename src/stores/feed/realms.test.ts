import {SearchConfig} from '@/core/state';
import {context} from '../context';
import {prepareContext} from '../rootContext';
import type {FeedUser} from './feedState';
import {getSearchRealm, getUserRealm} from './realms';

prepareContext();

test.each([
  {filter: 'current', area: 'maxDistance', search: 'current', member: 'current'},
  {filter: 'current', area: 'virtual', search: 'virtual', member: 'current'},
  {filter: 'Boston', area: 'virtual', search: 'Boston', member: 'Boston'},
  {filter: undefined, area: 'virtual', search: undefined, member: undefined},
] as const)(
  'a member found nearby, filter $filter, search at $area',
  ({filter, area, search, member}) => {
    context.filters.store.setState({filters: {virtualLocation: filter}});
    context.feed.store.setState({users: {1: {userSearchArea: 'local'} as FeedUser}});
    SearchConfig.searchArea = area;
    expect([getSearchRealm(), getUserRealm('1')]).toEqual([search, member]);
  },
);
