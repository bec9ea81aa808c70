import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import type {PaymentReason} from '@/services/purchases/paymentReasons';

/** For a tap on a filter that is for subscribers only. */
export const offerPremium = (reason: PaymentReason) =>
  // withPersonalOffer, with {reason}, goes around this.
  NavigationService.navigate(AppRoutes.BuyPremium, {reason});
