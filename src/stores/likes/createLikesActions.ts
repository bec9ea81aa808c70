import {type ApiError, api, axiosErrorAdapter, UserEventType, UserTagType} from '@/api';
import {isOwnId, type UserEvent} from '@/api/adapters';
import type {ServerUserEvent} from '@/api/records';
import type {Dispatch} from '@/core/flux';
import {Flux} from '@/core/flux';
import {ignoreFailure, logFailure} from '@/core/guard';
import {context} from '../context';
import {markedAsRead} from '../shared/eventLists';
import {fetchEvents, tellRead} from '../shared/eventPages';
import {withFetchedMember} from '../shared/fetchMember';
import {
  type LikesListTabs,
  type LikesPage,
  memberOf,
  type NewLike,
  type Relation,
} from './likesState';

/** Hidden for good: the two never see each other again. */
const block = (userId: string | undefined) => {
  if (userId) {
    api
      .user(api.userId)
      .targeted(userId)
      .tags.post({tag: UserTagType.Blocked})
      .catch(logFailure('Changing a like'));
  }
};

/** What the other member thinks of the signed-in one. */
const relationTo = async (userId: string): Promise<Relation> => {
  const {data} = await api.user(userId).targeted(api.userId).tags.get();
  return {
    userId,
    isLike: data.includes(UserTagType.Like),
    isMatch: data.includes(UserEventType.Match),
  };
};

export const createLikesActions = () => ({
  /** `omit` above 0 asks for the next page. */
  fetchLikes:
    ({omit = 0, orderByExpr}: {omit?: number; orderByExpr?: 'nearLikes'} = {}) =>
    (dispatch: Dispatch<LikesPage, ApiError>) => {
      const {likes, readCount, activeTab} = context.likes.store.getState();
      const before = omit === 0 ? likes : undefined;
      fetchEvents(UserEventType.Like, {omit: before ? 0 : readCount, orderByExpr}).then(
        page => {
          // A list in the other order is on its way by now.
          const isWanted = context.likes.selectors.activeTab === activeTab;
          dispatch(isWanted ? {...page, before} : {});
        },
        error => dispatch({before}, axiosErrorAdapter(error)),
      );
    },

  addLike:
    ({like, userId}: {like: ServerUserEvent; userId: string}) =>
    (dispatch: Dispatch<NewLike | undefined, ApiError>) => {
      const isWanted = Flux.shared().followMember();
      withFetchedMember(like, userId).then(
        async fetched => {
          const relation = isWanted() ? await relationTo(userId).catch(ignoreFailure) : undefined;
          dispatch({like: fetched, userId, isMatch: relation?.isMatch});
        },
        error => dispatch(undefined, axiosErrorAdapter(error)),
      );
    },

  markAllAsRead: () => (dispatch: Dispatch<Record<string, UserEvent>>) => {
    const {likes, likesIds} = context.likes.store.getState();
    const read = markedAsRead(likes, likesIds);
    tellRead(UserEventType.Like, read);
    dispatch(read);
  },

  /** Hides a like. The one hidden before can no longer be taken back. */
  deleteLike: (userId: string) => (dispatch: Dispatch<string>) => {
    block(memberOf(context.likes.selectors.lastDeletedLike));
    dispatch(userId);
  },

  restoreLastDeletedLike: () => (dispatch: Dispatch<string>) => {
    const id = context.likes.selectors.lastDeletedLike?.['user-details']?.id;
    if (id) {
      dispatch(id);
    }
  },

  /** Another member of this device may have left the parked like: then nobody is blocked. */
  deleteLastDeletedLikeFromPrevSession: () => (dispatch: Dispatch<void>) => {
    const parked = context.likes.selectors.lastDeletedLike;
    if (!parked) {
      return;
    }
    if (isOwnId(parked['holder-id'])) {
      block(parked['user-details']?.id);
    }
    dispatch();
  },

  deleteLikeImmediately: (userId: string) => (dispatch: Dispatch<string>) => {
    block(userId);
    dispatch(userId);
  },

  deleteLikeEvent: (userId: string) => (dispatch: Dispatch<string>) => {
    const id = context.likes.selectors.likes[userId]?.['event-id'];
    if (id) {
      api
        .user(api.userId)
        .events(UserEventType.Like)
        .delete(id)
        .catch(logFailure('Changing a like'));
    }
    dispatch(userId);
  },

  checkForTags: (userId: string) => (dispatch: Dispatch<Relation>) => {
    relationTo(userId).then(
      relation => (relation.isLike || relation.isMatch) && dispatch(relation),
      logFailure('Changing a like'),
    );
  },

  addUserToMatchesId:
    ({userId}: {userId: string}) =>
    (dispatch: Dispatch<Relation>) =>
      dispatch({userId, isMatch: true}),

  removeLikeFromStore: (userId: string) => (dispatch: Dispatch<string>) => dispatch(userId),
  setActiveTab: (activeTab: LikesListTabs) => (dispatch: Dispatch<LikesListTabs>) =>
    dispatch(activeTab),
  resetList: () => (dispatch: Dispatch<void>) => dispatch(),
});
