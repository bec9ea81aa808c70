import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {Flux} from '@/core/flux';
import {useNavigation} from '@/hooks/navigation';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {NavigationService} from '@/navigation/NavigationService';
import {rootOf} from '@/navigation/rootOf';
import type {ParamsOf} from '@/navigation/types';
import {useCheckout} from '@/screens/purchases/useCheckout';
import type {PremiumPackageOption} from '@/services/purchases/catalogue/premiumOptions';
import {PaymentReason, PaymentReasonToRedevuReason} from '@/services/purchases/paymentReasons';
import {NotificationState} from '@/services/waitingList/notificationState';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {trackedLength} from './optionTexts';
import {usePremiumChoice} from './usePremiumChoice';

const BOOST_OFFER_DELAY = 300;

const offerBoostSoon = () => {
  const isSameMember = Flux.shared().followMember();
  setTimeout(() => {
    if (isSameMember()) {
      NavigationService.navigate('BoostProfileAfterPremiumModal');
    }
  }, BOOST_OFFER_DELAY);
};

export const useBuyPremium = ({
  reason = PaymentReason.Manual,
  fromPushOnWaitingList = false,
  proposeBoost = true,
  onSuccess,
  onCancelOrError,
  onComplete,
}: ParamsOf<'BuyPremium'>) => {
  const navigation = useNavigation();
  const choice = usePremiumChoice();
  const end = useScreenEnd(() => {
    choice.noteFullPriceSeen();
    onCancelOrError?.();
    onComplete?.();
  });

  const Source_from = PaymentReasonToRedevuReason[reason];
  const tracked = (option: PremiumPackageOption) => ({value: trackedLength(option), Source_from});
  useEffect(() => {
    Redevu.trackEventLazy(RedevuEvents.BuySubscriptionShowpage, {Source_from});
  }, [Source_from]);

  const goOn = () => {
    // A link may have led the member elsewhere, from beneath the description.
    if (!fromPushOnWaitingList && end.isOpen()) {
      end.close();
      if (proposeBoost) {
        offerBoostSoon();
      }
    }
    onSuccess?.();
  };

  const afterSale = () => {
    choice.noteFullPriceSeen();
    if (fromPushOnWaitingList) {
      rootOf(navigation).replace('App');
      WaitingListHandlerService.shared().setNotificationState(NotificationState.NoNeedToNotify);
    }
    if (reason === PaymentReason.Manual) {
      goOn();
    } else {
      // After a replacement the service holds this until the new application is there.
      NavigationService.navigate('PremiumDescriptionModal', {onModalClose: goOn});
    }
    onComplete?.();
  };

  const {buy, isBusy} = useCheckout({
    reason,
    isOpen: end.isOpen,
    onStarted: (option: PremiumPackageOption) =>
      Redevu.trackEvent(RedevuEvents.BuySubscriptionChooseClickNext, tracked(option)),
    onBought: () => end.answer(afterSale),
    onBoughtLate: () => end.answerLate(onSuccess),
  });

  const select = (option: PremiumPackageOption) => {
    choice.select(option.id);
    Redevu.trackEventLazy(RedevuEvents.BuySubscriptionChooseClickValue, tracked(option));
  };

  return {...choice, reason, select, buy, isBusy, close: end.dismiss};
};
