import {filter, firstValueFrom, type Observable, timeout} from 'rxjs';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {DROPPED} from '@/core/dropped';
import {Flux, untilMemberLeaves} from '@/core/flux';
import {valueHolder} from '@/core/state';
import {timeInterval} from '@/core/timeInterval';
import {useIsSubscriber} from '@/hooks/tags';
import {useAction} from '@/hooks/useAction';
import {NavigationService} from '@/navigation/NavigationService';
import {PaymentReason} from '@/services/purchases/paymentReasons';

const LONGEST_WAIT = 15 * timeInterval.second;

type Pair<Invoice> = readonly [{hasSpecialOffer?: boolean}, readonly Invoice[]];

/** What the offer needs of the member's stock and of the store. */
export type OfferShop<Invoice, Entry extends Pair<Invoice> = Pair<Invoice>> = {
  /** All packages, a cached list first. */
  packagesInStock(): Observable<Entry[]>;
  getSubscriptions(entries: Entry[]): Entry[];
  /** Tells the member of a failure by itself. */
  payAsync(invoice: Invoice, reason: PaymentReason): Promise<{success: boolean}>;
};

/** Several posts may carry the offer; they share one purchase. */
const purchase = valueHolder('isRunning', false);

const describePremium = () => NavigationService.navigate('PremiumDescriptionModal');

const buy = async <Invoice, Entry extends Pair<Invoice>>(shop: OfferShop<Invoice, Entry>) => {
  if (purchase.isRunning) {
    return;
  }
  const isWanted = Flux.shared().followMember();
  purchase.setIsRunning(true);
  try {
    const stock = await firstValueFrom(
      shop.packagesInStock().pipe(
        filter(entries => entries.length > 0),
        timeout(LONGEST_WAIT),
        untilMemberLeaves(),
      ),
    );
    const invoice = shop.getSubscriptions(stock).find(([offer]) => offer.hasSpecialOffer)?.[1][0];
    const paid = invoice && (await shop.payAsync(invoice, PaymentReason.OrvelChatSpecialOffer));
    if (paid && paid.success && isWanted()) {
      describePremium();
    }
  } catch (error) {
    throw isWanted() ? error : DROPPED;
  } finally {
    if (isWanted()) {
      purchase.setIsRunning(false);
    }
  }
};

/** The official channel's offer: buys premium in one step, then tells what it gives. */
export const useHandleBuyPremiumSpecialOffer = <Invoice, Entry extends Pair<Invoice>>(
  shop: OfferShop<Invoice, Entry>,
) => {
  const isSubscriber = useIsSubscriber();
  const {run, isRunning} = useAction(
    () => buy(shop),
    () => showSomethingWentWrongAlert(),
  );
  return {
    handleBuyPremiumSpecialOffer: () => (isSubscriber ? describePremium() : run()),
    isLoading: isRunning,
  };
};
