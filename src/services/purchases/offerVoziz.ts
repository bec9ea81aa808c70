import {delay, distinctUntilChanged, from, map, NEVER, skipWhile, switchMap, take} from 'rxjs';
import {Flux, untilMemberLeaves} from '@/core/flux';
import {safeSubscribe} from '@/core/streams';
import {getIsPremiumWithoutVoziz, getIsSubscriber} from '@/hooks/tags';
import {NavigationService, Navigator} from '@/navigation/NavigationService';
import type {Navigate, ParamsOf} from '@/navigation/types';
import {PaymentReason} from './paymentReasons';
import {isShopScreen} from './shopScreens';
import {afterRunningPurchases} from './transaction/runningPurchases';

/** One shop closes before the next one opens, and a payment ends before its shop answers. */
const LONGEST_HANDOVER = 500;

/**
 * A shop that a link sweeps away, or that is left before its script has come, answers nobody. Its
 * opener hears then that nothing was bought, unless a payment that still runs ends well.
 */
const withAnswer = ({onSuccess, onCancelOrError, ...params}: ParamsOf<'BuyVoziz'>) => {
  const leftUnanswered$ = Navigator.shared().stack.pipe(
    map(names => names.some(isShopScreen)),
    distinctUntilChanged(),
    skipWhile(isInShop => !isInShop),
    switchMap(isInShop =>
      isInShop ? NEVER : from(afterRunningPurchases()).pipe(delay(LONGEST_HANDOVER)),
    ),
    take(1),
    untilMemberLeaves(),
  );
  const waiting = safeSubscribe(leftUnanswered$, () => onCancelOrError?.());
  const answering = (answer?: () => void) => () => {
    waiting.unsubscribe();
    answer?.();
  };
  return {
    ...params,
    onSuccess: answering(onSuccess),
    onCancelOrError: answering(onCancelOrError),
  };
};

/**
 * For a paid action that lacks Voziz. Premium brings some, so it is offered first wherever it can
 * help, and whoever leaves it comes to the shop. `open` opens the first of the two screens.
 */
export const offerVoziz = (
  wanted: ParamsOf<'BuyVoziz'>,
  open: Navigate = NavigationService.navigate,
) => {
  const params = withAnswer(wanted);
  if (getIsSubscriber() || getIsPremiumWithoutVoziz()) {
    open('BuyVoziz', params);
    return;
  }
  const isSameMember = Flux.shared().followMember();
  open('BuyPremium', {
    ...params,
    // Whoever has just bought a boost would pay for a second one.
    proposeBoost: wanted.reason !== PaymentReason.Boost,
    onCancelOrError: () => {
      if (!isSameMember()) {
        return;
      }
      if (getIsSubscriber()) {
        // Premium was paid and came, and only its answer did not.
        params.onSuccess();
      } else {
        NavigationService.navigate('BuyVoziz', params);
      }
    },
  });
};
