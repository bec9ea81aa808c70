import type {Subscription} from 'rxjs';
import {LikesErrorReason} from '@/api/adapters';
import {afterInteractions} from '@/core/afterInteractions';
import {isDropped} from '@/core/dropped';
import {Flux} from '@/core/flux';
import {resetWithMember} from '@/core/state/memberValues';
import {safeSubscribe} from '@/core/streams';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {buyWithVoziz} from '../purchases/buyWithVoziz';
import {PaymentReason} from '../purchases/paymentReasons';
import {isShopScreen} from '../purchases/shopScreens';
import {offerPopularMember} from './offerPopularMember';
import {giveUpLike, repeatLike} from './sendLike';

/** Whose likes the newest offer is about: several may be refused before it is answered. */
let offered: string[] = [];
resetWithMember(() => {
  offered = [];
});

const isOfferOpen = () => {
  const {currentStack, routeInStackWithName} = NavigationService;
  return currentStack().some(
    name =>
      name === 'AddLikesModal' ||
      name === 'LikesRenewModal' ||
      (isShopScreen(name) && routeInStackWithName(name)?.params?.reason === PaymentReason.Like),
  );
};

const canAffordLike = () => {
  const {packages, likesBenefitId} = context.benefits.selectors;
  const {vozizBalance, isBalanceKnown} = context.shop.store.getState();
  // The offer of likes waits for what is not known yet, and leads to the shop if need be.
  return (
    !isBalanceKnown || (vozizBalance > 0 && vozizBalance >= (packages[likesBenefitId]?.price ?? 0))
  );
};

const likeAgain = (ids: string[]) =>
  withLayoutAnimation(() => {
    ids.forEach(repeatLike);
  })();

/** They share one reason, of which the member hears once. */
const giveUp = ([first]: string[]) => first && giveUpLike(first);

const buyAndLikeAgain = (ids: string[]) => {
  buyWithVoziz(context.benefits.selectors.likesBenefitId).then(
    () => likeAgain(ids),
    error => isDropped(error) || giveUp(ids),
  );
};

/** One offer sells the likes themselves, the other the Voziz to pay them with. */
const offerMoreLikes = (userId: string) => {
  if (offered.length > 0 && isOfferOpen()) {
    offered.push(userId);
    return;
  }
  // An offer that a link has closed may still answer for its own, when its payment ends.
  const ids = [userId];
  offered = ids;
  const end = () => {
    offered = offered === ids ? [] : offered;
  };
  const isSameMember = Flux.shared().followMember();
  const [route, goOn] = canAffordLike()
    ? (['AddLikesModal', likeAgain] as const)
    : (['LikesRenewModal', buyAndLikeAgain] as const);
  NavigationService.navigate(route, {
    onSuccess: () => {
      end();
      afterInteractions(() => isSameMember() && goOn(ids));
    },
    onCancelOrError: hasFailed => {
      end();
      if (hasFailed) {
        giveUp(ids);
      }
    },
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
