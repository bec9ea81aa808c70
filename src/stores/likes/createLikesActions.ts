import {type ApiError, api, axiosErrorAdapter, UserEventType, UserTagType} from '@/api';
import type {ServerUserEvent} from '@/api/records';
import {type Dispatch, Flux} from '@/core/flux';
import {ignoreFailure, logFailure} from '@/core/guard';
import {context} from '../context';
import {createArrivals} from '../shared/arrivals';
import {type EventRows, markedAsRead} from '../shared/eventLists';
import {tellRead} from '../shared/eventPages';
import {withFetchedMember} from '../shared/fetchMember';
import {fromRequest} from '../shared/fromRequest';
import {loadPage} from '../shared/paging';
import {type LikesListTabs, type NewLike, parkedLiker, type Relation} from './likesState';
import {pagedLikes} from './pagedLikes';

const arrivals = createArrivals();

/** Hidden for good: the two never see each other again. */
const block = (userId: string | undefined) => {
  if (userId) {
    arrivals.withdraw(userId);
    api
      .user(api.userId)
      .targeted(userId)
      .tags.post({tag: UserTagType.Blocked})
      .catch(logFailure('Changing a like'));
  }
};

const blockParkedLiker = () => block(parkedLiker(context.likes.store.getState()));

/** What the other member thinks of the signed-in one. */
const relationTo = async (userId: string): Promise<Relation> => {
  const {data} = await api.user(userId).targeted(api.userId).tags.get();
  return {
    userId,
    isLike: data.includes(UserTagType.Like),
    isMatch: data.includes(UserEventType.Match),
  };
};

const newLike = async (event: ServerUserEvent, userId: string): Promise<NewLike> => {
  const isWanted = Flux.shared().followMember();
  const like = await withFetchedMember(event, userId);
  const relation = isWanted() ? await relationTo(userId).catch(ignoreFailure) : undefined;
  return {like, userId, isMatch: relation?.isMatch};
};

export const createLikesActions = () => ({
  /** In the order of the active tab; `omit` above 0 asks for the next page. */
  fetchLikes:
    ({omit = 0}: {omit?: number} = {}) =>
    (dispatch: Dispatch<{hasFailed: boolean}, ApiError>) => {
      loadPage(pagedLikes, omit).then(
        () => dispatch({hasFailed: false}),
        error => dispatch({hasFailed: omit === 0}, axiosErrorAdapter(error)),
      );
    },

  addLike: ({like, userId}: {like: ServerUserEvent; userId: string}) =>
    fromRequest(arrivals.follow(userId, newLike(like, userId)), arrived => arrived),

  markAllAsRead: () => (dispatch: Dispatch<EventRows>) => {
    const {likes, likesIds} = context.likes.store.getState();
    const read = markedAsRead(likes, likesIds);
    tellRead(UserEventType.Like, read);
    dispatch(read);
  },

  /** Hides a like. The one hidden before can no longer be taken back. */
  deleteLike: (userId: string) => (dispatch: Dispatch<string>) => {
    blockParkedLiker();
    // A gallery may outlast its row, and without a row nothing can be taken back.
    if (!context.likes.selectors.likes.get(userId)) {
      block(userId);
    }
    dispatch(userId);
  },

  /** With `only`, somebody else's like stays hidden. */
  restoreLastDeletedLike: (only?: string) => (dispatch: Dispatch<string>) => {
    const id = context.likes.selectors.lastDeletedLike?.['user-details']?.id;
    if (id && (!only || only === parkedLiker(context.likes.store.getState()))) {
      dispatch(id);
    } else {
      dispatch.end('dropped');
    }
  },

  /** Another member of this device may have left the parked like: then nobody is blocked. */
  deleteLastDeletedLikeFromPrevSession: () => (dispatch: Dispatch<void>) => {
    if (!context.likes.selectors.lastDeletedLike) {
      return dispatch.end('done');
    }
    blockParkedLiker();
    dispatch();
  },

  deleteLikeImmediately: (userId: string) => (dispatch: Dispatch<string>) => {
    block(userId);
    dispatch(userId);
  },

  deleteLikeEvent: (userId: string) => (dispatch: Dispatch<string>) => {
    const id = context.likes.selectors.likes.get(userId)?.['event-id'];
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
      relation => (relation.isLike || relation.isMatch ? dispatch(relation) : dispatch.end('done')),
      () => dispatch.end('dropped'),
    );
  },

  addUserToMatchesId:
    ({userId}: {userId: string}) =>
    (dispatch: Dispatch<Relation>) =>
      dispatch({userId, isMatch: true}),

  removeLikeFromStore: (userId: string) => (dispatch: Dispatch<string>) => {
    arrivals.withdraw(userId);
    dispatch(userId);
  },

  setActiveTab: (activeTab: LikesListTabs) => (dispatch: Dispatch<LikesListTabs>) =>
    dispatch(activeTab),
  resetList: () => (dispatch: Dispatch<void>) => dispatch(),
});
