import {UserEventType} from '@/api/enumerations';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {defineModel, Flux, selectorsOf} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {LikesKeys, Persistence, PersistenceScopes} from '@/core/persistence';
import {unreadCounter} from '../shared/eventLists';
import {otherMemberOf} from '../shared/otherMember';
import {createLikesActions} from './createLikesActions';
import {
  clearedLikesState,
  initialLikesState,
  LikesListTabs,
  type LikesState,
  withDeletedLike,
  withLike,
  withoutLike,
  withParkedLike,
  withRelation,
  withRestoredLike,
  withSettledLike,
  withTab,
} from './likesState';

const storeParkedLike = ({lastDeletedLike}: LikesState) => {
  const stored = Persistence.shared(PersistenceScopes.Likes);
  const written = lastDeletedLike
    ? stored.storeAsync(LikesKeys.LastDeletedLike, lastDeletedLike)
    : stored.removeAsync(LikesKeys.LastDeletedLike);
  written.catch(logFailure('Storing the deleted like'));
};

export const LikesModel = defineModel({
  name: 'likes',
  state: initialLikesState,
  actions: createLikesActions,
  on: {
    fetchLikes: (state, {hasFailed}) => (hasFailed ? {isLoading: false, hasFailed} : state),
    addLike: withLike,
    markAllAsRead: ({likes}, read) => ({likes: likes.withAll(read)}),
    deleteLike: withParkedLike,
    restoreLastDeletedLike: withRestoredLike,
    deleteLastDeletedLikeFromPrevSession: withSettledLike,
    deleteLikeImmediately: withDeletedLike,
    deleteLikeEvent: withDeletedLike,
    checkForTags: withRelation,
    addUserToMatchesId: withRelation,
    removeLikeFromStore: withoutLike,
    setActiveTab: withTab,
    resetList: clearedLikesState,
  },
  onCreated: ({store, actions}) => {
    const save = () => storeParkedLike(store.getState());
    for (const {handlers} of [
      actions.deleteLike,
      actions.restoreLastDeletedLike,
      actions.deleteLastDeletedLikeFromPrevSession,
    ]) {
      handlers.push(save);
    }
    realtimeEvents.addListener(WsEventType.UserEventsAdded, event => {
      // The other order is the server's to work out.
      const isShown = store.getState().activeTab === LikesListTabs.NewFirst;
      if (event.type === UserEventType.Like && isShown) {
        actions.addLike({like: event, userId: otherMemberOf(event)});
      }
    });
    realtimeEvents.addListener(WsEventType.UserEventsRemoved, event => {
      if (event.type === UserEventType.Like) {
        actions.removeLikeFromStore(otherMemberOf(event));
      }
    });
  },
});

/** Who likes the signed-in member. */
export const createLikesModel = () => {
  const {store, actions} = Flux.shared().get(LikesModel);
  const countUnread = unreadCounter();
  const selectors = selectorsOf(store, {
    likes: state => state.likes,
    likesIds: state => state.likesIds,
    likedMeIds: state => state.likedMeIds,
    matchesIds: state => state.matchesIds,
    lastDeletedLike: state => state.lastDeletedLike,
    unreadCount: state => countUnread(state.likes),
    userMediaSources: state => state.userMediaSources,
    activeTab: state => state.activeTab,
  });
  return {store, actions, selectors};
};
