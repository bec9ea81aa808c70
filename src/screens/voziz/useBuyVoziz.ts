import {Redevu, RedevuEvents} from '@/analytics';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import type {ParamsOf} from '@/navigation/types';
import {useCheckout} from '@/screens/purchases/useCheckout';
import {PaymentReason, PaymentReasonToRedevuReason} from '@/services/purchases/paymentReasons';
import {useVozizPackages} from './useVozizPackages';
import type {VozizPackageOption} from './vozizOptions';

export const useBuyVoziz = ({
  reason = PaymentReason.Manual,
  onSuccess,
  onCancelOrError,
}: ParamsOf<'BuyVoziz'>) => {
  const {packages, currentPackageId, setCurrentPackageId} = useVozizPackages();
  const end = useScreenEnd(onCancelOrError);

  const Source_from = PaymentReasonToRedevuReason[reason];
  const tracked = ({amount}: VozizPackageOption) => ({value: `${amount} voziz`, Source_from});
  useOnFocus(() => {
    Redevu.trackEventLazy(RedevuEvents.BuyVozizChooseShowpage, {Source_from});
  });

  const {buy, isBusy} = useCheckout({
    reason,
    isOpen: end.isOpen,
    onStarted: (option: VozizPackageOption) =>
      Redevu.trackEvent(RedevuEvents.BuyVozizChooseClickNext, tracked(option)),
    onBought: () => end.close(onSuccess),
    onBoughtLate: () => end.answerLate(onSuccess),
  });

  const select = (option: VozizPackageOption) => {
    setCurrentPackageId(option.id);
    Redevu.trackEvent(RedevuEvents.BuyVozizChooseClickValue, tracked(option));
  };

  const selected = packages?.[currentPackageId];
  return {reason, packages, selected, select, buy, isBusy, close: end.dismiss};
};
