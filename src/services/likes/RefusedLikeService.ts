import type {Subscription} from 'rxjs';
import {LikesErrorReason} from '@/api/adapters';
import {afterInteractions} from '@/core/afterInteractions';
import {isDropped} from '@/core/dropped';
import {Flux, finished} from '@/core/flux';
import {safeSubscribe} from '@/core/streams';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {offerPopularMember} from './offerPopularMember';
import {giveUpLike, repeatLike} from './sendLike';

const canAffordLike = () => {
  const {packages, likesBenefitId} = context.benefits.selectors;
  const balance = context.shop.selectors.vozizBalance;
  return balance > 0 && balance >= (packages[likesBenefitId]?.price ?? 0);
};

const likeAgain = (userId: string) => withLayoutAnimation(repeatLike)(userId);

const buyAndLikeAgain = (userId: string) => {
  const {actions, selectors} = context.benefits;
  finished(done => actions.purchaseBenefit({id: selectors.likesBenefitId, count: 1}, done)).then(
    () => likeAgain(userId),
    error => isDropped(error) || giveUpLike(userId),
  );
};

/** One offer sells the like itself, the other the Voziz to pay it with. */
const offerMoreLikes = (userId: string) => {
  const isSameMember = Flux.shared().followMember();
  const [route, goOn] = canAffordLike()
    ? (['AddLikesModal', likeAgain] as const)
    : (['LikesRenewModal', buyAndLikeAgain] as const);
  NavigationService.navigate(route, {
    onSuccess: () => afterInteractions(() => isSameMember() && goOn(userId)),
    onCancelOrError: hasFailed => hasFailed && giveUpLike(userId),
  });
};

const answerRefusal = () => {
  const {store, actions} = context.myLikes;
  const {errorReason, refusedUserId} = store.getState();
  if (!refusedUserId) {
    return;
  }
  actions.resetErrorReason();
  if (errorReason === LikesErrorReason.LikesPerDay) {
    offerMoreLikes(refusedUserId);
  } else if (errorReason === LikesErrorReason.PopularUser) {
    offerPopularMember(refusedUserId);
  }
};

/** Answers each refused like with one offer, for the member who was meant, wherever it was sent. */
export const RefusedLikeService = {
  start(subscription: Subscription) {
    subscription.add(safeSubscribe(context.myLikes.selectors.errorReason$, answerRefusal));
  },
};
