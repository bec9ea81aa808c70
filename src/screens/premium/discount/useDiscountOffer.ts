/*
 * Joins the package list, the checkout and the end of the screen into what the discount screen
 * needs. A purchase ends the screen through `answer`, which opens the description popup, while the
 * cross uses `dismiss`.
 */
import {Redevu, RedevuEvents} from '@/analytics';
import {useEffectOnce} from '@/hooks/useEffectOnce';
import {usePremiumPackages} from '@/hooks/usePremiumPackages';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import type {ParamsOf} from '@/navigation/types';
import {useCheckout} from '@/screens/purchases/useCheckout';
import {PopupProvider} from '@/services/popups/PopupProvider';
import {PaymentReason, PaymentReasonToRedevuReason} from '@/services/purchases/paymentReasons';
import {showPremiumDescriptionModal} from '../description/showPremiumDescriptionModal';

/** Sells the shortest subscription, and goes on selling it when a fresh list has another one. */
export const useDiscountOffer = ({
  reason = PaymentReason.Manual,
  onSuccess,
  onCancelOrError,
}: ParamsOf<'BuyPremiumWithDiscount'>) => {
  const {packages, currentPackageId} = usePremiumPackages(false, 0);
  const option = packages?.[currentPackageId];
  const tracked = {value: option?.priceWithSign, Source_from: PaymentReasonToRedevuReason[reason]};

  // `done` is called only once an option exists, so the event waits until there is a price to
  // send.
  useEffectOnce(done => {
    if (option) {
      Redevu.trackEventLazy(RedevuEvents.BuySpecialOfferShowpage, tracked);
      done();
    }
  });

  const {answer, dismiss, isOpen} = useScreenEnd(() => {
    onCancelOrError?.();
    Redevu.trackEventLazy(RedevuEvents.BuySpecialOfferClickBack, tracked);
  });

  const {buy, isBusy} = useCheckout({
    reason,
    isOpen,
    onStarted: () => Redevu.trackEvent(RedevuEvents.BuySpecialOfferClickNext, tracked),
    // `onSuccess` is handed to the popup, so it runs when the member closes that modal and not as
    // soon as the payment succeeds.
    onBought: () =>
      answer(() => PopupProvider.showPopup(showPremiumDescriptionModal({onModalClose: onSuccess}))),
  });

  return {reason, isLoaded: Boolean(packages), option, buy, isBusy, close: dismiss};
};
