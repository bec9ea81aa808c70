import {UserEventType} from '@/api/enumerations';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {context} from '../context';
import {sumOfStacks} from '../shared/eventLists';
import {otherMemberOf} from '../shared/otherMember';
import {createProfileVisitorsActions} from './createProfileVisitorsActions';
import {
  initialProfileVisitorsState,
  withoutVisitor,
  withVisit,
  withVisitorsPage,
} from './profileVisitorsState';

export const ProfileVisitorsModel = defineModel({
  name: 'profileVisitors',
  state: initialProfileVisitorsState,
  actions: createProfileVisitorsActions,
  on: {
    fetchProfileVisitors: withVisitorsPage,
    addProfileVisitor: withVisit,
    markAllAsRead: ({profileVisitors}, read) => ({
      profileVisitors: {...profileVisitors, ...read},
    }),
    deleteProfileVisitor: withoutVisitor,
    deleteProfileVisitorFromStore: withoutVisitor,
    resetList: () => ({...initialProfileVisitorsState(), allProfileVisitorsLoaded: true}),
  },
  onCreated: ({store, actions}) => {
    store.bindAction(actions.fetchProfileVisitors, page => {
      for (const [userId, visit] of Object.entries(page?.events ?? {})) {
        if (visit['user-details']?.isMatch) {
          context.likes.actions.addUserToMatchesId({userId});
        }
      }
    });
    realtimeEvents.addListener(WsEventType.UserEventsAdded, event => {
      if (event.type === UserEventType.UserExamined) {
        actions.addProfileVisitor({profileVisitor: event, userId: otherMemberOf(event)});
      }
    });
  },
});

/** Who has opened the member's profile. */
export const createProfileVisitorsModel = () => {
  const {store, actions} = Flux.shared().get(ProfileVisitorsModel);
  const selectors = selectorsOf(store, {
    profileVisitors: byValue(state => state.profileVisitors),
    profileVisitorsIds: state => state.profileVisitorsIds,
    unreadCount: state => sumOfStacks(state.profileVisitors, state.profileVisitorsIds),
    userMediaSources: state => state.userMediaSources,
  });
  return {store, actions, selectors};
};
