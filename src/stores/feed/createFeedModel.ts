import {UserEventType} from '@/api/enumerations';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {otherMemberOf} from '../shared/otherMember';
import {createFeedActions} from './createFeedActions';
import {
  currentUserIdOf,
  type FeedState,
  initialFeedState,
  withFoundUsers,
  withoutUser,
} from './feedState';

const withIndex = (_state: FeedState, {index}: {index: number}) => ({currIndex: index});

export const FeedModel = defineModel({
  name: 'feed',
  state: initialFeedState,
  actions: createFeedActions,
  on: {
    fetchUsers: withFoundUsers,
    fetchLocations: (state, locations) => locations ?? state,
    fetchVirtualLocationUsersCount: (state, answer) =>
      answer ? {virtualLocationUsersCount: answer.count} : state,
    fetchCurrentLocationUsersCount: (state, answer) =>
      answer ? {currentLocationUsersCount: answer.count} : state,
    swipeNext: withIndex,
    swipePrev: withIndex,
    resetSwipesIndex: withIndex,
    setSuggestedUserId: (_state, suggestedUserId) => ({suggestedUserId}),
    removeUserFromList: withoutUser,
  },
  onCreated: ({actions}) => {
    realtimeEvents.addListener(WsEventType.UserEventsAdded, event => {
      if (event.type === UserEventType.Like) {
        actions.removeUserFromList({userId: otherMemberOf(event)});
      }
    });
  },
});

/** The members whom the search shows, one card at a time. */
export const createFeedModel = () => {
  const {store, actions} = Flux.shared().get(FeedModel);
  const selectors = selectorsOf(store, {
    error: state => state.error,
    isLoading: state => state.isLoading,
    users: byValue(({users, usersIds}) => [users, usersIds] as const),
    usersAndIsLoading: byValue(({users, usersIds, isLoading}) => ({users, usersIds, isLoading})),
    currIndex: state => state.currIndex,
    currentUserId: currentUserIdOf,
    userMediaSources: byValue(state => state.userMediaSources),
    locations: byValue(state => state.locations),
    defaultLocations: byValue(state => state.defaultLocations),
    suggestedUserId: state => state.suggestedUserId,
    virtualLocationUsersCount: state => state.virtualLocationUsersCount,
    currentLocationUsersCount: state => state.currentLocationUsersCount,
  });
  return {store, actions, selectors};
};
