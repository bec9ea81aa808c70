/*
 * Buys the first special offer among the subscriptions in stock, and opens the modal that
 * describes premium once it is paid. The hook sends a subscriber straight to that modal and others
 * through `useAction` to `buy`. Each post has its own `isLoading`, but the `purchase` flag belongs
 * to the module, so a press in a second post returns at once while the first is busy.
 */
import {filter, firstValueFrom, timeout} from 'rxjs';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {DROPPED} from '@/core/dropped';
import {Flux, untilMemberLeaves} from '@/core/flux';
import {valueHolder} from '@/core/state';
import {timeInterval} from '@/core/timeInterval';
import {useCurrentUserId} from '@/hooks/member';
import {useIsSubscriber} from '@/hooks/tags';
import {useAction} from '@/hooks/useAction';
import {NavigationService} from '@/navigation/NavigationService';
import {Stock} from '@/services/purchases/catalogue/Stock';
import {getSubscriptions} from '@/services/purchases/catalogue/stockLists';
import {Purchase} from '@/services/purchases/Purchase';
import {PaymentReason} from '@/services/purchases/paymentReasons';

const LONGEST_WAIT = 15 * timeInterval.second;

/** Several posts may carry the offer; they share one purchase. */
const purchase = valueHolder('isRunning', false);

const describePremium = () => NavigationService.navigate('PremiumDescriptionModal');

const buy = async (userId: string) => {
  if (purchase.isRunning) {
    return;
  }
  // Taken before the first wait, so that the steps after each wait can ask whether the result
  // still counts.
  const isWanted = Flux.shared().followMember();
  // Nothing is awaited between the check and this line, so two presses cannot both get past.
  purchase.setIsRunning(true);
  try {
    // Empty lists are dropped before the timeout sees them, so they do not stop its clock. A stock
    // that ends without a list rejects as well.
    const stock = await firstValueFrom(
      Stock.shared(userId)
        .packagesInStock(undefined, true)
        .pipe(
          filter(entries => entries.length > 0),
          timeout(LONGEST_WAIT),
          untilMemberLeaves(),
        ),
    );
    // An entry is an offer with its invoices, and the first invoice is taken. Without a match this
    // is undefined, and the payment is skipped without an error.
    const invoice = getSubscriptions(stock).find(([offer]) => offer.hasSpecialOffer)?.[1][0];
    const paid = invoice && (await Purchase.payAsync(invoice, PaymentReason.OrvelChatSpecialOffer));
    if (paid && paid.success && isWanted()) {
      describePremium();
    }
  } catch (error) {
    // A failure that comes after the member has left is replaced, so the original error goes no
    // further.
    throw isWanted() ? error : DROPPED;
  } finally {
    if (isWanted()) {
      purchase.setIsRunning(false);
    }
  }
};

/** The official channel's offer: buys premium in one step, then tells what it gives. */
export const useHandleBuyPremiumSpecialOffer = () => {
  const isSubscriber = useIsSubscriber();
  const userId = useCurrentUserId();
  const {run, isRunning} = useAction(buy, () => showSomethingWentWrongAlert());
  return {
    handleBuyPremiumSpecialOffer: () => (isSubscriber ? describePremium() : run(userId)),
    isLoading: isRunning,
  };
};
