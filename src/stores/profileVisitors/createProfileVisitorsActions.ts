import {type ApiError, api, axiosErrorAdapter, UserEventType} from '@/api';
import type {ServerUserEvent} from '@/api/records';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import {createArrivals} from '../shared/arrivals';
import {type EventRows, markedAsRead} from '../shared/eventLists';
import {tellRead} from '../shared/eventPages';
import {withFetchedMember} from '../shared/fetchMember';
import {fromRequest} from '../shared/fromRequest';
import {loadPage} from '../shared/paging';
import {pagedVisitors} from './pagedVisitors';
import type {Visit} from './profileVisitorsState';

const arrivals = createArrivals();

/** Their rows leave with the answer, and not with the event that the server sends beside it. */
export const beingDeleted = new Set<string>();

const events = () => api.user(api.userId).events(UserEventType.UserExamined);

export const createProfileVisitorsActions = () => ({
  /** `omit` above 0 asks for the next page. */
  fetchProfileVisitors:
    ({omit = 0}: {omit?: number} = {}) =>
    (dispatch: Dispatch<{hasFailed: boolean}, ApiError>) => {
      loadPage(pagedVisitors, omit).then(
        () => dispatch({hasFailed: false}),
        error => dispatch({hasFailed: omit === 0}, axiosErrorAdapter(error)),
      );
    },

  addProfileVisitor: ({
    profileVisitor,
    userId,
  }: {
    profileVisitor: ServerUserEvent;
    userId: string;
  }) =>
    fromRequest(
      arrivals.follow(userId, withFetchedMember(profileVisitor, userId)),
      (visit): Visit | undefined => visit && {profileVisitor: visit, userId},
    ),

  markAllAsRead: () => (dispatch: Dispatch<EventRows>) => {
    const {profileVisitors, profileVisitorsIds} = context.profileVisitors.store.getState();
    const read = markedAsRead(profileVisitors, profileVisitorsIds);
    tellRead(UserEventType.UserExamined, read);
    dispatch(read);
  },

  /** The visit stays listed when the server cannot delete it. */
  deleteProfileVisitor: (userId: string) => (dispatch: Dispatch<string | undefined, ApiError>) => {
    const id = context.profileVisitors.selectors.profileVisitors.get(userId)?.['event-id'];
    if (!id) {
      dispatch(userId);
      return;
    }
    beingDeleted.add(userId);
    const request = events()
      .delete(id)
      .finally(() => beingDeleted.delete(userId));
    fromRequest(request, () => userId)(dispatch);
  },

  deleteProfileVisitorFromStore: (userId: string) => (dispatch: Dispatch<string>) => {
    arrivals.withdraw(userId);
    dispatch(userId);
  },
  resetList: () => (dispatch: Dispatch<void>) => dispatch(),
});
