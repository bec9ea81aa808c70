import type {UserEvent} from '@/api/adapters';
import {UserEventType} from '@/api/enumerations';
import type {DelayedLike} from './delayedLikesAdapter';

/** A like made on this device is known by its type and the two ids alone. */
export type MyLike = Pick<UserEvent, 'type' | 'holder-id' | 'user-id'> & Partial<UserEvent>;

export type MyLikesState = {
  myLikes: Record<string, MyLike>;
  /** The last like first. */
  myLikesIds: string[];
  hiddenUserIds: string[];
  /** Likes that wait for the photo verification; null until they are known. */
  delayedLikes: DelayedLike[] | null;
  /** Likes given as a paying member. */
  likesAfterPurchase: number;
  /** Why the server refused the last like: a `LikesErrorReason` or another text of its own. */
  errorReason?: string;
  /** Whom that like was meant for. */
  refusedUserId?: string;
};

export const noRefusal = {errorReason: undefined, refusedUserId: undefined};

export const initialMyLikesState = (): MyLikesState => ({
  myLikes: {},
  myLikesIds: [],
  hiddenUserIds: [],
  delayedLikes: null,
  likesAfterPurchase: 0,
  ...noRefusal,
});

/** The server names the liked member as the holder. */
export const likeOf = (userId: string, ownId: string): MyLike => ({
  type: UserEventType.MyLike,
  'holder-id': userId,
  'user-id': ownId,
});

export type LikeOutcome =
  {userId: string; like: MyLike} | {userId: string; errorReason: string} | undefined;

const toFront = (ids: readonly string[], id: string) => [id, ...ids.filter(other => other !== id)];

export const withLikeOutcome = (
  state: MyLikesState,
  outcome: LikeOutcome,
): Partial<MyLikesState> => {
  if (!outcome) {
    return state;
  }
  const {userId} = outcome;
  if ('errorReason' in outcome) {
    const {[userId]: _refused, ...myLikes} = state.myLikes;
    return {
      myLikes,
      myLikesIds: state.myLikesIds.filter(id => id !== userId),
      errorReason: outcome.errorReason,
      refusedUserId: userId,
    };
  }
  return {
    myLikes: {...state.myLikes, [userId]: {...state.myLikes[userId], ...outcome.like}},
    myLikesIds: toFront(state.myLikesIds, userId),
    ...noRefusal,
  };
};

export const withHiddenUser = (
  state: MyLikesState,
  hidden: {userId: string} | undefined,
): Partial<MyLikesState> =>
  hidden ? {hiddenUserIds: toFront(state.hiddenUserIds, hidden.userId)} : state;
