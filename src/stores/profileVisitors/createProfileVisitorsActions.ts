import {type ApiError, api, UserEventType} from '@/api';
import type {UserEvent} from '@/api/adapters';
import type {ServerUserEvent} from '@/api/records';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import {markedAsRead} from '../shared/eventLists';
import {fetchEvents, tellRead} from '../shared/eventPages';
import {withFetchedMember} from '../shared/fetchMember';
import {fromRequest} from '../shared/fromRequest';
import type {Visit, VisitorsPage} from './profileVisitorsState';

const events = () => api.user(api.userId).events(UserEventType.UserExamined);

export const createProfileVisitorsActions = () => ({
  /** `omit` above 0 asks for the next page. */
  fetchProfileVisitors: ({omit = 0}: {omit?: number} = {}) => {
    const {profileVisitors, readCount} = context.profileVisitors.store.getState();
    const before = omit === 0 ? profileVisitors : undefined;
    const request = fetchEvents(UserEventType.UserExamined, {omit: before ? 0 : readCount});
    return fromRequest(request, (page): VisitorsPage => ({...page, before}));
  },

  addProfileVisitor: ({
    profileVisitor,
    userId,
  }: {
    profileVisitor: ServerUserEvent;
    userId: string;
  }) =>
    fromRequest(
      withFetchedMember(profileVisitor, userId),
      (visit): Visit => ({profileVisitor: visit, userId}),
    ),

  markAllAsRead: () => (dispatch: Dispatch<Record<string, UserEvent>>) => {
    const {profileVisitors, profileVisitorsIds} = context.profileVisitors.store.getState();
    const read = markedAsRead(profileVisitors, profileVisitorsIds);
    tellRead(UserEventType.UserExamined, read);
    dispatch(read);
  },

  /** The visit stays listed when the server cannot delete it. */
  deleteProfileVisitor: (userId: string) => (dispatch: Dispatch<string | undefined, ApiError>) => {
    const id = context.profileVisitors.selectors.profileVisitors[userId]?.['event-id'];
    if (!id) {
      dispatch(userId);
      return;
    }
    fromRequest(events().delete(id), () => userId)(dispatch);
  },

  deleteProfileVisitorFromStore: (userId: string) => (dispatch: Dispatch<string>) =>
    dispatch(userId),
  resetList: () => (dispatch: Dispatch<void>) => dispatch(),
});
