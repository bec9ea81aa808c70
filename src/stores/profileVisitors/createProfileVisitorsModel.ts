import {UserEventType} from '@/api/enumerations';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {defineModel, Flux, selectorsOf} from '@/core/flux';
import {unreadCounter} from '../shared/eventLists';
import {otherMemberOf} from '../shared/otherMember';
import {beingDeleted, createProfileVisitorsActions} from './createProfileVisitorsActions';
import {initialProfileVisitorsState, withoutVisitor, withVisit} from './profileVisitorsState';

export const ProfileVisitorsModel = defineModel({
  name: 'profileVisitors',
  state: initialProfileVisitorsState,
  actions: createProfileVisitorsActions,
  on: {
    fetchProfileVisitors: (state, {hasFailed}) => (hasFailed ? {hasFailed} : state),
    addProfileVisitor: withVisit,
    markAllAsRead: ({profileVisitors}, read) => ({
      profileVisitors: profileVisitors.withAll(read),
    }),
    deleteProfileVisitor: withoutVisitor,
    deleteProfileVisitorFromStore: withoutVisitor,
    resetList: () => ({...initialProfileVisitorsState(), allProfileVisitorsLoaded: true}),
  },
  onCreated: ({actions}) => {
    realtimeEvents.addListener(WsEventType.UserEventsAdded, event => {
      if (event.type === UserEventType.UserExamined) {
        actions.addProfileVisitor({profileVisitor: event, userId: otherMemberOf(event)});
      }
    });
    // By a block from the other side.
    realtimeEvents.addListener(WsEventType.UserEventsRemoved, event => {
      const userId = otherMemberOf(event);
      if (event.type === UserEventType.UserExamined && !beingDeleted.has(userId)) {
        actions.deleteProfileVisitorFromStore(userId);
      }
    });
  },
});

/** Who has opened the member's profile. */
export const createProfileVisitorsModel = () => {
  const {store, actions} = Flux.shared().get(ProfileVisitorsModel);
  const countUnread = unreadCounter();
  const selectors = selectorsOf(store, {
    profileVisitors: state => state.profileVisitors,
    profileVisitorsIds: state => state.profileVisitorsIds,
    unreadCount: state => countUnread(state.profileVisitors),
    userMediaSources: state => state.userMediaSources,
  });
  return {store, actions, selectors};
};
