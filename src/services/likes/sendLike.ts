import {LikesErrorReason} from '@/api/adapters';
import {UserTagType} from '@/api/enumerations';
import type {ApiError} from '@/api/errors';
import {resetWithMember} from '@/core/state/memberValues';
import {valueHolder} from '@/core/state/valueHolder';
import {
  RatingAndReviewCollector,
  TriggerRatingAndReviewPlace,
} from '@/services/rating/RatingAndReviewCollector';
import {context} from '@/stores/context';

export type LikeListener = {
  onLiked?: () => void;
  /** After `onLiked`, unless the like needed a purchase first. */
  onLikedAtOnce?: () => void;
  /** The like did not go through, and no offer tells the member why. */
  onFailed?: () => void;
};

/** The members whose like the server has not answered yet. */
export const likesUnderWay = valueHolder<'ids', readonly string[]>('ids', []);

/** Who waits for a refused like: it may still go through after a purchase. */
const waiting = new Map<string, LikeListener>();
resetWithMember(() => waiting.clear());

const leadsToOffer = ({status, reason}: ApiError) =>
  status === 402 &&
  (reason === LikesErrorReason.LikesPerDay || reason === LikesErrorReason.PopularUser);

const countLike = () => {
  if (context.user.tags.selectors.tags.includes(UserTagType.Customer)) {
    context.myLikes.actions.addLikeAfterPurchase(() =>
      RatingAndReviewCollector.shared().triggerCollector(
        TriggerRatingAndReviewPlace.LikeAfterPurchase,
      ),
    );
  }
};

/** Likes a member, unless that is being done. `RefusedLikeService` answers a refusal. */
export const sendLike = (userId: string, listener: LikeListener = {}) => {
  if (likesUnderWay.ids.includes(userId)) {
    return;
  }
  waiting.delete(userId);
  likesUnderWay.setIds([...likesUnderWay.ids, userId]);
  context.myLikes.actions.likeUser({userId}, error => {
    likesUnderWay.setIds(likesUnderWay.ids.filter(id => id !== userId));
    if (!error) {
      listener.onLiked?.();
      listener.onLikedAtOnce?.();
      countLike();
    } else if (leadsToOffer(error)) {
      waiting.set(userId, {...listener, onLikedAtOnce: undefined});
    } else {
      listener.onFailed?.();
    }
  });
};

/** Sends a refused like once more, for whoever sent it first. */
export const repeatLike = (userId: string) => sendLike(userId, waiting.get(userId));

/** A refused like will not be sent again although the member wanted it. */
export const giveUpLike = (userId: string) => waiting.get(userId)?.onFailed?.();
