import {useRef} from 'react';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Flux} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {useAction} from '@/hooks/useAction';
import type {MallInvoice} from '@/services/purchases/catalogue/records';
import {Purchase} from '@/services/purchases/Purchase';
import type {PaymentReason} from '@/services/purchases/paymentReasons';
import {context} from '@/stores/context';

type Checkout<Option> = {
  reason: PaymentReason;
  isOpen: () => boolean;
  onStarted: (option: Option) => void;
  /** Not for a screen that was closed meanwhile. */
  onBought: () => void;
  /** For such a screen: nothing may open any more. */
  onBoughtLate?: () => void;
};

/** A screen sells once: one purchase at a time, and none after the one that succeeded. */
export const useCheckout = <Option extends {invoice: MallInvoice}>({
  reason,
  isOpen,
  onStarted,
  onBought,
  onBoughtLate,
}: Checkout<Option>) => {
  // A premium screen may stay open, and the tag that disables its button comes a moment later.
  const wasBought = useRef(false);

  const {run, isRunning} = useAction(
    async (option: Option) => {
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
        onBoughtLate?.();
      }
    },
    error => {
      logFailure('A purchase')(error);
      showSomethingWentWrongAlert();
    },
  );
  return {buy: run, isBusy: isRunning};
};
