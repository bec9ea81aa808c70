import {UserEventType} from '@/api';
import {context} from '../context';
import type {EventRows, Events} from '../shared/eventLists';
import {EVENTS_PAGE, fetchEvents} from '../shared/eventPages';
import {belowListed, type PagedList} from '../shared/paging';
import {withVisitorsPage} from './profileVisitorsState';

export const pagedVisitors: PagedList<EventRows, Events> = {
  pageSize: EVENTS_PAGE,
  now: () => {
    const state = context.profileVisitors.store.getState();
    return {
      bookmark: belowListed(state.bookmark, state.profileVisitorsIds.length),
      listed: state.profileVisitors,
      length: state.profileVisitorsIds.length,
      isComplete: state.allProfileVisitorsLoaded,
    };
  },
  fetch: omit => fetchEvents(UserEventType.UserExamined, {omit}),
  take: page => {
    for (const [userId, visit] of page.rows) {
      if (visit['user-details']?.isMatch) {
        context.likes.actions.addUserToMatchesId({userId});
      }
    }
    context.profileVisitors.store.setState(state => withVisitorsPage(state, page));
  },
};
