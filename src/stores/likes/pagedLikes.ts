/*
 * Connects the likes store to the shared paging: it tells where the list stands, asks for more
 * rows and puts a page into the store. It keeps nothing itself, so each call works on the state of
 * that moment.
 */
import {UserEventType} from '@/api';
import {context} from '../context';
import type {EventRows, Events} from '../shared/eventLists';
import {EVENTS_PAGE, fetchEvents} from '../shared/eventPages';
import {belowListed, type PagedList} from '../shared/paging';
import {LikesListTabs, orderByExpressionForNearBy, withLikesPage} from './likesState';

/** The likes in the order of the active tab, so that all pages of a list are in one order. */
export const pagedLikes: PagedList<EventRows, Events> = {
  pageSize: EVENTS_PAGE,
  now: () => {
    const {bookmark, likes, likesIds, allLikesLoaded} = context.likes.store.getState();
    const {length} = likesIds;
    return {
      bookmark: belowListed(bookmark, length),
      listed: likes,
      length,
      isComplete: allLikesLoaded,
    };
  },
  fetch: omit => {
    // The tab is read at each request, so a page asked for after a switch already comes in the new
    // tab's order.
    const isNearby = context.likes.selectors.activeTab === LikesListTabs.NearbyFirst;
    const orderByExpr = isNearby ? orderByExpressionForNearBy : undefined;
    return fetchEvents(UserEventType.Like, {omit, orderByExpr});
  },
  take: page => context.likes.store.setState(state => withLikesPage(state, page)),
};
