import {Redevu, type RedevuEvents} from '@/analytics';
import type {NoticeModalProps} from '@/components/modals/NoticeModal';
import {useNavigation} from '@/hooks/navigation';
import {withPersonalOffer} from '@/screens/premium/personalOffer/withPersonalOffer';
import type {PaymentReason} from '@/services/purchases/paymentReasons';
import {OfferModal} from '../OfferModal';
import {useShownEvent} from '../useShownEvent';

type PremiumFeatureModalProps = Omit<NoticeModalProps, 'onPress' | 'onClose'> & {
  reason: PaymentReason;
  events: {show: RedevuEvents; back: RedevuEvents; next: RedevuEvents};
};

/** Leads to premium. What the member had tried to do is not repeated after the purchase. */
export const PremiumFeatureModal = ({reason, events, ...card}: PremiumFeatureModalProps) => {
  const navigation = useNavigation();
  useShownEvent(events.show);

  const getPremium = () => {
    withPersonalOffer(() => navigation.isFocused() && navigation.replace('BuyPremium', {reason}), {
      reason,
    });
    Redevu.trackEventLazy(events.next);
  };

  return (
    <OfferModal {...card} onPress={getPremium} onClose={() => Redevu.trackEventLazy(events.back)} />
  );
};
