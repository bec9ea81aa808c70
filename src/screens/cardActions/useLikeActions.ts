import {useEffect} from 'react';
import {map} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {DisplayPlace} from '@/core/theme/displayPlace';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {useObservable} from '@/hooks/useObservable';
import {useStore} from '@/hooks/useStore';
import {offerPopularMember} from '@/services/likes/offerPopularMember';
import {likesUnderWay, sendLike} from '@/services/likes/sendLike';
import {
  RatingAndReviewCollector,
  TriggerRatingAndReviewPlace,
} from '@/services/rating/RatingAndReviewCollector';
import {
  RatingCollectorService,
  TriggerRatingCollectionPlace,
} from '@/services/rating/RatingCollectorService';
import {context} from '@/stores/context';

type LikeActionsOptions = {
  userId: string;
  place: DisplayPlace;
  /** Asks the server what is between the two members. */
  checkIfLiked?: boolean;
  /** The one given at the press is called, also after a purchase or when the card has gone. */
  onLikeSuccess?: () => void;
};

/** Only subscribers reach the members whom the feed calls popular. */
export const isOutOfReach = (userId: string) =>
  Boolean(context.feed.store.getState().users[userId]?.isPopular) &&
  !context.user.tags.selectors.tags.includes(UserTagType.Subscription);

/** Customers get their review prompt from `sendLike`, which counts their likes. */
const askForRating = () => {
  RatingCollectorService.shared().triggerRateAppModal(TriggerRatingCollectionPlace.Like);
  if (!context.user.tags.selectors.tags.includes(UserTagType.Customer)) {
    RatingAndReviewCollector.shared().triggerCollector(TriggerRatingAndReviewPlace.Like);
  }
};

/** True from the press on; false again when the like does not go through. */
const useIsLiked = (userId: string) => {
  const isStored = useStore(
    context.myLikes.store,
    ({myLikes, delayedLikes}) =>
      userId in myLikes || Boolean(delayedLikes?.some(like => like.userId === userId)),
  );
  const isUnderWay = useObservable(
    () => likesUnderWay.ids$.pipe(map(ids => ids.includes(userId))),
    [userId],
    false,
  );
  return isStored || isUnderWay;
};

/** Liking and hiding the member of a card. It keeps no state, so the card may be recycled. */
export const useLikeActions = ({
  userId,
  place,
  checkIfLiked,
  onLikeSuccess,
}: LikeActionsOptions) => {
  const isLiked = useIsLiked(userId);

  useEffect(() => {
    if (checkIfLiked) {
      context.myLikes.actions.checkIfUserLiked(userId);
      context.likes.actions.checkForTags(userId);
    }
  }, [userId, checkIfLiked]);

  const handleLike = () => {
    // Whoever has liked the member may be liked back.
    if (place !== DisplayPlace.Likes && isOutOfReach(userId)) {
      return offerPopularMember(userId);
    }
    triggerHapticFeedback();
    sendLike(userId, {
      onLiked: onLikeSuccess,
      onLikedAtOnce: askForRating,
      onFailed: showSomethingWentWrongAlert,
    });
  };

  const handleHide = (done?: () => void) => {
    triggerHapticFeedback();
    context.myLikes.actions.hideUser({userId}, error => {
      if (error) {
        showSomethingWentWrongAlert();
      } else {
        context.feed.actions.removeUserFromList({userId});
      }
      done?.();
    });
  };

  return {isLiked, handleLike, handleHide};
};
