import {type ApiError, api, axiosErrorAdapter, UserEventType, UserTagType} from '@/api';
import type {Dispatch} from '@/core/flux';
import {unlessDone} from '@/core/unlessDone';
import {context} from '../context';
import {coalesceRequests} from '../shared/coalesceRequests';
import {idsOf} from '../shared/eventLists';
import {fetchAllEvents} from '../shared/eventPages';
import {fromRequest} from '../shared/fromRequest';
import {type DelayedLike, delayedLikesAdapter} from './delayedLikesAdapter';
import {type LikeOutcome, likeOf, type MyLikesState} from './myLikesState';

type WhoLiked = {userId: string};
type Liked = Dispatch<LikeOutcome, ApiError>;
type MyLikesList = Pick<MyLikesState, 'myLikes' | 'myLikesIds'>;

/** The server answers a like that is not allowed with it. */
const PAYMENT_REQUIRED = 402;
/** A like that the server does not list after this time was lost. */
const TIME_TO_ARRIVE = 10_000;

const ownLike = (userId: string) => ({userId, like: likeOf(userId, api.userId)});

export const createMyLikesActions = () => ({
  /** Completes without an error when the like went through; a refusal also says why. */
  likeUser:
    ({userId}: WhoLiked) =>
    (dispatch: Liked) => {
      const {tags} = api.user(api.userId).targeted(userId);
      const hasArrived = async (failure: unknown) =>
        axiosErrorAdapter(failure).status !== PAYMENT_REQUIRED &&
        (await tags.get()).data.includes(UserTagType.Like);
      unlessDone(tags.post({tag: UserTagType.Like}), hasArrived).then(
        () => dispatch(ownLike(userId)),
        failure => {
          const error = axiosErrorAdapter(failure);
          const isRefused = error.status === PAYMENT_REQUIRED && error.reason;
          dispatch(isRefused ? {userId, errorReason: isRefused} : undefined, error);
        },
      );
    },

  checkIfUserLiked: (userId: string) => (dispatch: Liked) => {
    if (context.myLikes.selectors.myLikes[userId]) {
      return dispatch.end('done');
    }
    api
      .user(api.userId)
      .targeted(userId)
      .tags.get()
      .then(
        ({data}) =>
          data.includes(UserTagType.Like) ? dispatch(ownLike(userId)) : dispatch.end('done'),
        () => dispatch.end('dropped'),
      );
  },

  /** For members whom the server marks as liked. */
  addLikedUser:
    ({userId}: WhoLiked) =>
    (dispatch: Liked) =>
      dispatch(ownLike(userId)),

  hideUser: ({userId}: WhoLiked) =>
    fromRequest(api.user(api.userId).search.orvel.hide.post(userId), () => ({userId})),

  fetchMyLikes: () => (dispatch: Dispatch<MyLikesList | undefined, ApiError>) => {
    coalesceRequests<[MyLikesList | undefined, ApiError?]>(
      `myLikes.get.${api.userId}`,
      answer => {
        fetchAllEvents(UserEventType.MyLike).then(({rows, error}) => {
          const list = {myLikes: Object.fromEntries(rows), myLikesIds: idsOf(rows)};
          answer(error && !rows.length ? undefined : list, error);
        });
      },
      dispatch,
    );
  },

  fetchDelayedLikes: () => (dispatch: Dispatch<DelayedLike[], ApiError>) => {
    api
      .user(api.userId)
      .tags.likes.delayed.get()
      .then(({data}) => delayedLikesAdapter(data?.users))
      .then(dispatch, error => dispatch([], axiosErrorAdapter(error)));
  },

  /** Likes again whom the feed still shows although the like is not quite new. */
  checkLikedUsers:
    ({feedUsersIds}: {feedUsersIds: string[]}) =>
    (dispatch: Dispatch<void>) => {
      const {myLikes, myLikesIds} = context.myLikes.selectors;
      const shown = new Set(feedUsersIds);
      for (const userId of myLikesIds) {
        const {timestamp} = myLikes[userId] ?? {};
        if (timestamp && Date.now() - timestamp > TIME_TO_ARRIVE && shown.has(userId)) {
          context.myLikes.actions.likeUser({userId});
        }
      }
      dispatch.end('done');
    },

  addLikeAfterPurchase: () => (dispatch: Dispatch<void>) => dispatch(),
  resetErrorReason: () => (dispatch: Dispatch<void>) => dispatch(),
  /** `reset` leaves the device's copy alone; this brings it in line. */
  storeState: () => (dispatch: Dispatch<void>) => dispatch(),
  updateStateWithPersistence: () => (dispatch: Dispatch<void>) => dispatch(),
});
