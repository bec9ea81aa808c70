import {useRef} from 'react';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Flux} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {useAction} from '@/hooks/useAction';
import type {PremiumPackageOption} from '@/services/purchases/catalogue/premiumOptions';
import {Purchase} from '@/services/purchases/Purchase';
import type {PaymentReason} from '@/services/purchases/paymentReasons';
import {context} from '@/stores/context';

type Checkout = {
  reason: PaymentReason;
  isOpen: () => boolean;
  onStarted: (option: PremiumPackageOption) => void;
  /** Not for a screen that was closed meanwhile. */
  onBought: () => void;
};

/** Sells premium once: one purchase at a time, and none after the one that succeeded. */
export const usePremiumPurchase = ({reason, isOpen, onStarted, onBought}: Checkout) => {
  // The subscription's tag, which disables the button, comes a moment after the payment.
  const wasBought = useRef(false);

  const {run, isRunning} = useAction(
    async (option: PremiumPackageOption) => {
      if (wasBought.current || !isOpen()) {
        return;
      }
      const isSameMember = Flux.shared().followMember();
      triggerHapticFeedback();
      const payment = Purchase.payAsync(option.invoice, reason);
      onStarted(option);
      const {success} = await payment;
      if (!success || !isSameMember()) {
        return;
      }
      wasBought.current = true;
      if (isOpen()) {
        onBought();
      } else {
        context.shop.actions.fetchVozizBalance();
      }
    },
    error => {
      logFailure('Buying premium')(error);
      showSomethingWentWrongAlert();
    },
  );
  return {buy: run, isBusy: isRunning};
};
