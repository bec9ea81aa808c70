import {NavigationService} from '@/navigation/NavigationService';
import type {PaymentReason} from '@/services/purchases/paymentReasons';
import {withPersonalOffer} from './personalOffer/withPersonalOffer';

/** For a tap on something that is for subscribers only. */
export const offerPremium = (reason: PaymentReason) =>
  withPersonalOffer(() => NavigationService.navigate('BuyPremium', {reason}), {reason});
